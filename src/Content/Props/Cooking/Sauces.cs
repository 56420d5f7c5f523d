using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>
/// Bottles and pots that never run dry. Held over food that <c>TakesSauces</c>, they squirt a stripe on it. Salt only trickles.
/// </summary>
public static class Sauces
{
    private const float TILT = -125; // degrees
    private const float SHARE_OF_FOOD = 0.72f; // of its width

    private static readonly Asset<KeyTag> _ketchup = Tags.DefineKind("Ketchup");
    private static readonly Asset<KeyTag> _mustard = Tags.DefineKind("Mustard");
    private static readonly Asset<KeyTag> _chocolate = Tags.DefineKind("Chocolate sauce");
    private static readonly Asset<KeyTag> _herbs = Tags.DefineKind("Herbs");
    private static readonly Asset<KeyTag> _honey = Tags.DefineKind("Honey");

    private static readonly (Asset<KeyTag> Kind, Picture Stripe, Color Tint)[] _all =
    [
        (_ketchup, OnKetchup, Color.White), (_mustard, OnMustard, Color.White), (_chocolate, OnChocolate, Color.White),
        (_herbs, OnHerbs, Color.White), (_honey, OnMustard, Color.Hex(0xffc48a)),
    ];

    // What children pour something on, besides meat.
    private static readonly HashSet<Picture> _sweet =
    [
        Icons.Pancakes, Icons.Waffle, Icons.Bread, Icons.Croissant, Icons.Doughnut, Icons.Shortcake, Icons.Cupcake, Icons.Custard,
        Icons.IceCream, Icons.SoftIceCream, Icons.ShavedIce, Pictures.Kitchen.Toast,
    ];
    private static readonly HashSet<Picture> _hearty =
    [
        Icons.HotDog, Icons.Hamburger, Icons.FrenchFries, Icons.Pizza, Icons.Sandwich, Icons.Spaghetti, Icons.Bagel, Icons.Pretzel,
        Icons.MeatOnBone, Icons.PoultryLeg, Icons.CutOfMeat, Icons.RiceBall, Icons.Dumpling, Icons.FriedShrimp,
    ];

    public static Toy NewKetchup() => New(SauceKetchup, _ketchup);

    public static Toy NewMustard() => New(SauceMustard, _mustard);

    public static Toy NewChocolateSauce() => New(SauceChocolate, _chocolate);

    public static Toy NewHerbs() => New(ShakerHerbs, _herbs).Says(Sounds.Kitchen.Shake);

    /// <summary>Every sauce shows on it, and gets less with it at each bite.</summary>
    public static Toy TakesSauces(this Toy toy, Picture whole) => toy.TakesSauces(whole, [.. _all.Select(sauce => sauce.Kind)]);

    /// <summary>It takes those that are eaten with it, if it is such food.</summary>
    internal static Toy SaucedLike(this Toy food, Picture picture)
    {
        if (_sweet.Contains(picture)) return food.TakesSauces(picture, _honey, _chocolate);
        return _hearty.Contains(picture) ? food.TakesSauces(picture, _ketchup, _mustard) : food;
    }

    private static Toy TakesSauces(this Toy toy, Picture whole, params Asset<KeyTag>[] kinds)
    {
        Picture[] pictures = Bitten.PicturesOf(whole);
        toy.Root.Own<FoodItem>().condiments = [.. _all.Where(sauce => kinds.Contains(sauce.Kind))
            .Select(sauce => NewStripe(toy, pictures, sauce.Kind, sauce.Stripe, sauce.Tint))];
        return toy;
    }

    /// <summary>It runs onto food as a sauce does.</summary>
    internal static Toy RunsAsHoney(this Toy pot) => pot.Squirts(_honey);

    /// <summary>Held over food, a drink, a pot or a pan, it is shaken.</summary>
    internal static Toy Trickles(this Toy shaker)
    {
        DraggableInteractionsCustomizer shake = shaker.TiltsOver(
            When.IsFoodItem.Yes | When.IsLiquidItem.Yes | When.Name.Is(Cookware.POT) | When.Name.Is(Cookware.PAN), Sounds.Kitchen.Shake);
        shaker.Root.When(shake.rotationEnded).Puffs(Puff.Dust, 0, 0);
        return shaker;
    }

    private static Toy New(Picture bottle, Asset<KeyTag> kind) =>
        Toy.Loose(bottle, Stuff.Plastic).Says(Sounds.Water.Squirt).Squirts(kind);

    private static DraggableInteractionsCustomizer TiltsOver(this Toy toy, RawConditions.Block what, SoundAsset sound)
    {
        DraggableInteractionsCustomizer tilt = toy.Root.Add<DraggableInteractionsCustomizer>();
        tilt.layerMask = LayerMask.Of(LayerTable.OBJECT_INTERACTIVE);
        tilt.rawConditions = what;
        tilt.rotationModule.type = ActionModule.PosRotType.Local;
        tilt.rotationModule.rotation = TILT;
        tilt.useSnapModule = false;
        tilt.sound = sound;
        return tilt;
    }

    private static Toy Squirts(this Toy toy, Asset<KeyTag> kind)
    {
        DynamicGetComponent food = toy.Root.Finder<FoodItem>();
        DraggableInteractionsCustomizer squirt = toy.TiltsOver(When.FoodHasCondiments.Yes, Sounds.Water.Squirt);
        squirt.started.WireCall(target => food.SetTarget(target));
        squirt.rotationEnded.WireCall(() => food.Supplied<FoodItem>().EnableCondiment(kind))
            .WireCall(() => food.SetTarget(food.Transform)); // the bottle's file must not point into the food's
        return toy;
    }

    private static FoodItem.Condiment NewStripe(Toy food, Picture[] pictures, Asset<KeyTag> kind, Picture stripe, Color tint)
    {
        Piece put = food.Look.Put(stripe).Unmeasured();
        put.Renderer.IsEnabled = false;
        float scale = food.Scale;
        return new FoodItem.Condiment
        {
            keyTag = kind,
            spriteRenderer = put.Renderer,
            color = tint,
            positionAndScale = [.. pictures.Select(picture => new FoodItem.CondimentTransformHandler
            {
                localPosition = picture.DrawnArea.Center * scale,
                localScale = new Vector2(picture.DrawnArea.Width * scale * SHARE_OF_FOOD / stripe.DrawnArea.Width),
            })],
        };
    }
}
