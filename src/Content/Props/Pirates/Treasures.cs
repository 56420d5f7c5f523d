using Content.Household;

namespace Content.Pirates;

/// <summary>Small things that are found in chests and jewel cases: gems, coins, keys and maps.</summary>
public static class Treasures
{
    private const float AS_DRAWN = 0; // a height in pixels, as all others here: it keeps a toy in the size of its picture

    public static readonly ToyKind GemStone = new(Icons.GemStone, Stuff.Glass, Height: 40, Sounds.Magic.Sparkle)
    {
        SetUp = toy => toy.Tapped.PuffsFromTop(Puff.Sparkles),
    };
    public static readonly ToyKind HeapOfCoins = new(Pictures.ShipCabin.Coins, Stuff.LightMetal, AS_DRAWN, Sounds.Shop.Coins);
    public static readonly ToyKind Ring = new(Icons.Ring, Stuff.LightMetal, Height: 38, Sounds.Magic.Sparkle)
    {
        SetUp = toy => toy.WornOnAFinger(width: 16).Tapped.Spins(),
    };
    public static readonly ToyKind OldKey = new(Icons.OldKey, Stuff.Metal, Height: 44, Sounds.Door.Unlock)
    {
        SetUp = toy => toy.HangsOnHooks().Unlocks().Tapped.Spins(),
    };
    public static readonly ToyKind Compass = Spinning(Icons.Compass, Stuff.Metal, height: 44, Sounds.Tap.Metal);
    public static readonly ToyKind Hourglass = Spinning(Icons.HourglassDone, Stuff.Glass, height: 58, Sounds.Clock.TickTock);

    public static readonly ToyKind Scroll = Unfolding(Icons.Scroll, height: 58, Pictures.Harbour.LetterOpen);
    public static readonly ToyKind WorldMap = Unfolding(Icons.WorldMap, height: 60, Icons.WorldMap);

    /// <summary>The tag of keys and of the keyholes that notice them.</summary>
    private static readonly Asset<SocketTag> _keyTag = SocketTagValues.DefineTag("KEYHOLE");

    /// <summary>
    /// Makes a toy a key. It opens any chest that has a <see cref="Keyhole"/> when it is held over it, and any shut door when it is let go
    /// on it.
    /// </summary>
    internal static Toy Unlocks(this Toy key)
    {
        key.NoticedBy(_keyTag);
        key.Stamps(Opening.Lock); // let go on a shut door, the key opens it and falls down
        return key;
    }

    /// <summary>Lets a chest notice keys.</summary>
    /// <param name="reach">The box over which a key has to be held, in units from the chest's pivot.</param>
    /// <returns>The moment at which a key is held there.</returns>
    internal static Moment Keyhole(this Piece chest, Rect reach) => chest.AddHoverZone("Keyhole", reach, _keyTag).HeldOver;

    /// <summary>Makes a kind of paper that unfolds at a tap.</summary>
    private static ToyKind Unfolding(Picture look, float height, Picture unfolded) =>
        new(look, Stuff.Paper, height, Sounds.House.Page) { SetUp = toy => toy.Unfolds(unfolded) };

    /// <summary>Makes a kind of toy that spins at a tap.</summary>
    private static ToyKind Spinning(Picture look, Stuff stuff, float height, SoundAsset sound) =>
        new(look, stuff, height, sound) { SetUp = toy => toy.Tapped.Spins() };
}
