namespace Framework.Core;

// A fall: it chooses a surface below, falls past all that is above that one, and ends at the first touch.
public sealed partial class Draggable
{
    internal const float SAME_HEIGHT = 0.11f; // units; half the way between two lines of a floor

    private const float FLICK = 0.2f; // units a frame
    private const float FLOOR_PROBE = 0.5f; // units
    private const float JUST_ABOVE = 0.02f; // units

    // What is known of a fall, besides startFallPosition and ignoredColliders.
    private Routine? _fallGuard; // runs until it lies still
    private Transform? _pushedOn; // the belt that takes it along

    /// <summary>Since <see cref="BeginFall()"/>; not in a fall that came from a file.</summary>
    internal bool IsFalling => _fallGuard is { IsRunning: true };

    /// <summary>The finger that has let it go has flicked it upwards.</summary>
    internal bool IsThrown => SmoothedDelta is { Y: > 0 } flick && flick.Length() > FLICK;

    /// <summary>How far, in units, since it began to fall.</summary>
    internal float HasFallen => startFallPosition - Transform.Y;

    /// <summary>What it lies on, or is falling onto; none in a finger or another holder.</summary>
    internal PlacementCollider? Surface => Transform.Parent?.GetComponent<PlacementCollider>();

    /// <summary>The height of the ground that it stands or lies on. A swimmer's feet are below that.</summary>
    internal float Ground => Surface is { IsEdge: true } edge ? edge.Top : draggableCollider.Bounds.Min.Y;

    /// <summary>Its foot is below the room's lower edge: it is meant for the foremost line of the floor.</summary>
    internal bool IsUnderFloor => GetLowestPoint <= 0;

    public void BeginFall() => BeginFall(null);

    public override void BeginFall(Collider2D[]? collidersToIgnore) => BeginFallTo(() => Falling.DetermineFallCollider(collidersToIgnore));

    /// <inheritdoc cref="DraggableFallCollidersModuleBase.FallBackTo"/>
    internal void FallBackTo(float ground) => BeginFallTo(() => Falling.FallBackTo(ground));

    private void BeginFallTo(Action chooseSurface)
    {
        startFallPosition = Transform.Y;
        _pushedOn = null;
        if (!IsActiveAndEnabled || Body is not { } body) return;
        if (ignoreGravity)
        {
            Rest(); // a door has made it ready to fall on the other side
            return;
        }

        chooseSurface();
        bool hasNowhereToFall = body.BodyType != BodyType2D.Dynamic;
        Restart(ref _fallGuard, FallGuard.IE_KeepInRoom(this, body));
        DispatchBeginFall();
        if (hasNowhereToFall) EndFall();
    }

    /// <summary>Its foot meets that no more, until this fall ends.</summary>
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
        else DispatchOnEndFall(); // it bounces, and must not come down behind what it has fallen past
        DispatchFellDown(contact);
    }

    protected override void WhenUntouched(Contact2D contact)
    {
        if (!kinematicWhenDown && GetComponentAbove<Socket>() is null) Body?.BodyType = BodyType2D.Dynamic;
    }

    public void EndFall()
    {
        if (fallCollidersModule is null) return;
        RestoreCollisions();
        DispatchOnEndFall();
    }

    /// <summary>It stays where it is until it is told to fall.</summary>
    internal void Rest()
    {
        if (Body is { } body)
        {
            body.BodyType = BodyType2D.Kinematic;
            body.Velocity = Vector2.Zero;
        }
    }

    /// <summary>It has flown or rolled to where it lies. If a finger would miss it there, it falls before what hides it.</summary>
    /// <returns>Whether it does.</returns>
    internal bool ComeForward()
    {
        if (isInHand || Surface is null || !this.IsOutOfReach()) return false;
        this.SetNullParent(); // or it would stay behind what has come to the same ground since
        BeginFall();
        return true;
    }

    /// <summary>It rides along on what it stands on, and does not land there anew at each push.</summary>
    internal void Push(Vector2 impulse)
    {
        if (Body is not { } body) return;
        if (body.BodyType == BodyType2D.Kinematic) _pushedOn = Transform.Parent;
        body.BodyType = BodyType2D.Dynamic;
        body.Velocity = Vector2.Zero;
        body.AddForce(impulse, ForceMode2D.Impulse);
    }

    /// <summary>
    /// Saved in mid-fall, it lands where it was to. No file says what it was to pass on its way, and that would catch it now.
    /// </summary>
    internal void EndSavedFall()
    {
        if (ignoreGravity) Rest();
        else if (Surface is { IsEdge: true } chosen)
        {
            Falling.PlaceOnTopOfCollider(chosen, JUST_ABOVE);
            BeginFall();
        }
    }

    /// <inheritdoc cref="DraggableFallCollidersModuleBase.BoardJustBelow"/>
    internal PlacementCollider? BoardJustBelow => Falling.BoardJustBelow;

    /// <inheritdoc cref="DraggableFallCollidersModuleBase.LiftOntoBoard"/>
    internal bool LiftOntoBoard(float height) => Falling.LiftOntoBoard(height);

    /// <inheritdoc cref="DraggableFallCollidersModuleBase.FindSurfaceAt"/>
    internal PlacementCollider? FindSurfaceAt(float x) => Falling.FindSurfaceAt(x);

    /// <inheritdoc cref="DraggableFallCollidersModuleBase.MoveToLowestSurface"/>
    internal PlacementCollider? MoveToLowestSurface() => Falling.MoveToLowestSurface();

    /// <summary>The surfaces that it must fall through to land at the foot of the zone: all down to there but the last.</summary>
    public List<Collider2D> GetCollidersToIgnore(Zone? zone, float distance, string layerName)
    {
        if (zone == null) return [];
        float floor = zone.zoneCollider != null ? zone.GetPhysicsBounds().Min.Y : zone.CalculateBoundsFromRenderers().Y;
        return [.. SurfacesBelow(distance, layerName).Where(hit => hit.Point.Y >= floor).Select(hit => hit.Collider).SkipLast(1)];
    }

    /// <summary>The surfaces that it must fall through to land on that ground.</summary>
    internal IEnumerable<Collider2D> SurfacesAbove(float ground, string layerName) =>
        SurfacesBelow(Transform.Y - ground, layerName).Where(hit => hit.Point.Y > ground + SAME_HEIGHT).Select(hit => hit.Collider);

    // In a fall of that length, nearest first.
    private List<Hit2D> SurfacesBelow(float distance, string layerName)
    {
        List<Hit2D> hits = [];
        Vector2 foot = supportCollider.Transform.PositionXY;
        Physics2D.CastBox(foot, new Vector2(FLOOR_PROBE), 0, -Vector2.UnitY, hits, distance, LayerMask.Named(layerName));
        hits.RemoveAll(hit => hit.Collider.IsTrigger);
        return hits;
    }

    /// <summary>Makes the physics report anew what it touches.</summary>
    public void RefreshColliders()
    {
        foreach (Collider2D collider in (ReadOnlySpan<Collider2D>)[draggableCollider, supportCollider])
        {
            if (collider == null) continue;
            collider.IsEnabled = !collider.IsEnabled;
            collider.IsEnabled = !collider.IsEnabled;
        }
    }
}
