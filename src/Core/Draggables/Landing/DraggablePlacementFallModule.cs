namespace Framework.Core;

/// <summary>Decides whether a thing that is let go stays or falls.</summary>
public abstract class DraggablePlacementFallModuleBase : DraggableModuleBase
{
    public abstract void TryToPlace(Vector2 worldPosition, int pointerID, int pointerIndex, bool isTap);

    /// <summary>The floor area that the collider stands in, or none.</summary>
    public abstract PlacementCollider? RaycastForPlacementCollider(Collider2D? collider);

    /// <summary>Before its first frame, and after each respawn.</summary>
    public abstract void SetInitialPlacement();
}

/// <summary>On a free spot of a floor area it stays; anywhere else it falls, or flies if the finger flicked it upwards.</summary>
public class DraggablePlacementFallModule : DraggablePlacementFallModuleBase
{
    private const float SURFACE_VOLUME = 0.3f;
    private const float OWN_VOLUME = 0.2f;
    // For each unit that a flick moves in a frame; at most.
    private const float FORCE_PER_UNIT = 250;
    private const float MAX_FORCE = 500;
    private const float FLOOR_SEARCH = 10; // units down
    private const float FLAT = ColliderFitting.SMALLEST + 0.01f; // lower than a finger
    private const float JUST_BEFORE = 0.02f; // units

    private Rigidbody2D? Body => draggable.draggableRigidbody2D.OrNone();

    private bool IsCarried => draggable.IsInHand && draggable.WasDragged;

    // Behind a low table is a floor area, which would take it.
    private bool IsBackOnEdge => draggable is { IsPutBack: true, Surface.IsEdge: true };

    public override void TryToPlace(Vector2 worldPosition, int pointerID, int pointerIndex, bool isTap)
    {
        PlacementCollider? surface = IsBackOnEdge ? null : RaycastForPlacementCollider(draggable.supportCollider);
        BlockerHits below = draggable.GetBlockersUnderMe(worldPosition, pointerID, pointerIndex, isDrag: false, Vector2.Zero);
        Draggable? other = Array.Find(below.Blockers.GetSortedBlockers<Draggable>(), found => !found.IsChildOf(draggable));

        if (surface is not null && !draggable.IsPutBack && other is not null && StaysOn(other, surface)) other = null;

        if (surface is not null && (draggable.IsPutBack || (other is null && IsInReachOn(surface)))) Place(surface, isTap);
        else
        {
            if (draggable is { IsUnderFloor: false, IsPutBack: false }) FindPlace(worldPosition, below, surface is not null, other);
            if (!draggable.IsTaken) DropInAir(other);
        }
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
    /// Puts it into the place that it is meant for, or lifts it onto the board, onto which it has yet to fall: where the finger points,
    /// behind the front or the door there, or else below.
    /// </summary>
    private void FindPlace(Vector2 finger, BlockerHits under, bool isOverFloor, Draggable? other)
    {
        bool isPerson = draggable.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE; // for their seats see SeatFinder
        if (isPerson) draggable.LiftOntoBoard(draggable.Middle.Y);
        if (isPerson || (!isOverFloor && GoesWhereFingerPoints(finger, under))) return;
        if (!draggable.IsDropped || draggable.IsThrown || draggable.BoardJustBelow is not null) return;
        if (other is null && PlaceFinder.PutBehindFront(draggable, finger, under)) return;
        if (GoesBehindDoor(finger)) return;
        if (!isOverFloor && other is null) PlaceFinder.PutBelow(draggable);
    }

    // It holds a thing by its middle or its head. The foot is lower, but it is meant for there.
    private bool GoesWhereFingerPoints(Vector2 finger, BlockerHits under)
    {
        foreach (float height in (ReadOnlySpan<float>)[draggable.Middle.Y, finger.Y])
        {
            if (draggable.IsDropped && PlaceFinder.Put(draggable, height, under)) return true; // what one merely lost is given to none
            if (draggable.LiftOntoBoard(height)) return true;
        }
        return false;
    }

    private bool GoesBehindDoor(Vector2 finger)
    {
        foreach (Component inside in ShutDoors.OpenFor(draggable, finger))
        {
            if (inside is Zone zone && PlaceFinder.Put(draggable, zone)) return true;
            if (inside is PlacementCollider board && draggable.LiftOntoBoard(board.Top)) return true;
        }
        return false;
    }

    /// <summary>
    /// What is put on a plate or a towel that lies on the floor stays on it, in front: on the next line of the floor, an egg would lie
    /// beside its plate.
    /// </summary>
    private bool StaysOn(Draggable flat, PlacementCollider surface)
    {
        if (draggable.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE || draggable.IsThrown || !flat.IsChildOf(surface)) return false;
        if (flat.draggableCollider is not { Bounds: var outline } || outline.Size.Y > FLAT) return false;
        Vector2 middle = draggable.Middle;
        Vector2 foot = middle with { Y = draggable.GetLowestPoint };
        if (!outline.Contains(middle) && !outline.Contains(foot)) return false;
        draggable.Transform.Y += MathF.Min(0, flat.GetLowestPoint - JUST_BEFORE - foot.Y);
        return true;
    }

    private bool IsInReachOn(PlacementCollider surface)
    {
        draggable.ShowEyes(draggable.GetLowestPoint);
        draggable.SetParent(surface); // which gives it its depth there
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

    private void DropInAir(Draggable? other)
    {
        if (Body is not { } body) return;
        bool isPerson = draggable.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE;
        body.BodyType = BodyType2D.Dynamic;
        body.Velocity = Vector2.Zero;
        if (draggable.IsThrown)
        {
            Vector2 flick = draggable.SmoothedDelta;
            body.AddForce(flick.Normalized() * MathF.Min(flick.Length() * FORCE_PER_UNIT, MAX_FORCE));
            draggable.SmoothedDelta = Vector2.Zero;
        }
        else if (isPerson && draggable is { IsDropped: true, IsUnderFloor: false }) draggable.StepBesidePeople();
        draggable.DispatchOnDroppedInAir();

        // It never comes to rest on the thing that it was let go over, nor behind it: it falls past it.
        if (draggable.IsPutBack) draggable.FallBackTo(draggable.Ground);
        else if (other == null) draggable.BeginFall();
        else if (other.GetComponent<Zone>() is { } zone)
            draggable.BeginFall([.. draggable.GetCollidersToIgnore(zone, FLOOR_SEARCH, LayerMaskNames.L_FLOOR)]);
        else if (other.draggableCollider != null)
        {
            IEnumerable<Collider2D> behind = isPerson // one sees them over a toy
                ? [] : draggable.SurfacesAbove(other.Ground - Draggable.SAME_HEIGHT, LayerMaskNames.L_FLOOR);
            draggable.BeginFall([other.draggableCollider, .. behind]);
        }
    }
}
