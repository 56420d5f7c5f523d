using static Content.Pictures.CastleKitchen;
using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>Cakes, pies and loaves: a tap cuts off a slice, and so does a knife, until nothing is left.</summary>
public static class Slices
{
    private const string UNCUT = "Uncut";
    private const float BESIDE = 26; // pixels
    private const float ABOVE = 30; // pixels

    private static readonly Bitten _bitten = Bitten.FromAbove(
        CakeStrawberrySlice, CakeChocolateSlice, CakeLemonSlice, CakeBlueberrySlice, CakeCarrotSlice, CakeWhaleSlice, BreadTurtleSlice);

    private static readonly Asset<GameObject> _cake = Foods.Shortcake.Template("Slice of cake");

    private static readonly Dictionary<Picture, Asset<GameObject>> _slices = new()
    {
        [Icons.Bread] = Toy.FoodTemplate("Slice of bread", Pictures.Kitchen.Toast, high: 40),
        [Icons.BaguetteBread] = Rest("Piece of baguette", Icons.BaguetteBread, high: 44),
        [Icons.Pie] = Rest("Piece of pie", Icons.Pie, high: 56),
        [Pictures.Cooking.BirthdayCake] = _cake,
        [CakeStrawberry1] = Toy.FoodTemplate("Slice of strawberry cake", CakeStrawberrySlice),
        [CakeChocolate1] = Toy.FoodTemplate("Slice of chocolate cake", CakeChocolateSlice),
        [CakeLemon1] = Toy.FoodTemplate("Slice of lemon cake", CakeLemonSlice),
        [CakeBlueberry1] = Toy.FoodTemplate("Slice of blueberry cake", CakeBlueberrySlice),
        [CakeCarrot1] = Toy.FoodTemplate("Slice of carrot cake", CakeCarrotSlice),
        [CakeWhale1] = Toy.FoodTemplate("Slice of whale cake", CakeWhaleSlice),
        [BreadTurtle1] = Toy.FoodTemplate("Piece of turtle bread", BreadTurtleSlice),
    };

    // Saves find them by this.
    private static readonly Asset<GameObject>[] _templates = [.. _slices.Values];

    /// <summary>It is cut, if it is such food. Said after its bites.</summary>
    internal static Toy SlicedLike(this Toy food, Picture picture)
    {
        if (!_slices.TryGetValue(picture, out Asset<GameObject>? slice)) return food;
        SimpleSpawner board = food.Root.Outlet(Board.Pixels(food.Outline.Max.X) + BESIDE, -ABOVE, slice);
        board.onlySpawnInEmptyTransforms = false;
        FoodItem whole = food.Root.Own<FoodItem>();
        Cuts(food.Root.LureAcross(UNCUT, food.Outline).Used());
        if (picture != Pictures.Cooking.BirthdayCake) Cuts(food.Tapped); // its candles answer that
        return food;

        void Cuts(Moment moment) => moment.Does(board.SpawnItem).Event.WireCall(() => whole.Consume(true));
    }

    /// <summary>Held over a cake, a pie or a loaf, it cuts that.</summary>
    internal static Toy Cuts(this Toy knife) => knife.UsedOver(UNCUT, tilt: 30, after: 0.3f);

    /// <summary>What two bites leave of it, to be eaten in two.</summary>
    private static Asset<GameObject> Rest(string name, Picture whole, float high = 0) => Toy.Template(name, () =>
    {
        Picture[] left = Bitten.PicturesOf(whole)[2..];
        return Toy.Loose(left[0], Stuff.Food, high).Named(name).Bites(left);
    });
}
