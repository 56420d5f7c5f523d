using Content.Cooking;
using Content.Shops;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>Doing the shopping: customers with basket, trolley and bags, and the checkout where the shopkeeper waits.</summary>
internal static class ShopCheckout
{
    public static void AddCustomers(this Stage room)
    {
        Carrier basket = Carrier.Basket("Basket", Stuff.Plastic, BasketBack, BasketFront, bottom: -32);
        basket.Inside.Toy(Foods.RedApple, -20);
        basket.Inside.Toy(Foods.Banana, 20);
        room.Person(Cast.Tilly, 400, 722).Holds(basket.Toy.GrippedAt(0, -86));

        NewBag().On(room, 1030, 728).Inside.Toy(Foods.BaguetteBread).Turned(-35);
        room.Toy(Foods.Watermelon, 1090, 738);

        Holder trolley = room.AddTrolley(1670, 746);
        trolley.Toy(Foods.Pineapple, -44);
        trolley.Toy(Foods.LeafyGreen, 20);
        room.Person(Cast.Mabel, 1854, 746).Holds(Receipt, Stuff.Paper, side: Side.Right);
        NewBag().On(room, 1948, 736);
    }

    public static void AddSweetShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddWallShelf(x, y);
        shelf.Toy(Foods.Lollipop, -84);
        shelf.Toy(Foods.Candy, -10);
        shelf.Toy(Foods.Popcorn, 72);
    }

    public static void AddCheckoutWithShopkeeper(this Stage room, float x, float y)
    {
        (Holder seller, Holder scale, Surface top) = room.AddCheckout(x, y);
        seller.Awaits(Cast.Shopkeeper);
        scale.Toy(Foods.Grapes);
        top.Coin(236);
        top.Take(Banknotes.New(Banknote), 288);
    }

    private static Carrier NewBag() => Carrier.Bag("Bag", Stuff.Paper, BagClosed, BagOpenBack, BagOpenFront, bottom: -48);
}
