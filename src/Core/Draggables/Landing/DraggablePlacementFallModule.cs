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
/// Lets a thing stay on a free spot of a floor area. Anywhere else it goes into the socket or onto the board for which it is meant, or
/// falls, or flies if the finger has flicked it upwards.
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

    public override void TryToPlace(Vector2 worldPosition, int pointerID, int pointerIndex, bool isTap)
    {
        if (draggable.IsPutBack)
        {
            LieDownAgain(isTap);
            return;
        }

        PlacementCollider? floor = RaycastForPlacementCollider(draggable.supportCollider);
        BlockerHits under = draggable.GetBlockersUnderMe(worldPosition, pointerID, pointerIndex, isDrag: false, Vector2.Zero);
        Draggable? other = Array.Find(under.Blockers.GetSortedBlockers<Draggable>(), found => !found.IsChildOf(draggable));
        if (floor is not null && other is not null && PutOntoFlatThing(other, floor)) other = null;
        if (floor is not null && other is null && TryToStandOn(floor))
        {
            Place(floor, isTap);
            return;
        }
        if (!draggable.IsUnderFloor) draggable.GoWhereFingerPoints(worldPosition, under, isOverFloor: floor is not null, other);
        if (draggable.IsTaken) return;

        PrepareFall();
        if (other == null) draggable.BeginFall();
        else FallPast(other);
    }

    public override PlacementCollider? RaycastForPlacementCollider(Collider2D? collider)
    {
        if (collider == null) return null;
        using var hits = new PooledList<Hit2D>();
        collider.Overlap(hits.List, QueryFilter.CollidingWith(collider));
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
        bool isCarried = draggable.IsInHand && draggable.WasDragged;
        if (draggable.GetComponentAbove<Socket>(includeInactive: true) is not null)
        {
            Body?.BodyType = BodyType2D.Kinematic;
        }
        else if (!draggable.HasParent() && !draggable.ignoreGravity && Body is { } body && !isCarried)
        {
            body.BodyType = BodyType2D.Dynamic;
            body.IsSimulated = true;
            draggable.BeginFall();
        }
        else if (Body is { BodyType: BodyType2D.Dynamic } && !draggable.IsFalling && !isCarried)
        {
            draggable.EndSavedFall();
        }
    }

    /// <summary>Lays the thing down on the surface from which a finger had lifted it.</summary>
    private void LieDownAgain(bool isTap)
    {
        // Behind a low table is a floor area, which would take what is put back onto the table.
        bool isBackOnBoard = draggable.Surface is { IsEdge: true };
        PlacementCollider? floor = isBackOnBoard ? null : RaycastForPlacementCollider(draggable.supportCollider);
        if (floor is not null)
        {
            Place(floor, isTap);
        }
        else if (!draggable.IsTaken)
        {
            PrepareFall();
            draggable.FallBackTo(draggable.Ground);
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

    /// <summary>Makes the thing a part of the floor.</summary>
    /// <returns>Whether a finger could take the thing there.</returns>
    private bool TryToStandOn(PlacementCollider floor)
    {
        draggable.ShowEyes(draggable.GetLowestPoint);
        draggable.SetParent(floor); // first, for the floor decides what is drawn before the thing
        return FallGuard.WayInside(draggable).X == 0 && !draggable.IsHidden();
    }

    private void Place(PlacementCollider surface, bool isTap)
    {
        draggable.Rest();
        draggable.SetParent(surface);
        surface.GetComponent<ColliderMaterialEntity>()?.TriggerPlaced(draggable.Transform, draggable, SURFACE_VOLUME);
        if (!isTap) draggable.PlayDropSound(surface.Transform, OWN_VOLUME);
        draggable.DispatchPlacedOnGround(surface);
    }

    /// <summary>Makes the thing ready to fall from where it was let go, or to fly if the finger has flicked it.</summary>
    private void PrepareFall()
    {
        if (Body is not { } body) return;
        body.BodyType = BodyType2D.Dynamic;
        body.Velocity = Vector2.Zero;
        if (draggable.IsThrown) Throw(body);
        else if (draggable is { IsPerson: true, IsDropped: true, IsUnderFloor: false }) draggable.StepBesidePeople();
        draggable.DispatchOnDroppedInAir();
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
                ? [] : draggable.FindSurfacesAbove(other.Ground - Draggable.SAME_HEIGHT, LayerMaskNames.L_FLOOR);
            draggable.BeginFall([other.draggableCollider, .. behind]);
        }
    }
}
