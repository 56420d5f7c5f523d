using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>Berries, biscuits and sweets, which children put on cakes and ice. What is on top is eaten first.</summary>
public static class Toppings
{
    internal static readonly Asset<SocketTag> OnTop = SocketTagValues.DefineTag("TOPPING");

    private const float SINKS_IN = 8; // pixels

    private static readonly Picture[] _toppings =
        [
            Icons.Strawberry, Icons.Blueberries, Icons.Cherries, Icons.KiwiFruit, Icons.Lemon, Icons.Tangerine, Icons.Peach,
            Icons.Chestnut, Icons.Cookie, Icons.Candy,
        ];
    private static readonly Picture[] _topped =
        [
            Icons.Shortcake, Icons.Cupcake, Icons.Custard, Icons.Pancakes, Icons.Waffle, Icons.Pie, Icons.IceCream, Icons.SoftIceCream,
            Icons.ShavedIce, CakeStrawberry1, CakeChocolate1, CakeLemon1, CakeBlueberry1, CakeCarrot1,
        ];

    /// <summary>It goes on top of others, or takes one, if that is what its picture shows.</summary>
    internal static Toy ToppedLike(this Toy food, Picture picture) =>
        _toppings.Contains(picture) ? food.Tagged(OnTop) : _topped.Contains(picture) ? food.TakesTopping() : food;

    /// <summary>While there is ice in that place, something goes on top of that.</summary>
    /// <param name="height">Of the ice.</param>
    internal static Holder TakesTopping(this Holder ice, Piece look, float height)
    {
        Holder top = look.PlaceOnTop(-Board.Pixels(ice.Transform.LocalY) - height).Closed();
        Collider2D reach = top.Zone.zoneCollider;
        ice.Received.Event.WireSet(() => reach.IsEnabled, true);
        ice.Emptied.Event.WireSet(() => reach.IsEnabled, false);
        return ice;
    }

    private static Toy TakesTopping(this Toy food)
    {
        Holder top = food.Look.PlaceOnTop(SINKS_IN - Board.Pixels(food.Outline.Max.Y));
        FoodItem below = food.Root.Own<FoodItem>();
        top.Received.Event.WireSet(() => below.IsEnabled, false);
        top.Emptied.Event.WireSet(() => below.IsEnabled, true);

        // Bitten or cut, it is lower there.
        Collider2D reach = top.Zone.zoneCollider;
        Socket onTop = top.Socket;
        FrameworkEvent gotSmaller = food.Root.Own<ActionSpriteAnimator>().animationExecute;
        gotSmaller.WireSet(() => reach.IsEnabled, false);
        gotSmaller.WireCall(() => onTop.TryToRemoveAll(drop: true, supressErrors: true));
        food.Events.respawned.WireSet(() => reach.IsEnabled, true);
        return food;
    }

    // What is put down before it is not meant for it.
    private static Holder PlaceOnTop(this Piece look, float y) =>
        look.PlaceToEatFrom("Topping", y, Board.Box(0, -35, 70, 70), OnTop).ByTheFoot().Choosy();
}
