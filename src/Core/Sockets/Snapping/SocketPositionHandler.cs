using System.Diagnostics.CodeAnalysis;
using SnapAxisMode = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Framework.Core.Sockets;

/// <summary>Works out, axis by axis, where an item's pivot comes to sit, measured from a socket's snap point.</summary>
public static class SocketPositionHandler
{
    /// <param name="aside">As if the item were let go so far from where it is.</param>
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

    public static float CalculateBaseToSocketPosition(SnapMeasures item, bool calculateX) =>
        On(calculateX, item.AboveBase ?? item.Position);

    public static float CalculateAlignToSocketPosition(SnapMeasures item, float percent, bool calculateX) =>
        On(calculateX, item.Pivot - Maths.Lerp(-item.Extents, item.Extents, percent));

    /// <param name="keepInside">An item too large for the collider sticks out on the side that it is aligned to.</param>
    public static float CalculateAlignToColliderPosition(
        SnapMeasures item, Collider2D? receivingCollider, float percent, bool keepInside, bool calculateX)
    {
        if (IsColliderNull(receivingCollider)) return 0;
        float play = On(calculateX, receivingCollider.Bounds.Extents.XY() - item.Extents);
        float centre = Maths.Lerp(play, -play, percent);
        if (keepInside && percent < 0.5f) centre = MathF.Max(centre, -play);
        if (keepInside && percent > 0.5f) centre = MathF.Min(centre, play);
        return On(calculateX, item.Pivot) + centre;
    }

    public static float CalculateInsideColliderPosition(SnapMeasures item, Collider2D? receivingCollider, bool calculateX)
    {
        float position = On(calculateX, item.Position);
        float pivot = On(calculateX, item.Pivot);
        float extent = On(calculateX, item.Extents);
        if (IsColliderNull(receivingCollider)) return position;
        if (receivingCollider is not CircleCollider2D circle)
            return KeepInBox(position, pivot, extent, receivingCollider, calculateX);
        if (item.Position.Length() < circle.Radius) return position;

        float rim = On(calculateX, item.Position.Normalized()) * circle.Radius;
        return pivot + MathF.Sign(rim) * MathF.Max(0, MathF.Abs(rim) - extent);
    }

    public static float CalculateBaseInsideColliderPosition(SnapMeasures item, Collider2D? receivingCollider, bool calculateX)
    {
        Vector2 aboveBase = item.AboveBase ?? default;
        float position = On(calculateX, item.Position);
        if (IsColliderNull(receivingCollider)) return position;
        if (receivingCollider is not CircleCollider2D circle)
            return KeepInBox(position, On(calculateX, aboveBase), margin: 0, receivingCollider, calculateX);
        if ((item.Position - aboveBase).Length() < circle.Radius) return position;
        return On(calculateX, aboveBase + item.Position.Normalized() * circle.Radius);
    }

    /// <summary>The first of the socket's colliders that the item touches, else the zone's.</summary>
    public static Collider2D? GetReceivingCollider(SocketBase socket, ZoneEventData zoneEventData) =>
        socket.FirstColliderAmong(zoneEventData.OverlapingColliders) ?? zoneEventData.Zone.OrNone()?.zoneCollider;

    /// <summary>Those of the overlapping colliders through which the socket receives, in its own order.</summary>
    public static Collider2D[] GetEligibleColliders(SocketBase socket, Collider2D[]? overlapping)
    {
        overlapping ??= [];
        if (socket.colliders.Length > 0) return [.. socket.colliders.Intersect(overlapping)];
        return socket.zone.OrNone()?.zoneCollider.OrNone() is { } whole && overlapping.Contains(whole) ? [whole] : [];
    }

    public static bool IsColliderNull([NotNullWhen(false)] Collider2D? collider)
    {
        if (collider != null) return false;
        Debug.LogWarning("You are trying to snap a draggable to a null receiving collider!");
        return true;
    }

    /// <summary>For developers: outlines the place for a second.</summary>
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
        (SnapAxisMode mode, float percent, bool option) = calculateX
            ? (data.snapAxisX, data.percentX, data.snapAxisOptionX)
            : (data.snapAxisY, data.percentY, data.snapAxisOptionY);
        float place = mode switch
        {
            SnapAxisMode.PivotToSocket => 0,
            SnapAxisMode.BaseToSocket => CalculateBaseToSocketPosition(item, calculateX),
            SnapAxisMode.AlignToSocket => CalculateAlignToSocketPosition(item, percent, calculateX),
            SnapAxisMode.AlignToCollider => CalculateAlignToColliderPosition(item, collider, percent, option, calculateX),
            SnapAxisMode.InsideCollider => CalculateInsideColliderPosition(item, collider, calculateX),
            SnapAxisMode.BaseInsideCollider => CalculateBaseInsideColliderPosition(item, collider, calculateX),
            _ => On(calculateX, item.Position),
        };
        return mode == SnapAxisMode.None ? place : place + On(calculateX, data.snapOffset);
    }

    /// <summary>Keeps a point of the item, given by how far the pivot is from it, so far inside the collider's bounds.</summary>
    private static float KeepInBox(float position, float pivot, float margin, Collider2D box, bool calculateX)
    {
        float middle = pivot + On(calculateX, box.Offset);
        float play = MathF.Max(0, On(calculateX, box.Bounds.Extents.XY()) - margin); // too large, it sticks out on both sides alike
        return position > middle + play ? middle + play : MathF.Max(position, middle - play);
    }

    private static Vector2 SnapPoint(ReceiveData data) => data.snapTransform.OrNone()?.PositionXY ?? default;

    private static float On(bool x, Vector2 vector) => x ? vector.X : vector.Y;
}
