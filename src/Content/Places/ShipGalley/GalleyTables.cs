using Content.Cooking;
using Content.Household;
using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>The cook's counter, and the long table where the crew eats.</summary>
internal static class GalleyTables
{
    private const int SEATS = 6;
    private const float SEAT_SPACING = 134;

    public static void AddGalleyCounter(this Stage room, float x, float y)
    {
        Surface top = room.AddOrderCounter(x, y, counter => counter.StandingPlace(-130, -124).Person(GalleyPeople.Anselmo));
        top.Toy(Crockery.Salt, -190);
        top.Toy(HouseholdThings.BellhopBell, -60);
    }

    /// <summary>Adds the table, with a bench for six people behind it, and their meals.</summary>
    public static void AddLongTable(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Long bench", x, y, shadow: 420).Layers(BenchBack).Answers(Sounds.Tap.Wood);
        var seats = new Holder[SEATS];
        for (int i = 0; i < SEATS; i++) seats[i] = bench.Seat(SeatX(i), -88, width: 110).EndsBelow(62);
        bench.Layers(BenchFront);
        seats[0].Person(GalleyPeople.Marnie);
        seats[2].Person(GalleyPeople.Otis);
        seats[3].Person(GalleyPeople.Jolyon);

        Piece table = room.Stand("Long table", x, y + 50, shadow: 400);
        table.Put(Table).Answers(Sounds.Tap.Wood);
        Surface top = table.Shelf(left: -408, right: 408, y: -92);
        Picture[] meals = [SoupSeaweed1, BiscuitsShell1, BurgerCrab1, PizzaFish1, IcePearl1, CakeWhale1];
        foreach ((int i, Picture meal) in meals.Index()) top.Take(SeaDishes.New(meal), SeatX(i));

        // A mug stands between the first and the second meal, between the third and the fourth, and so on.
        Color[] juices = [Drinks.OrangeJuice, Drinks.AppleJuice, Drinks.BerryJuice];
        foreach ((int i, Color juice) in juices.Index()) top.Toy(JuiceBarrels.WoodenMug, SeatX(2 * i) + SEAT_SPACING / 2).Holds(juice);

        static float SeatX(int seat) => (seat - 2.5f) * SEAT_SPACING;
    }
}
