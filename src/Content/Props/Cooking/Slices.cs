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

    // Makes the pictures of each bite. Nothing reads this field, since BittenPictures finds it by itself.
    private static readonly Picture[] _bitten = BittenPictures.FromAbove(
        CakeStrawberrySlice, CakeChocolateSlice, CakeLemonSlice, CakeBlueberrySlice, CakeCarrotSlice, CakeWhaleSlice, BreadTurtleSlice);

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

    // Saves find only templates that are in a static field by themselves or in a list, and not those in a dictionary.
    private static readonly Asset<GameObject>[] _templates = [.. _slices.Values];

    /// <summary>Lets food be cut into slices, if its picture shows such food. Call this after the food has got its bites.</summary>
    internal static Toy SlicedLike(this Toy food, Picture picture)
    {
        if (!_slices.TryGetValue(picture, out Asset<GameObject>? slice)) return food;
        SimpleSpawner slices = food.Root.AddOutlet(Board.Pixels(food.Outline.Max.X) + SLICE_X, SLICE_Y, slice);
        slices.onlySpawnInEmptyTransforms = false;
        FoodItem whole = food.Root.GetOrAdd<FoodItem>();
        CutAt(food.Root.AddLureAcross(UNCUT, food.Outline).Used());
        if (picture != Pictures.Cooking.BirthdayCake) CutAt(food.Tapped); // a tap on that cake blows out its candles
        return food;

        void CutAt(Moment moment) => moment.Does(slices.SpawnItem).Event.WireCall(() => whole.Consume(true));
    }

    /// <summary>Makes a knife cut the cake, the pie or the loaf over which it is held.</summary>
    internal static Toy Cuts(this Toy knife) => knife.UsedOnLure(UNCUT, tilt: 30, seconds: 0.3f);

    /// <summary>Makes the template of a piece that looks like what two bites leave of the whole food.</summary>
    private static Asset<GameObject> PieceOf(string name, Picture whole, float height = 0) => Toy.Template(name, () =>
    {
        Picture[] left = BittenPictures.StagesOf(whole)[2..];
        return Toy.FromPicture(left[0], Stuff.Food, height).Named(name).ChangesAtEachBite(left);
    });
}
