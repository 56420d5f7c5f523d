namespace Framework.Core;

/// <summary>Chooses the surface on which a falling thing will land, and puts the thing there.</summary>
public abstract class DraggableFallCollidersModuleBase : DraggableModuleBase
{
    /// <summary>
    /// Chooses the surface to land on, and begins the fall. This may first move the thing aside, to where it won't be hidden.
    /// </summary>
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
    /// <param name="groundY">The <see cref="Draggable.GroundY"/> that the thing had.</param>
    internal abstract void FallBackTo(float groundY);
}

/// <summary>Lands a thing on the first surface below it on which it isn't hidden.</summary>
public class DraggableFallCollidersModule : DraggableFallCollidersModuleBase
{
    private const float FAR_ABOVE = 9999; // units: higher than every surface
    private const float LIFT_BOX_SIZE = 0.5f; // units: a thing that was under the lowest surface is put half of this above it
    private const float COLUMN_WIDTH = 0.5f; // units from one x at which a hidden thing looks for a surface to the next

    private Transform Transform => draggable.Transform;

    public override void DetermineFallCollider(Collider2D[]? collidersToIgnore)
    {
        draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
        foreach (Collider2D collider in collidersToIgnore ?? []) draggable.PassThrough(collider);
        Transform.X += FallGuard.OffsetIntoRoom(draggable).X;
        if (TryToFall()) return;

        // Somebody may have dropped the thing far beyond the end of every floor.
        float offsetFromAfar = FallGuard.OffsetIntoRoom(draggable, fromAfar: true).X;
        Transform.X += offsetFromAfar;
        if (offsetFromAfar != 0 && TryToFall()) return;

        // There may be no other surface than those that the thing was to fall through, as there is only water under a swimmer.
        draggable.RestoreCollisions();
        if (TryToFall()) return;

        // The thing stays in the air, where a finger can at least pick it up again.
        Debug.Log($"<b>{GetType().Name} no bottom collider for {draggable.Name}</b>");
        draggable.Rest();
    }

    internal override void FallBackTo(float groundY)
    {
        draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;

        // A thing that was let go a little below the ground would miss it, so lift it back first.
        Transform.Y += MathF.Max(0, groundY - draggable.FootY);
        PlacementCollider? surface = draggable.FindSurfaceBelow(suits: found => found.Top <= groundY + Draggable.SAME_HEIGHT);
        if (surface is not null) FallOnto(surface);
        else DetermineFallCollider(null);
    }

    internal override PlacementCollider? MoveToLowestSurface()
    {
        if (draggable.FindLowestSurface() is not { } lowest) return null;

        using var hits = new PooledList<Hit2D>();
        draggable.CastFootDown(start: default, hits.List);
        if (FindDistanceTo(lowest, hits.List) is { } distance) Transform.Y -= distance;
        else PlaceOnTopOfCollider(lowest, LIFT_BOX_SIZE); // the thing is below the surface
        return lowest;
    }

    public override void PlaceOnTopOfCollider(PlacementCollider surface, float boxSize)
    {
        // A box that is dropped from far above finds the surface, whether the thing is over or under it. Where the box stops, its middle is
        // half its size above the surface, and the thing's foot goes there.
        using var hits = new PooledList<Hit2D>();
        var start = new Vector2(Transform.X, draggable.FootY + FAR_ABOVE);
        Physics2D.CastBox(start, new Vector2(boxSize), 0, -Vector2.UnitY, hits.List);
        if (FindDistanceTo(surface, hits.List) is { } distance) Transform.Y += FAR_ABOVE - distance;
        else draggable.Rest();
    }

    public override void SetYPositionOnCollider(Contact2D collision)
    {
        Collider2D surface = collision.Collider;
        if (surface.IsChildOf(draggable)) return; // a thing can't stand on what it carries
        BecomePartOf(surface);
        float rounding = surface switch { EdgeCollider2D edge => edge.EdgeRadius, BoxCollider2D box => box.EdgeRadius, _ => 0 };
        Transform.Position = new Vector3(Transform.X, Transform.Y - draggable.FootY + surface.Bounds.Max.Y + rounding, 0);
    }

    /// <summary>Begins the fall onto a surface. First the thing steps aside if it would hide others there, or be hidden.</summary>
    /// <returns>False if there is no surface to fall on. The thing is then where it was.</returns>
    private bool TryToFall()
    {
        if (GoAboveSurface() is not { } surface) return false;
        bool hasSteppedAside = draggable.StepToFreeSpot(surface) || draggable.StepAsideFromArrow(surface.Top);
        if (hasSteppedAside) surface = draggable.FindSurfaceAt(Transform.X) ?? surface;
        FallOnto(surface);
        return true;
    }

    /// <summary>
    /// Finds the surface on which the thing is to land: the first one below on which the thing would be seen. If the thing would be hidden
    /// on all of them, this moves it aside. If the thing is under the floor or under all surfaces, this moves it onto the lowest surface.
    /// </summary>
    /// <returns>Null if there is no surface at all.</returns>
    private PlacementCollider? GoAboveSurface()
    {
        if (draggable.FindSurfaceBelow() is not { } nearest) return MoveToLowestSurface();
        PlacementCollider surface = draggable.FindSurfaceAt(Transform.X) ?? MoveIntoSight() ?? nearest;
        return draggable.IsUnderFloor ? MoveToLowestSurface() : surface;
    }

    /// <summary>Moves the thing to the nearest x at which it isn't hidden where it lands.</summary>
    /// <returns>
    /// The surface on which the thing lands there. If there is no such x in this part of the room, null, and the thing stays.
    /// </returns>
    private PlacementCollider? MoveIntoSight()
    {
        if (draggable.GetCurrentRoom?.FindView(Transform.PositionXY) is not { } view) return null;

        float start = Transform.X;
        for (float distance = COLUMN_WIDTH; distance < view.Width; distance += COLUMN_WIDTH)
        {
            float[] bothSides = [start - distance, start + distance];
            foreach (float x in bothSides)
            {
                bool isInView = x >= view.Min.X && x <= view.Max.X;
                if (!isInView || draggable.FindSurfaceAt(x) is not { } surface) continue;
                Transform.X = x;
                return surface;
            }
        }
        return null;
    }

    /// <summary>
    /// Clears the way down to a surface, and makes the thing a part of it already: if the room is saved in mid-fall, this tells where the
    /// thing was to land.
    /// </summary>
    private void FallOnto(PlacementCollider surface)
    {
        draggable.ClearWayDownTo(surface);
        if (!draggable.IsChildOf(surface))
        {
            BecomePartOf(surface);
            DrawInFrontOn(surface);
        }
        if (draggable.draggableRigidbody2D.IsAsleep) draggable.Rest(); // it doesn't move, so it will never land
    }

    /// <summary>Makes the thing the last child of the surface, with its own size.</summary>
    private void BecomePartOf(Component surface)
    {
        draggable.SetParent(surface);

        // If the old or the new surface is wobbling, the change of parents has squashed the thing. On a surface, its scale is always 1.
        if (!Transform.IsTweening()) Transform.LocalScale = Vector3.CopySign(Vector3.One, Transform.LocalScale);
    }

    /// <summary>
    /// Draws the thing in front of all others on its surface, by giving it the highest of their sorting orders: of those that have the same
    /// order, the last child is drawn in front.
    /// </summary>
    private void DrawInFrontOn(PlacementCollider surface)
    {
        int? highest = surface.Transform.Children.Max(child => child.GetComponent<SortingGroup>()?.SortingOrder);
        if (highest is not { } order || order < 0) return; // a negative order would put the thing behind the surface's own picture
        draggable.sortingGroup.OrNone()?.SortingOrder = order;
    }

    /// <summary>Finds how far a cast has gone until it met a surface. Of several parts of the surface, the lowest counts.</summary>
    /// <param name="hits">What the cast has met on its way down, the nearest first.</param>
    /// <returns>Null if the cast has not met the surface.</returns>
    private static float? FindDistanceTo(PlacementCollider surface, List<Hit2D> hits)
    {
        int index = hits.FindLastIndex(hit => hit.GameObject == surface.GameObject);
        return index >= 0 ? hits[index].Distance : null;
    }
}
