namespace Content.Cooking;

/// <summary>
/// Drinks that fill up again by themselves. Most are in vessels that hide what is in them, so nobody would see that they are empty.
/// </summary>
public static class Beverages
{
    private const float AS_DRAWN = 0; // a height that keeps the size of the picture

    public static readonly ToyKind Teapot = Hot(Icons.Teapot, 52, Drinks.Tea, Sounds.Kitchen.Kettle);
    public static readonly ToyKind HotBeverage = Hot(Icons.HotBeverage, 42, Drinks.Cocoa);
    public static readonly ToyKind BeverageBox = WithStraw(Icons.BeverageBox, 50, Drinks.AppleJuice, straw: (6, -104));
    public static readonly ToyKind CupWithStraw = WithStraw(Icons.CupWithStraw, 54, Drinks.Lemonade, straw: (16, -109));

    /// <summary>The only one of these drinks in a clear glass.</summary>
    public static readonly ToyKind TropicalDrink = Drink(Icons.TropicalDrink, Stuff.Glass, 60, Drinks.OrangeJuice, spout: (32, -108))
        .AlsoSetUpBy(ShowsHowMuchIsLeft);

    public static readonly ToyKind CoconutDrink =
        Drink(Pictures.PirateBay.CoconutDrink, Stuff.Glass, AS_DRAWN, Drinks.Milk, spout: (32, -72));
    public static readonly ToyKind Goblet = Drink(Pictures.ShipCabin.Goblet, Stuff.Metal, AS_DRAWN, Drinks.BerryJuice);

    private static ToyKind Hot(Picture look, float height, Color drink, params SoundAsset[] tapSounds) =>
        Drink(look, Stuff.China, height, drink, spout: null, tapSounds).AlsoSetUpBy(toy => toy.Tapped.PuffsFromTop(Puff.Steam));

    private static ToyKind WithStraw(Picture look, float height, Color drink, (float X, float Y) straw) =>
        Drink(look, Stuff.Paper, height, drink, straw, Sounds.Food.Slurp).AlsoSetUpBy(toy => toy.CavesIn());

    /// <summary>Lets one see the level of the tropical drink. At first, the glass isn't full to the brim.</summary>
    private static void ShowsHowMuchIsLeft(Toy glass)
    {
        Picture empty = BittenPictures.StagesOf(Icons.TropicalDrink)[^1]; // after the last spoonful
        glass.GetsEmptier(empty, bottom: 24, top: 91).Holds(Drinks.OrangeJuice, level: 0.85f);
    }

    /// <summary>Returns a kind that is set up as this one, and then by another method, too.</summary>
    private static ToyKind AlsoSetUpBy(this ToyKind drink, Action<Toy> setUp) => drink with { SetUp = drink.SetUp + setUp };

    /// <param name="height">Height of the toy, in pixels.</param>
    /// <param name="spout">The end of the straw, in pixels from the pivot, as the picture is drawn; null without a straw.</param>
    private static ToyKind Drink(
        Picture look, Stuff stuff, float height, Color drink, (float X, float Y)? spout = null, params SoundAsset[] tapSounds) =>
        new(look, stuff, height, tapSounds) { SetUp = toy => toy.BecomesOpaqueVessel(spout: spout).NeverRunsOut().Holds(drink) };
}
