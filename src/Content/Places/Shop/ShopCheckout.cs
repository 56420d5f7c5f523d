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
        new(BagClosed, Stuff.Paper) { Name = "Bag", SetUp = toy => toy.BecomesBag(BagOpenBack, BagOpenFront, bottom: -62) };

    public static void AddCustomers(this Stage room)
    {
        Toy basket = Baskets.Shopping.New();
        basket.Inside.AddToy(Foods.RedApple, -20);
        basket.Inside.AddToy(Foods.Banana, 20);
        room.AddPerson(Cast.Tilly, 400, 722).Holds(basket);

        room.AddToy(_bag, 1030, 728).Inside.AddToy(Foods.BaguetteBread).Turned(-35);
        room.AddToy(Foods.Watermelon, 1090, 738);

        Holder trolley = room.AddShoppingTrolley(1670, 746);
        trolley.AddToy(Foods.Pineapple, -44);
        trolley.AddToy(Foods.LeafyGreen, 20);
        room.AddPerson(Cast.Mabel, 1854, 746).Holds(Receipt, Stuff.Paper, side: Side.Right);
        room.AddToy(_bag, 1948, 736);
    }

    public static void AddSweetShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddWallShelf(x, y);
        shelf.AddToy(Foods.Lollipop, -84);
        shelf.AddToy(Foods.Candy, -10);
        shelf.AddToy(Foods.Popcorn, 72);
    }

    public static void AddCheckoutWithShopkeeper(this Stage room, float x, float y)
    {
        (Holder seller, Holder scale, Surface top) = room.AddCheckout(x, y);
        seller.Awaits(Cast.Shopkeeper);
        scale.AddToy(Foods.Grapes);
        top.AddCoin(236);
        top.AddToy(Banknotes.Green, 288);
    }
}
