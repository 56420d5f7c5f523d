using System.Diagnostics.CodeAnalysis;
using SnapAxisMode = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Framework.Core.Sockets;

/// <summary>
/// Works out where an item comes to sit in a socket. All places are those of the item's pivot, measured from the socket's snap point. There
/// is a method for each <see cref="SnapAxisMode"/>. As x and y may have different modes, such a method returns only one coordinate: x if
/// <c>calculateX</c> is true, or else y.
/// </summary>
public static class SocketPositionHandler
{
    /// <summary>Works out both coordinates of an item's place.</summary>
    /// <param name="data">How the socket places items.</param>
    /// <param name="overrideSnappingOffset">If the item has its own way to change the place, this is it.</param>
    /// <param name="socketForOverridingSnappingOffset">The socket. If null, the item doesn't change the place.</param>
    /// <param name="aside">The place is worked out as if the item were moved by this.</param>
    public static Vector2 CalculateDraggablePositionInSocket(
        Draggable draggable, ReceiveData data, DraggableSocketHandler.OverrideSnappingOffset? overrideSnappingOffset,
        Collider2D? receivingCollider, Socket? socketForOverridingSnappingOffset, Vector2 aside = default)
    {
        var item = SnapMeasures.Of(draggable, SnapPoint(data) - aside);
        var place = new Vector2(
            CalculateAxis(item, data, receivingCollider, calculateX: true),
            CalculateAxis(item, data, receivingCollider, calculateX: false));
        DrawEditorLines(data, new Bounds(default, (item.Extents * 2).WithZ(0)), place);
        return socketForOverridingSnappingOffset == null
            ? place
            : overrideSnappingOffset?.Invoke(socketForOverridingSnappingOffset, place) ?? place;
    }

    /// <summary>Puts the lower left corner of the item's foot at the snap point.</summary>
    public static float CalculateBaseToSocketPosition(SnapMeasures item, bool calculateX) =>
        AxisValue(calculateX, item.AboveBase ?? item.Position);

    /// <summary>Puts a point of the item at the snap point.</summary>
    /// <param name="percent">Which point: 0 is the lower or left edge, and 1 the opposite one.</param>
    public static float CalculateAlignToSocketPosition(SnapMeasures item, float percent, bool calculateX) =>
        AxisValue(calculateX, item.Pivot - Maths.Lerp(-item.Extents, item.Extents, percent));

    /// <summary>Puts the item between two edges of a collider.</summary>
    /// <param name="percent">Where between them: 0 is at the upper or right edge, and 1 at the opposite one.</param>
    /// <param name="keepInside">Whether an item that is too large sticks out only on the side that it is aligned to.</param>
    public static float CalculateAlignToColliderPosition(
        SnapMeasures item, Collider2D? receivingCollider, float percent, bool keepInside, bool calculateX)
    {
        if (IsColliderNull(receivingCollider)) return 0;

        // How far the item can move either way from the collider's centre. This is below 0 if the item is larger than the collider.
        float freeSpace = AxisValue(calculateX, receivingCollider.Bounds.Extents.XY() - item.Extents);
        float centre = Maths.Lerp(freeSpace, -freeSpace, percent);
        if (keepInside && percent < 0.5f) centre = MathF.Max(centre, -freeSpace);
        if (keepInside && percent > 0.5f) centre = MathF.Min(centre, freeSpace);
        return AxisValue(calculateX, item.Pivot) + centre;
    }

    /// <summary>Moves the item only as far as it must to be inside a collider.</summary>
    public static float CalculateInsideColliderPosition(SnapMeasures item, Collider2D? receivingCollider, bool calculateX)
    {
        float position = AxisValue(calculateX, item.Position);
        float pivot = AxisValue(calculateX, item.Pivot);
        float extent = AxisValue(calculateX, item.Extents);
        if (IsColliderNull(receivingCollider)) return position;
        if (receivingCollider is not CircleCollider2D circle)
            return KeepInBox(position, pivot, extent, receivingCollider, calculateX);
        if (item.Position.Length() < circle.Radius) return position;

        // An item outside the circle comes to the nearest point of its rim, and from there towards the centre by half of its size.
        float rim = AxisValue(calculateX, item.Position.Normalized()) * circle.Radius;
        return pivot + MathF.Sign(rim) * MathF.Max(0, MathF.Abs(rim) - extent);
    }

    /// <summary>Moves the item only as far as it must for the lower left corner of its foot to be inside a collider.</summary>
    public static float CalculateBaseInsideColliderPosition(SnapMeasures item, Collider2D? receivingCollider, bool calculateX)
    {
        Vector2 aboveBase = item.AboveBase ?? default;
        float position = AxisValue(calculateX, item.Position);
        if (IsColliderNull(receivingCollider)) return position;
        if (receivingCollider is not CircleCollider2D circle)
            return KeepInBox(position, AxisValue(calculateX, aboveBase), margin: 0, receivingCollider, calculateX);
        if ((item.Position - aboveBase).Length() < circle.Radius) return position;
        return AxisValue(calculateX, aboveBase + item.Position.Normalized() * circle.Radius);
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

    private static float CalculateAxis(SnapMeasures item, ReceiveData data, Collider2D? collider, bool calculateX)
    {
        SnapAxisMode mode = calculateX ? data.snapAxisX : data.snapAxisY;
        float percent = calculateX ? data.percentX : data.percentY;
        bool keepInside = calculateX ? data.snapAxisOptionX : data.snapAxisOptionY;
        float place = mode switch
        {
            SnapAxisMode.PivotToSocket => 0,
            SnapAxisMode.BaseToSocket => CalculateBaseToSocketPosition(item, calculateX),
            SnapAxisMode.AlignToSocket => CalculateAlignToSocketPosition(item, percent, calculateX),
            SnapAxisMode.AlignToCollider => CalculateAlignToColliderPosition(item, collider, percent, keepInside, calculateX),
            SnapAxisMode.InsideCollider => CalculateInsideColliderPosition(item, collider, calculateX),
            SnapAxisMode.BaseInsideCollider => CalculateBaseInsideColliderPosition(item, collider, calculateX),
            _ => AxisValue(calculateX, item.Position),
        };
        return mode == SnapAxisMode.None ? place : place + AxisValue(calculateX, data.snapOffset);
    }

    /// <summary>Moves an item only as far as it must for one of its points to be inside a collider's bounds.</summary>
    /// <param name="position">Where the item's pivot is.</param>
    /// <param name="pivot">How far the pivot is from the point that is to be inside.</param>
    /// <param name="margin">How far the point must be from the edges.</param>
    private static float KeepInBox(float position, float pivot, float margin, Collider2D box, bool calculateX)
    {
        float middle = pivot + AxisValue(calculateX, box.Offset);

        // An item that is too large has no free space. It is centred, and sticks out on both sides alike.
        float freeSpace = MathF.Max(0, AxisValue(calculateX, box.Bounds.Extents.XY()) - margin);
        return position > middle + freeSpace ? middle + freeSpace : MathF.Max(position, middle - freeSpace);
    }

    private static Vector2 SnapPoint(ReceiveData data) => data.snapTransform.OrNone()?.PositionXY ?? default;

    private static float AxisValue(bool calculateX, Vector2 vector) => calculateX ? vector.X : vector.Y;
}
