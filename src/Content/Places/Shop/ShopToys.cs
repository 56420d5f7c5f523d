using Content.Shops;
using Content.Toys;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>The counter where presents are wrapped.</summary>
internal static class ShopToys
{
    public static void AddGiftCounter(this Stage room, float x, float y)
    {
        Piece counter = room.Stand("Gift counter", x, y, shadow: 155);
        counter.Put(GiftCounterBack, 0, -28).Answers(Sounds.Tap.Rustle);
        counter.StandingPlace(90, -120).Person(Cast.Hugo);
        counter.Put(GiftCounterFront).Answers(Sounds.Tap.Wood);

        Surface top = counter.Shelf(-152, 152, -118);
        top.AddFrogPresent(-100);
        top.AddPriceTag(-20);
        top.Toy(Cheque, Stuff.Paper, 104, high: 30);

        room.Take(Belongings.Parcel(), x - 130, y + 100);
    }
}
