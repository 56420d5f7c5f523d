using static Content.Pictures.CastleKitchen;
using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>Slices of cakes, pies and loaves. A tap or a knife cuts them off one by one, until nothing is left.</summary>
public static class Slices
{
    private const string UNCUT = "Uncut"; // the name of the lure on food that can be cut, over which knives work

    // Pixels from the right end of the food's foot to where a slice comes from.
    private const float SLICE_X = 26;
    private const float SLICE_Y = -30;

    private static readonly Asset<GameObject> _cake = Foods.Shortcake.Template("Slice of cake");

    private static readonly Dictionary<Picture, Asset<GameObject>> _slices = new()
    {
        [Icons.Bread] = Toy.FoodTemplate("Slice of bread", Pictures.Kitchen.Toast, height: 40),
        [Icons.BaguetteBread] = PieceOf("Piece of baguette", Icons.BaguetteBread, height: 44),
        [Icons.Pie] = PieceOf("Piece of pie", Icons.Pie, height: 56),
        [Pictures.Cooking.BirthdayCake] = _cake,
        [CakeStrawberry1] = Toy.FoodTemplate("Slice of strawberry cake", CakeStrawberrySlice),
        [CakeChocolate1] = Toy.FoodTemplate("Slice of chocolate cake", CakeChocolateSlice),
        [CakeLemon1] = Toy.FoodTemplate("Slice of lemon cake", CakeLemonSlice),
        [CakeBlueberry1] = Toy.FoodTemplate("Slice of blueberry cake", CakeBlueberrySlice),
        [CakeCarrot1] = Toy.FoodTemplate("Slice of carrot cake", CakeCarrotSlice),
        [CakeWhale1] = Toy.FoodTemplate("Slice of whale cake", CakeWhaleSlice),
        [BreadTurtle1] = Toy.FoodTemplate("Piece of turtle bread", BreadTurtleSlice),
    };

    // Nothing reads this field. Declaring it lets saves find these templates: they look into static fields and lists, but not into a
    // dictionary.
    private static readonly Asset<GameObject>[] _templates = [.. _slices.Values];

    /// <summary>
    /// Lets food be cut into slices, if its picture shows such food. With each slice, the food gets smaller as after a bite, so call this
    /// once it has its bites.
    /// </summary>
    internal static Toy WithSlicesOf(this Toy food, Picture picture)
    {
        if (!_slices.TryGetValue(picture, out Asset<GameObject>? slice)) return food;
        SimpleSpawner slices = food.Root.AddOutlet(Board.Pixels(food.Outline.Max.X) + SLICE_X, SLICE_Y, slice);
        slices.onlySpawnInEmptyTransforms = false; // the next slice may come while the last one still lies there
        FoodItem whole = food.Root.GetOrAdd<FoodItem>();

        Moment cutByKnife = food.Root.AddLureAcross(UNCUT, food.Outline).Used();
        cutByKnife.CutsOff(slices, whole);
        bool hasCandles = picture == Pictures.Cooking.BirthdayCake; // a tap blows them out
        if (!hasCandles) food.Tapped.CutsOff(slices, whole);
        return food;
    }

    /// <summary>Makes a knife cut the cake, the pie or the loaf over which it is held.</summary>
    internal static Toy Cuts(this Toy knife) => knife.UsedOnLure(UNCUT, tilt: 30, seconds: 0.3f);

    private static void CutsOff(this Moment moment, SimpleSpawner slices, FoodItem whole) =>
        moment.Does(slices.SpawnItem).Event.WireCall(() => whole.Consume(true)); // takes one bite; without an argument, it would take all

    /// <summary>Makes the template of a piece that looks like what two bites leave of the whole food.</summary>
    private static Asset<GameObject> PieceOf(string name, Picture whole, float height = 0) => Toy.Template(name, () =>
    {
        Picture[] afterTwoBites = BittenPictures.StagesOf(whole)[2..];
        return Toy.FromPicture(afterTwoBites[0], Stuff.Food, height).Named(name).ChangesAtEachBite(afterTwoBites);
    });
}
