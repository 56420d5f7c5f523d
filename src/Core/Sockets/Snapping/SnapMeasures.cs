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
        using var measuring = new WithPictureAtHome(item.Transform);
        Bounds bounds = item.GetPhysicsBounds(static collider => collider.GameObject.Layer != LayerTable.OBJECT_WITH_SELF);
        Vector2 position = item.Transform.PositionXY;
        Collider2D? foot = item.supportCollider.OrNone();
        Vector2? aboveBase = foot?.Bounds.Extents.XY() - foot?.Offset;
        return new(position - snapPoint, bounds.Extents.XY(), position - bounds.Center.XY(), aboveBase);
    }

    /// <summary>A mouth or another vessel that it was held to has moved its picture, and with that the inside of a jug.</summary>
    private readonly ref struct WithPictureAtHome
    {
        private readonly Transform? _picture;
        private readonly Vector3 _at;
        private readonly Quaternion _turned;

        public WithPictureAtHome(Transform item)
        {
            if (item.ChildCount == 0) return;
            _picture = item.GetChild(0);
            (_at, _turned) = (_picture.LocalPosition, _picture.LocalRotation);
            (_picture.LocalPosition, _picture.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        }

        public void Dispose()
        {
            if (_picture is not null) (_picture.LocalPosition, _picture.LocalRotation) = (_at, _turned);
        }
    }
}
