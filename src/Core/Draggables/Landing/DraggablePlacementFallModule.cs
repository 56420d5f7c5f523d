namespace Framework.Core;

/// <summary>Decides whether a thing that is let go stays or falls.</summary>
public abstract class DraggablePlacementFallModuleBase : DraggableModuleBase
{
    /// <summary>Puts the thing down where a finger has let it go, or lets it fall from there.</summary>
    /// <param name="isTap">Whether the finger has only tapped the thing. The thing then makes no sound of its own.</param>
    public abstract void TryToPlace(Vector2 worldPosition, int pointerID, int pointerIndex, bool isTap);

    /// <summary>Finds the floor area in which a collider stands.</summary>
    /// <returns>Null if it stands in none.</returns>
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
    // How loudly a thing is put down, from 0 to 1: the sound of the surface, and that of the thing itself.
    private const float SURFACE_VOLUME = 0.3f;
    private const float OWN_VOLUME = 0.2f;

    // The force that throws a thing. It acts only for one step of the physics.
    private const float THROW_FORCE = 250; // for a finger that moves by one unit in a frame; a faster one throws harder
    private const float MAX_THROW_FORCE = 500;

    private const float FLOOR_SEARCH = 10; // units down
    private const float FLAT_HEIGHT = ColliderFitting.SMALLEST_SIZE + 0.01f; // units: the height of the smallest touch area, and a bit more
    private const float JUST_IN_FRONT = 0.02f; // units: what stands lower by this is drawn in front

    private Rigidbody2D? Body => draggable.draggableRigidbody2D.OrNone();

    public override void TryToPlace(Vector2 worldPosition, int pointerID, int pointerIndex, bool isTap)
    {
        if (draggable.IsPutBack)
        {
            LieDownAgain(isTap);
            return;
        }

        PlacementCollider? floor = RaycastForPlacementCollider(draggable.supportCollider);
        BlockerHits touched = draggable.GetBlockersUnderMe(worldPosition, pointerID, pointerIndex, isDrag: false, Vector2.Zero);
        Draggable? obstacle = Array.Find(touched.Blockers.GetSortedBlockers<Draggable>(), found => !found.IsChildOf(draggable));
        if (floor is not null && obstacle is not null && IsPutOntoPlate(obstacle, floor))
        {
            MoveInFrontOf(obstacle);
            obstacle = null;
        }

        if (floor is not null && obstacle is null && TryToStandOn(floor)) Place(floor, isTap);
        else GoElsewhere(worldPosition, touched, isOverFloor: floor is not null, obstacle);
    }

    public override PlacementCollider? RaycastForPlacementCollider(Collider2D? collider)
    {
        if (collider == null) return null;
        using var hits = new PooledList<Hit2D>();
        collider.Overlap(hits.List, QueryFilter.CollidingWith(collider));
        foreach (Hit2D hit in hits.List)
        {
            bool isFloorArea = hit.Collider.IsTrigger; // only the edges of boards are solid
            if (!isFloorArea || hit.Collider.IsChildOf(draggable)) continue;
            if (hit.Collider.GetComponent<PlacementCollider>() is { } surface && surface.CanHoldCollider(collider))
                return surface;
        }
        return null;
    }

    public override void SetInitialPlacement()
    {
        if (Body is not { } body) return;
        bool isInSocket = draggable.GetComponentAbove<Socket>(includeInactive: true) is not null;
        bool isCarried = draggable.IsInHand && draggable.WasDragged;
        bool isInMidAir = !draggable.HasParent() && !draggable.ignoreGravity;
        bool wasSavedInMidFall = body.BodyType == BodyType2D.Dynamic && !draggable.IsFalling; // what lies still is kinematic

        if (isInSocket)
        {
            body.BodyType = BodyType2D.Kinematic;
        }
        else if (isCarried)
        {
            return; // the finger that carries the thing will let it fall
        }
        else if (isInMidAir)
        {
            body.BodyType = BodyType2D.Dynamic;
            body.IsSimulated = true;
            draggable.BeginFall();
        }
        else if (wasSavedInMidFall)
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
            draggable.FallBackTo(draggable.GroundY);
        }
    }

    /// <summary>
    /// Whether the thing is put onto a plate or a towel that lies on the floor. That is no obstacle: an egg would otherwise go on to the
    /// next strip of the floor, and lie beside its plate.
    /// </summary>
    private bool IsPutOntoPlate(Draggable other, PlacementCollider floor)
    {
        if (draggable.IsPerson || draggable.IsThrown || !other.IsChildOf(floor)) return false;
        if (other.draggableCollider == null) return false;
        Bounds outline = other.draggableCollider.Bounds;
        if (outline.Size.Y > FLAT_HEIGHT) return false;

        Vector2 middle = draggable.Middle;
        return outline.Contains(middle) || outline.Contains(middle with { Y = draggable.FootY });
    }

    /// <summary>Lowers the thing until it is drawn in front of the other one. If it is low enough already, it stays.</summary>
    private void MoveInFrontOf(Draggable other) =>
        draggable.Transform.Y += MathF.Min(0, other.FootY - JUST_IN_FRONT - draggable.FootY);

    /// <summary>
    /// Makes the thing a part of the floor. People first step aside if the arrow of a door would hide their eyes there.
    /// </summary>
    /// <returns>
    /// Whether a finger could take the thing there. If not, the thing is a part of the floor for now, and has yet to go elsewhere.
    /// </returns>
    private bool TryToStandOn(PlacementCollider floor)
    {
        draggable.StepAsideFromArrow(draggable.FootY);
        draggable.SetParent(floor); // before the test, because the floor decides what is drawn in front of the thing
        bool isBeyondWalls = FallGuard.OffsetIntoRoom(draggable).X != 0;
        return !isBeyondWalls && !draggable.IsHidden();
    }

    /// <summary>Puts the thing into the socket for which it is meant. If there is none, the thing falls or flies.</summary>
    /// <param name="obstacle">The thing or person on which it was let go, and past which it falls.</param>
    private void GoElsewhere(Vector2 finger, BlockerHits touched, bool isOverFloor, Draggable? obstacle)
    {
        // This may also lift the thing above a board, onto which it then falls.
        if (!draggable.IsUnderFloor) draggable.GoWhereFingerPoints(finger, touched, isOverFloor, obstacle);
        if (draggable.IsTaken) return;

        PrepareFall();
        if (FindWhatToFallPast(obstacle) is { } passed) draggable.BeginFall(passed);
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
        else if (draggable is { IsPerson: true, IsDropped: true, IsUnderFloor: false }) draggable.StepAsideFromPeople();
        draggable.DispatchOnDroppedInAir();
    }

    private void Throw(Rigidbody2D body)
    {
        Vector2 flick = draggable.SmoothedDelta;
        body.AddForce(flick.Normalized() * MathF.Min(flick.Length() * THROW_FORCE, MAX_THROW_FORCE));
        draggable.SmoothedDelta = Vector2.Zero;
    }

    /// <summary>
    /// Finds what the thing must pass so that it comes to rest neither on the one on which it was let go nor behind it. Only people may
    /// land behind a toy, because they are seen over it.
    /// </summary>
    /// <returns>Null if the other thing can't be passed, as it has no collider. The thing then lands on whatever it meets.</returns>
    private Collider2D[]? FindWhatToFallPast(Draggable? obstacle)
    {
        if (obstacle == null) return [];

        // A toy with a zone takes things itself, as those of a pile do. What it hasn't taken lands at the foot of the zone.
        if (obstacle.GetComponent<Zone>() is { } zone)
            return [.. draggable.GetCollidersToIgnore(zone, FLOOR_SEARCH, LayerMaskNames.L_FLOOR)];

        if (obstacle.draggableCollider == null) return null;
        if (draggable.IsPerson) return [obstacle.draggableCollider];
        float groundY = obstacle.GroundY - Draggable.SAME_HEIGHT;
        return [obstacle.draggableCollider, .. draggable.FindSurfacesAbove(groundY, LayerMaskNames.L_FLOOR)];
    }
}
