using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Extensions;

/// <summary>A hand closes on what one sees of a thing: on the stick of an umbrella, and not on the air beside it.</summary>
internal static class Grip
{
    private const int WAYS = 16;
    private const float STEP = 0.04f, FARTHEST = 1; // units

    /// <summary>Moves the place that the item is about to get in that hand, unless it says itself where it is gripped.</summary>
    public static void Close(SocketBase hand, SocketHandlerBase item, ReceiveData place)
    {
        if (item is not DraggableSocketHandler { draggable: { } thing } || thing.Transform.Children is not [var picture, ..]) return;
        SocketHandlerTagData? entry = item.GetTagData((Socket)hand);
        if (entry?[Effect.Offset] is not null) return;
        List<SpriteRenderer> seen = picture.GetComponentsBelow<SpriteRenderer>()
            .FindAll(static part => part is { IsEnabled: true, GameObject.Layer: not LayerTable.IGNORE_BOUNDS });
        Vector2 scale = entry?[Effect.Scale] ?? Vector2.One; // in one hand it may be mirrored
        Vector2 palm = -SocketPositionHandler.CalculateDraggablePositionInSocket(thing, place, null, null, null);
        for (float away = 0; away < FARTHEST; away += STEP)
        {
            for (int way = 0; way < WAYS; way++)
            {
                Vector2 aside = away * Vectors.Direction(way * MathF.Tau / WAYS);
                Vector2 point = picture.ToWorld((palm + aside) / scale); // it may still be at a mouth, and comes home
                if (!seen.Exists(part => part.IsSolidAt(point))) continue;
                place.snapOffset -= aside;
                return;
            }
        }
    }
}
