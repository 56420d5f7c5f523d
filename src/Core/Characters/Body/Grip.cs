using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Extensions;

/// <summary>
/// Finds the point at which a hand holds a thing. That point is always on the thing's picture, so a pickaxe is held by its shaft, and not
/// by the empty air beside the shaft.
/// </summary>
internal static class Grip
{
    // Where a hand holds a thing that fills its whole box: beside the middle, towards the body, and a little below the middle.
    private const float SHARE_TO_THE_SIDE = 0.6f; // of half the width
    private const float SHARE_DOWN = 0.4f; // of half the height
    private const float PALM = 0.1f; // units nearer to the middle, or a small thing would be held at its very edge

    // From there, the search goes outwards in circles.
    private const int POINTS_ON_CIRCLE = 16;
    private const float CIRCLE_SPACING = 0.04f; // units
    private const float LARGEST_RADIUS = 1; // units

    /// <summary>Places a thing that comes into a hand, unless the thing itself says where it is held.</summary>
    /// <param name="place">Its offset is set.</param>
    public static void Close(SocketBase hand, SocketHandlerBase item, ReceiveData place)
    {
        if (item is not DraggableSocketHandler { draggable: { } thing } || thing.Transform.Children is not [var picture, ..]) return;
        bool hasOwnOffset = item.GetTagData((Socket)hand)?[Effect.Offset] is not null;
        if (hasOwnOffset) return;

        Vector2 palm = FindPalm(thing, isLeftHand: ((Socket)hand).HasTag(SocketTagValues.CHARACTER_HAND_LEFT));
        Vector2 point = FindNearestSolidPoint(picture, palm) ?? palm;
        place.snapOffset = -point;
    }

    /// <returns>A point in units from the thing's position.</returns>
    private static Vector2 FindPalm(Draggable thing, bool isLeftHand)
    {
        Bounds box = SnapMeasures.BoxAround(thing);
        float right = SHARE_TO_THE_SIDE * box.Extents.X - PALM;
        Vector2 fromMiddle = new(isLeftHand ? -right : right, -SHARE_DOWN * box.Extents.Y);
        return box.Center.XY() - thing.Transform.PositionXY + fromMiddle;
    }

    /// <summary>Finds a point that isn't transparent.</summary>
    private static Vector2? FindNearestSolidPoint(Transform picture, Vector2 start)
    {
        List<SpriteRenderer> layers = picture.GetComponentsBelow<SpriteRenderer>()
            .FindAll(static layer => layer is { IsEnabled: true, GameObject.Layer: not LayerTable.IGNORE_BOUNDS });
        for (float radius = 0; radius < LARGEST_RADIUS; radius += CIRCLE_SPACING)
        {
            for (int i = 0; i < POINTS_ON_CIRCLE; i++)
            {
                Vector2 point = start + radius * Vectors.Direction(i * MathF.Tau / POINTS_ON_CIRCLE);

                // The picture is asked for the place, because a thing that was at a mouth may still be tilted.
                Vector2 pointInWorld = picture.ToWorld(point);
                if (layers.Exists(layer => layer.IsSolidAt(pointInWorld))) return point;
            }
        }
        return null;
    }
}
