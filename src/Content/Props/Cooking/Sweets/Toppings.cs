using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>Berries, biscuits and sweets that can be put on cakes and ice. Whatever is on top is eaten first.</summary>
public static class Toppings
{
    internal static readonly Asset<SocketTag> OnTop = SocketTagValues.DefineTag("TOPPING");

    private const float SINK_DEPTH = 8; // pixels by which a topping sinks into the food below

    private static readonly Picture[] _toppings =
        [
            Icons.Strawberry, Icons.Blueberries, Icons.Cherries, Icons.KiwiFruit, Icons.Lemon, Icons.Tangerine, Icons.Peach,
            Icons.Chestnut, Icons.Cookie, Icons.Candy,
        ];

    // Food that takes a topping.
    private static readonly Picture[] _topped =
        [
            Icons.Shortcake, Icons.Cupcake, Icons.Custard, Icons.Pancakes, Icons.Waffle, Icons.Pie, Icons.IceCream, Icons.SoftIceCream,
            Icons.ShavedIce, CakeStrawberry1, CakeChocolate1, CakeLemon1, CakeBlueberry1, CakeCarrot1,
        ];

    /// <summary>Makes food a topping, or lets it take one, if its picture shows such food.</summary>
    internal static Toy ToppedLike(this Toy food, Picture picture)
    {
        if (_toppings.Contains(picture)) return food.FitsInto(OnTop);
        return _topped.Contains(picture) ? food.TakesTopping() : food;
    }

    /// <summary>Lets a place for ice take a topping while there is ice in it.</summary>
    /// <param name="look">The picture of the whole cone or glass.</param>
    /// <param name="height">Height of the ice in pixels.</param>
    internal static Holder TakesTopping(this Holder ice, Piece look, float height)
    {
        Holder top = look.PlaceOnTop(-Board.Pixels(ice.Transform.LocalY) - height).ClosedToFingers();
        Collider2D reach = top.Zone.zoneCollider;
        ice.Received.Event.WireSet(() => reach.IsEnabled, true);
        ice.Emptied.Event.WireSet(() => reach.IsEnabled, false);
        return ice;
    }

    private static Toy TakesTopping(this Toy food)
    {
        Holder top = food.Look.PlaceOnTop(SINK_DEPTH - Board.Pixels(food.Outline.Max.Y));
        FoodItem below = food.Root.GetOrAdd<FoodItem>();
        top.Received.Event.WireSet(() => below.IsEnabled, false);
        top.Emptied.Event.WireSet(() => below.IsEnabled, true);

        // Food that was bitten or cut is no longer as high, so the topping would float: it falls off, and no other one can be put there.
        Collider2D reach = top.Zone.zoneCollider;
        Socket onTop = top.Socket;
        FrameworkEvent gotSmaller = food.Root.GetOrAdd<ActionSpriteAnimator>().animationExecute;
        gotSmaller.WireSet(() => reach.IsEnabled, false);
        gotSmaller.WireCall(() => onTop.TryToRemoveAll(drop: true, supressWarnings: true));
        food.Events.respawned.WireSet(() => reach.IsEnabled, true);
        return food;
    }

    // The place is choosy, since a berry that is put down in front of a cake is not meant for it.
    private static Holder PlaceOnTop(this Piece look, float y) =>
        look.AddPlaceToEatFrom("Topping", y, Board.Box(0, -35, width: 70, height: 70), OnTop).HoldsByTheFoot().RequiresExactAim();
}
