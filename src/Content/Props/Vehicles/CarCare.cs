using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// Paint pots, tools and plugs with which a child mends and paints the cars of a garage. A pot or a tool works when it is held over a car,
/// and a plug when it is put into its socket. Toy cars answer tools as well.
/// </summary>
public static class CarCare
{
    /// <summary>The message that the paint mixer sends to a car which it sprays.</summary>
    internal const string SPRAY_MESSAGE = "paint car";

    // The colours that the paint mixer can make, too.
    internal const int RED = 0xff6f66;
    internal const int ORANGE = 0xffa24a;
    internal const int YELLOW = 0xffd23f;
    internal const int GREEN = 0x6fc95f;
    internal const int BLUE = 0x4fb3f0;
    internal const int VIOLET = 0xa07fe8;

    /// <summary>The tag by which a car notices a paint pot over it.</summary>
    public static readonly Asset<SocketTag> PaintPotTag = SocketTagValues.DefineTag("CAR_PAINT");

    /// <summary>The tag by which a car notices a tool over it.</summary>
    public static readonly Asset<SocketTag> ToolTag = SocketTagValues.DefineTag("CAR_TOOL");

    /// <summary>The tag by which the pump's nozzle fits onto a tyre.</summary>
    public static readonly Asset<SocketTag> NozzleTag = SocketTagValues.DefineTag("CAR_VALVE");

    /// <summary>The tag by which the charger's plug fits into an engine.</summary>
    public static readonly Asset<SocketTag> PlugTag = SocketTagValues.DefineTag("CAR_POWER");

    /// <summary>Marks a car's sockets for nozzle and plug. They are emptied when the car leaves, so that both stay in the garage.</summary>
    internal static readonly Asset<SocketTag> PlugSocketTag = SocketTagValues.DefineTag("CAR_PLUG");

    /// <summary>
    /// The colour of a pale, transparent layer over the paint of every car. The garage paints cars in random colours, which would be
    /// glaring without it.
    /// </summary>
    internal static readonly Color GlossColor = Color.Hex(0xfff0e6, 0.4f);

    private static readonly (Picture Pot, int Color)[] _paints =
    [
        (PaintRed, RED), (PaintOrange, ORANGE), (PaintYellow, YELLOW), (PaintGreen, GREEN),
        (PaintBlue, BLUE), (PaintPurple, VIOLET), (PaintPink, 0xff8ab8), (PaintWhite, 0xffffff),
    ];

    /// <summary>Makes a pot of each paint. A pot colours the car over which it is held.</summary>
    public static Toy[] NewPaints() => [.. _paints.Select(paint => NewPaint(paint.Pot, Color.Hex(paint.Color)))];

    /// <summary>Returns the paint that looks like this colour once the <see cref="GlossColor"/> lies over it.</summary>
    public static Color WithoutGloss(this Color shown) => ((shown - GlossColor * GlossColor.A) / (1 - GlossColor.A)).WithAlpha(1);

    /// <summary>Makes a toy a tool, which mends the damage over which it is held.</summary>
    public static Toy MendsCars(this Toy tool)
    {
        tool.TiltsAt(ToolTag, degrees: -40, Sounds.Cellar.Ratchet);
        return tool;
    }

    /// <summary>Makes a toy car wobble and sparkle when a tool is held over it.</summary>
    public static Toy ReactsToTools(this Toy car)
    {
        car.Root.AddHoverZone("Mending", car.Outline, ToolTag).HeldOver.Wobbles(car.Look).PuffsFromTop(Puff.Sparkles);
        return car;
    }

    /// <summary>Adds a socket to a toy, into which the plug of a charger or the nozzle of a pump fits.</summary>
    /// <param name="plug">The tag of the plug or the nozzle.</param>
    /// <param name="y">The height of the socket, seen from the toy's pivot.</param>
    /// <param name="sound">The toy's answer when something is plugged in.</param>
    public static Toy TakesPlug(this Toy toy, SocketTag? plug, float y, SoundAsset sound)
    {
        toy.HasInside(look => look.AddSpot(0, y, plug)).Inside.Received.Sounds(sound).Wobbles(toy.Look).Puffs(Puff.Sparkles);
        return toy;
    }

    private static Toy NewPaint(Picture look, Color color)
    {
        Toy pot = Toy.FromPicture(look, Stuff.LightMetal).NoticedBy(PaintPotTag);
        pot.Root.Add<DataHolderColor>().values = [color.WithoutGloss()];
        return pot;
    }
}
