namespace Framework.Core;

/// <summary>Chooses the surface that a falling thing will land on, and puts it there.</summary>
public abstract class DraggableFallCollidersModuleBase : DraggableModuleBase
{
    public abstract void DetermineFallCollider(Collider2D[]? collidersToIgnore);

    /// <summary>Puts it just above the surface, in its own column.</summary>
    public abstract void PlaceOnTopOfCollider(PlacementCollider surface, float boxSize);

    public abstract void SetYPositionOnCollider(Contact2D collision);

    /// <summary>What it would land on in that column, where a finger could take it.</summary>
    internal abstract PlacementCollider? FindSurfaceAt(float x);

    /// <summary>It comes down where it was lifted from: past all that it has floated over since, and whatever hides it.</summary>
    /// <param name="footing">The <see cref="Draggable.Footing"/> that it had.</param>
    internal abstract void FallBackTo(float footing);
}

/// <summary>It lands on the first surface below; from under them all, it is lifted onto the lowest.</summary>
public class DraggableFallCollidersModule : DraggableFallCollidersModuleBase
{
    private const float FAR = 9999; // beyond every surface
    private const float LIFT_BOX = 0.5f, STEP = 0.5f; // units
    private const float SAME_GROUND = 0.2f, SCRAPE = 0.03f; // units

    private static Vector2 Down => -Vector2.UnitY;

    private Collider2D Foot => draggable.supportCollider;

    private Transform Transform => draggable.Transform;

    public override void DetermineFallCollider(Collider2D[]? collidersToIgnore)
    {
        draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
        foreach (Collider2D collider in collidersToIgnore ?? []) PassThrough(collider);
        Transform.X += FallGuard.WayInside(draggable).X;
        if (SetFallCollider()) return;

        // Somebody may have dropped it far beyond the end of every floor.
        float way = FallGuard.WayInside(draggable, fromAfar: true).X;
        Transform.X += way;
        if (way != 0 && SetFallCollider()) return;

        // What it was to fall past is all there is, as the water is under somebody who swims.
        draggable.RestoreCollisions();
        if (SetFallCollider()) return;

        // Left hanging, it can at least be picked up again.
        Debug.Log($"<b>{GetType().Name} no bottom collider for {draggable.Name}</b>");
        draggable.Rest();
    }

    public override void PlaceOnTopOfCollider(PlacementCollider surface, float boxSize)
    {
        using var hits = new Scratch<Hit2D>();
        Physics2D.CastBox(new Vector2(Transform.X, draggable.GetLowestPoint + FAR), new Vector2(boxSize), 0, Down, hits.List);
        if (DistanceTo(surface, hits.List) is { } distance) Transform.Y += FAR - distance;
        else draggable.Rest();
    }

    public override void SetYPositionOnCollider(Contact2D collision)
    {
        Collider2D ground = collision.Collider;
        if (ground.IsChildOf(draggable)) return; // it cannot stand on what it carries
        draggable.StandOn(ground);
        float rounding = ground switch { EdgeCollider2D edge => edge.EdgeRadius, BoxCollider2D box => box.EdgeRadius, _ => 0 };
        Transform.Position = new Vector3(Transform.X, Transform.Y - draggable.GetLowestPoint + ground.Bounds.Max.Y + rounding, 0);
    }

    internal override PlacementCollider? FindSurfaceAt(float x)
    {
        float aside = x - Transform.X, foot = draggable.GetLowestPoint;
        return GetPlacementColliderToFallOn(Down, new Vector2(aside, 0),
            suits: (surface, height) => !draggable.WouldBeOutOfReach(surface, way: new Vector2(aside, height - foot)));
    }

    internal override void FallBackTo(float footing)
    {
        draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
        Transform.Y += MathF.Max(0, footing - draggable.GetLowestPoint); // or what is just below would do as well
        PlacementCollider? ground = GetPlacementColliderToFallOn(Down, suits: (_, height) => height <= footing + Draggable.SAME_HEIGHT);
        if (ground is not null) FallOnto(ground);
        else DetermineFallCollider(null);
    }

    /// <returns>False if there is none to fall on.</returns>
    private bool SetFallCollider()
    {
        PlacementCollider? surface = FindSurfaceAt(Transform.X);
        if (surface is null && GetPlacementColliderToFallOn(Down) is { } hidden) surface = MoveIntoReach() ?? hidden;
        if (surface is null || draggable.GetLowestPoint <= 0) surface = MoveToLowestSurface();
        if (surface is null) return false;
        if (StepBesideOthers(surface)) surface = FindSurfaceAt(Transform.X) ?? surface;
        FallOnto(surface);
        return true;
    }

    private void FallOnto(PlacementCollider surface)
    {
        KeepClearOfEnds(surface);
        PassAllBefore(surface);
        if (!draggable.IsChildOf(surface))
        {
            draggable.StandOn(surface);
            DrawInFrontOn(surface);
        }
        if (draggable.draggableRigidbody2D.IsAsleep) draggable.Rest();
    }

    /// <summary>Moves it to the nearest column in which a finger could take it from where it lands.</summary>
    private PlacementCollider? MoveIntoReach()
    {
        if (draggable.GetCurrentRoom?.FindView(Transform.PositionXY) is not { } view) return null;

        float start = Transform.X;
        for (float way = STEP; way < view.Width; way += STEP)
        {
            foreach (float x in (ReadOnlySpan<float>)[start - way, start + way])
            {
                if (x < view.Min.X || x > view.Max.X || FindSurfaceAt(x) is null) continue;
                Transform.X = x;
                return FindSurfaceAt(x);
            }
        }
        return null;
    }

    /// <returns>Whether it is in another column now.</returns>
    private bool StepBesideOthers(PlacementCollider surface)
    {
        float start = Transform.X;
        if (HidesNothingOn(surface, start)) return false;

        Transform.X = BesideOthers.FindPlace(start, x => FindFreeSurface(x) == surface);
        if (Transform.X == start) Transform.X = BesideOthers.FindPlace(start, x => FindFreeSurface(x) is not null); // off a full shelf
        return Transform.X != start;
    }

    private PlacementCollider? FindFreeSurface(float x) =>
        FindSurfaceAt(x) is { } surface && HidesNothingOn(surface, x) ? surface : null;

    // Others may lie on the end of a shelf beside that surface, or be on their way to it, as when a machine is pressed in a hurry.
    private bool HidesNothingOn(PlacementCollider surface, float x)
    {
        foreach (Transform child in surface.Transform.Children)
        {
            if (child.GetComponent<Draggable>() is { IsFalling: true } next && next != draggable && BesideOthers.Coincide(child.X, x))
                return false;
        }
        using var hits = new Scratch<Hit2D>();
        float ground = surface.EventCollider!.Bounds.Max.Y;
        Physics2D.OverlapPoint(new Vector2(x, ground + SAME_GROUND), hits.List, LayerMask.Of(draggable.GameObject.Layer));
        return !hits.List.Exists(hit => hit.Collider.GetComponent<Draggable>() is { } other && !other.IsChildOf(draggable) &&
            BesideOthers.Coincide(other.Transform.X, x) && MathF.Abs(other.GetLowestPoint - ground) < SAME_GROUND);
    }

    private PlacementCollider? MoveToLowestSurface()
    {
        if (GetPlacementColliderToFallOn(-Down, aside: FAR * Down) is not { } lowest) return null;

        using var hits = new Scratch<Hit2D>();
        CastFoot(Down, default, hits.List);
        if (DistanceTo(lowest, hits.List) is { } distance) Transform.Y -= distance;
        else PlaceOnTopOfCollider(lowest, LIFT_BOX);
        return lowest;
    }

    /// <summary>The first surface that way which will have it.</summary>
    /// <param name="direction">Up or down.</param>
    /// <param name="aside">As if it were so far from where it is.</param>
    /// <param name="suits">Asked with the height of each.</param>
    private PlacementCollider? GetPlacementColliderToFallOn(
        Vector2 direction, Vector2 aside = default, Func<PlacementCollider, float, bool>? suits = null)
    {
        using Scratch<Hit2D> hits = new();
        CastFoot(direction, aside, hits.List);
        foreach (Hit2D hit in hits.List)
        {
            if (FindSurfaceOf(hit.Collider) is not { } surface || Physics2D.IsCollisionIgnored(hit.Collider, Foot)) continue;
            if (suits?.Invoke(surface, hit.Collider.Bounds.Max.Y) ?? true) return surface;
        }
        return null;
    }

    /// <returns>None if it would not stay there.</returns>
    private PlacementCollider? FindSurfaceOf(Collider2D collider) =>
        collider.GetComponent<PlacementCollider>() is { } surface && !surface.IsChildOf(draggable) && surface.CanHoldCollider(Foot)
            ? surface : null;

    private void CastFoot(Vector2 direction, Vector2 aside, List<Hit2D> hits) =>
        Foot.Cast(direction, hits, filter: QueryFilter.MetBy(Foot, triggers: false), aside: aside);

    // The end of a shelf just beside its way would catch it, and all that are dropped after it.
    private void KeepClearOfEnds(PlacementCollider surface)
    {
        List<Collider2D> before = FindAllBefore(surface);
        foreach (float aside in (ReadOnlySpan<float>)[-SCRAPE, SCRAPE])
        {
            if (FindAllBefore(surface, aside).Except(before).Any()) Transform.X -= aside;
        }
    }

    private List<Collider2D> FindAllBefore(PlacementCollider surface, float aside = 0)
    {
        using Scratch<Hit2D> hits = new();
        CastFoot(Down, new Vector2(aside, 0), hits.List);
        return [.. hits.List.TakeWhile(hit => hit.GameObject != surface.GameObject).Select(hit => hit.Collider)];
    }

    // Also a line of the floor that only touches its foot from above. Beyond the surface, only what would not hold it: it may be thrown
    // past that one.
    private void PassAllBefore(PlacementCollider surface)
    {
        using Scratch<Hit2D> hits = new();
        CastFoot(Down, new Vector2(0, SCRAPE), hits.List);
        int chosen = hits.List.FindIndex(hit => hit.GameObject == surface.GameObject);
        foreach ((int i, Hit2D hit) in hits.List.Index())
        {
            if (i < chosen || FindSurfaceOf(hit.Collider) is null) PassThrough(hit.Collider);
        }
    }

    private void PassThrough(Collider2D collider)
    {
        Physics2D.IgnoreCollision(collider, Foot);
        draggable.IgnoredColliders = draggable.IgnoredColliders.Add(collider);
    }

    private void DrawInFrontOn(PlacementCollider surface)
    {
        int? highest = surface.Transform.Children.Max(child => child.GetComponent<SortingGroup>()?.SortingOrder);
        if (highest >= 0) draggable.sortingGroup.OrNone()?.SortingOrder = highest.Value;
    }

    private static float? DistanceTo(PlacementCollider surface, List<Hit2D> hits) =>
        hits.FindLastIndex(hit => hit.GameObject == surface.GameObject) is >= 0 and int index ? hits[index].Distance : null;
}
