using static Content.Pictures.ShipCabin;

namespace Content.Puzzles;

/// <summary>Jewels that lie among the gold of treasure chests and gold heaps.</summary>
internal static class Jewels
{
    public static readonly Asset<GameObject> RedGem = New("red gem", GemRed);
    public static readonly Asset<GameObject> BlueGem = New("blue gem", GemBlue);
    public static readonly Asset<GameObject> GreenGem = New("green gem", GemGreen);

    private static readonly Asset<GameObject>[] _all =
        [RedGem, BlueGem, GreenGem, New("violet gem", GemViolet), New("sun gem", GemSun), New("pearls", Pearls)];

    /// <summary>Lets a child take jewels from a heap of gold, without end.</summary>
    public static void GivesJewels(this Piece gold) => gold.Dispenses(_all).Wobbles().Puffs(Puff.Sparkles, 0, -100);

    private static Asset<GameObject> New(string name, Picture picture) => Toy.Template($"Pirate chest/{name}",
        () => Toy.FromPicture(picture, Stuff.Glass).SoundsWhenTapped(Sounds.Magic.Sparkle));
}
