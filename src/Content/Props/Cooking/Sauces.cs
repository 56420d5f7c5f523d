using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>Bottles that never run dry. Held over food that <c>TakesSauces</c>, they squirt a stripe on it.</summary>
public static class Sauces
{
    private const float TILT = -125, SHARE_OF_FOOD = 0.72f; // degrees; of its width

    private static readonly Asset<KeyTag>
        _ketchup = Tags.DefineKind("Ketchup"), _mustard = Tags.DefineKind("Mustard"),
        _chocolate = Tags.DefineKind("Chocolate sauce"), _herbs = Tags.DefineKind("Herbs");

    private static readonly (Asset<KeyTag> Kind, Picture Stripe)[] _all =
        [(_ketchup, OnKetchup), (_mustard, OnMustard), (_chocolate, OnChocolate), (_herbs, OnHerbs)];

    public static Toy NewKetchup() => New(SauceKetchup, _ketchup);

    public static Toy NewMustard() => New(SauceMustard, _mustard);

    public static Toy NewChocolateSauce() => New(SauceChocolate, _chocolate);

    public static Toy NewHerbs() => New(ShakerHerbs, _herbs).Says(Sounds.Kitchen.Shake);

    /// <summary>Every sauce shows on it, and gets less with it at each bite.</summary>
    public static Toy TakesSauces(this Toy toy, Picture whole)
    {
        Picture[] pictures = Bitten.PicturesOf(whole);
        toy.Root.Own<FoodItem>().condiments = [.. _all.Select(sauce => NewStripe(toy, pictures, sauce.Kind, sauce.Stripe))];
        return toy;
    }

    private static Toy New(Picture bottle, Asset<KeyTag> kind)
    {
        Toy toy = Toy.Loose(bottle, Stuff.Plastic).Says(Sounds.Water.Squirt);
        DynamicGetComponent food = toy.Root.Finder<FoodItem>();

        DraggableInteractionsCustomizer squirt = toy.Root.Add<DraggableInteractionsCustomizer>();
        (squirt.layerMask, squirt.rawConditions) = (LayerMask.Of(LayerTable.OBJECT_INTERACTIVE), When.FoodHasCondiments.Yes);
        (squirt.rotationModule.type, squirt.rotationModule.rotation) = (ActionModule.PosRotType.Local, TILT);
        (squirt.useSnapModule, squirt.sound) = (false, Sounds.Water.Squirt);
        squirt.started.WireCall(target => food.SetTarget(target));
        squirt.rotationEnded.WireCall(() => food.Supplied<FoodItem>().EnableCondiment(kind))
            .WireCall(() => food.SetTarget(food.Transform)); // the bottle's file must not point into the food's
        return toy;
    }

    private static FoodItem.Condiment NewStripe(Toy food, Picture[] pictures, Asset<KeyTag> kind, Picture stripe)
    {
        Piece put = food.Look.Put(stripe).Unmeasured();
        put.Renderer.IsEnabled = false;
        float scale = food.Scale;
        return new FoodItem.Condiment
        {
            keyTag = kind,
            spriteRenderer = put.Renderer,
            color = Color.White,
            positionAndScale = [.. pictures.Select(picture => new FoodItem.CondimentTransformHandler
            {
                localPosition = picture.DrawnArea.Center * scale,
                localScale = new Vector2(picture.DrawnArea.Width * scale * SHARE_OF_FOOD / stripe.DrawnArea.Width),
            })],
        };
    }
}
