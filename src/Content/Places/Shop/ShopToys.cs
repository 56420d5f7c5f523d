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
        room.Person(ShopPeople.Tjark, x - 290, 728).Holds(Bags.Purse, Side.Right);
        room.Coin(x - 206, 738);
        room.Coin(x - 168, 716);
        room.Coin(x - 130, 742);
        room.Toy(Playthings.Robot, x + 168, 738);
        room.Person(ShopPeople.Femke, x + 286, 732);
    }

    public static void AddGiftCounter(this Stage room, float x, float y)
    {
        Piece counter = room.Stand("Gift counter", x, y, shadow: 155);
        counter.Put(GiftCounterBack, 0, -28).Answers(Sounds.Tap.Rustle);
        Holder seller = counter.StandingPlace(90, -120);
        seller.Person(Cast.Hugo);
        counter.Sells(90, -118, width: 120, _presents).Hops(seller, height: 20);
        counter.Put(GiftCounterFront).Answers(Sounds.Tap.Wood);

        Surface top = counter.Shelf(left: -152, right: 152, y: -118);
        top.Toy(Presents.Frog, -100);
        top.AddPriceTag(-20);
        top.Toy(Cheque, Stuff.Paper, 104, height: 30);

        room.Take(Belongings.Parcel(), x - 130, y + 100);
    }
}
