using Content.Cooking;
using static Content.Pictures.CastleKitchen;

namespace Content;

/// <summary>The long table, with a bench of four seats behind it.</summary>
internal static class CastleKitchenTable
{
    private const int SEATS = 4;
    private const float SEAT_SPACING = 142;

    /// <summary>Adds the bench with the people on it, and the table with their food in front of it.</summary>
    public static void AddBanquetTable(this Stage room, float x, float y)
    {
        Piece bench = room.AddFurniture("Long bench", x, y, shadowRadius: 320).Layers(BenchBack);
        var seats = new Holder[SEATS];
        for (int i = 0; i < SEATS; i++) seats[i] = bench.AddSeat(SeatX(i), -84, width: 110);
        seats[0].AddPerson(CastleKitchenPeople.Fenna);
        seats[1].AddPerson(CastleKitchenPeople.Gaspard);
        seats[3].AddPerson(CastleKitchenPeople.Petronella);

        Piece table = room.AddFurniture("Long table", x, y + 30, shadowRadius: 330);
        table.Put(LongTable).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = table.AddShelf(left: -322, right: 322, y: -122).MadeOf(Grounds.Wood);

        // Each cake stands between two seats, and everything else in front of whoever eats it.
        top.AddToy(CakeMixers.NewCake(CakeBlueberry1), SeatX(0) + SEAT_SPACING / 2);
        top.AddToy(CakeMixers.NewCake(CakeLemon1), SeatX(2) + SEAT_SPACING / 2);
        top.AddToy(Foods.Cupcake, SeatX(0) - 42);
        top.AddToy(Foods.Waffle, SeatX(3));
        top.AddToy(Foods.Croissant, 0);
        top.AddToy(Foods.Pretzel, SeatX(2) - 14);
        top.AddToy(Glassware.Glass, SeatX(1)).Holds(Drinks.Milk);
        top.AddToy(Glassware.Glass, SeatX(3) + 70).Holds(Drinks.BerryJuice);

        static float SeatX(int seat) => (seat - (SEATS - 1) / 2f) * SEAT_SPACING;
    }
}
