using Framework.Actions;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>Doing the shopping: customers with basket, trolley and bags, and the checkout where the shopkeeper waits.</summary>
internal static class ShopCheckout
{
    private const float TOP = -116, BELT_COUNTER = -306;
    private const float BELT_FRAME = 0.1f; // seconds

    public static void AddCustomers(this Stage room)
    {
        Carrier basket = Carrier.Basket("Basket", Stuff.Plastic, BasketBack, BasketFront, bottom: -32);
        basket.Inside.Food(Icons.RedApple, -20, high: 42);
        basket.Inside.Food(Icons.Banana, 20, high: 50);
        room.Person(Cast.Tilly, 440, 722).Holds(basket.Toy.GrippedAt(0, -86));

        NewBag().On(room, 760, 728).Inside.Food(Icons.BaguetteBread, high: 66).Turned(-35);
        room.Food(Icons.Watermelon, 880, 722, high: 46);

        room.AddTrolley(1400, 746);
        room.Person(Cast.Mabel, 1584, 746).Holds(Receipt, Stuff.Paper, side: Side.Right);
        NewBag().On(room, 1740, 728);
    }

    public static void AddSweetShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddWallShelf(x, y);
        shelf.Food(Icons.Lollipop, -84, high: 56);
        shelf.Food(Icons.Candy, -10, high: 42);
        shelf.Food(Icons.Popcorn, 72, high: 60).Tapped.Hops().Puffs(Puff.Confetti, 0, -50);
    }

    /// <summary>By the middle of the till's counter; the one with the belt is to its left.</summary>
    public static void AddCheckout(this Stage room, float x, float y)
    {
        Piece checkout = room.Stand("Checkout", x + BELT_COUNTER / 2, y, shadow: 310);
        Piece counters = checkout.Thing("Counters", -BELT_COUNTER / 2);
        counters.StandingPlace(96, -134).Awaits(Cast.Shopkeeper);
        counters.Put(Counter, BELT_COUNTER).Answers(Sounds.Tap.Wood);
        counters.Put(Counter).Answers(Sounds.Tap.Wood);

        counters.AddBelt(-332);
        counters.AddScale(-150);

        Piece till = counters.Thing("Till", -24, TOP).Layers(TillIdle);
        till.Pressed().Wobbles().Sounds(Sounds.Shop.Till).Flashes(till.Put(TillOpen), seconds: 1.2f);

        Surface top = counters.Shelf(50, 152, TOP);
        top.Toy(Coin, Stuff.LightMetal, 70).Says(Sounds.Shop.Coins).Tapped.Hops();
        top.Toy(Banknote, Stuff.Paper, 122, high: 30);
    }

    private static Carrier NewBag() => Carrier.Bag("Bag", Stuff.Paper, BagClosed, BagOpenBack, BagOpenFront, bottom: -48);

    /// <summary>Unlike a toy car it stays where it is put, or nobody could park it at the checkout.</summary>
    private static void AddTrolley(this Stage room, float x, float y)
    {
        (Toy trolley, Holder inside) =
            Carrier.Basket("Trolley", Stuff.Metal, TrolleyBack, TrolleyFront, bottom: -70, capacity: 8);
        Piece[] wheels = [trolley.Look.Put(TrolleyWheel, -58, -13), trolley.Look.Put(TrolleyWheel, 58, -13)];
        room.Take(trolley.Refit().Bulky().Says(Sounds.Tap.Rattle), x, y);
        trolley.PickedUp.Sounds(Sounds.Tap.Spin);
        foreach (Piece wheel in wheels) trolley.PickedUp.Spins(wheel, turns: 4, seconds: 2);

        inside.Taking(SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_SITTING_BABY);
        inside.Food(Icons.Pineapple, -44, high: 92);
        inside.Food(Icons.LeafyGreen, 20, high: 64);
    }

    /// <summary>It runs until something is put on it, beeps at that, and is cleared when the child leaves.</summary>
    private static void AddBelt(this Piece counters, float x)
    {
        Piece belt = counters.Thing("Belt", x, TOP), band = belt.Thing("Band");
        Switch running = belt.Switch(isOn: true);
        foreach (float half in (float[])[-50, 50])
            running.Flickers(band.Put(BeltStrip, half), BELT_FRAME, BeltStrip, BeltStrip1, BeltStrip2, BeltStrip3, BeltStrip4);
        band.Put(BeltEndLeft, -100);
        band.Put(BeltEndRight, 100);
        band.Answers(Sounds.Shop.Scan);

        Holder goods = belt.Container(0, -10, width: 240, reach: 150);
        goods.Given.Sounds(Sounds.Shop.Scan).Puffs(Puff.Sparkles, 0, -30);
        belt.Add<SocketAutoDiscarder>().sockets = [goods.Socket];

        ActionConditions motor = running.OnlyChanges(), lightBarrier = goods.Add<ActionConditions>();
        lightBarrier.AddCase(When.SocketCount.OfSource.Is(0)).executeEvents!.Wire(motor.Execute);
        goods.Received.Does(motor.Revert);
        goods.Emptied.Does(lightBarrier.Execute);
    }

    private static void AddScale(this Piece counters, float x)
    {
        Piece scale = counters.Thing("Scale", x, TOP), body = scale.Put(Scale), needle = scale.Thing("Needle", 0, -34);
        Piece hand = needle.Put(ScaleNeedle);
        body.Pressed().Wobbles().Spins(needle).Sounds(Sounds.Tap.Spring);

        Switch weighing = scale.Switch().Tilts(hand, 110, seconds: 0.6f);
        scale.Spot(0, -82, SocketTagValues.SHELF).Choosy().Works(weighing).Food(Icons.Grapes, high: 46);
    }
}
