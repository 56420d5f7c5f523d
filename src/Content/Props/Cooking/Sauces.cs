using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>
/// Bottles of sauce, a shaker with herbs and a pot of honey, which never get empty. Held over food that takes the sauce, they put a stripe
/// of it onto the food.
/// </summary>
public static class Sauces
{
    private const float TILT_DEGREES = -125; // to the left
    private const float STRIPE_SHARE = 0.72f; // the width of a stripe, as a share of the food's width

    private static readonly Asset<KeyTag> _ketchup = Tags.DefineKind("Ketchup");
    private static readonly Asset<KeyTag> _mustard = Tags.DefineKind("Mustard");
    private static readonly Asset<KeyTag> _chocolate = Tags.DefineKind("Chocolate sauce");
    private static readonly Asset<KeyTag> _herbs = Tags.DefineKind("Herbs");
    private static readonly Asset<KeyTag> _honey = Tags.DefineKind("Honey");

    private static readonly Sauce[] _sauces =
    [
        new(_ketchup, OnKetchup, Color.White), new(_mustard, OnMustard, Color.White), new(_chocolate, OnChocolate, Color.White),
        new(_herbs, OnHerbs, Color.White), new(_honey, OnMustard, Color.Hex(0xffc48a)), // honey has no picture of its own
    ];

    // Food that takes honey and chocolate sauce.
    private static readonly HashSet<Picture> _sweet =
    [
        Icons.Pancakes, Icons.Waffle, Icons.Bread, Icons.Croissant, Icons.Doughnut, Icons.Shortcake, Icons.Cupcake, Icons.Custard,
        Icons.IceCream, Icons.SoftIceCream, Icons.ShavedIce, Pictures.Kitchen.Toast,
    ];

    // Food that takes ketchup and mustard.
    private static readonly HashSet<Picture> _hearty =
    [
        Icons.HotDog, Icons.Hamburger, Icons.FrenchFries, Icons.Pizza, Icons.Sandwich, Icons.Spaghetti, Icons.Bagel, Icons.Pretzel,
        Icons.MeatOnBone, Icons.PoultryLeg, Icons.CutOfMeat, Icons.RiceBall, Icons.Dumpling, Icons.FriedShrimp,
    ];

    public static Toy NewKetchup() => NewBottle(SauceKetchup, _ketchup);

    public static Toy NewMustard() => NewBottle(SauceMustard, _mustard);

    public static Toy NewChocolateSauce() => NewBottle(SauceChocolate, _chocolate);

    public static Toy NewHerbs() => NewBottle(ShakerHerbs, _herbs).SoundsWhenTapped(Sounds.Kitchen.Shake);

    /// <summary>Lets food take every sauce. The stripe on it gets shorter with each bite.</summary>
    /// <param name="whole">The picture of the food before the first bite.</param>
    public static Toy TakesSauces(this Toy toy, Picture whole) => toy.TakesSauces(whole, [.. _sauces.Select(sauce => sauce.Kind)]);

    /// <summary>Lets food take the sauces that people eat with what its picture shows, if there are any.</summary>
    internal static Toy WithSaucesOf(this Toy food, Picture picture)
    {
        if (_sweet.Contains(picture)) return food.TakesSauces(picture, _honey, _chocolate);
        return _hearty.Contains(picture) ? food.TakesSauces(picture, _ketchup, _mustard) : food;
    }

    /// <param name="kinds">The sauces that the food takes.</param>
    private static Toy TakesSauces(this Toy toy, Picture whole, params Asset<KeyTag>[] kinds)
    {
        Picture[] pictures = BittenPictures.StagesOf(whole);
        List<FoodItem.Condiment> stripes = [];
        foreach (Sauce sauce in _sauces)
        {
            if (kinds.Contains(sauce.Kind)) stripes.Add(NewStripe(toy, pictures, sauce));
        }
        toy.Root.GetOrAdd<FoodItem>().condiments = [.. stripes];
        return toy;
    }

    /// <summary>Lets honey run out of a pot that is held over food.</summary>
    internal static Toy SquirtsHoney(this Toy pot) => pot.Squirts(_honey);

    /// <summary>Makes a shaker shake itself while it is held over food, a drink, a pot or a pan.</summary>
    internal static Toy ShakesOverFood(this Toy shaker)
    {
        RawConditions.Block isPotOrPan = When.Name.Is(Cookware.POT_NAME) | When.Name.Is(Cookware.PAN_NAME);
        DraggableInteractionsCustomizer shake =
            shaker.TiltsOver(When.IsFoodItem.Yes | When.IsLiquidItem.Yes | isPotOrPan, Sounds.Kitchen.Shake);
        shaker.Root.When(shake.rotationEnded).Puffs(Puff.Dust, 0, 0);
        return shaker;
    }

    private static Toy NewBottle(Picture bottle, Asset<KeyTag> kind) =>
        Toy.FromPicture(bottle, Stuff.Plastic).SoundsWhenTapped(Sounds.Water.Squirt).Squirts(kind);

    /// <param name="target">The condition for a thing over which the toy tilts.</param>
    private static DraggableInteractionsCustomizer TiltsOver(this Toy toy, RawConditions.Block target, SoundAsset sound)
    {
        DraggableInteractionsCustomizer tilt = toy.Root.Add<DraggableInteractionsCustomizer>();
        tilt.layerMask = LayerMask.Of(LayerTable.OBJECT_INTERACTIVE);
        tilt.rawConditions = target;
        tilt.rotationModule.type = ActionModule.PosRotType.Local;
        tilt.rotationModule.rotation = TILT_DEGREES;
        tilt.useSnapModule = false;
        tilt.sound = sound;
        return tilt;
    }

    /// <summary>Makes a toy tilt over food that takes a sauce, and put the sauce onto that food.</summary>
    private static Toy Squirts(this Toy toy, Asset<KeyTag> kind)
    {
        // The finder remembers the food from when the toy begins to tilt until the sauce is on the food. After that, the finder is pointed
        // to the toy itself: the two may be saved in different rooms, and no save can refer to a thing in another room.
        DynamicGetComponent food = toy.Root.AddFinder<FoodItem>();
        DraggableInteractionsCustomizer squirt = toy.TiltsOver(When.FoodHasCondiments.Yes, Sounds.Water.Squirt);
        squirt.started.WireCall(target => food.SetTarget(target));
        squirt.rotationEnded.WireCall(() => food.Supplied<FoodItem>().EnableCondiment(kind));
        squirt.rotationEnded.WireCall(() => food.SetTarget(food.Transform)); // must come last
        return toy;
    }

    /// <summary>Adds the stripe of a sauce to food, hidden until the sauce is put there.</summary>
    /// <param name="pictures">The pictures of the food, from whole to nearly gone. The stripe fits onto each.</param>
    private static FoodItem.Condiment NewStripe(Toy food, Picture[] pictures, Sauce sauce)
    {
        Picture stripe = sauce.Stripe;
        Piece onFood = food.Look.Put(stripe).IgnoredByFingers();
        onFood.Renderer.IsEnabled = false;
        float scale = food.Scale;
        return new FoodItem.Condiment
        {
            keyTag = sauce.Kind,
            spriteRenderer = onFood.Renderer,
            color = sauce.Tint,
            positionAndScale = [.. pictures.Select(PlaceOn)],
        };

        FoodItem.CondimentTransformHandler PlaceOn(Picture picture) => new()
        {
            localPosition = picture.DrawnArea.Center * scale,
            localScale = new Vector2(picture.DrawnArea.Width * scale * STRIPE_SHARE / stripe.DrawnArea.Width),
        };
    }

    /// <param name="Stripe">The picture of the sauce on food.</param>
    private sealed record Sauce(Asset<KeyTag> Kind, Picture Stripe, Color Tint);
}
