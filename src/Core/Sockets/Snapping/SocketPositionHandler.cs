using System.Diagnostics.CodeAnalysis;
using SnapAxisMode = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Framework.Core.Sockets;

/// <summary>
/// Works out where an item comes to sit in a socket. All places are those of the item's pivot, measured from the socket's snap point. There
/// is a method for each <see cref="SnapAxisMode"/>. If x and y have different modes, only one coordinate of each result is used.
/// </summary>
/// <remarks>
/// These methods take it that the receiving collider belongs to the object at the snap point. Only <see cref="KeepInBox"/> reckons with a
/// collider that lies beside its object's pivot. The others take the snap point for the collider's centre.
/// </remarks>
public static class SocketPositionHandler
{
    /// <summary>Works out the place of an item.</summary>
    /// <param name="data">How the socket places items.</param>
    /// <param name="overrideSnappingOffset">Changes the place, if the item has its own way to do so.</param>
    /// <param name="aside">How far from its present position the item is thought to be, to find the place that it would get there.</param>
    public static Vector2 CalculateDraggablePositionInSocket(
        Draggable draggable, ReceiveData data, DraggableSocketHandler.OverrideSnappingOffset? overrideSnappingOffset,
        Collider2D? receivingCollider, Socket socket, Vector2 aside = default)
    {
        // Measured from a snap point that is moved one way, the item seems to be moved the other way.
        var item = SnapMeasures.Of(draggable, SnapPoint(data) - aside);
        float x = CalculatePlace(item, receivingCollider, data.snapAxisX, data.percentX, data.snapAxisOptionX).X;
        float y = CalculatePlace(item, receivingCollider, data.snapAxisY, data.percentY, data.snapAxisOptionY).Y;
        if (data.snapAxisX != SnapAxisMode.None) x += data.snapOffset.X;
        if (data.snapAxisY != SnapAxisMode.None) y += data.snapOffset.Y;

        var place = new Vector2(x, y);
        DrawEditorLines(data, new Bounds(default, (item.Extents * 2).WithZ(0)), place);
        return overrideSnappingOffset?.Invoke(socket, place) ?? place;
    }

    /// <summary>Puts the lower left corner of the item's foot at the snap point. An item without a foot stays where it is.</summary>
    public static Vector2 CalculateBaseToSocketPosition(SnapMeasures item) => item.PivotFromFoot ?? item.Position;

    /// <summary>Puts a point of the item at the snap point.</summary>
    /// <param name="percent">Which point: 0 is the lower or left edge, and 1 the opposite one.</param>
    public static Vector2 CalculateAlignToSocketPosition(SnapMeasures item, float percent) =>
        item.PivotFromCentre - Maths.Lerp(-item.Extents, item.Extents, percent);

    /// <summary>Puts the item between two edges of a collider.</summary>
    /// <param name="percent">
    /// Where between them: 0 is at the upper or right edge, and 1 at the opposite one. This is the other way round than for
    /// <see cref="CalculateAlignToSocketPosition"/>, and saved sockets rely on it.
    /// </param>
    /// <param name="sticksOutOnOneSide">Whether an item that is too large sticks out only on the side that it is aligned to.</param>
    public static Vector2 CalculateAlignToColliderPosition(
        SnapMeasures item, Collider2D? receivingCollider, float percent, bool sticksOutOnOneSide)
    {
        if (IsColliderNull(receivingCollider)) return default;

        // How far the item can move either way from the collider's centre. This is below 0 if the item is larger than the collider.
        Vector2 freeSpace = receivingCollider.Bounds.Extents.XY() - item.Extents;
        Vector2 centre = Maths.Lerp(freeSpace, -freeSpace, percent);

        // Puts the other edge of an item that is too large to that of the collider. An item that fits is there or further in already.
        if (sticksOutOnOneSide && percent < 0.5f) centre = Vector2.Max(centre, -freeSpace);
        if (sticksOutOnOneSide && percent > 0.5f) centre = Vector2.Min(centre, freeSpace);
        return item.PivotFromCentre + centre;
    }

    /// <summary>Moves the item only as far as it must to be inside a collider.</summary>
    public static Vector2 CalculateInsideColliderPosition(SnapMeasures item, Collider2D? receivingCollider)
    {
        if (IsColliderNull(receivingCollider)) return item.Position;
        if (receivingCollider is not CircleCollider2D circle)
            return KeepInBox(item.Position, item.PivotFromCentre, margin: item.Extents, receivingCollider);
        if (item.Position.Length() < circle.Radius) return item.Position;

        // An item outside the circle comes to the nearest point of its rim. From there, x goes back towards the centre by half of the
        // item's width, and y by half of its height.
        Vector2 rim = item.Position.Normalized() * circle.Radius;
        return item.PivotFromCentre + new Vector2(Shortened(rim.X, by: item.Extents.X), Shortened(rim.Y, by: item.Extents.Y));
    }

    /// <summary>
    /// Moves the item only as far as it must for the lower left corner of its foot to be inside a collider. If it has no foot, its pivot
    /// counts.
    /// </summary>
    public static Vector2 CalculateBaseInsideColliderPosition(SnapMeasures item, Collider2D? receivingCollider)
    {
        if (IsColliderNull(receivingCollider)) return item.Position;
        Vector2 pivotFromFoot = item.PivotFromFoot ?? default;
        if (receivingCollider is not CircleCollider2D circle)
            return KeepInBox(item.Position, pivotFromFoot, margin: default, receivingCollider);

        bool isFootInside = (item.Position - pivotFromFoot).Length() < circle.Radius;
        return isFootInside ? item.Position : pivotFromFoot + item.Position.Normalized() * circle.Radius;
    }

    /// <summary>Finds the collider that receives an item: the first of the socket's that the item touches, or else the zone's.</summary>
    public static Collider2D? GetReceivingCollider(SocketBase socket, ZoneEventData zoneEventData) =>
        socket.FindTouchedCollider(zoneEventData.OverlapingColliders) ?? zoneEventData.Zone.OrNone()?.zoneCollider;

    /// <summary>Finds all colliders of a socket that an item touches, in the order in which the socket lists them.</summary>
    /// <param name="overlapping">All colliders that the item touches.</param>
    public static Collider2D[] GetEligibleColliders(SocketBase socket, Collider2D[]? overlapping)
    {
        overlapping ??= [];
        if (socket.colliders.Length > 0) return [.. socket.colliders.Intersect(overlapping)];
        return socket.zone.OrNone()?.zoneCollider.OrNone() is { } wholeZone && overlapping.Contains(wholeZone) ? [wholeZone] : [];
    }

    /// <summary>Returns whether there is no collider, and warns if so.</summary>
    public static bool IsColliderNull([NotNullWhen(false)] Collider2D? collider)
    {
        if (collider != null) return false;
        Debug.LogWarning("You are trying to snap a draggable to a null receiving collider!");
        return true;
    }

    /// <summary>Draws the outline of an item at its place for a second, for developers.</summary>
    public static void DrawEditorLines(ReceiveData data, Bounds bounds, Vector2 position)
    {
        Vector3 centre = (SnapPoint(data) + position).WithZ(0);
        float x = bounds.Extents.X;
        float y = bounds.Extents.Y;
        ReadOnlySpan<Vector3> corners = [new(-x, -y, 0), new(x, -y, 0), new(x, y, 0), new(-x, y, 0)];
        for (int i = 0; i < corners.Length; i++)
            Debug.DrawLine(centre + corners[i], centre + corners[(i + 1) % corners.Length], Color.White, duration: 1);
    }

    private static Vector2 CalculatePlace(
        SnapMeasures item, Collider2D? collider, SnapAxisMode mode, float percent, bool sticksOutOnOneSide)
    {
        return mode switch
        {
            SnapAxisMode.PivotToSocket => default,
            SnapAxisMode.BaseToSocket => CalculateBaseToSocketPosition(item),
            SnapAxisMode.AlignToSocket => CalculateAlignToSocketPosition(item, percent),
            SnapAxisMode.AlignToCollider => CalculateAlignToColliderPosition(item, collider, percent, sticksOutOnOneSide),
            SnapAxisMode.InsideCollider => CalculateInsideColliderPosition(item, collider),
            SnapAxisMode.BaseInsideCollider => CalculateBaseInsideColliderPosition(item, collider),
            _ => item.Position,
        };
    }

    /// <summary>Moves an item only as far as it must for one of its points to be inside a collider's bounds.</summary>
    /// <param name="position">Where the item's pivot is.</param>
    /// <param name="pivot">Where the pivot is, measured from the point that is to be inside.</param>
    /// <param name="margin">How far the point must be from the edges.</param>
    private static Vector2 KeepInBox(Vector2 position, Vector2 pivot, Vector2 margin, Collider2D box)
    {
        Vector2 middle = pivot + box.Offset;

        // An item that is too large has no free space. It is centred, and sticks out on both sides alike.
        Vector2 freeSpace = Vector2.Max(Vector2.Zero, box.Bounds.Extents.XY() - margin);
        return Vector2.Clamp(position, middle - freeSpace, middle + freeSpace);
    }

    /// <summary>Brings a coordinate nearer to 0, but not beyond.</summary>
    private static float Shortened(float coordinate, float by) =>
        MathF.Sign(coordinate) * MathF.Max(0, MathF.Abs(coordinate) - by);

    private static Vector2 SnapPoint(ReceiveData data) => data.snapTransform.OrNone()?.PositionXY ?? default;
}
