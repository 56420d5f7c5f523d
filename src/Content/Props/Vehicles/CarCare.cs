using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>What mends, paints and washes the cars of a garage.</summary>
public static class CarCare
{
    internal const string PAINT = "paint car";

    /// <summary>What a car feels over it, and what fits into it.</summary>
    public static readonly Asset<SocketTag> Painting = SocketTagValues.DefineTag("CAR_PAINT");
    public static readonly Asset<SocketTag> Mending = SocketTagValues.DefineTag("CAR_TOOL");
    public static readonly Asset<SocketTag> Valve = SocketTagValues.DefineTag("CAR_VALVE");
    public static readonly Asset<SocketTag> Power = SocketTagValues.DefineTag("CAR_POWER");

    /// <summary>Of a car's sockets whose plug stays in the garage.</summary>
    internal static readonly Asset<SocketTag> Plugged = SocketTagValues.DefineTag("CAR_PLUG");

    /// <summary>It lies over all their paint, for they come in the most glaring colours.</summary>
    internal static readonly Color Gloss = Color.Hex(0xfff0e6, 0.4f);

    private static readonly (Picture Pot, int Color)[] _paints =
    [
        (PaintRed, 0xff6f66), (PaintOrange, 0xffa24a), (PaintYellow, 0xffd23f), (PaintGreen, 0x6fc95f),
        (PaintBlue, 0x4fb3f0), (PaintPurple, 0xa07fe8), (PaintPink, 0xff8ab8), (PaintWhite, 0xffffff),
    ];

    /// <summary>Pots of paint, in no holder: held over a car, each colours it.</summary>
    public static Toy[] NewPaints() => [.. _paints.Select(paint =>
    {
        Toy pot = Toy.Loose(paint.Pot, Stuff.LightMetal).HoversOver(Painting);
        pot.Root.Add<DataHolderColor>().values = [Color.Hex(paint.Color).UnderGloss()];
        return pot;
    })];

    /// <summary>What a car has to be painted with, to show that colour.</summary>
    public static Color UnderGloss(this Color shown) => ((shown - Gloss * Gloss.A) / (1 - Gloss.A)).WithAlpha(1);

    /// <summary>Held over a broken lamp or a cracked window, it mends that.</summary>
    public static Toy MendsCars(this Toy tool)
    {
        tool.TiltsAt(Mending, degrees: -40, Sounds.Cellar.Ratchet);
        return tool;
    }

    /// <summary>A tool is held over a toy car as over a large one.</summary>
    public static Toy MendedByTools(this Toy car)
    {
        car.Root.Feeler("Mending", car.Outline, Mending).Entered.Wobbles(car.Look).PuffsOver(Puff.Sparkles);
        return car;
    }

    /// <summary>The plug of a pump or a charger fits into it as into a car, at that height, and does it good.</summary>
    public static Toy TakesPlug(this Toy toy, SocketTag? plug, float y, SoundAsset sound)
    {
        toy.Carries(look => look.Spot(0, y, plug)).Inside.Received.Sounds(sound).Wobbles(toy.Look).Puffs(Puff.Sparkles);
        return toy;
    }
}
