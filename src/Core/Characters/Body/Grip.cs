using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Extensions;

/// <summary>
/// Finds the point at which a hand holds a thing. That point is always on the thing's picture, so a pickaxe is held by its shaft, and not
/// by the empty air beside the shaft.
/// </summary>
internal static class Grip
{
    // A hand would best hold a thing beside the middle of the thing's box, towards the body, and a little below the middle.
    private const float SHARE_TO_THE_SIDE = 0.6f; // of half the width
    private const float SHARE_DOWN = 0.4f; // of half the height
    private const float EDGE_INSET = 0.1f; // units nearer to the middle, or a small thing would be held at its very edge

    // If the picture is transparent at that point, the nearest solid point is searched on wider and wider circles.
    private const int POINTS_ON_CIRCLE = 16;
    private const float CIRCLE_SPACING = 0.04f; // units
    private const float LARGEST_RADIUS = 1; // units

    /// <summary>Sets where a thing that comes into a hand is held, unless the thing has an offset of its own for this hand.</summary>
    /// <param name="place">Its offset is set.</param>
    public static void PlaceInHand(SocketBase hand, SocketHandlerBase item, ReceiveData place)
    {
        if (item is not DraggableSocketHandler { draggable: { } thing }) return;
        if (thing.Transform.Children is not [var picture, ..]) return; // a thing's first part holds its pictures

        var socket = (Socket)hand;
        bool hasOwnOffset = item.GetTagData(socket)?[Effect.Offset] is not null;
        if (hasOwnOffset) return;

        Vector2 bestPoint = FindBestPoint(thing, isLeftHand: socket.HasTag(SocketTagValues.CHARACTER_HAND_LEFT));
        Vector2 heldPoint = FindNearestSolidPoint(picture, bestPoint) ?? bestPoint;
        place.snapOffset = -heldPoint;
    }

    /// <returns>A point in units from the thing's position. The thing may be transparent there.</returns>
    private static Vector2 FindBestPoint(Draggable thing, bool isLeftHand)
    {
        Bounds box = SnapMeasures.BoxAround(thing);
        float right = SHARE_TO_THE_SIDE * box.Extents.X - EDGE_INSET;
        Vector2 fromMiddle = new(isLeftHand ? -right : right, -SHARE_DOWN * box.Extents.Y);
        return box.Center.XY() - thing.Transform.PositionXY + fromMiddle;
    }

    /// <param name="start">Where the search begins, in units from the picture's pivot, which is the thing's position.</param>
    /// <returns>A point in the same units, or null if the picture is transparent all around.</returns>
    private static Vector2? FindNearestSolidPoint(Transform picture, Vector2 start)
    {
        List<SpriteRenderer> layers = picture.GetComponentsBelow<SpriteRenderer>()
            .FindAll(static layer => layer is { IsEnabled: true, GameObject.Layer: not LayerTable.IGNORE_BOUNDS });
        if (IsSolidAt(start)) return start;
        for (float radius = CIRCLE_SPACING; radius < LARGEST_RADIUS; radius += CIRCLE_SPACING)
        {
            for (int i = 0; i < POINTS_ON_CIRCLE; i++)
            {
                Vector2 point = start + radius * Vectors.Direction(i * MathF.Tau / POINTS_ON_CIRCLE);
                if (IsSolidAt(point)) return point;
            }
        }
        return null;

        bool IsSolidAt(Vector2 point)
        {
            Vector2 pointInWorld = picture.ToWorld(point); // the picture may be tilted, if the thing comes from a mouth
            return layers.Exists(layer => layer.IsSolidAt(pointInWorld));
        }
    }
}
