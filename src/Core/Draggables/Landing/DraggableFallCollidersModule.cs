using Framework.Extensions;

namespace Framework.Core;

/// <summary>Chooses the surface that a falling thing will land on, and puts it there.</summary>
public abstract class DraggableFallCollidersModuleBase : DraggableModuleBase
{
    public abstract void DetermineFallCollider(Collider2D[]? collidersToIgnore);

    /// <summary>Puts it just above the surface, in its own column.</summary>
    public abstract void PlaceOnTopOfCollider(PlacementCollider surface, float boxSize);

    /// <summary>It has come down on that, and stands there.</summary>
    public abstract void SetYPositionOnCollider(Contact2D collision);

    /// <summary>What it would land on in that column, where a finger could take it.</summary>
    internal abstract PlacementCollider? FindSurfaceAt(float x);

    /// <summary>From under all surfaces onto the lowest.</summary>
    internal abstract PlacementCollider? MoveToLowestSurface();

    /// <summary>The part of the furniture on which it may as well stand where it is held, or none.</summary>
    internal abstract PlacementCollider? BoardJustBelow { get; }

    /// <summary>Puts it just onto the next board from that height down to its foot, unless it stands on one.</summary>
    /// <returns>Whether it has a board now.</returns>
    internal abstract bool LiftOntoBoard(float height);

    /// <summary>It comes down where it was lifted from: past all that it has floated over since, and whatever hides it.</summary>
    /// <param name="ground">The <see cref="Draggable.Ground"/> that it had.</param>
    internal abstract void FallBackTo(float ground);
}

/// <summary>It lands on the first surface below; from under them all, it is lifted onto the lowest.</summary>
public class DraggableFallCollidersModule : DraggableFallCollidersModuleBase
{
    private const float FAR = 9999; // beyond every surface
    private const float LIFT_BOX = 0.5f; // units
    private const float STEP = 0.5f; // units
    private const float SAME_GROUND = 0.2f; // units
    private const float SCRAPE = 0.03f; // units
    private const float BOARD = 0.2f; // units; as thick as most are drawn

    private static Vector2 Down => -Vector2.UnitY;

    private Collider2D Foot => draggable.supportCollider;

    private Transform Transform => draggable.Transform;

    public override void DetermineFallCollider(Collider2D[]? collidersToIgnore)
    {
        draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
        foreach (Collider2D collider in collidersToIgnore ?? []) draggable.PassThrough(collider);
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

    internal override PlacementCollider? BoardJustBelow =>
        FindSurfaceAt(Transform.X) is { GameObject.Layer: LayerTable.NON_FLOOR } below && draggable.GetLowestPoint - below.Top < BOARD
            ? below : null;

    internal override bool LiftOntoBoard(float height)
    {
        float foot = draggable.GetLowestPoint;
        float lift = height + BOARD - foot;
        if (BoardJustBelow is not null) return true;
        PlacementCollider? board = GetPlacementColliderToFallOn(Down, new Vector2(0, lift), suits: (surface, top) =>
            surface.GameObject.Layer == LayerTable.NON_FLOOR && top > foot && top < foot + lift && draggable.IsMeantForBoardAt(top) &&
            !draggable.WouldBeOutOfReach(surface, way: new Vector2(0, top - foot)));
        if (board is null) return false;
        if (board.Top > height && FallsIntoPlaceBefore()) return true;
        Transform.Y += board.Top - foot;
        return true;
    }

    // Held before the edge of a board, and not above that, a thing is meant for a trolley that stands open just below.
    private bool FallsIntoPlaceBefore() =>
        draggable is { IsDropped: true, IsThrown: false, GameObject.Layer: not LayerTable.CHARACTER_INTERACTIVE } &&
        PlaceFinder.PutBelow(draggable, atMost: BOARD);

    internal override void FallBackTo(float ground)
    {
        draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
        Transform.Y += MathF.Max(0, ground - draggable.GetLowestPoint); // or what is just below would do as well
        PlacementCollider? surface = GetPlacementColliderToFallOn(Down, suits: (_, height) => height <= ground + Draggable.SAME_HEIGHT);
        if (surface is not null) FallOnto(surface);
        else DetermineFallCollider(null);
    }

    /// <returns>False if there is none to fall on.</returns>
    private bool SetFallCollider()
    {
        PlacementCollider? surface = FindSurfaceAt(Transform.X);
        if (surface is null && GetPlacementColliderToFallOn(Down) is { } hidden) surface = MoveIntoReach() ?? hidden;
        if (surface is null || draggable.IsUnderFloor) surface = MoveToLowestSurface();
        if (surface is null) return false;
        if (StepBesideOthers(surface) || draggable.ShowEyes(surface.Top)) surface = FindSurfaceAt(Transform.X) ?? surface;
        FallOnto(surface);
        return true;
    }

    internal override PlacementCollider? FindSurfaceAt(float x)
    {
        float aside = x - Transform.X;
        float foot = draggable.GetLowestPoint;
        return GetPlacementColliderToFallOn(Down, new Vector2(aside, 0),
            suits: (surface, height) => !draggable.WouldBeOutOfReach(surface, way: new Vector2(aside, height - foot)));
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
                if (x < view.Min.X || x > view.Max.X || FindSurfaceAt(x) is not { } surface) continue;
                Transform.X = x;
                return surface;
            }
        }
        return null;
    }

    internal override PlacementCollider? MoveToLowestSurface()
    {
        if (GetPlacementColliderToFallOn(-Down, aside: FAR * Down) is not { } lowest) return null;

        using var hits = new Scratch<Hit2D>();
        CastFoot(Down, default, hits.List);
        if (DistanceTo(lowest, hits.List) is { } distance) Transform.Y -= distance;
        else PlaceOnTopOfCollider(lowest, LIFT_BOX);
        return lowest;
    }

    public override void PlaceOnTopOfCollider(PlacementCollider surface, float boxSize)
    {
        using var hits = new Scratch<Hit2D>();
        Physics2D.CastBox(new Vector2(Transform.X, draggable.GetLowestPoint + FAR), new Vector2(boxSize), 0, Down, hits.List);
        if (DistanceTo(surface, hits.List) is { } distance) Transform.Y += FAR - distance;
        else draggable.Rest();
    }

    private static float? DistanceTo(PlacementCollider surface, List<Hit2D> hits) =>
        hits.FindLastIndex(hit => hit.GameObject == surface.GameObject) is >= 0 and int index ? hits[index].Distance : null;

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
        if (HidesSleeperOn(surface, x - Transform.X)) return false;
        using var hits = new Scratch<Hit2D>();
        float ground = surface.Top;
        Physics2D.OverlapPoint(new Vector2(x, ground + SAME_GROUND), hits.List, LayerMask.Of(draggable.GameObject.Layer));
        return !hits.List.Exists(hit => hit.Collider.GetComponent<Draggable>() is { } other && !other.IsChildOf(draggable) &&
            BesideOthers.Coincide(other.Transform.X, x) && MathF.Abs(other.GetLowestPoint - ground) < SAME_GROUND);
    }

    // A bottle would stay on the face that has drunk from it.
    private bool HidesSleeperOn(PlacementCollider surface, float aside)
    {
        Bounds box = draggable.draggableCollider.Bounds;
        foreach (CharacterController who in CharacterController.Present)
        {
            if (!who.state.IsLying() || OutOfReach.WholeOf(who) != OutOfReach.WholeOf(surface)) continue;
            if (who.Face is not { Bounds: var eyes } || who.socketData.mouth.OrNone() is not { Transform.X: var mouth }) continue;
            if (box.Min.X + aside <= MathF.Max(eyes.Max.X, mouth) && MathF.Min(eyes.Min.X, mouth) <= box.Max.X + aside) return true;
        }
        return false;
    }

    private void FallOnto(PlacementCollider surface)
    {
        KeepClearOfEnds(surface);
        PassAllAbove(surface);
        if (!draggable.IsChildOf(surface))
        {
            StandOn(surface);
            DrawInFrontOn(surface);
        }
        if (draggable.draggableRigidbody2D.IsAsleep) draggable.Rest();
    }

    // The end of a shelf just beside its way would catch it, and all that are dropped after it.
    private void KeepClearOfEnds(PlacementCollider surface)
    {
        List<Collider2D> above = FindAllAbove(surface);
        foreach (float aside in (ReadOnlySpan<float>)[-SCRAPE, SCRAPE])
        {
            if (FindAllAbove(surface, aside).Except(above).Any()) Transform.X -= aside;
        }
    }

    // Also a line of the floor that just touches its foot. Of what is below the surface only what would not hold it: it may be thrown
    // past that one.
    private void PassAllAbove(PlacementCollider surface)
    {
        using Scratch<Hit2D> hits = new();
        CastFoot(Down, new Vector2(0, SCRAPE), hits.List);
        int chosen = hits.List.FindIndex(hit => hit.GameObject == surface.GameObject);
        foreach ((int i, Hit2D hit) in hits.List.Index())
        {
            if (i < chosen || FindSurfaceOf(hit.Collider) is null) draggable.PassThrough(hit.Collider);
        }
    }

    private List<Collider2D> FindAllAbove(PlacementCollider surface, float aside = 0)
    {
        using Scratch<Hit2D> hits = new();
        CastFoot(Down, new Vector2(aside, 0), hits.List);
        return [.. hits.List.TakeWhile(hit => hit.GameObject != surface.GameObject).Select(hit => hit.Collider)];
    }

    private void DrawInFrontOn(PlacementCollider surface)
    {
        int? highest = surface.Transform.Children.Max(child => child.GetComponent<SortingGroup>()?.SortingOrder);
        if (highest >= 0) draggable.sortingGroup.OrNone()?.SortingOrder = highest.Value;
    }

    // It keeps its own size: the one in the world would be a squashed one if either surface, the old or the new, is wobbling.
    private void StandOn(Component surface)
    {
        draggable.SetParent(surface);
        if (!Transform.IsTweening()) Transform.LocalScale = Vector3.CopySign(Vector3.One, Transform.LocalScale);
    }

    public override void SetYPositionOnCollider(Contact2D collision)
    {
        Collider2D surface = collision.Collider;
        if (surface.IsChildOf(draggable)) return; // it cannot stand on what it carries
        StandOn(surface);
        float rounding = surface switch { EdgeCollider2D edge => edge.EdgeRadius, BoxCollider2D box => box.EdgeRadius, _ => 0 };
        Transform.Position = new Vector3(Transform.X, Transform.Y - draggable.GetLowestPoint + surface.Bounds.Max.Y + rounding, 0);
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
}
