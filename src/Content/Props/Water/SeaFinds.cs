using Content.Household;

namespace Content.Water;

/// <summary>Toys that the sea washes up: shells, starfish, coral and a letter in a bottle.</summary>
public static class SeaFinds
{
    public static readonly ToyKind SpiralShell = Shell(Icons.SpiralShell, height: 42);
    public static readonly ToyKind OrangeShell = Shell(Pictures.Harbour.ShellSpiral);
    public static readonly ToyKind PinkShell = Shell(Pictures.Harbour.ShellPink);
    public static readonly ToyKind BlueShell = Shell(Pictures.Harbour.ShellBlue);
    public static readonly ToyKind CreamShell = Shell(Pictures.Harbour.ShellCream);
    public static readonly ToyKind CoralStarfish = Starfish(Pictures.Harbour.StarfishCoral);
    public static readonly ToyKind YellowStarfish = Starfish(Pictures.Harbour.StarfishSun);
    public static readonly ToyKind VioletStarfish = Starfish(Pictures.Harbour.StarfishViolet);
    public static readonly ToyKind Coral = new(Icons.Coral, Stuff.Stone, Height: 76, Sounds.Magic.Sparkle);
    public static readonly ToyKind Oyster = new(Icons.Oyster, Stuff.Stone, Height: 48, Sounds.Magic.Sparkle);

    /// <summary>A bottle with a treasure map, which comes out at a tap.</summary>
    public static readonly ToyKind BottleLetter = new(Pictures.Harbour.BottleLetter, Stuff.Glass, Height: 0, Sounds.Tap.Pop)
    {
        SetUp = toy => toy.Unfolds(Pictures.Harbour.LetterOpen).Tapped.PuffsFromTop(Puff.Sparkles),
    };

    /// <summary>A shell in which one hears the wind. A crab lives in it, and comes out at a tap.</summary>
    /// <param name="height">Height in pixels; 0 keeps the size in which the picture is drawn.</param>
    private static ToyKind Shell(Picture look, float height = 0) => new(look, Stuff.Stone, height, Sounds.Weather.Wind)
    {
        SetUp = toy => toy.WornInTheHair().HidesAnimal(Icons.Crab, Sounds.Water.Bubbles, height: 34),
    };

    private static ToyKind Starfish(Picture look) =>
        new(look, Stuff.Plush, Height: 0, Sounds.Toy.Squeak) { SetUp = toy => toy.WornInTheHair().Tapped.Spins() };
}
