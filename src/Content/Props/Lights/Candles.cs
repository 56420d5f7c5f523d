using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>A candle to carry about. A tap lights it, or blows it out. A flame that is held to it lights it as well.</summary>
public static class Candles
{
    public static readonly ToyKind Candle = new(Pictures.LivingRoom.Candle, Stuff.Plastic) { SetUp = Burns };

    private static void Burns(Toy candle)
    {
        Piece flame = candle.Look.AddGroup("Flame", 0, -58).Glowing().Layers(CandleFlame);
        flame.AddLight(0, -10, size: 0.2f);
        Switch burning = candle.Root.AddSwitch(isOn: true).Shows(flame);
        candle.LightsOthers(burning, 0, -66).Tapped.Flips(burning);
        burning.TurnedOn.Sounds(Sounds.House.Ignite).Wobbles(flame);
        burning.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, 0, -64);
    }
}
