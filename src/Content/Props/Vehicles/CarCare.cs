using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>Paint, tools and plugs for the cars of a garage, large and toy ones.</summary>
public static class CarCare
{
    /// <summary>The message by which the mixer tells a car that it is being sprayed.</summary>
    internal const string SPRAY_MESSAGE = "paint car";

    /// <summary>The tag of paint pots that are held over a car.</summary>
    public static readonly Asset<SocketTag> PaintPotTag = SocketTagValues.DefineTag("CAR_PAINT");

    /// <summary>The tag of tools that are held over a car.</summary>
    public static readonly Asset<SocketTag> ToolTag = SocketTagValues.DefineTag("CAR_TOOL");

    /// <summary>The tag of the pump's nozzle, which fits a tyre.</summary>
    public static readonly Asset<SocketTag> NozzleTag = SocketTagValues.DefineTag("CAR_VALVE");

    /// <summary>The tag of the charger's plug, which fits an engine.</summary>
    public static readonly Asset<SocketTag> PlugTag = SocketTagValues.DefineTag("CAR_POWER");

    /// <summary>Marks the sockets of a car that are emptied when it leaves: nozzle and plug stay in the garage.</summary>
    internal static readonly Asset<SocketTag> PlugSocketTag = SocketTagValues.DefineTag("CAR_PLUG");

    /// <summary>A pale layer over the paint of every car, because the garage draws glaring colours by lot.</summary>
    internal static readonly Color GlossColor = Color.Hex(0xfff0e6, 0.4f);

    private static readonly (Picture Pot, int Color)[] _paints =
    [
        (PaintRed, 0xff6f66), (PaintOrange, 0xffa24a), (PaintYellow, 0xffd23f), (PaintGreen, 0x6fc95f),
        (PaintBlue, 0x4fb3f0), (PaintPurple, 0xa07fe8), (PaintPink, 0xff8ab8), (PaintWhite, 0xffffff),
    ];

    /// <summary>Makes a pot of each paint. Held over a car, a pot colours it.</summary>
    public static Toy[] NewPaints() => [.. _paints.Select(paint => NewPaint(paint.Pot, Color.Hex(paint.Color)))];

    /// <summary>The colour that a car must be painted with to look like this one under its gloss.</summary>
    public static Color WithoutGloss(this Color shown) => ((shown - GlossColor * GlossColor.A) / (1 - GlossColor.A)).WithAlpha(1);

    /// <summary>Makes a toy a tool, which mends the damage of a car that it is held over.</summary>
    public static Toy MendsCars(this Toy tool)
    {
        tool.TiltsAt(ToolTag, degrees: -40, Sounds.Cellar.Ratchet);
        return tool;
    }

    /// <summary>Lets a toy car wobble and sparkle when a tool is held over it.</summary>
    public static Toy ReactsToTools(this Toy car)
    {
        car.Root.Feeler("Mending", car.Outline, ToolTag).Entered.Wobbles(car.Look).PuffsOver(Puff.Sparkles);
        return car;
    }

    /// <summary>Lets the plug of a pump or a charger fit into a toy at height <paramref name="y"/>.</summary>
    public static Toy TakesPlug(this Toy toy, SocketTag? plug, float y, SoundAsset sound)
    {
        toy.Carries(look => look.Spot(0, y, plug)).Inside.Received.Sounds(sound).Wobbles(toy.Look).Puffs(Puff.Sparkles);
        return toy;
    }

    private static Toy NewPaint(Picture look, Color color)
    {
        Toy pot = Toy.Loose(look, Stuff.LightMetal).HoversOver(PaintPotTag);
        pot.Root.Add<DataHolderColor>().values = [color.WithoutGloss()];
        return pot;
    }
}
