using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>What fish eat: each kind of fish comes to one of these, and all come to the glittering one.</summary>
public sealed record Bait(string Name, Picture Look)
{
    public static readonly Bait Worm = new("worm", BaitWorm);
    public static readonly Bait Shrimp = new("shrimp", BaitShrimp);
    public static readonly Bait Bread = new("bread", BaitBread);
    public static readonly Bait Weed = new("weed", BaitWeed);
    public static readonly Bait Special = new(Talloway15FishMovement._specialBaitString, BaitSpecial);

    /// <summary>The tag of a rod's line, on which a bait is put.</summary>
    internal static readonly Asset<SocketTag> Line = SocketTagValues.DefineTag("FISHING_LINE");

    /// <summary>That of the hook in each bait.</summary>
    internal static readonly Asset<SocketTag> HookTag = SocketTagValues.DefineTag("FISH_HOOK");

    private const float HIGH = 56; // pixels
    private const float FEELS = 40; // pixels
    // From the bait.
    private const float HOOK_X = 16;
    private const float HOOK_Y = -28;

    /// <summary>One to be put on a line.</summary>
    public Toy New()
    {
        Toy bait = Toy.Loose(Look, Stuff.Food, HIGH).Named($"Bait: {Name}").Tagged(Line);
        bait.Look.AddFishHook(Name, HOOK_X, HOOK_Y, HookTag, FEELS);
        return bait;
    }
}
