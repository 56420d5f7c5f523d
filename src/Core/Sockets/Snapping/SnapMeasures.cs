using Framework.Extensions;

namespace Framework.Core.Sockets;

/// <summary>An item as it lies over a snap point, in world units.</summary>
/// <param name="Position">Its pivot, from the snap point.</param>
/// <param name="Extents">Half the size of the box around its colliders.</param>
/// <param name="Pivot">Its pivot, from the centre of that box.</param>
/// <param name="AboveBase">Its pivot, from the low corner of its foot; none without a foot.</param>
public readonly record struct SnapMeasures(Vector2 Position, Vector2 Extents, Vector2 Pivot, Vector2? AboveBase)
{
    public static SnapMeasures Of(Draggable item, Vector2 snapPoint)
    {
        Bounds bounds = BoxAround(item);
        Vector2 position = item.Transform.PositionXY;
        Collider2D? foot = item.supportCollider.OrNone();
        Vector2? aboveBase = foot?.Bounds.Extents.XY() - foot?.Offset;
        return new(position - snapPoint, bounds.Extents.XY(), position - bounds.Center.XY(), aboveBase);
    }

    /// <summary>
    /// Of a thing, what a finger touches: neither what is in it or sticks out of it, nor the air in which it feels others. Of people,
    /// all of them.
    /// </summary>
    public static Bounds BoxAround(Draggable item)
    {
        Collider2D? touched = item.GetComponent<CharacterBase>() is null ? item.draggableCollider : null;
        return item.GetPhysicsBounds(
            part => touched is null ? part.GameObject.Layer != LayerTable.OBJECT_WITH_SELF : part == touched);
    }
}
