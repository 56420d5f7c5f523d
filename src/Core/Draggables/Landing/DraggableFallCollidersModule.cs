namespace Framework.Core;

/// <summary>Chooses the surface on which a falling thing will land, and puts the thing there.</summary>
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

    /// <summary>Moves the thing up or down onto the lowest surface at its x.</summary>
    /// <returns>That surface, or null if there is no surface at all.</returns>
    internal abstract PlacementCollider? MoveToLowestSurface();

    /// <summary>
    /// Lets the thing fall back to the ground from which it was lifted, past everything higher, even if something hides it there.
    /// </summary>
    /// <param name="ground">The <see cref="Draggable.Ground"/> that the thing had.</param>
    internal abstract void FallBackTo(float ground);
}

/// <summary>Lands a thing on the first surface below it on which it isn't hidden.</summary>
public class DraggableFallCollidersModule : DraggableFallCollidersModuleBase
{
    private const float FAR = 9999; // units: higher than every surface
    private const float LIFT_BOX = 0.5f; // units: a thing that was under the lowest surface is put half of this above it
    private const float SEARCH_STEP = 0.5f; // units between the columns in which a hidden thing looks for a surface

    private Transform Transform => draggable.Transform;

    public override void DetermineFallCollider(Collider2D[]? collidersToIgnore)
    {
        draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
        foreach (Collider2D collider in collidersToIgnore ?? []) draggable.PassThrough(collider);
        Transform.X += FallGuard.WayInside(draggable).X;
        if (FallOntoChosenSurface()) return;

        // Somebody may have dropped it far beyond the end of every floor.
        float wayInside = FallGuard.WayInside(draggable, fromAfar: true).X;
        Transform.X += wayInside;
        if (wayInside != 0 && FallOntoChosenSurface()) return;

        // There may be no other surface than those that it was to fall through, as there is only water under a swimmer.
        draggable.RestoreCollisions();
        if (FallOntoChosenSurface()) return;

        // It stays in the air, where a finger can at least pick it up again.
        Debug.Log($"<b>{GetType().Name} no bottom collider for {draggable.Name}</b>");
        draggable.Rest();
    }

    internal override void FallBackTo(float ground)
    {
        draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;

        // If it was let go a little too low, it would fall onto the next lower surface.
        Transform.Y += MathF.Max(0, ground - draggable.GetLowestPoint);
        PlacementCollider? surface = draggable.FindSurfaceBelow(suits: found => found.Top <= ground + Draggable.SAME_HEIGHT);
        if (surface is not null) FallOnto(surface);
        else DetermineFallCollider(null);
    }

    internal override PlacementCollider? MoveToLowestSurface()
    {
        if (draggable.FindLowestSurface() is not { } lowest) return null;

        using var hits = new PooledList<Hit2D>();
        draggable.CastFootDown(start: default, hits.List);
        if (FindDistanceTo(lowest, hits.List) is { } distance) Transform.Y -= distance;
        else PlaceOnTopOfCollider(lowest, LIFT_BOX);
        return lowest;
    }

    public override void PlaceOnTopOfCollider(PlacementCollider surface, float boxSize)
    {
        using var hits = new PooledList<Hit2D>();
        Physics2D.CastBox(
            new Vector2(Transform.X, draggable.GetLowestPoint + FAR), new Vector2(boxSize), 0, -Vector2.UnitY, hits.List);
        if (FindDistanceTo(surface, hits.List) is { } distance) Transform.Y += FAR - distance;
        else draggable.Rest();
    }

    public override void SetYPositionOnCollider(Contact2D collision)
    {
        Collider2D surface = collision.Collider;
        if (surface.IsChildOf(draggable)) return; // it cannot stand on what it carries
        BecomePartOf(surface);
        float rounding = surface switch { EdgeCollider2D edge => edge.EdgeRadius, BoxCollider2D box => box.EdgeRadius, _ => 0 };
        Transform.Position = new Vector3(Transform.X, Transform.Y - draggable.GetLowestPoint + surface.Bounds.Max.Y + rounding, 0);
    }

    /// <summary>Chooses a surface and begins the fall onto it.</summary>
    /// <returns>Whether there is a surface to fall on.</returns>
    private bool FallOntoChosenSurface()
    {
        if (ChooseSurface() is not { } surface) return false;
        bool hasSteppedAside = draggable.StepToFreeSpot(surface) || draggable.ShowEyes(surface.Top);
        if (hasSteppedAside) surface = draggable.FindSurfaceAt(Transform.X) ?? surface;
        FallOnto(surface);
        return true;
    }

    /// <summary>Chooses a surface. If there is none below on which the thing would be seen, this also moves the thing.</summary>
    private PlacementCollider? ChooseSurface()
    {
        PlacementCollider? surface = draggable.FindSurfaceAt(Transform.X);
        if (surface is null && draggable.FindSurfaceBelow() is { } hiding) surface = MoveIntoSight() ?? hiding;

        bool isUnderAllSurfaces = surface is null || draggable.IsUnderFloor;
        return isUnderAllSurfaces ? MoveToLowestSurface() : surface;
    }

    /// <summary>Moves the thing to the nearest column in which it isn't hidden where it lands.</summary>
    /// <returns>The surface on which it lands there, or null if there is no such column in this part of the room.</returns>
    private PlacementCollider? MoveIntoSight()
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
            if (x < view.Min.X || x > view.Max.X || draggable.FindSurfaceAt(x) is not { } surface) return null;
            Transform.X = x;
            return surface;
        }
    }

    private void FallOnto(PlacementCollider surface)
    {
        draggable.ClearWayDownTo(surface);
        if (!draggable.IsChildOf(surface))
        {
            BecomePartOf(surface);
            DrawInFrontOn(surface);
        }
        if (draggable.draggableRigidbody2D.IsAsleep) draggable.Rest();
    }

    /// <summary>Makes the thing a child of the surface, with its own size.</summary>
    private void BecomePartOf(Component surface)
    {
        draggable.SetParent(surface);

        // If the old or the new surface is wobbling, the change of parents has squashed the thing.
        if (!Transform.IsTweening()) Transform.LocalScale = Vector3.CopySign(Vector3.One, Transform.LocalScale);
    }

    private void DrawInFrontOn(PlacementCollider surface)
    {
        int? highest = surface.Transform.Children.Max(child => child.GetComponent<SortingGroup>()?.SortingOrder);
        if (highest >= 0) draggable.sortingGroup.OrNone()?.SortingOrder = highest.Value;
    }

    private static float? FindDistanceTo(PlacementCollider surface, List<Hit2D> hits)
    {
        int index = hits.FindLastIndex(hit => hit.GameObject == surface.GameObject);
        return index >= 0 ? hits[index].Distance : null;
    }
}
