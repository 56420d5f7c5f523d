namespace Framework.Core;

// How a thing falls. DraggableFallCollidersModule chooses a surface below it, and the thing passes through all that is above that surface.
// So it lands at the first touch.
public sealed partial class Draggable
{
    /// <summary>In units: half the way between two strips of a floor, so what differs less in height is on the same one.</summary>
    internal const float SAME_HEIGHT = 0.11f;

    private const float THROW_SPEED = 0.2f; // units a frame
    private const float PROBE_SIZE = 0.5f; // units; the width of the way down that is searched for surfaces
    private const float JUST_ABOVE = 0.02f; // units

    private Routine? _fallGuard; // runs from the beginning of a fall until the thing lies still
    private Transform? _pushedOn; // the belt that takes the thing along

    /// <summary>
    /// Whether the thing is falling. One that was saved in mid-fall is not, until <see cref="BeginFall()"/> is called again.
    /// </summary>
    internal bool IsFalling => _fallGuard is { IsRunning: true };

    /// <summary>Whether the finger that has let the thing go has flicked it upwards.</summary>
    internal bool IsThrown => SmoothedDelta is { Y: > 0 } flick && flick.Length() > THROW_SPEED;

    /// <summary>How far the thing has fallen, in units.</summary>
    internal float HasFallen => startFallPosition - Transform.Y;

    /// <summary>The surface on which the thing lies, or onto which it is falling. In a finger or another holder it has none.</summary>
    internal PlacementCollider? Surface => Transform.Parent?.GetComponent<PlacementCollider>();

    /// <summary>The height of the ground on which the thing stands or lies. A swimmer's feet are below that.</summary>
    internal float Ground => Surface is { IsEdge: true } edge ? edge.Top : draggableCollider.Bounds.Min.Y;

    /// <summary>Whether the foot of the thing is in a floor area, also while a finger holds the thing there.</summary>
    internal bool StandsOnFloor => Placement.RaycastForPlacementCollider(supportCollider) is not null;

    /// <summary>Whether the foot is below the room's lower edge. The thing is then meant for the foremost strip of the floor.</summary>
    internal bool IsUnderFloor => GetLowestPoint <= 0;

    public void BeginFall() => BeginFall(null);

    public override void BeginFall(Collider2D[]? collidersToIgnore) =>
        BeginFallOnto(chooseSurface: () => Falling.DetermineFallCollider(collidersToIgnore));

    /// <inheritdoc cref="DraggableFallCollidersModuleBase.FallBackTo"/>
    internal void FallBackTo(float ground) => BeginFallOnto(chooseSurface: () => Falling.FallBackTo(ground));

    private void BeginFallOnto(Action chooseSurface)
    {
        startFallPosition = Transform.Y;
        _pushedOn = null;
        if (!IsActiveAndEnabled || Body is not { } body) return;
        if (ignoreGravity)
        {
            Rest(); // a door that it came through has made its body ready to fall
            return;
        }

        chooseSurface();
        bool hasNowhereToFall = body.BodyType != BodyType2D.Dynamic;
        Restart(ref _fallGuard, FallGuard.IE_KeepInRoom(this, body));
        DispatchBeginFall();
        if (hasNowhereToFall) EndFall();
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (!IsEnabled || contact.Collider == null) return;
        if (_pushedOn == contact.Transform)
        {
            Falling.SetYPositionOnCollider(contact);
            Rest();
            return;
        }
        _pushedOn = null;
        PlayDropSound(contact.Transform);
        Falling.SetYPositionOnCollider(contact);
        if (kinematicWhenDown)
        {
            EndFall();
            Rest();
        }
        else
        {
            DispatchOnEndFall(); // and not EndFall: the thing bounces, and must not land on what it has just fallen through
        }
        DispatchFellDown(contact);
    }

    protected override void WhenUntouched(Contact2D contact)
    {
        if (!kinematicWhenDown && GetComponentAbove<Socket>() is null) Body?.BodyType = BodyType2D.Dynamic;
    }

    public void EndFall()
    {
        bool hasNeverFallen = fallCollidersModule is null;
        if (hasNeverFallen) return;
        RestoreCollisions();
        DispatchOnEndFall();
    }

    /// <summary>Makes the thing stay where it is until it is told to fall.</summary>
    internal void Rest()
    {
        if (Body is { } body)
        {
            body.BodyType = BodyType2D.Kinematic;
            body.Velocity = Vector2.Zero;
        }
    }

    /// <summary>Lets the thing fall through a collider, until this fall ends.</summary>
    internal void PassThrough(Collider2D collider)
    {
        Physics2D.IgnoreCollision(collider, supportCollider);
        ignoredColliders = ignoredColliders.Add(collider);
    }

    internal void RestoreCollisions()
    {
        foreach (Collider2D collider in ignoredColliders) Physics2D.IgnoreCollision(collider, supportCollider, ignore: false);
        ignoredColliders = [];
    }

    /// <summary>Lets a thing that has flown or rolled to where it is hidden fall once more, before what hides it.</summary>
    /// <returns>Whether it falls.</returns>
    internal bool ComeForward()
    {
        if (isInHand || Surface is null || !this.IsHidden()) return false;
        this.SetNullParent(); // or it would still be drawn behind what has come to the same ground after it
        BeginFall();
        return true;
    }

    /// <summary>Pushes the thing along on the belt on which it stands. Touching the belt again is then no landing.</summary>
    internal void Push(Vector2 impulse)
    {
        if (Body is not { } body) return;
        if (body.BodyType == BodyType2D.Kinematic) _pushedOn = Transform.Parent;
        body.BodyType = BodyType2D.Dynamic;
        body.Velocity = Vector2.Zero;
        body.AddForce(impulse, ForceMode2D.Impulse);
    }

    /// <summary>Lands a thing that was saved in mid-fall on the surface that had been chosen for it.</summary>
    internal void EndSavedFall()
    {
        if (ignoreGravity) Rest();
        else if (Surface is { IsEdge: true } chosen)
        {
            // No save tells what the thing was to fall through, and from higher up it might land on that.
            Falling.PlaceOnTopOfCollider(chosen, JUST_ABOVE);
            BeginFall();
        }
    }

    /// <summary>
    /// Finds the surfaces through which the thing must fall to land at the foot of a zone: all down to there but the last.
    /// </summary>
    public List<Collider2D> GetCollidersToIgnore(Zone? zone, float distance, string layerName)
    {
        if (zone == null) return [];
        float floor = zone.zoneCollider != null ? zone.GetPhysicsBounds().Min.Y : zone.CalculateBoundsFromRenderers().Y;
        return [.. FindSurfacesBelow(distance, layerName).Where(hit => hit.Point.Y >= floor).Select(hit => hit.Collider).SkipLast(1)];
    }

    /// <summary>Finds the surfaces through which the thing must fall to land on the ground at that height.</summary>
    internal IEnumerable<Collider2D> FindSurfacesAbove(float ground, string layerName) => FindSurfacesBelow(Transform.Y - ground, layerName)
        .Where(hit => hit.Point.Y > ground + SAME_HEIGHT).Select(hit => hit.Collider);

    /// <summary>Finds the surfaces that the thing would meet in a fall of that length, the nearest first.</summary>
    private List<Hit2D> FindSurfacesBelow(float distance, string layerName)
    {
        List<Hit2D> hits = [];
        Vector2 foot = supportCollider.Transform.PositionXY;
        Physics2D.CastBox(foot, new Vector2(PROBE_SIZE), 0, -Vector2.UnitY, hits, distance, LayerMask.Named(layerName));
        hits.RemoveAll(hit => hit.Collider.IsTrigger);
        return hits;
    }

    /// <summary>Makes the physics report once more what the thing touches.</summary>
    public void RefreshColliders()
    {
        Refresh(draggableCollider);
        Refresh(supportCollider);
    }

    private static void Refresh(Collider2D? collider)
    {
        if (collider == null) return;
        collider.IsEnabled = !collider.IsEnabled;
        collider.IsEnabled = !collider.IsEnabled;
    }
}
