using Framework.Extensions;

namespace Framework.Core;

/// <summary>Chooses the surface that a falling thing will land on, and puts the thing there.</summary>
public abstract class DraggableFallCollidersModuleBase : DraggableModuleBase
{
    /// <summary>Chooses the surface to land on, and begins the fall.</summary>
    /// <param name="collidersToIgnore">What the thing falls through on its way.</param>
    public abstract void DetermineFallCollider(Collider2D[]? collidersToIgnore);

    /// <summary>Moves the thing up or down to just above a surface.</summary>
    /// <param name="boxSize">Twice the height above the surface at which the thing's foot will be, in units.</param>
    public abstract void PlaceOnTopOfCollider(PlacementCollider surface, float boxSize);

    /// <summary>Makes the thing stand on the surface that it has just touched in its fall.</summary>
    public abstract void SetYPositionOnCollider(Contact2D collision);

    /// <summary>
    /// Finds the surface on which the thing would land at <paramref name="x"/>, passing those where no finger could take it.
    /// </summary>
    internal abstract PlacementCollider? FindSurfaceAt(float x);

    /// <summary>Puts the thing onto the lowest surface at its x, though it may be under all of them.</summary>
    /// <returns>That surface, or none if there is no surface at all.</returns>
    internal abstract PlacementCollider? MoveToLowestSurface();

    /// <summary>
    /// The board of furniture that is so close under the thing that it can be put down there; none on a floor or in mid-air.
    /// </summary>
    internal abstract PlacementCollider? BoardJustBelow { get; }

    /// <summary>
    /// Lifts the thing onto a board if its foot is lower than that: the first one from <paramref name="height"/> down to its foot.
    /// </summary>
    /// <returns>Whether the thing has a board or a place now, or had a board already.</returns>
    internal abstract bool LiftOntoBoard(float height);

    /// <summary>
    /// Lets the thing fall back to the ground from which it was lifted, past everything higher and whatever may hide it there.
    /// </summary>
    /// <param name="ground">The <see cref="Draggable.Ground"/> that the thing had.</param>
    internal abstract void FallBackTo(float ground);
}

/// <summary>
/// Lands a thing on the first surface below it on which a finger can take it. A thing that is under all surfaces is lifted onto the lowest.
/// </summary>
public class DraggableFallCollidersModule : DraggableFallCollidersModuleBase
{
    private const float FAR = 9999; // units: beyond every surface
    private const float LIFT_BOX = 0.5f; // units: a thing that was under the lowest surface is put half of this above it
    private const float SEARCH_STEP = 0.5f; // units between the columns in which a hidden thing looks for a surface
    private const float SAME_GROUND = 0.2f; // units: things whose feet differ less in height stand on the same ground
    private const float SCRAPE = 0.03f; // units: what a thing passes more closely would catch it
    private const float BOARD_THICKNESS = 0.2f; // units, as most boards are drawn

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
        float wayInside = FallGuard.WayInside(draggable, fromAfar: true).X;
        Transform.X += wayInside;
        if (wayInside != 0 && SetFallCollider()) return;

        // There may be no other surface than those that it was to fall through, as there is only water under a swimmer.
        draggable.RestoreCollisions();
        if (SetFallCollider()) return;

        // It stays in the air, where a finger can at least pick it up again.
        Debug.Log($"<b>{GetType().Name} no bottom collider for {draggable.Name}</b>");
        draggable.Rest();
    }

    internal override void FallBackTo(float ground)
    {
        draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;

        // If it was let go a little too low, it would fall onto the next lower surface.
        Transform.Y += MathF.Max(0, ground - draggable.GetLowestPoint);
        PlacementCollider? surface = GetPlacementColliderToFallOn(Down, suits: (_, height) => height <= ground + Draggable.SAME_HEIGHT);
        if (surface is not null) FallOnto(surface);
        else DetermineFallCollider(null);
    }

    /// <summary>Chooses a surface and begins the fall onto it.</summary>
    /// <returns>Whether there is a surface to fall on.</returns>
    private bool SetFallCollider()
    {
        if (ChooseSurface() is not { } surface) return false;
        bool hasSteppedAside = StepBesideOthers(surface) || draggable.ShowEyes(surface.Top);
        if (hasSteppedAside) surface = FindSurfaceAt(Transform.X) ?? surface;
        FallOnto(surface);
        return true;
    }

    private PlacementCollider? ChooseSurface()
    {
        PlacementCollider? surface = FindSurfaceAt(Transform.X);
        if (surface is null && GetPlacementColliderToFallOn(Down) is { } hidden) surface = MoveIntoReach() ?? hidden;
        return surface is null || draggable.IsUnderFloor ? MoveToLowestSurface() : surface;
    }

    internal override PlacementCollider? FindSurfaceAt(float x)
    {
        float aside = x - Transform.X;
        float foot = draggable.GetLowestPoint;
        return GetPlacementColliderToFallOn(Down, new Vector2(aside, 0),
            suits: (surface, height) => !draggable.WouldBeOutOfReach(surface, way: new Vector2(aside, height - foot)));
    }

    /// <summary>Moves the thing to the nearest column in which a finger could take it from where it lands.</summary>
    /// <returns>The surface on which it lands there, or none if there is no such column in this part of the room.</returns>
    private PlacementCollider? MoveIntoReach()
    {
        if (draggable.GetCurrentRoom?.FindView(Transform.PositionXY) is not { } view) return null;

        float start = Transform.X;
        for (float way = SEARCH_STEP; way < view.Width; way += SEARCH_STEP)
        {
            if ((MoveTo(start - way) ?? MoveTo(start + way)) is { } surface) return surface;
        }
        return null;

        PlacementCollider? MoveTo(float x)
        {
            if (x < view.Min.X || x > view.Max.X || FindSurfaceAt(x) is not { } surface) return null;
            Transform.X = x;
            return surface;
        }
    }

    internal override PlacementCollider? MoveToLowestSurface()
    {
        Vector2 up = -Down;
        if (GetPlacementColliderToFallOn(up, aside: FAR * Down) is not { } lowest) return null;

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

    private static float? DistanceTo(PlacementCollider surface, List<Hit2D> hits)
    {
        int index = hits.FindLastIndex(hit => hit.GameObject == surface.GameObject);
        return index >= 0 ? hits[index].Distance : null;
    }

    internal override PlacementCollider? BoardJustBelow
    {
        get
        {
            if (FindSurfaceAt(Transform.X) is not { GameObject.Layer: LayerTable.NON_FLOOR } board) return null;
            return draggable.GetLowestPoint - board.Top < BOARD_THICKNESS ? board : null;
        }
    }

    internal override bool LiftOntoBoard(float height)
    {
        float foot = draggable.GetLowestPoint;
        float lift = height + BOARD_THICKNESS - foot;
        if (BoardJustBelow is not null) return true;
        if (GetPlacementColliderToFallOn(Down, new Vector2(0, lift), Suits) is not { } board) return false;
        if (board.Top > height && FallsIntoPlaceBefore()) return true;
        Transform.Y += board.Top - foot;
        return true;

        bool Suits(PlacementCollider surface, float top) =>
            surface.GameObject.Layer == LayerTable.NON_FLOOR && top > foot && top < foot + lift && draggable.IsMeantForBoardAt(top) &&
            !draggable.WouldBeOutOfReach(surface, way: new Vector2(0, top - foot));
    }

    /// <summary>
    /// Puts the thing into a place just below it. This is for a thing that is held before the edge of a board and not above it: it is meant
    /// for a trolley that stands there, and not for the board.
    /// </summary>
    private bool FallsIntoPlaceBefore() =>
        draggable is { IsDropped: true, IsThrown: false, IsPerson: false } &&
        PlaceFinder.PutBelow(draggable, atMost: BOARD_THICKNESS);

    /// <summary>Moves the thing aside if it would hide a like one or a sleeper's face where it lands.</summary>
    /// <returns>Whether it has moved.</returns>
    private bool StepBesideOthers(PlacementCollider surface)
    {
        float start = Transform.X;
        if (HidesNothingOn(surface, start)) return false;

        Transform.X = BesideOthers.FindPlace(start, x => FindFreeSurface(x) == surface);
        bool isSurfaceFull = Transform.X == start;
        if (isSurfaceFull) Transform.X = BesideOthers.FindPlace(start, x => FindFreeSurface(x) is not null);
        return Transform.X != start;
    }

    private PlacementCollider? FindFreeSurface(float x) =>
        FindSurfaceAt(x) is { } surface && HidesNothingOn(surface, x) ? surface : null;

    private bool HidesNothingOn(PlacementCollider surface, float x) =>
        !HidesFallingThingOn(surface, x) && !HidesSleeperOn(surface, x - Transform.X) && !HidesThingAt(new Vector2(x, surface.Top));

    /// <summary>Whether another thing is falling to the same spot, as when a child presses a machine's button in a hurry.</summary>
    private bool HidesFallingThingOn(PlacementCollider surface, float x)
    {
        foreach (Transform child in surface.Transform.Children)
        {
            if (child.GetComponent<Draggable>() is { IsFalling: true } other && other != draggable && BesideOthers.Coincide(child.X, x))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Whether the thing would lie on the face of somebody who lies on the same furniture. A bottle would stay on the face that has just
    /// drunk from it.
    /// </summary>
    /// <param name="aside">How far aside the thing would have moved.</param>
    private bool HidesSleeperOn(PlacementCollider surface, float aside)
    {
        Bounds box = draggable.draggableCollider.Bounds;
        foreach (CharacterController person in CharacterController.Present)
        {
            if (!person.state.IsLying() || OutOfReach.WholeOf(person) != OutOfReach.WholeOf(surface)) continue;
            if (person.Eyes is not { Bounds: var eyes } || person.socketData.mouth.OrNone() is not { Transform.X: var mouth }) continue;
            float faceStart = MathF.Min(eyes.Min.X, mouth);
            float faceEnd = MathF.Max(eyes.Max.X, mouth);
            if (box.Min.X + aside <= faceEnd && faceStart <= box.Max.X + aside) return true;
        }
        return false;
    }

    /// <summary>
    /// Whether a like thing lies at that spot already. It may lie on another surface, such as the end of the shelf beside.
    /// </summary>
    private bool HidesThingAt(Vector2 spot)
    {
        using var hits = new Scratch<Hit2D>();
        Physics2D.OverlapPoint(spot with { Y = spot.Y + SAME_GROUND }, hits.List, LayerMask.Of(draggable.GameObject.Layer));
        return hits.List.Exists(hit => hit.Collider.GetComponent<Draggable>() is { } other && !other.IsChildOf(draggable) &&
            BesideOthers.Coincide(other.Transform.X, spot.X) && MathF.Abs(other.GetLowestPoint - spot.Y) < SAME_GROUND);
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

    /// <summary>
    /// Moves the thing a little away from the end of a shelf that is just beside its way. The end would catch it, and then all that is
    /// dropped after it.
    /// </summary>
    private void KeepClearOfEnds(PlacementCollider surface)
    {
        List<Collider2D> above = FindAllAbove(surface);
        if (MeetsMore(aside: -SCRAPE)) Transform.X += SCRAPE;
        if (MeetsMore(aside: SCRAPE)) Transform.X -= SCRAPE;

        bool MeetsMore(float aside) => FindAllAbove(surface, aside).Except(above).Any();
    }

    /// <summary>
    /// Lets the thing fall through all that is above the surface, also through a strip of the floor that just touches its foot. What is
    /// below the surface stays solid if it can hold the thing, for a thing that is thrown may miss the surface.
    /// </summary>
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

    private void StandOn(Component surface)
    {
        draggable.SetParent(surface);

        // If the old or the new surface is wobbling, the change of parents has squashed the thing.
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

    /// <summary>Finds the first surface above or below the thing that can hold it and suits.</summary>
    /// <param name="direction">Up or down.</param>
    /// <param name="aside">The way from where the thing is to where the search begins.</param>
    /// <param name="suits">Asked with each surface and its height.</param>
    private PlacementCollider? GetPlacementColliderToFallOn(
        Vector2 direction, Vector2 aside = default, Func<PlacementCollider, float, bool>? suits = null)
    {
        using Scratch<Hit2D> hits = new();
        CastFoot(direction, aside, hits.List);
        foreach (Hit2D hit in hits.List)
        {
            if (FindSurfaceOf(hit.Collider) is not { } surface || Physics2D.IsCollisionIgnored(hit.Collider, Foot)) continue;
            if (suits is null || suits(surface, hit.Collider.Bounds.Max.Y)) return surface;
        }
        return null;
    }

    /// <summary>Finds the surface to which a collider belongs, or none if the thing would not stay on it.</summary>
    private PlacementCollider? FindSurfaceOf(Collider2D collider) =>
        collider.GetComponent<PlacementCollider>() is { } surface && !surface.IsChildOf(draggable) && surface.CanHoldCollider(Foot)
            ? surface : null;

    private void CastFoot(Vector2 direction, Vector2 aside, List<Hit2D> hits) =>
        Foot.Cast(direction, hits, filter: QueryFilter.MetBy(Foot, triggers: false), aside: aside);
}
