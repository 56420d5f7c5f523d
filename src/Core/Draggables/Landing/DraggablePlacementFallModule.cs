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
        Draggable? letGoOn = Array.Find(touched.Blockers.GetSortedBlockers<Draggable>(), found => !found.IsChildOf(draggable));
        Draggable? obstacle = letGoOn; // keeps the thing from standing here, unless it is a plate or a towel
        if (floor is not null)
        {
            bool isOnFlatThing = letGoOn is not null && TryToPutOntoFlatThing(letGoOn, floor);
            if (isOnFlatThing) obstacle = null;
            if (obstacle is null && TryToStandOn(floor))
            {
                Place(floor, isTap);
                return;
            }
        }

        // The thing may go into a socket now, or to above a board. In the latter case, it has yet to fall.
        if (!draggable.IsUnderFloor) draggable.GoWhereFingerPoints(worldPosition, touched, isOverFloor: floor is not null, obstacle);
        if (draggable.IsTaken) return;
        PrepareFall();
        if (obstacle == null) draggable.BeginFall();
        else FallPast(obstacle);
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
        bool isInSocket = draggable.GetComponentAbove<Socket>(includeInactive: true) is not null;
        if (isInSocket)
        {
            Body?.BodyType = BodyType2D.Kinematic;
            return;
        }
        bool isCarried = draggable.IsInHand && draggable.WasDragged;
        if (isCarried || Body is not { } body) return;

        bool isInMidAir = !draggable.HasParent() && !draggable.ignoreGravity;
        if (isInMidAir)
        {
            body.BodyType = BodyType2D.Dynamic;
            body.IsSimulated = true;
            draggable.BeginFall();
            return;
        }
        bool wasSavedInMidFall = body.BodyType == BodyType2D.Dynamic && !draggable.IsFalling; // what lies still is kinematic
        if (wasSavedInMidFall) draggable.EndSavedFall();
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
    /// Puts the thing onto a plate or a towel that lies on the floor, and draws it in front of the other thing. Without this, an egg would
    /// go on to the next strip of the floor, and lie beside its plate.
    /// </summary>
    /// <returns>False if the other thing is not flat, or lies somewhere else. The thing is not moved then.</returns>
    private bool TryToPutOntoFlatThing(Draggable other, PlacementCollider floor)
    {
        if (draggable.IsPerson || draggable.IsThrown || !other.IsChildOf(floor)) return false;
        if (other.draggableCollider == null) return false;
        Bounds outline = other.draggableCollider.Bounds;
        if (outline.Size.Y > FLAT_HEIGHT) return false;

        Vector2 middle = draggable.Middle;
        Vector2 foot = middle with { Y = draggable.FootY };
        if (!outline.Contains(middle) && !outline.Contains(foot)) return false;
        draggable.Transform.Y += MathF.Min(0, other.FootY - JUST_IN_FRONT - foot.Y);
        return true;
    }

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
    /// Lets the thing fall past the one on which it was let go. It comes to rest neither on that one nor behind it. Only people may land
    /// behind a toy, because they are seen over it.
    /// </summary>
    private void FallPast(Draggable other)
    {
        if (other.GetComponent<Zone>() is { } zone)
        {
            // The other thing takes things itself, as a toy of a pile does. Land at the foot of its zone.
            draggable.BeginFall([.. draggable.GetCollidersToIgnore(zone, FLOOR_SEARCH, LayerMaskNames.L_FLOOR)]);
        }
        else if (other.draggableCollider != null)
        {
            IEnumerable<Collider2D> behind = draggable.IsPerson
                ? [] : draggable.FindSurfacesAbove(other.GroundY - Draggable.SAME_HEIGHT, LayerMaskNames.L_FLOOR);
            draggable.BeginFall([other.draggableCollider, .. behind]);
        }
    }
}
