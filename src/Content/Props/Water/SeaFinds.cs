namespace Content.Water;

/// <summary>What the sea washes up. One hears it in the shells.</summary>
public static class SeaFinds
{
    public static readonly ToyKind SpiralShell = Shell(Icons.SpiralShell, 42);
    public static readonly ToyKind ShellSpiral = Shell(Pictures.Harbour.ShellSpiral), ShellPink = Shell(Pictures.Harbour.ShellPink);
    public static readonly ToyKind ShellBlue = Shell(Pictures.Harbour.ShellBlue), ShellCream = Shell(Pictures.Harbour.ShellCream);
    public static readonly ToyKind StarfishCoral = Starfish(Pictures.Harbour.StarfishCoral);
    public static readonly ToyKind StarfishSun = Starfish(Pictures.Harbour.StarfishSun);
    public static readonly ToyKind StarfishViolet = Starfish(Pictures.Harbour.StarfishViolet);
    public static readonly ToyKind Coral = new(Icons.Coral, Stuff.Stone, 76, Sounds.Magic.Sparkle);
    public static readonly ToyKind Oyster = new(Icons.Oyster, Stuff.Stone, 48, Sounds.Magic.Sparkle);
    public static readonly ToyKind BottleLetter = new(Pictures.Harbour.BottleLetter, Stuff.Glass, 0);

    private static ToyKind Shell(Picture look, float high = 0) => new(look, Stuff.Stone, high, Sounds.Weather.Wind);

    private static ToyKind Starfish(Picture look) =>
        new(look, Stuff.Plush, 0, Sounds.Toy.Squeak) { Powers = toy => toy.Tapped.Spins() };
}
