using Framework.Actions;
using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>Whatever food or cookware lies on it glows red, and cools when it is taken off.</summary>
public static class HotPlates
{
    private static readonly Color _redHot = Color.Hex(0xff6b57);

    public static void AddHotPlate(this Piece worktop, float x, float y)
    {
        Piece hotPlate = worktop.Thing("Hot plate", x, y).Shadow(64, 5);
        hotPlate.Put(HotPlate).Answers(Sounds.Switch.Knob);
        Piece glow = hotPlate.Thing("Glow", 0, -41).Glowing().Layers(HobGlow);

        Holder ring = hotPlate.Spot(0, -41, SocketTagValues.KITCHEN_STOVE, SocketTagValues.CONSUME_FOOD);
        Switch hot = hotPlate.Switch().Shows(glow).Streams(Puff.Steam, 0, -80, perSecond: 1.5f);
        ring.Works(hot).Received.Sounds(Sounds.Kitchen.Steam);

        // Its first picture only: what lies in a pan may have a colour of its own, which cooling would turn white.
        ActionSpriteTint redden = ring.Add<ActionSpriteTint>();
        redden.tint = new(_redHot, Color.White, recursive: false) { mode = ActionModuleSpriteTint.Mode.ColorOnly };
        redden.property.duration = 0.6f;
        SocketActionTransmiter relay = ring.Add<SocketActionTransmiter>();
        relay.OnSocketReceived.WireCall(() => redden.Halt(true)).Wire(redden.Execute); // the last one may still be cooling
        relay.OnSocketRemoved.Wire(redden.Revert);
    }
}
