namespace Framework.Core;

/// <summary>Decides whether a thing that is let go stays or falls.</summary>
public abstract class DraggablePlacementFallModuleBase : DraggableModuleBase
{
    public abstract void TryToPlace(Vector2 worldPosition, int pointerID, int pointerIndex, bool isTap);

    /// <summary>The floor area that the collider stands in, or none.</summary>
    public abstract PlacementCollider? RaycastForPlacementCollider(Collider2D? collider);

    /// <summary>Before its first frame, and after each respawn.</summary>
    public abstract void SetInitialPlacement();

    /// <summary>It has flown or rolled to where it lies. If a press there gets somebody or another toy, it falls before them.</summary>
    internal abstract void ComeForward();
}

/// <summary>On a free spot of a floor area it stays; anywhere else it falls, or flies if the finger flicked it upwards.</summary>
public class DraggablePlacementFallModule : DraggablePlacementFallModuleBase
{
    private const float SURFACE_VOLUME = 0.3f, OWN_VOLUME = 0.2f;
    private const float FLICK = 0.2f; // units a frame
    private const float FORCE_PER_UNIT = 250, MAX_FORCE = 500;
    private const float FLOOR_SEARCH = 10, BEFORE_THE_FEET = 0.03f;

    private Rigidbody2D? Body => draggable.draggableRigidbody2D.OrNone();

    private bool IsCarried => draggable.IsInHand && draggable.WasDragged;

    // Behind a low table is a floor area, which would take it.
    private bool IsBackOnEdge => draggable.IsPutBack &&
        draggable.Transform.Parent?.GetComponent<PlacementCollider>() is { EventCollider.IsTrigger: false };

    public override void TryToPlace(Vector2 worldPosition, int pointerID, int pointerIndex, bool isTap)
    {
        PlacementCollider? surface = IsBackOnEdge ? null : RaycastForPlacementCollider(draggable.supportCollider);
        BlockerHits below = draggable.GetBlockersUnderMe(worldPosition, pointerID, pointerIndex, isDrag: false, Vector2.Zero);
        Draggable? other = draggable.IsPutBack
            ? null // it lay among those
            : Array.Find(below.Blockers.GetSortedBlockers<Draggable>(), found => !found.IsChildOf(draggable));

        if (other is null && surface is not null && IsInReachOn(surface)) Place(surface, isTap);
        else DropInAir(other);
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
            (body.BodyType, body.IsSimulated) = (BodyType2D.Dynamic, true);
            draggable.BeginFall();
        }
        else if (Body is { BodyType: BodyType2D.Dynamic } && !draggable.IsFalling && !IsCarried)
        {
            draggable.EndSavedFall();
        }
    }

    internal override void ComeForward()
    {
        IInput? target = ManagerRunner.Find<InputManager>()?.GetObjectAtPosition(draggable.Middle);
        if (target is not Component front || front.IsChildOf(draggable)) return;
        if (front.GetComponentAbove<Draggable>() is { } cover && SurfacesBehind(cover).ToArray() is { Length: > 0 } behind)
            draggable.BeginFall(behind);
    }

    private bool IsInReachOn(PlacementCollider surface)
    {
        draggable.SetParent(surface); // which gives it its depth there
        return FallGuard.WayInside(draggable).X == 0 && !draggable.IsBehindFurniture();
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
        (body.BodyType, body.Velocity) = (BodyType2D.Dynamic, Vector2.Zero);
        if (draggable.SmoothedDelta is { Y: > 0 } flick && flick.Length() > FLICK)
        {
            body.AddForce(flick.Normalized() * MathF.Min(flick.Length() * FORCE_PER_UNIT, MAX_FORCE));
            draggable.SmoothedDelta = Vector2.Zero;
        }
        draggable.DispatchOnDroppedInAir();

        // It never comes to rest on the thing that it was let go over: it falls past it.
        if (draggable.IsPutBack) draggable.FallBack();
        else if (other.OrNone()?.GetComponent<Zone>() is { } zone)
            draggable.BeginFall([.. draggable.GetCollidersToIgnore(zone, FLOOR_SEARCH, LayerMaskNames.L_FLOOR)]);
        else if (other == null) draggable.BeginFall([.. HiddenSurfaces()]);
        else if (other.draggableCollider != null) draggable.BeginFall([other.draggableCollider, .. HiddenSurfaces()]);
    }

    // What somebody does not take, or a full basket, falls before them: behind them it would seem to be gone.
    private IEnumerable<Collider2D> HiddenSurfaces() => FindCoversBelow().SelectMany(SurfacesBehind).Distinct();

    private IEnumerable<Collider2D> SurfacesBehind(Draggable cover)
    {
        if (draggable.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE) return []; // they would hide whoever that is

        Draggable holder = WholeOf(cover);
        float top = cover.draggableCollider.Bounds.Max.Y, feet = holder.supportCollider.Bounds.Min.Y - BEFORE_THE_FEET;
        IEnumerable<Hit2D> floors = draggable.SurfacesBelow(FLOOR_SEARCH, LayerMaskNames.L_FLOOR)
            .SkipLast(1).Where(hit => hit.Point.Y > feet || IsBehind(hit)); // feet may be off the ground, as on a see-saw
        IEnumerable<Hit2D> furniture = draggable.SurfacesBelow(FLOOR_SEARCH, LayerMaskNames.L_NON_FLOOR)
            .Where(IsBehind);
        return floors.Concat(furniture).Where(hit => hit.Point.Y < top).Select(hit => hit.Collider);

        bool IsBehind(Hit2D hit) =>
            !holder.IsChildOf(hit.Collider) && holder.sortingGroup.IsInFront(hit.Collider.GetComponent<SortingGroup>());
    }

    /// <summary>
    /// The people and baskets in its column, and what they hold, for a tray hides less than who carries it. Before one who stands far
    /// back, there may be another.
    /// </summary>
    private Draggable[] FindCoversBelow()
    {
        using var hits = new Scratch<Hit2D>();
        draggable.draggableCollider.Cast(-Vector2.UnitY, hits.List, FLOOR_SEARCH,
            LayerMask.Of(LayerTable.OBJECT_INTERACTIVE, LayerTable.CHARACTER_INTERACTIVE));
        float middle = draggable.Middle.X; // beside them it shows
        return [.. hits.List.Select(hit => hit.Collider.GetComponentAbove<Draggable>()).OfType<Draggable>().Distinct().Where(IsBefore)];

        bool IsBefore(Draggable cover) =>
            cover.draggableCollider.Bounds is var area && area.Min.X < middle && middle < area.Max.X &&
            WholeOf(cover) is var whole && whole != draggable && whole.GetComponentBelow<Socket>() is not null;
    }

    private static Draggable WholeOf(Draggable part) => part.GetComponentsAbove<Draggable>()[^1];
}
