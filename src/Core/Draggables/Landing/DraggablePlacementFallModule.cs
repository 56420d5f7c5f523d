namespace Framework.Core;

/// <summary>Decides whether a thing that is let go stays or falls.</summary>
public abstract class DraggablePlacementFallModuleBase : DraggableModuleBase
{
    /// <summary>Puts the thing down where a finger has let it go, or lets it fall from there.</summary>
    public abstract void TryToPlace(Vector2 worldPosition, int pointerID, int pointerIndex, bool isTap);

    /// <summary>Finds the floor area in which a collider stands, or none.</summary>
    public abstract PlacementCollider? RaycastForPlacementCollider(Collider2D? collider);

    /// <summary>Lets the thing rest or fall before its first frame, and after each respawn.</summary>
    public abstract void SetInitialPlacement();
}

/// <summary>
/// Lets a thing stay on a free spot of a floor area. Anywhere else it goes into the place for which it is meant, or falls, or flies if the
/// finger has flicked it upwards.
/// </summary>
public class DraggablePlacementFallModule : DraggablePlacementFallModuleBase
{
    // How loudly a thing is put down: the sound of the surface, and that of the thing itself.
    private const float SURFACE_VOLUME = 0.3f;
    private const float OWN_VOLUME = 0.2f;

    private const float FORCE_PER_UNIT = 250; // for each unit that a flick moves in a frame
    private const float MAX_FORCE = 500;
    private const float FLOOR_SEARCH = 10; // units down
    private const float FLAT = ColliderFitting.SMALLEST_SIZE + 0.01f; // units; the touch area of a flat thing is as high as a finger
    private const float JUST_BEFORE = 0.02f; // units

    private Rigidbody2D? Body => draggable.draggableRigidbody2D.OrNone();

    private bool IsCarried => draggable.IsInHand && draggable.WasDragged;

    /// <summary>Whether the thing is back on the board from which it was lifted.</summary>
    private bool IsBackOnBoard => draggable is { IsPutBack: true, Surface.IsEdge: true };

    public override void TryToPlace(Vector2 worldPosition, int pointerID, int pointerIndex, bool isTap)
    {
        // Behind a low table is a floor area, which would take what is put back onto the table.
        PlacementCollider? floor = IsBackOnBoard ? null : RaycastForPlacementCollider(draggable.supportCollider);
        BlockerHits under = draggable.GetBlockersUnderMe(worldPosition, pointerID, pointerIndex, isDrag: false, Vector2.Zero);
        Draggable? other = Array.Find(under.Blockers.GetSortedBlockers<Draggable>(), found => !found.IsChildOf(draggable));

        if (floor is not null)
        {
            if (!draggable.IsPutBack && other is not null && PutOntoFlatThing(other, floor)) other = null;
            if (draggable.IsPutBack || (other is null && TryToStandOn(floor)))
            {
                Place(floor, isTap);
                return;
            }
        }
        if (draggable is { IsUnderFloor: false, IsPutBack: false }) GoWhereItIsMeantFor(worldPosition, under, floor is not null, other);
        if (!draggable.IsTaken) DropInAir(other);
    }

    public override PlacementCollider? RaycastForPlacementCollider(Collider2D? collider)
    {
        if (collider == null) return null;
        using var hits = new Scratch<Hit2D>();
        collider.Overlap(hits.List, QueryFilter.MetBy(collider));
        foreach (Hit2D hit in hits.List)
        {
            if (!hit.Collider.IsTrigger || hit.Collider.IsChildOf(draggable)) continue;
            if (hit.Collider.GetComponent<PlacementCollider>() is { } surface && surface.CanHoldCollider(collider))
                return surface;
        }
        return null;
    }

    public override void SetInitialPlacement()
    {
        if (draggable.GetComponentAbove<Socket>(includeInactive: true) is not null)
        {
            Body?.BodyType = BodyType2D.Kinematic;
        }
        else if (!draggable.HasParent() && !draggable.ignoreGravity && Body is { } body && !IsCarried)
        {
            body.BodyType = BodyType2D.Dynamic;
            body.IsSimulated = true;
            draggable.BeginFall();
        }
        else if (Body is { BodyType: BodyType2D.Dynamic } && !draggable.IsFalling && !IsCarried)
        {
            draggable.EndSavedFall();
        }
    }

    /// <summary>
    /// Puts the thing onto a plate or a towel that lies on the floor, and draws it in front of that. Without this, an egg would go on to
    /// the next strip of the floor, and lie beside its plate.
    /// </summary>
    /// <returns>Whether the thing is on it now. It isn't if the other thing is not flat, or lies somewhere else.</returns>
    private bool PutOntoFlatThing(Draggable other, PlacementCollider floor)
    {
        if (draggable.IsPerson || draggable.IsThrown || !other.IsChildOf(floor)) return false;
        if (other.draggableCollider is not { Bounds: var outline } || outline.Size.Y > FLAT) return false;
        Vector2 middle = draggable.Middle;
        Vector2 foot = middle with { Y = draggable.GetLowestPoint };
        if (!outline.Contains(middle) && !outline.Contains(foot)) return false;
        draggable.Transform.Y += MathF.Min(0, other.GetLowestPoint - JUST_BEFORE - foot.Y);
        return true;
    }

    /// <summary>Makes the thing a part of the floor, and tells whether a finger can take it there.</summary>
    private bool TryToStandOn(PlacementCollider floor)
    {
        draggable.ShowEyes(draggable.GetLowestPoint);
        draggable.SetParent(floor); // first, for the floor decides what is drawn before the thing
        return FallGuard.WayInside(draggable).X == 0 && !draggable.IsOutOfReach();
    }

    private void Place(PlacementCollider surface, bool isTap)
    {
        draggable.Rest();
        draggable.SetParent(surface);
        surface.GetComponent<ColliderMaterialEntity>()?.TriggerPlaced(draggable.Transform, draggable, SURFACE_VOLUME);
        if (!isTap) draggable.PlayDropSound(surface.Transform, OWN_VOLUME);
        draggable.DispatchPlacedOnGround(surface);
    }

    /// <summary>
    /// Puts the thing into the place for which it is meant: where the finger points, behind the front or the door there, or else below. If
    /// it is meant for a board, this only lifts it above that, and it has yet to fall.
    /// </summary>
    /// <param name="under">All that the thing touches.</param>
    /// <param name="other">The thing or person on which it is let go.</param>
    private void GoWhereItIsMeantFor(Vector2 finger, BlockerHits under, bool isOverFloor, Draggable? other)
    {
        if (draggable.IsPerson)
        {
            draggable.LiftOntoBoard(draggable.Middle.Y); // SeatFinder finds the seats
            return;
        }
        if (!isOverFloor && GoWhereFingerPoints(finger, under)) return;
        if (!draggable.IsDropped || draggable.IsThrown || draggable.BoardJustBelow is not null) return;
        if (other is null && PlaceFinder.PutBehindFront(draggable, finger, under)) return;
        if (GoBehindDoor(finger)) return;
        if (!isOverFloor && other is null) PlaceFinder.PutBelow(draggable);
    }

    /// <summary>
    /// Puts the thing into a place or onto a board at the height of its middle, or else of the finger. A finger holds a thing by its middle
    /// or its head, and means that height, though the foot of the thing is lower.
    /// </summary>
    private bool GoWhereFingerPoints(Vector2 finger, BlockerHits under) =>
        GoToHeight(draggable.Middle.Y, under) || GoToHeight(finger.Y, under);

    private bool GoToHeight(float height, BlockerHits under)
    {
        bool isMeant = draggable.IsDropped; // a thing that somebody has only lost is meant for no place
        return (isMeant && PlaceFinder.Put(draggable, height, under)) || draggable.LiftOntoBoard(height);
    }

    private bool GoBehindDoor(Vector2 finger)
    {
        foreach (Component inside in ShutDoors.OpenFor(draggable, finger))
        {
            if (inside is Zone zone && PlaceFinder.Put(draggable, zone)) return true;
            if (inside is PlacementCollider board && draggable.LiftOntoBoard(board.Top)) return true;
        }
        return false;
    }

    private void DropInAir(Draggable? other)
    {
        if (Body is not { } body) return;
        body.BodyType = BodyType2D.Dynamic;
        body.Velocity = Vector2.Zero;
        if (draggable.IsThrown) Throw(body);
        else if (draggable is { IsPerson: true, IsDropped: true, IsUnderFloor: false }) draggable.StepBesidePeople();
        draggable.DispatchOnDroppedInAir();

        if (draggable.IsPutBack) draggable.FallBackTo(draggable.Ground);
        else if (other == null) draggable.BeginFall();
        else FallPast(other);
    }

    private void Throw(Rigidbody2D body)
    {
        Vector2 flick = draggable.SmoothedDelta;
        body.AddForce(flick.Normalized() * MathF.Min(flick.Length() * FORCE_PER_UNIT, MAX_FORCE));
        draggable.SmoothedDelta = Vector2.Zero;
    }

    /// <summary>
    /// Lets the thing fall past the one on which it was let go. It comes to rest neither on that one nor behind it. Only people may land
    /// behind a toy, for one sees them over it.
    /// </summary>
    private void FallPast(Draggable other)
    {
        if (other.GetComponent<Zone>() is { } zone)
        {
            draggable.BeginFall([.. draggable.GetCollidersToIgnore(zone, FLOOR_SEARCH, LayerMaskNames.L_FLOOR)]);
        }
        else if (other.draggableCollider != null)
        {
            IEnumerable<Collider2D> behind = draggable.IsPerson
                ? [] : draggable.SurfacesAbove(other.Ground - Draggable.SAME_HEIGHT, LayerMaskNames.L_FLOOR);
            draggable.BeginFall([other.draggableCollider, .. behind]);
        }
    }
}
