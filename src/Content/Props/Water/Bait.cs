using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>
/// A bait for fishing rods. Each kind of fish likes one of the first four, and all fish like the special one, which glitters.
/// </summary>
/// <param name="Name">The name by which a fish knows the bait.</param>
public sealed record Bait(string Name, Picture Look)
{
    public static readonly Bait Worm = new("worm", BaitWorm);
    public static readonly Bait Shrimp = new("shrimp", BaitShrimp);
    public static readonly Bait Bread = new("bread", BaitBread);
    public static readonly Bait Weed = new("weed", BaitWeed);
    public static readonly Bait Special = new(Talloway15FishMovement._specialBaitString, BaitSpecial);

    /// <summary>The tag of a rod's line, on which a bait is put.</summary>
    internal static readonly Asset<SocketTag> LineTag = SocketTagValues.DefineTag("FISHING_LINE");

    /// <summary>The tag of the hook in each bait, on which a fish hangs.</summary>
    internal static readonly Asset<SocketTag> HookTag = SocketTagValues.DefineTag("FISH_HOOK");

    // All in pixels.
    private const float HEIGHT = 56;
    private const float HOOK_X = 16; // from the pivot of the bait
    private const float HOOK_Y = -28;
    private const float HOOK_RADIUS = 40; // a fish that comes this near is caught

    /// <summary>Makes a bait that can be put on a line.</summary>
    public Toy New()
    {
        Toy bait = Toy.FromPicture(Look, Stuff.Food, HEIGHT).Named($"Bait: {Name}").FitsInto(LineTag);
        bait.Look.AddFishHook(this, HOOK_X, HOOK_Y, HookTag, HOOK_RADIUS);
        return bait;
    }
}
