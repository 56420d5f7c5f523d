using Framework.Extensions;

namespace Framework.Core.Sockets;

/// <summary>The size and the position of an item that is let go over a socket, in units.</summary>
/// <param name="Position">Where the item's pivot is, measured from the socket's snap point.</param>
/// <param name="Extents">Half the size of the box around the item.</param>
/// <param name="PivotFromCentre">Where the pivot is, measured from the centre of the box.</param>
/// <param name="PivotFromFoot">
/// Where the pivot is, measured from the lower left corner of the item's foot, which is the collider on which it stands. Null if it has no
/// foot.
/// </param>
public readonly record struct SnapMeasures(Vector2 Position, Vector2 Extents, Vector2 PivotFromCentre, Vector2? PivotFromFoot)
{
    public static SnapMeasures Of(Draggable item, Vector2 snapPoint)
    {
        Bounds box = BoxAround(item);
        Vector2 position = item.Transform.PositionXY;
        return new(position - snapPoint, box.Extents.XY(), position - box.Center.XY(), FindPivotFromFoot(item.supportCollider.OrNone()));
    }

    /// <summary>
    /// Returns the box around the part of an item that a finger can touch. What is in the item doesn't count, nor does the area in which it
    /// senses others. The box around a person has everything that belongs to them in it.
    /// </summary>
    public static Bounds BoxAround(Draggable item)
    {
        bool isPerson = item.GetComponent<CharacterBase>() is not null;
        return isPerson || item.draggableCollider is null
            ? item.GetPhysicsBounds(static part => part.GameObject.Layer != LayerTable.OBJECT_WITH_SELF) // not what senses others
            : item.GetPhysicsBounds(part => part == item.draggableCollider);
    }

    private static Vector2? FindPivotFromFoot(Collider2D? foot)
    {
        if (foot is null) return null;
        Vector2 cornerFromPivot = foot.Offset - foot.Bounds.Extents.XY(); // a collider's offset is the way from the pivot to its centre
        return -cornerFromPivot;
    }
}
