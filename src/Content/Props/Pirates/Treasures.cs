using Content.Household;

namespace Content.Pirates;

/// <summary>What is found in chests and jewel cases.</summary>
public static class Treasures
{
    public static readonly ToyKind GemStone = new(Icons.GemStone, Stuff.Glass, 40, Sounds.Magic.Sparkle)
    {
        Powers = toy => toy.Tapped.PuffsOver(Puff.Sparkles),
    };
    public static readonly ToyKind HeapOfCoins = new(Pictures.ShipCabin.Coins, Stuff.LightMetal, 0, Sounds.Shop.Coins);
    public static readonly ToyKind Ring = new(Icons.Ring, Stuff.LightMetal, 38, Sounds.Magic.Sparkle)
    {
        Powers = toy => toy.WornOnAFinger(width: 16).Tapped.Spins(),
    };
    public static readonly ToyKind OldKey = new(Icons.OldKey, Stuff.Metal, 44, Sounds.Door.Unlock)
    {
        Powers = toy => toy.Hangs().Unlocks().Tapped.Spins(),
    };
    public static readonly ToyKind Compass = Turning(Icons.Compass, Stuff.Metal, 44, Sounds.Tap.Metal);
    public static readonly ToyKind Hourglass = Turning(Icons.HourglassDone, Stuff.Glass, 58, Sounds.Clock.TickTock);

    public static readonly ToyKind Scroll = Map(Icons.Scroll, 58, Pictures.Harbour.LetterOpen);
    public static readonly ToyKind WorldMap = Map(Icons.WorldMap, 60, Icons.WorldMap);

    private static readonly Asset<SocketTag> _keyhole = SocketTagValues.DefineTag("KEYHOLE");

    /// <summary>It opens a chest with a <see cref="Keyhole"/> over which it is held, and any shut door that it is let go on.</summary>
    internal static Toy Unlocks(this Toy key)
    {
        key.HoversOver(_keyhole).Stamps(Opening.Lock);
        return key;
    }

    /// <summary>A key is held over that box.</summary>
    internal static Moment Keyhole(this Piece chest, Rect reach) => chest.Feeler("Keyhole", reach, _keyhole).Entered;

    private static ToyKind Map(Picture look, float height, Picture unfolded) =>
        new(look, Stuff.Paper, height, Sounds.House.Page) { Powers = toy => toy.Unfolds(unfolded) };

    private static ToyKind Turning(Picture look, Stuff stuff, float height, SoundAsset sound) =>
        new(look, stuff, height, sound) { Powers = toy => toy.Tapped.Spins() };
}
