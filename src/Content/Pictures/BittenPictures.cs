using System.Collections.Concurrent;

namespace Content;

/// <summary>
/// Makes pictures of food out of which one, two and three bites were taken, from the picture of the whole food. Most icons of food have them.
/// For other food, a prop declares a static readonly field: <c>BittenPictures.FromTheRight(Toast, Baguette)</c>.
/// </summary>
/// <remarks>
/// Nothing reads such fields by their names. When the game starts, it looks for assets in all static readonly fields, and so the new pictures
/// must be in one. From then on, <see cref="StagesOf"/> finds them by the picture of the whole food.
/// </remarks>
public static class BittenPictures
{
    private const int BITES = 3;

    // From the middle of the food to where it is bitten. The length is 1, and y counts downwards.
    private static readonly Vector2 _right = new(0.93f, -0.37f);
    private static readonly Vector2 _left = new(-0.93f, -0.37f);
    private static readonly Vector2 _top = new(0.2f, -0.98f);

    // The share of the food that is gone after each bite, or after each spoonful of a dish.
    private static readonly float[] _sharesEaten = [0.26f, 0.5f, 0.74f];
    private static readonly float[] _sharesSpooned = [0.34f, 0.67f, 1];

    // All pictures with bites, by the picture of the whole food. This field must come before the next one, which fills it.
    private static readonly ConcurrentDictionary<Picture, Picture[]> _bitten = [];

    private static readonly Picture[] _icons =
    [
        .. FromTheRight(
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
            Icons.Watermelon),
        .. FromAbove(
            Icons.Banana, Icons.Beans, Icons.BirthdayCake, Icons.Broccoli, Icons.Cupcake, Icons.Dango, Icons.Grapes, Icons.Lollipop,
            Icons.Oden, Icons.Pineapple, Icons.SoftIceCream, Icons.Shortcake),
        .. FromOpaqueVessel(Icons.CannedFood, Icons.HoneyPot, Icons.Jar),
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

    /// <summary>Makes pictures with bites at the right, as most food has them.</summary>
    public static Picture[] FromTheRight(params Picture[] whole) => TakeBites(whole, _right);

    /// <summary>Makes pictures with bites at the left, for food with a bone at the right.</summary>
    public static Picture[] FromTheLeft(params Picture[] whole) => TakeBites(whole, _left);

    /// <summary>Makes pictures with bites at the top, for food with a stick, a stalk, a cup or a handle below.</summary>
    public static Picture[] FromAbove(params Picture[] whole) => TakeBites(whole, _top);

    /// <summary>Makes pictures of a dish, a box or a cup that gets empty. The vessel itself stays whole.</summary>
    /// <param name="full">A picture from an SVG file.</param>
    /// <param name="food">
    /// The colours of the food, exactly as they are written in that file. All that has another colour is the vessel, and is never eaten.
    /// </param>
    public static Picture[] FromDish(Picture full, params string[] food) =>
        MakeStages(full, (pixels, bite) => new SpoonedPixels(pixels, ((SvgPixels)pixels).Without(food), _sharesSpooned[bite]));

    /// <summary>Lets food be eaten whose picture doesn't change, because it is in a jar or a tin.</summary>
    /// <returns>An empty list, as there are no new pictures.</returns>
    public static Picture[] FromOpaqueVessel(params Picture[] full)
    {
        foreach (Picture vessel in full) _bitten[vessel] = [];
        return [];
    }

    /// <summary>
    /// Returns the pictures of one food, from whole to nearly gone. If there are drawn ones, such as apple-1 to apple-4, none have to be
    /// made.
    /// </summary>
    /// <param name="whole">The whole food. If the pictures are drawn, its name ends in "-1".</param>
    /// <exception cref="InvalidOperationException">There are neither made nor drawn pictures.</exception>
    public static Picture[] StagesOf(Picture whole)
    {
        if (_bitten.TryGetValue(whole, out Picture[]? bitten)) return [whole, .. bitten];
        Picture[] drawn = FindDrawnStages(whole);
        if (drawn.Length == 0)
            throw new InvalidOperationException($"{whole.Path} would be gone in one bite. Declare its BittenPictures beside its prop.");
        return [whole, .. drawn];
    }

    /// <summary>Finds apple-2, apple-3 and apple-4 for apple-1.</summary>
    private static Picture[] FindDrawnStages(Picture whole)
    {
        string name = whole.Path[(whole.Path.IndexOf('/') + 1)..];
        if (!name.EndsWith("-1", StringComparison.Ordinal)) return [];
        string nameWithoutNumber = name[..^1];
        return [.. Enumerable.Range(2, BITES).Select(number => Pictures.Find($"{nameWithoutNumber}{number}")).OfType<Picture>()];
    }

    private static Picture[] TakeBites(Picture[] whole, Vector2 direction) =>
        [.. whole.SelectMany(food => MakeStages(food, (pixels, bite) => new BittenPixels(pixels, direction, _sharesEaten[bite])))];

    /// <summary>Makes the pictures of one food, unless they have been made before.</summary>
    /// <param name="eat">Gets the pixels of the whole food and the index of a bite. It returns the pixels after that bite.</param>
    private static Picture[] MakeStages(Picture whole, Func<IPixelSource, int, IPixelSource> eat) => _bitten.GetOrAdd(whole, _ =>
    [
        .. Enumerable.Range(0, BITES)
            .Select(bite => whole.Repainted($"{whole.Path}-bitten-{bite + 1}", pixels => eat(pixels, bite))),
    ]);
}
