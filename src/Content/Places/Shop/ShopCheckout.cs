using Content.Cooking;
using Content.Household;
using Content.Shops;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>
/// The checkout of the shop with the shopkeeper, a shelf of sweets beside it, and the customers with their basket, trolley and bags.
/// </summary>
internal static class ShopCheckout
{
    // A paper bag for the shopping.
    private static readonly ToyKind _bag =
        new(BagClosed, Stuff.Paper) { Name = "Bag", Powers = toy => toy.Opens(BagOpenBack, BagOpenFront, bottom: -62) };

    public static void AddCustomers(this Stage room)
    {
        Toy basket = Baskets.Shopping.New();
        basket.Inside.Toy(Foods.RedApple, -20);
        basket.Inside.Toy(Foods.Banana, 20);
        room.Person(Cast.Tilly, 400, 722).Holds(basket);

        room.Toy(_bag, 1030, 728).Inside.Toy(Foods.BaguetteBread).Turned(-35);
        room.Toy(Foods.Watermelon, 1090, 738);

        Holder trolley = room.AddTrolley(1670, 746);
        trolley.Toy(Foods.Pineapple, -44);
        trolley.Toy(Foods.LeafyGreen, 20);
        room.Person(Cast.Mabel, 1854, 746).Holds(Receipt, Stuff.Paper, side: Side.Right);
        room.Toy(_bag, 1948, 736);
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
        top.Toy(Banknotes.Green, 288);
    }
}
