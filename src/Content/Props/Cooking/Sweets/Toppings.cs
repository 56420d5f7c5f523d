using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>Berries, biscuits and sweets that can be put on cakes and ice. Whatever is on top is eaten first.</summary>
public static class Toppings
{
    /// <summary>The tag of places that take a topping.</summary>
    internal static readonly Asset<SocketTag> ToppingTag = SocketTagValues.DefineTag("TOPPING");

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
    internal static Toy WithToppingsOf(this Toy food, Picture picture)
    {
        if (_toppings.Contains(picture)) return food.FitsInto(ToppingTag);
        return _topped.Contains(picture) ? food.TakesTopping() : food;
    }

    /// <summary>Lets a place for ice take a topping while there is ice in it.</summary>
    /// <param name="look">The picture of the whole cone or glass.</param>
    /// <param name="height">Height of the ice in pixels.</param>
    internal static Holder TakesTopping(this Holder ice, Piece look, float height)
    {
        float iceY = -Board.Pixels(ice.Transform.LocalY); // pixels count downwards, and units upwards
        Holder top = look.AddPlaceOnTop(iceY - height).ClosedToFingers();
        Collider2D reach = top.Zone.zoneCollider;
        ice.Received.Event.WireSet(() => reach.IsEnabled, true);
        ice.ThingLeft.Event.WireSet(() => reach.IsEnabled, false);
        return ice;
    }

    /// <summary>Lets food take a topping, which has to be eaten before the food.</summary>
    private static Toy TakesTopping(this Toy food)
    {
        float upperEdgeY = -Board.Pixels(food.Outline.Max.Y);
        Holder top = food.Look.AddPlaceOnTop(upperEdgeY + SINK_DEPTH);
        FoodItem below = food.Root.GetOrAdd<FoodItem>();
        top.Received.Event.WireSet(() => below.IsEnabled, false);
        top.ThingLeft.Event.WireSet(() => below.IsEnabled, true);

        // Food that was bitten or cut is no longer as high, so a topping would float. The topping falls off, and the food takes no other
        // one until it comes back whole.
        Collider2D reach = top.Zone.zoneCollider;
        Socket onTop = top.Socket;
        FrameworkEvent gotSmaller = food.Root.GetOrAdd<ActionSpriteAnimator>().animationExecute;
        gotSmaller.WireSet(() => reach.IsEnabled, false);
        gotSmaller.WireCall(() => onTop.TryToRemoveAll(drop: true, supressWarnings: true));
        food.Events.respawned.WireSet(() => reach.IsEnabled, true);
        return food;
    }

    /// <summary>Adds the place for a topping. A berry that is put down in front of a cake doesn't go there.</summary>
    /// <param name="y">The foot of the topping.</param>
    private static Holder AddPlaceOnTop(this Piece look, float y) =>
        look.AddPlaceToEatFrom("Topping", y, Board.Box(0, -35, width: 70, height: 70), ToppingTag).HoldsByTheFoot().RequiresExactAim();
}
