namespace Content;

/// <summary>
/// Makes pictures of food out of which one, two and three bites were taken, from the picture of the whole food. New food is added to the
/// lists below, and <see cref="StagesOf"/> then finds its pictures.
/// </summary>
public static class BittenPictures
{
    /// <summary>How many pictures any food has at most: one of the whole food, and one for each bite.</summary>
    internal const int MOST_STAGES = 1 + BITES;

    private const int BITES = 3;

    // From the middle of the food to where it is bitten. The length is 1, and y counts downwards.
    private static readonly Vector2 _right = new(0.93f, -0.37f);
    private static readonly Vector2 _left = new(-0.93f, -0.37f);
    private static readonly Vector2 _top = new(0.2f, -0.98f);

    // The share of the food that is gone after each bite, or after each spoonful of a dish.
    private static readonly float[] _sharesEaten = [0.26f, 0.5f, 0.74f];
    private static readonly float[] _sharesSpooned = [0.34f, 0.67f, 1];

    // All pictures with bites, by the picture of the whole food. This field must come before the next ones, which fill it.
    private static readonly Dictionary<Picture, Picture[]> _bitten = [];

    // Nothing reads the next two fields. But when the game starts, it looks for assets in all static readonly fields, and so the new
    // pictures must be in some.
    private static readonly Picture[] _icons =
    [
        .. FromTheRight(
            Icons.Avocado, Icons.Bacon, Icons.Bagel, Icons.BaguetteBread, Icons.BellPepper, Icons.Blueberries, Icons.Bread,
            Icons.BrownMushroom, Icons.Burrito, Icons.Candy, Icons.Carrot, Icons.CheeseWedge, Icons.Cherries, Icons.Chestnut,
            Icons.ChocolateBar, Icons.Coconut, Icons.Cookie, Icons.Crab, Icons.Croissant, Icons.Cucumber, Icons.CutOfMeat,
            Icons.Doughnut, Icons.Dumpling, Icons.EarOfCorn, Icons.Egg, Icons.Eggplant, Icons.Falafel, Icons.Fish,
            Icons.FishCakeWithSwirl, Icons.Flatbread, Icons.FortuneCookie, Icons.FourLeafClover, Icons.FriedShrimp, Icons.Garlic,
            Icons.GingerRoot, Icons.GlassOfMilk, Icons.GreenApple, Icons.Hamburger, Icons.HotDog, Icons.HotPepper, Icons.KiwiFruit,
            Icons.LeafyGreen, Icons.Lemon, Icons.Lime, Icons.Lobster, Icons.Mango, Icons.MeatOnBone, Icons.Melon, Icons.MoonCake,
            Icons.Mushroom, Icons.Olive, Icons.Onion, Icons.Oyster, Icons.Pancakes, Icons.PeaPod, Icons.Peach, Icons.Peanuts,
            Icons.Pear, Icons.Pie, Icons.Pizza, Icons.Potato, Icons.PoultryLeg, Icons.Pretzel, Icons.RedApple, Icons.RiceBall,
            Icons.RiceCracker, Icons.RoastedSweetPotato, Icons.Sandwich, Icons.Shrimp, Icons.Squid, Icons.Strawberry,
            Icons.StuffedFlatbread, Icons.Sushi, Icons.Taco, Icons.Tamale, Icons.Tangerine, Icons.Tomato, Icons.TropicalFish,
            Icons.Waffle, Icons.Watermelon),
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
        .. FromDish(Icons.TropicalDrink, "#ff6723", "#ffb02e"),
    ];

    private static readonly Picture[] _foodOfPlaces =
    [
        .. FromTheRight(
            Pictures.Cafe.BunTop, Pictures.Cafe.CheeseSlice, Pictures.Cafe.TomatoSlices, Pictures.Cafe.Lettuce,
            Pictures.Cafe.PattyMeatRaw, Pictures.Cafe.PattyMeatCooked, Pictures.Cafe.PattyMeatBurnt, Pictures.Cafe.PattyFishRaw,
            Pictures.Cafe.PattyFishCooked, Pictures.Cafe.PattyFishBurnt, Pictures.Cafe.PattyVeggieRaw, Pictures.Cafe.PattyVeggieCooked,
            Pictures.Cafe.PattyVeggieBurnt, Pictures.Cafe.Topping0Salami, Pictures.Cafe.Topping1Tomato, Pictures.Cafe.Topping2Mushroom,
            Pictures.Cafe.Topping3Olive, Pictures.Cafe.Topping4Pepper, Pictures.Cafe.Topping5Pineapple, Pictures.Cafe.Topping6Cheese,
            Pictures.Cafe.Topping7Basil, Pictures.Cafe.Flour, Pictures.Cafe.Noodles, Pictures.Cafe.DishOopsSlime,
            Pictures.Cafe.DishOopsSock,
            Pictures.Campsite.MarshmallowWhite, Pictures.Campsite.MarshmallowGolden, Pictures.Campsite.MarshmallowBurnt,
            Pictures.CastleKitchen.Flour,
            Pictures.Cooking.SteakRaw, Pictures.Cooking.SteakBurnt, Pictures.Cooking.FishRaw, Pictures.Cooking.FishBurnt,
            Pictures.Cooking.SausageRaw, Pictures.Cooking.SausageBurnt, Pictures.Cooking.EggRaw, Pictures.Cooking.EggBurnt,
            Pictures.FairyHouse.HoneyDrop, Pictures.FairyHouse.CrumbBiscuit, Pictures.FairyHouse.PetalCake,
            Pictures.Farm.EggWhite, Pictures.Farm.EggBrown, Pictures.Farm.HayBunch,
            Pictures.Garden.MarshmallowStick,
            Pictures.Harbour.FishPlaice, Pictures.Harbour.FishRosefish, Pictures.Harbour.FishSardine, Pictures.Harbour.FishTang,
            Pictures.Kitchen.Baguette, Pictures.Kitchen.Toast, Pictures.Kitchen.SweetRed, Pictures.Kitchen.SweetYellow,
            Pictures.Kitchen.SweetGreen,
            Pictures.PirateBay.Sandwich,
            Pictures.Plants.FruitTomato, Pictures.Plants.FruitPumpkin,
            Pictures.Salon.SweetFloating, Pictures.Salon.SweetShrinking, Pictures.Salon.SweetColouring,
            Pictures.ShipGalley.BiscuitShell,
            Pictures.WitchKitchen.ChickenRaw, Pictures.WitchKitchen.ChickenRoast, Pictures.WitchKitchen.FishRaw,
            Pictures.WitchKitchen.FishRoast),
        .. FromTheLeft(
            Pictures.Cooking.ChickenRaw, Pictures.Cooking.ChickenBurnt,
            Pictures.WitchKitchen.HamRaw, Pictures.WitchKitchen.HamRoast),
        .. FromAbove(
            Pictures.Cafe.ConeFront,
            Pictures.Campsite.FoodStarToast, Pictures.Campsite.FoodMoonCheese, Pictures.Campsite.FoodFlowerCake,
            Pictures.Campsite.FoodMushroomMuffin, Pictures.Campsite.FoodCloudCandy, Pictures.Campsite.FoodHoneyPancakes,
            Pictures.Campsite.FoodBerryHeart,
            Pictures.CastleKitchen.ConeFront, Pictures.CastleKitchen.ConeIce, Pictures.CastleKitchen.Scoop,
            Pictures.CastleKitchen.CakeStrawberrySlice, Pictures.CastleKitchen.CakeChocolateSlice, Pictures.CastleKitchen.CakeLemonSlice,
            Pictures.CastleKitchen.CakeBlueberrySlice, Pictures.CastleKitchen.CakeCarrotSlice,
            Pictures.Cooking.BirthdayCake,
            Pictures.Fairground.CottonCandyPink, Pictures.Fairground.CottonCandyBlue, Pictures.Fairground.CandyApple,
            Pictures.Harbour.IceCreamStrawberry, Pictures.Harbour.IceCreamVanilla, Pictures.Harbour.IceCreamMint,
            Pictures.Plants.FruitLollipop1,
            Pictures.PuzzleIsland.WishPineapple,
            Pictures.ShipGalley.CakeWhaleSlice, Pictures.ShipGalley.BreadTurtleSlice),
        .. FromOpaqueVessel(Pictures.Cellar.JamBerry, Pictures.Cellar.JamApricot, Pictures.Cellar.JamPlum),
        .. FromDish(Pictures.Campsite.FoodRainbowSoup, "#f8564f", "#ffb02e", "#6fcf5a", "#4a9fe8", "#fff"),
        .. FromDish(Pictures.Cooking.PopcornPuffed, "#fff3c9", "#e8d2a9"),
        .. FromDish(Pictures.Farm.BowlFood, "#c98a5a", "#bb704f", "#f2b57f"),
    ];

    /// <summary>Makes pictures with bites at the right, as most food has them.</summary>
    private static Picture[] FromTheRight(params Picture[] whole) => TakeBites(whole, _right);

    /// <summary>Makes pictures with bites at the left, for food with a bone at the right.</summary>
    private static Picture[] FromTheLeft(params Picture[] whole) => TakeBites(whole, _left);

    /// <summary>Makes pictures with bites at the top, for food with a stick, a stalk, a cup or a handle below.</summary>
    private static Picture[] FromAbove(params Picture[] whole) => TakeBites(whole, _top);

    /// <summary>Makes pictures of a dish, a box or a cup that gets empty. The vessel itself stays whole.</summary>
    /// <param name="full">A picture from an SVG file.</param>
    /// <param name="food">
    /// The colours of the food, exactly as they are written in that file. All that has another colour is the vessel, and is never eaten.
    /// </param>
    private static Picture[] FromDish(Picture full, params string[] food) =>
        MakeStages(full, (pixels, bite) => new SpoonedPixels(pixels, ((SvgPixels)pixels).Without(food), _sharesSpooned[bite]));

    /// <summary>Lets food be eaten whose picture doesn't change, because it is in a jar or a tin.</summary>
    /// <returns>An empty list, as there are no new pictures.</returns>
    private static Picture[] FromOpaqueVessel(params Picture[] full)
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
            throw new InvalidOperationException($"{whole.Path} would be gone in one bite. Add it to the lists in BittenPictures.");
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

    /// <summary>Makes the pictures of one food, and notes them for <see cref="StagesOf"/>.</summary>
    /// <param name="eat">Gets the pixels of the whole food and the index of a bite. It returns the pixels after that bite.</param>
    private static Picture[] MakeStages(Picture whole, Func<IPixelSource, int, IPixelSource> eat)
    {
        Picture[] bitten = new Picture[BITES];
        for (int i = 0; i < BITES; i++)
        {
            int bite = i; // for the lambda, which runs later
            bitten[bite] = whole.Repainted($"{whole.Path}-bitten-{bite + 1}", pixels => eat(pixels, bite));
        }
        _bitten.Add(whole, bitten);
        return bitten;
    }
}
