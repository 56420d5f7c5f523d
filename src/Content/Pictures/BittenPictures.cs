using System.Collections.Concurrent;

namespace Content;

/// <summary>
/// Pictures of food with one, two and three bites out of it, made by code. Most icons of food have them. For other pictures, a
/// prop declares them in a static readonly field: <c>new BittenPictures(Toast, Baguette)</c>.
/// </summary>
public sealed class BittenPictures : IReadOnlyList<Picture>
{
    private const int BITES = 3;

    private static readonly Vector2 _fromTheSide = new(0.93f, -0.37f);
    private static readonly Vector2 _fromTheLeft = new(-0.93f, -0.37f);
    private static readonly Vector2 _fromAbove = new(0.2f, -0.98f);
    private static readonly float[] _eaten = [0.26f, 0.5f, 0.74f];
    private static readonly float[] _spooned = [0.34f, 0.67f, 1];
    private static readonly ConcurrentDictionary<Picture, Picture[]> _made = [];

    private static readonly BittenPictures _icons = new(
        Icons.Avocado, Icons.Bacon, Icons.Bagel, Icons.BaguetteBread, Icons.BellPepper, Icons.Blueberries, Icons.Bread,
        Icons.BrownMushroom, Icons.Burrito, Icons.Candy, Icons.Carrot, Icons.CheeseWedge, Icons.Cherries, Icons.Chestnut,
        Icons.ChocolateBar, Icons.Coconut, Icons.Cookie, Icons.Crab, Icons.Croissant, Icons.Cucumber, Icons.CutOfMeat,
        Icons.Doughnut, Icons.Dumpling, Icons.EarOfCorn, Icons.Egg, Icons.Eggplant, Icons.Falafel, Icons.Fish,
        Icons.FishCakeWithSwirl, Icons.Flatbread, Icons.FortuneCookie, Icons.FriedShrimp, Icons.Garlic, Icons.GingerRoot,
        Icons.GreenApple, Icons.Hamburger, Icons.HotDog, Icons.HotPepper, Icons.KiwiFruit, Icons.LeafyGreen, Icons.Lemon,
        Icons.Lime, Icons.Lobster, Icons.Mango, Icons.MeatOnBone, Icons.Melon, Icons.MoonCake, Icons.Mushroom, Icons.Olive,
        Icons.Onion, Icons.Oyster, Icons.Pancakes, Icons.PeaPod, Icons.Peach, Icons.Peanuts, Icons.Pear, Icons.Pie, Icons.Pizza,
        Icons.Potato, Icons.PoultryLeg, Icons.Pretzel, Icons.RedApple, Icons.RiceBall, Icons.RiceCracker,
        Icons.RoastedSweetPotato, Icons.Sandwich, Icons.Shrimp, Icons.Squid, Icons.Strawberry, Icons.StuffedFlatbread,
        Icons.Sushi, Icons.Taco, Icons.Tamale, Icons.Tangerine, Icons.Tomato, Icons.TropicalFish, Icons.Waffle,
        Icons.Watermelon);

    private static readonly BittenPictures _upright = FromAbove(
        Icons.Banana, Icons.Beans, Icons.BirthdayCake, Icons.Broccoli, Icons.Cupcake, Icons.Dango, Icons.Grapes, Icons.Lollipop,
        Icons.Oden, Icons.Pineapple, Icons.SoftIceCream, Icons.Shortcake);

    private static readonly BittenPictures _shut = FromOpaqueVessel(Icons.CannedFood, Icons.HoneyPot, Icons.Jar);

    private static readonly Picture[] _dishes =
    [
        .. FromDish(Icons.BentoBox, "#44911b", "#86d72f", "#ff6723", "#f4f4f4", "#d3d3d3"),
        .. FromDish(Icons.Butter, "#fff478", "#fcd53f", "#f9c23c"),
        .. FromDish(Icons.Cooking, "#fff", "#f9c23c"),
        .. FromDish(Icons.Custard, "#f3ad61", "#a56953", "#ffdea7", "#e39d89"),
        .. FromDish(Icons.Fondue, "#fff478"),
        .. FromDish(Icons.FrenchFries, "#fcd53f", "#ffb02e"),
        .. FromDish(Icons.GreenSalad, "#44911b", "#f8312f", "#86d72f", "#f92f60", "#ca0b4a", "#f9c23c"),
        .. FromDish(Icons.IceCream, "#e19747", "#6d4534", "#ff8687", "#feefc2", "#f8312f"),
        .. FromDish(Icons.Popcorn, "#f9c23c", "#fcd53f", "#fff478"),
        .. FromDish(Icons.PotOfFood, "#ff6723", "#fcd53f", "#00d26a", "#990838", "#7d4533"),
        .. FromDish(Icons.ShallowPanOfFood, "#fcd53f", "#44911b", "#f8312f"),
        .. FromDish(Icons.ShavedIce, "#ffdea7", "#ff6dc6", "#fbb8ab"),
        .. FromDish(Icons.Spaghetti, "#fcd53f", "#fff478", "#f8312f", "#6d4534"),
        .. FromDish(Icons.SteamingBowl, "#fcd53f"),
    ];

    private readonly Picture[] _pictures;

    public BittenPictures(params Picture[] whole) : this(whole, _fromTheSide) { }

    private BittenPictures(Picture[] whole, Vector2 direction)
        : this(whole, (pixels, eaten) => new BittenPixels(pixels, direction, _eaten[eaten])) { }

    private BittenPictures(Picture[] whole, Func<IPixelSource, int, IPixelSource> eat) =>
        _pictures = [.. whole.SelectMany(picture => _made.GetOrAdd(picture, Eat, eat))];

    public int Count => _pictures.Length;

    public Picture this[int index] => _pictures[index];

    /// <summary>For what has a stick or a handle, which is left for the end.</summary>
    public static BittenPictures FromAbove(params Picture[] whole) => new(whole, _fromAbove);

    /// <summary>For what has its bone at the right, which is left for the end.</summary>
    public static BittenPictures FromTheLeft(params Picture[] whole) => new(whole, _fromTheLeft);

    /// <summary>For a dish, a box or a cup, which nobody bites: only what has these colours is eaten out of it.</summary>
    public static BittenPictures FromDish(Picture full, params string[] food) =>
        new([full], (pixels, eaten) => new SpoonedPixels(pixels, ((SvgPixels)pixels).Without(food), _spooned[eaten]));

    /// <summary>For jars and tins, of which one never sees how much is left.</summary>
    public static BittenPictures FromOpaqueVessel(params Picture[] full)
    {
        foreach (Picture vessel in full) _made[vessel] = [];
        return new(full);
    }

    /// <summary>
    /// Those of one food, from whole to nearly gone: made ones, or drawn ones such as apple-1 to apple-4. Of a shut jar there is one.
    /// </summary>
    /// <exception cref="InvalidOperationException">There are neither, and it would be gone in one bite.</exception>
    public static Picture[] StagesOf(Picture whole)
    {
        if (_made.TryGetValue(whole, out Picture[]? made)) return [whole, .. made];
        string name = whole.Path[(whole.Path.IndexOf('/') + 1)..];
        Picture[] drawn = name.EndsWith("-1", StringComparison.Ordinal)
            ? [.. Enumerable.Range(2, 3).Select(i => Pictures.Find($"{name[..^1]}{i}")).OfType<Picture>()]
            : [];
        if (drawn.Length == 0)
            throw new InvalidOperationException($"{whole.Path} would be gone in one bite. Declare its BittenPictures beside its prop.");
        return [whole, .. drawn];
    }

    public IEnumerator<Picture> GetEnumerator() => _pictures.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _pictures.GetEnumerator();

    private static Picture[] Eat(Picture whole, Func<IPixelSource, int, IPixelSource> eat) =>
        [.. Enumerable.Range(0, BITES).Select(i => whole.Repainted($"{whole.Path}-bitten-{i + 1}", pixels => eat(pixels, i)))];
}
