namespace Content.Cooking;

/// <summary>
/// Drinks in vessels that hide what is in them. Nobody would see that such a vessel is empty, so it always fills up again.
/// </summary>
public static class Beverages
{
    private static readonly Picture[] _drunk = BittenPictures.FromDish(Icons.TropicalDrink, "#ff6723", "#ffb02e");

    public static readonly ToyKind Teapot = Hot(Icons.Teapot, 52, Drinks.Tea, Sounds.Kitchen.Kettle);
    public static readonly ToyKind HotBeverage = Hot(Icons.HotBeverage, 42, Drinks.Cocoa);
    public static readonly ToyKind BeverageBox = Sucked(Icons.BeverageBox, 50, Drinks.AppleJuice, (6, -104));
    public static readonly ToyKind CupWithStraw = Sucked(Icons.CupWithStraw, 54, Drinks.Lemonade, (16, -109));
    public static readonly ToyKind TropicalDrink = Drink(Icons.TropicalDrink, Stuff.Glass, 60, Drinks.OrangeJuice, (32, -108))
        .And(toy => toy.GetsEmptier(_drunk[^1], bottom: 24, top: 91).Holds(Drinks.OrangeJuice, level: 0.85f));
    public static readonly ToyKind CoconutDrink = Drink(Pictures.PirateBay.CoconutDrink, Stuff.Glass, 0, Drinks.Milk, (32, -72));
    public static readonly ToyKind Goblet = Drink(Pictures.ShipCabin.Goblet, Stuff.Metal, 0, Drinks.BerryJuice);

    private static ToyKind Hot(Picture look, float height, Color drink, params SoundAsset[] says) =>
        Drink(look, Stuff.China, height, drink, spout: null, says).And(toy => toy.Tapped.PuffsFromTop(Puff.Steam));

    private static ToyKind Sucked(Picture look, float height, Color drink, (float X, float Y) straw) =>
        Drink(look, Stuff.Paper, height, drink, straw, Sounds.Food.Slurp).And(toy => toy.CavesIn());

    private static ToyKind And(this ToyKind cup, Action<Toy> power) => cup with { SetUp = cup.SetUp + power };

    /// <param name="spout">The end of the straw, in pixels from the pivot, as the picture is drawn; null without a straw.</param>
    private static ToyKind Drink(
        Picture look, Stuff stuff, float height, Color drink, (float X, float Y)? spout = null, params SoundAsset[] says) =>
        new(look, stuff, height, says) { SetUp = toy => toy.BecomesOpaqueVessel(spout: spout).NeverRunsOut().Holds(drink) };
}
