using Content.Shops;
using Content.Toys;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>Who looks for a toy, and the counter where presents are wrapped.</summary>
internal static class ShopToys
{
    private static readonly Asset<GameObject>[] _presents =
        [Presents.Frog.Template("Frog for a coin"), Presents.Mouse.Template("Mouse for a coin")];

    /// <summary>He has counted his coins twice. She has spent hers, and is no less happy.</summary>
    public static void AddSavers(this Stage room, float x)
    {
        room.Person(ShopPeople.Tjark, x - 290, 728).Holds(Bags.Purse, Side.Right);
        foreach ((float aside, float y) in new (float, float)[] { (-206, 738), (-168, 716), (-130, 742) }) room.Coin(x + aside, y);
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

        Surface top = counter.Shelf(-152, 152, -118);
        top.Toy(Presents.Frog, -100);
        top.AddPriceTag(-20);
        top.Toy(Cheque, Stuff.Paper, 104, high: 30);

        room.Take(Belongings.Parcel(), x - 130, y + 100);
    }
}
