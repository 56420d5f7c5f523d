namespace Content.Cooking;

/// <summary>Drinks in what one can't look into: nobody would see why they are empty, so they never are.</summary>
public static class Beverages
{
    public static readonly ToyKind Teapot = Hot(Icons.Teapot, 52, Drinks.Tea, Sounds.Kitchen.Kettle);
    public static readonly ToyKind HotBeverage = Hot(Icons.HotBeverage, 42, Drinks.Cocoa);
    public static readonly ToyKind BeverageBox = Drink(Icons.BeverageBox, Stuff.Paper, 50, Drinks.AppleJuice, Sounds.Food.Slurp);
    public static readonly ToyKind CupWithStraw = Drink(Icons.CupWithStraw, Stuff.Paper, 54, Drinks.Lemonade, Sounds.Food.Slurp);
    public static readonly ToyKind TropicalDrink = Drink(Icons.TropicalDrink, Stuff.Glass, 60, Drinks.OrangeJuice);
    public static readonly ToyKind BabyBottle = Drink(Icons.BabyBottle, Stuff.Plastic, 50, Drinks.Milk);
    public static readonly ToyKind CoconutDrink = Drink(Pictures.PirateBay.CoconutDrink, Stuff.Glass, 0, Drinks.Milk);
    public static readonly ToyKind Goblet = Drink(Pictures.ShipCabin.Goblet, Stuff.Metal, 0, Drinks.BerryJuice);

    private static ToyKind Hot(Picture look, float high, Color drink, params SoundAsset[] says)
    {
        ToyKind cup = Drink(look, Stuff.China, high, drink, says);
        return cup with { Powers = cup.Powers + (toy => toy.Tapped.PuffsOver(Puff.Steam)) };
    }

    private static ToyKind Drink(Picture look, Stuff stuff, float high, Color drink, params SoundAsset[] says) =>
        new(look, stuff, high, says) { Powers = toy => toy.Opaque().NeverRunsOut().Holds(drink) };
}
