using Content.Cooking;
using Content.Household;
using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>
/// The two tables in the pirate ship's galley: the cook's counter, and the long table where the crew eats, with its bench.
/// </summary>
/// <remarks>Positions on a table are pixels from the middle of its foot.</remarks>
internal static class GalleyTables
{
    private const float SEAT_SPACING = 134; // pixels

    // From left to right. The long table has as many seats as there are meals.
    private static readonly Picture[] _meals = [SoupSeaweed1, BiscuitsShell1, BurgerCrab1, PizzaFish1, IcePearl1, CakeWhale1];

    public static void AddGalleyCounter(this Stage room, float x, float y)
    {
        Surface top = room.AddOrderCounter(x, y, counter => counter.AddStandingPlace(-130, -124).AddPerson(GalleyPeople.Anselmo));
        top.AddToy(Crockery.Salt, -190);
        top.AddToy(HouseholdThings.BellhopBell, -60);
    }

    /// <summary>Adds the table with a meal for each seat, and a long bench behind it.</summary>
    public static void AddLongTable(this Stage room, float x, float y)
    {
        Holder[] seats = AddLongBench(room, x, y); // some seats stay free
        seats[0].AddPerson(GalleyPeople.Marnie);
        seats[2].AddPerson(GalleyPeople.Otis);
        seats[3].AddPerson(GalleyPeople.Jolyon);

        Piece table = room.AddFurniture("Long table", x, y + 50, shadowRadius: 400); // in front of the bench
        table.Put(Table).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = table.AddShelf(left: -408, right: 408, y: -92);
        foreach ((int seat, Picture meal) in _meals.Index()) top.AddToy(SeaDishes.NewDish(meal), SeatX(seat));

        // A mug stands between the first and the second meal, between the third and the fourth, and so on.
        Color[] juices = [Drinks.OrangeJuice, Drinks.AppleJuice, Drinks.BerryJuice];
        foreach ((int i, Color juice) in juices.Index())
        {
            float mugX = SeatX(2 * i) + SEAT_SPACING / 2;
            top.AddToy(JuiceBarrels.WoodenMug, mugX).Holds(juice);
        }
    }

    private static Holder[] AddLongBench(Stage room, float x, float y)
    {
        Piece bench = room.AddFurniture("Long bench", x, y, shadowRadius: 420).Layers(BenchBack).WobblesWhenPressed(Sounds.Tap.Wood);
        var seats = new Holder[_meals.Length];
        for (int i = 0; i < seats.Length; i++)
            seats[i] = bench.AddSeat(SeatX(i), -88, width: 110).HidesBelow(62); // people's legs would stick out below the table
        bench.Layers(BenchFront);
        return seats;
    }

    /// <summary>Returns the x of a seat and of the meal before it, from the middle of the table.</summary>
    private static float SeatX(int seat)
    {
        float middleSeat = (_meals.Length - 1) / 2f;
        return (seat - middleSeat) * SEAT_SPACING;
    }
}
