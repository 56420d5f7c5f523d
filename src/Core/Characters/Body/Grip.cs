using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Extensions;

/// <summary>
/// Where a hand holds a thing that does not say so itself, by an offset for hands: at the nearest point of its picture beside the
/// body. So a pickaxe is held by its shaft, and not by the air beside it.
/// </summary>
internal static class Grip
{
    // Of the way from its middle to its edge beside the body, and to its foot.
    private const float TO_THE_SIDE = 0.6f;
    private const float DOWN = 0.4f;
    private const float INTO_THE_PALM = 0.1f; // units, or a small thing would hang by its edge
    private const int WAYS = 16;
    private const float STEP = 0.04f; // units
    private const float FARTHEST = 1; // units

    public static void Close(SocketBase hand, SocketHandlerBase item, ReceiveData place)
    {
        if (item is not DraggableSocketHandler { draggable: { } thing } || thing.Transform.Children is not [var picture, ..]) return;
        if (item.GetTagData((Socket)hand)?[Effect.Offset] is not null) return;
        List<SpriteRenderer> seen = picture.GetComponentsBelow<SpriteRenderer>()
            .FindAll(static part => part is { IsEnabled: true, GameObject.Layer: not LayerTable.IGNORE_BOUNDS });
        Bounds box = SnapMeasures.BoxAround(thing);
        float side = TO_THE_SIDE * box.Extents.X - INTO_THE_PALM;
        if (((Socket)hand).HasTag(SocketTagValues.CHARACTER_HAND_LEFT)) side = -side;
        Vector2 palm = box.Center.XY() - thing.Transform.PositionXY + new Vector2(side, -DOWN * box.Extents.Y);
        place.snapOffset = -palm;
        for (float away = 0; away < FARTHEST; away += STEP)
        {
            for (int way = 0; way < WAYS; way++)
            {
                Vector2 point = palm + away * Vectors.Direction(way * MathF.Tau / WAYS);
                if (!seen.Exists(part => part.IsSolidAt(picture.ToWorld(point)))) continue; // it may still be at a mouth
                place.snapOffset = -point;
                return;
            }
        }
    }
}
