namespace Content.Cooking;

/// <summary>Drinks in what one can't look into: nobody would see why they are empty, so they never are.</summary>
public static class Beverages
{
    public static readonly ToyKind Teapot = Hot(Icons.Teapot, 52, Drinks.Tea, Sounds.Kitchen.Kettle);
    public static readonly ToyKind HotBeverage = Hot(Icons.HotBeverage, 42, Drinks.Cocoa);
    public static readonly ToyKind BeverageBox = Drink(Icons.BeverageBox, Stuff.Paper, 50, Drinks.AppleJuice, (6, -104), Sounds.Food.Slurp);
    public static readonly ToyKind CupWithStraw =
        Drink(Icons.CupWithStraw, Stuff.Paper, 54, Drinks.Lemonade, (16, -109), Sounds.Food.Slurp);
    public static readonly ToyKind TropicalDrink = Drink(Icons.TropicalDrink, Stuff.Glass, 60, Drinks.OrangeJuice, (32, -108));
    public static readonly ToyKind CoconutDrink = Drink(Pictures.PirateBay.CoconutDrink, Stuff.Glass, 0, Drinks.Milk, (32, -72));
    public static readonly ToyKind Goblet = Drink(Pictures.ShipCabin.Goblet, Stuff.Metal, 0, Drinks.BerryJuice);

    private static ToyKind Hot(Picture look, float high, Color drink, params SoundAsset[] says)
    {
        ToyKind cup = Drink(look, Stuff.China, high, drink, spout: null, says);
        return cup with { Powers = cup.Powers + (toy => toy.Tapped.PuffsOver(Puff.Steam)) };
    }

    /// <param name="spout">The end of its straw, in pixels from its pivot as it is drawn.</param>
    private static ToyKind Drink(
        Picture look, Stuff stuff, float high, Color drink, (float X, float Y)? spout = null, params SoundAsset[] says) =>
        new(look, stuff, high, says) { Powers = toy => toy.Opaque(spout: spout).NeverRunsOut().Holds(drink) };
}
