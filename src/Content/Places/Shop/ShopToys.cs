using Content.Shops;
using Content.Toys;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>The toys in the shop: two children who want to buy one, and the counter where presents are sold.</summary>
internal static class ShopToys
{
    private static readonly Asset<GameObject>[] _presents =
        [Presents.Frog.Template("Frog for a coin"), Presents.Mouse.Template("Mouse for a coin")];

    /// <summary>Adds a boy who still has his coins, and a girl who has bought a robot for hers.</summary>
    /// <param name="x">The middle between the two.</param>
    public static void AddChildrenWithSavings(this Stage room, float x)
    {
        room.AddPerson(ShopPeople.Tjark, x - 290, 728).Holds(Bags.Purse, Side.Right);
        room.AddCoin(x - 206, 738);
        room.AddCoin(x - 168, 716);
        room.AddCoin(x - 130, 742);
        room.AddToy(Playthings.Robot, x + 168, 738);
        room.AddPerson(ShopPeople.Femke, x + 286, 732);
    }

    /// <summary>Adds a counter with a seller, where each coin buys a present.</summary>
    public static void AddGiftCounter(this Stage room, float x, float y)
    {
        Piece counter = room.AddFurniture("Gift counter", x, y, shadowRadius: 155);
        counter.Put(GiftCounterBack, 0, -28).WobblesWhenPressed(Sounds.Tap.Rustle);
        Holder seller = counter.AddStandingPlace(90, -120);
        seller.AddPerson(Cast.Hugo);
        counter.Sells(90, -118, width: 120, _presents).Hops(seller, height: 20);
        counter.Put(GiftCounterFront).WobblesWhenPressed(Sounds.Tap.Wood);

        Surface top = counter.AddShelf(left: -152, right: 152, y: -118);
        top.AddToy(Presents.Frog, -100);
        top.AddPriceTag(-20);
        top.AddToy(Cheque, Stuff.Paper, 104, height: 30);

        room.AddToy(Belongings.Parcel(), x - 130, y + 100);
    }
}
