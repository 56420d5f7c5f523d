using Content.Cooking;
using static Content.Pictures.CastleKitchen;

namespace Content;

/// <summary>The long table, where everybody is welcome.</summary>
internal static class CastleKitchenTable
{
    private const float SEATS_APART = 142;

    public static void AddBanquetTable(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Long bench", x, y, shadow: 320).Layers(BenchBack);
        Holder[] seats = [.. Enumerable.Range(0, 4).Select(i => bench.Seat(PlaceAt(i), -84, width: 110))];
        seats[0].Person(CastleKitchenPeople.Fenna);
        seats[1].Person(CastleKitchenPeople.Gaspard);
        seats[3].Person(CastleKitchenPeople.Petronella);

        Piece table = room.Stand("Long table", x, y + 30, shadow: 330);
        table.Put(LongTable).Answers(Sounds.Tap.Wood);
        Surface top = table.Shelf(-322, 322, -122).MadeOf(Grounds.Wood);
        top.Take(CakeMixers.NewCake(CakeBlueberry1), PlaceAt(0) + SEATS_APART / 2);
        top.Take(CakeMixers.NewCake(CakeLemon1), PlaceAt(2) + SEATS_APART / 2);
        top.Toy(Foods.Cupcake, PlaceAt(0) - 42);
        top.Toy(Foods.Waffle, PlaceAt(3));
        top.Toy(Foods.Croissant, 0);
        top.Toy(Foods.Pretzel, PlaceAt(2) - 14);
        top.Toy(Glassware.Glass, PlaceAt(1)).Holds(Drinks.Milk);
        top.Toy(Glassware.Glass, PlaceAt(3) + 70).Holds(Drinks.BerryJuice);

        static float PlaceAt(int seat) => (seat - 1.5f) * SEATS_APART;
    }
}
