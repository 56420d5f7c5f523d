using System.Collections.Concurrent;

namespace Content;

/// <summary>
/// Pictures of food with one, two and three bites out of it, made by code. The icons of food have them. For other pictures, a
/// prop declares them in a static readonly field: <c>new Bitten(Toast, Baguette)</c>.
/// </summary>
public sealed class Bitten : IReadOnlyList<Picture>
{
    private static readonly Vector2
        _fromTheSide = new(0.93f, -0.37f), _fromTheLeft = new(-0.93f, -0.37f), _fromAbove = new(0.2f, -0.98f);
    private static readonly float[] _eaten = [0.26f, 0.5f, 0.74f];
    private static readonly ConcurrentDictionary<Picture, Picture[]> _made = [];

    private static readonly Bitten _icons = new(
        Icons.Avocado, Icons.Bacon, Icons.Bagel, Icons.BaguetteBread, Icons.BellPepper, Icons.BentoBox, Icons.Blueberries,
        Icons.Bread, Icons.BrownMushroom, Icons.Burrito, Icons.Butter, Icons.Candy, Icons.Carrot, Icons.CheeseWedge,
        Icons.Cherries, Icons.Chestnut, Icons.ChocolateBar, Icons.Coconut, Icons.Cookie, Icons.Cooking, Icons.Crab,
        Icons.Croissant, Icons.Cucumber, Icons.CutOfMeat, Icons.Doughnut, Icons.Dumpling, Icons.EarOfCorn, Icons.Egg,
        Icons.Eggplant, Icons.Falafel, Icons.Fish, Icons.FishCakeWithSwirl, Icons.Flatbread, Icons.FortuneCookie,
        Icons.FriedShrimp, Icons.Garlic, Icons.GingerRoot, Icons.GreenApple, Icons.Hamburger, Icons.HotDog, Icons.HotPepper,
        Icons.KiwiFruit, Icons.LeafyGreen, Icons.Lemon, Icons.Lime, Icons.Lobster, Icons.Mango, Icons.MeatOnBone,
        Icons.Melon, Icons.MoonCake, Icons.Mushroom, Icons.Olive, Icons.Onion, Icons.Oyster, Icons.Pancakes, Icons.PeaPod,
        Icons.Peach, Icons.Peanuts, Icons.Pear, Icons.Pie, Icons.Pizza, Icons.Potato, Icons.PoultryLeg, Icons.Pretzel,
        Icons.RedApple, Icons.RiceBall, Icons.RiceCracker, Icons.RoastedSweetPotato, Icons.Sandwich, Icons.Shrimp,
        Icons.Squid, Icons.Strawberry, Icons.StuffedFlatbread, Icons.Sushi, Icons.Taco, Icons.Tamale, Icons.Tangerine,
        Icons.Tomato, Icons.TropicalFish, Icons.Waffle, Icons.Watermelon);

    private static readonly Bitten _upright = FromAbove(
        Icons.Banana, Icons.Beans, Icons.BirthdayCake, Icons.Broccoli, Icons.CannedFood, Icons.CookedRice, Icons.Cupcake,
        Icons.CurryRice, Icons.Custard, Icons.Dango, Icons.Fondue, Icons.FrenchFries, Icons.Grapes, Icons.GreenSalad,
        Icons.HoneyPot, Icons.IceCream, Icons.Jar, Icons.Lollipop, Icons.Oden, Icons.Pineapple, Icons.Popcorn,
        Icons.PotOfFood, Icons.ShallowPanOfFood, Icons.ShavedIce, Icons.Shortcake, Icons.SoftIceCream, Icons.Spaghetti,
        Icons.SteamingBowl);

    private readonly Picture[] _pictures;

    public Bitten(params Picture[] whole) : this(whole, _fromTheSide) { }

    private Bitten(Picture[] whole, Vector2 direction) =>
        _pictures = [.. whole.SelectMany(picture => _made.GetOrAdd(picture, Bite, direction))];

    public int Count => _pictures.Length;

    public Picture this[int index] => _pictures[index];

    /// <summary>For what has a pot or a handle, which is left for the end.</summary>
    public static Bitten FromAbove(params Picture[] whole) => new(whole, _fromAbove);

    /// <summary>For what has its bone at the right, which is left for the end.</summary>
    public static Bitten FromTheLeft(params Picture[] whole) => new(whole, _fromTheLeft);

    /// <summary>
    /// Those of one food, from whole to nearly gone: made ones, or drawn ones such as apple-1 to apple-4.
    /// </summary>
    /// <exception cref="InvalidOperationException">There are neither, and it would be gone in one bite.</exception>
    public static Picture[] PicturesOf(Picture whole)
    {
        if (_made.TryGetValue(whole, out Picture[]? made)) return [whole, .. made];
        string name = whole.Path[(whole.Path.IndexOf('/') + 1)..];
        Picture[] drawn = name.EndsWith("-1", StringComparison.Ordinal)
            ? [.. Enumerable.Range(2, 3).Select(i => Pictures.Find($"{name[..^1]}{i}")).OfType<Picture>()]
            : [];
        if (drawn.Length == 0)
            throw new InvalidOperationException($"{whole.Path} would be gone in one bite. Declare its Bitten beside its prop.");
        return [whole, .. drawn];
    }

    public IEnumerator<Picture> GetEnumerator() => _pictures.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _pictures.GetEnumerator();

    private static Picture[] Bite(Picture whole, Vector2 direction) =>
    [
        .. _eaten.Select((share, i) =>
            whole.Repainted($"{whole.Path}-bitten-{i + 1}", pixels => new BittenPixels(pixels, direction, share))),
    ];
}
