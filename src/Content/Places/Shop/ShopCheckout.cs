using Content.Shops;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>Doing the shopping: customers with basket, trolley and bags, and the checkout where the shopkeeper waits.</summary>
internal static class ShopCheckout
{
    public static void AddCustomers(this Stage room)
    {
        Carrier basket = Carrier.Basket("Basket", Stuff.Plastic, BasketBack, BasketFront, bottom: -32);
        basket.Inside.Food(Icons.RedApple, -20, high: 42);
        basket.Inside.Food(Icons.Banana, 20, high: 50);
        room.Person(Cast.Tilly, 400, 722).Holds(basket.Toy.GrippedAt(0, -86));

        NewBag().On(room, 1030, 728).Inside.Food(Icons.BaguetteBread, high: 66).Turned(-35);
        room.Food(Icons.Watermelon, 1090, 738, high: 54);

        Holder trolley = room.AddTrolley(1670, 746);
        trolley.Food(Icons.Pineapple, -44, high: 92);
        trolley.Food(Icons.LeafyGreen, 20, high: 64);
        room.Person(Cast.Mabel, 1854, 746).Holds(Receipt, Stuff.Paper, side: Side.Right);
        NewBag().On(room, 1948, 736);
    }

    public static void AddSweetShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddWallShelf(x, y);
        shelf.Food(Icons.Lollipop, -84, high: 56);
        shelf.Food(Icons.Candy, -10, high: 42);
        shelf.Food(Icons.Popcorn, 72, high: 60).Tapped.Hops().Puffs(Puff.Confetti, 0, -50);
    }

    public static void AddCheckoutWithShopkeeper(this Stage room, float x, float y)
    {
        (Holder seller, Holder scale, Surface top) = room.AddCheckout(x, y);
        seller.Awaits(Cast.Shopkeeper);
        scale.Food(Icons.Grapes, high: 46);
        top.Toy(Coin, Stuff.LightMetal, 236).Coin().Tapped.Hops();
        top.Take(Banknotes.New(Banknote), 288);
    }

    private static Carrier NewBag() => Carrier.Bag("Bag", Stuff.Paper, BagClosed, BagOpenBack, BagOpenFront, bottom: -48);
}
