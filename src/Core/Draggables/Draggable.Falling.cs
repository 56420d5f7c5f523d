namespace Framework.Core;

// How a thing falls. DraggableFallCollidersModule chooses a surface, and the thing passes through all that is above that surface. So it
// lands on the first thing that it touches.
public sealed partial class Draggable
{
    /// <summary>
    /// The greatest difference in height, in units, between things on the same ground. A floor consists of strips, and this is half the
    /// distance between two of them.
    /// </summary>
    internal const float SAME_HEIGHT = 0.11f;

    private const float THROW_SPEED = 0.2f; // units in one frame: a finger that moves faster than this upwards throws the thing
    private const float PROBE_SIZE = 0.5f; // units: the width in which the way down is searched for surfaces
    private const float LANDING_BOX_SIZE = 0.02f; // units; a thing from a saved fall is put half of this above its surface

    private Routine? _fallGuard; // runs from the beginning of a fall until the thing lies still
    private Transform? _pushedOn; // the belt that takes the thing along; null once the thing falls or lands elsewhere

    /// <summary>
    /// Whether the thing is falling. One that was saved in mid-fall is not, until <see cref="BeginFall()"/> is called again.
    /// </summary>
    internal bool IsFalling => _fallGuard is { IsRunning: true };

    /// <summary>Whether the finger that has let the thing go has flicked it upwards.</summary>
    internal bool IsThrown => SmoothedDelta is { Y: > 0 } flick && flick.Length() > THROW_SPEED;

    /// <summary>How far the thing has fallen since its last fall began, in units.</summary>
    internal float FallenDistance => startFallPosition - Transform.Y;

    /// <summary>The surface on which the thing lies, or onto which it is falling. In a finger or another holder it has none.</summary>
    internal PlacementCollider? Surface => Transform.Parent?.GetComponent<PlacementCollider>();

    /// <summary>
    /// The height of the ground on which the thing stands or lies. For a swimmer that is the water, and their feet are lower.
    /// </summary>
    internal float GroundY => Surface is { IsEdge: true } edge ? edge.Top : draggableCollider.Bounds.Min.Y;

    /// <summary>Whether the foot of the thing is in a floor area, also while a finger holds the thing there.</summary>
    internal bool StandsOnFloor => Placement.RaycastForPlacementCollider(supportCollider) is not null;

    /// <summary>Whether the foot is below the room's lower edge. The thing is then meant for the foremost strip of the floor.</summary>
    internal bool IsUnderFloor => FootY <= 0;

    public void BeginFall() => BeginFall(null);

    public override void BeginFall(Collider2D[]? collidersToIgnore) =>
        BeginFallOnto(chooseSurface: () => Falling.DetermineFallCollider(collidersToIgnore));

    /// <inheritdoc cref="DraggableFallCollidersModuleBase.FallBackTo"/>
    internal void FallBackTo(float groundY) => BeginFallOnto(chooseSurface: () => Falling.FallBackTo(groundY));

    /// <param name="chooseSurface">
    /// Chooses a surface and makes the body ready to fall. If there is none, it leaves the body at rest.
    /// </param>
    private void BeginFallOnto(Action chooseSurface)
    {
        startFallPosition = Transform.Y;
        _pushedOn = null;
        if (!IsActiveAndEnabled || Body is not { } body) return;
        if (ignoreGravity)
        {
            Rest(); // a door through which the thing came has made its body ready to fall
            return;
        }

        chooseSurface();
        bool isAtRest = body.BodyType != BodyType2D.Dynamic; // there is no surface to fall onto
        Restart(ref _fallGuard, FallGuard.IE_KeepInRoom(this, body));
        DispatchBeginFall();
        if (isAtRest) EndFall();
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (!IsEnabled || contact.Collider == null) return;
        bool isPushedAlong = _pushedOn == contact.Transform;
        if (isPushedAlong)
        {
            Falling.SetYPositionOnCollider(contact);
            Rest();
        }
        else
        {
            _pushedOn = null;
            LandOn(contact);
        }
    }

    private void LandOn(Contact2D contact)
    {
        PlayDropSound(contact.Transform);
        Falling.SetYPositionOnCollider(contact);
        if (kinematicWhenDown)
        {
            EndFall();
            Rest();
        }
        else
        {
            // EndFall would make solid again what the thing has fallen through, and it could land there when it bounces.
            DispatchOnEndFall();
        }
        DispatchFellDown(contact);
    }

    protected override void WhenUntouched(Contact2D contact)
    {
        // A thing that bounces or rolls has left its surface, and has to fall on. In a socket it stays.
        if (!kinematicWhenDown && GetComponentAbove<Socket>() is null) Body?.BodyType = BodyType2D.Dynamic;
    }

    /// <summary>Ends the present fall: the thing doesn't pass through anything any more, and listeners hear of the end.</summary>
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
        if (Body is not { } body) return;
        body.BodyType = BodyType2D.Kinematic;
        body.Velocity = Vector2.Zero;
    }

    /// <summary>Lets the thing fall through a collider, until this fall ends.</summary>
    internal void PassThrough(Collider2D collider)
    {
        Physics2D.IgnoreCollision(collider, supportCollider);
        ignoredColliders = ignoredColliders.Add(collider);
    }

    /// <summary>Makes everything solid again that the thing was to fall through.</summary>
    internal void RestoreCollisions()
    {
        foreach (Collider2D collider in ignoredColliders) Physics2D.IgnoreCollision(collider, supportCollider, ignore: false);
        ignoredColliders = [];
    }

    /// <summary>Lets a thing that has flown or rolled to where it is hidden fall once more, in front of what hides it.</summary>
    /// <returns>Whether the thing was hidden and falls.</returns>
    internal bool ComeForward()
    {
        if (isInHand || Surface is null || !this.IsHidden()) return false;
        this.SetNullParent(); // as a new child of the same surface, the thing is drawn in front of the others there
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
            // What the thing was to fall through isn't saved. From higher up, it might land on that.
            Falling.PlaceOnTopOfCollider(chosen, LANDING_BOX_SIZE);
            BeginFall();
        }
    }

    /// <summary>
    /// Finds the surfaces through which the thing must fall to land at the foot of a zone: all down to there but the last, on which it
    /// lands.
    /// </summary>
    /// <param name="distance">How far below the thing to search, in units.</param>
    public List<Collider2D> GetCollidersToIgnore(Zone? zone, float distance, string layerName)
    {
        if (zone == null) return [];
        float footY = zone.zoneCollider != null ? zone.GetPhysicsBounds().Min.Y : zone.CalculateBoundsFromRenderers().Y;
        return [.. FindSurfacesBelow(distance, layerName).Where(hit => hit.Point.Y >= footY).Select(hit => hit.Collider).SkipLast(1)];
    }

    /// <summary>Finds the surfaces through which the thing must fall to land on the ground at that height.</summary>
    internal IEnumerable<Collider2D> FindSurfacesAbove(float groundY, string layerName) =>
        FindSurfacesBelow(Transform.Y - groundY, layerName)
            .Where(hit => hit.Point.Y > groundY + SAME_HEIGHT).Select(hit => hit.Collider);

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

        // Switched twice, a collider that was off is off again.
        collider.IsEnabled = !collider.IsEnabled;
        collider.IsEnabled = !collider.IsEnabled;
    }
}
