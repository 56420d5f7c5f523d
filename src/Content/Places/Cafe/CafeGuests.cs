using Content.Animals;
using Content.Cooking;
using Content.Plants;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The tables in front of the counters, with the guests and what they eat, and the shelves between the machines.</summary>
internal static class CafeGuests
{
    private static readonly LiquidLook _inTallGlass = new(SmoothieGlassLiquid, SmoothieGlassSurface, SmoothieFoam, Level: 62);

    public static void AddCafeGuests(this Stage room)
    {
        (Holder left, Holder right) = room.AddMacaronBench(510, 628);
        left.AddPerson(CafePeople.Marlon);
        right.AddPerson(CafePeople.Amara);
        Surface tableByWindow = room.AddCafeTable(510, 716);
        tableByWindow.AddToy(Foods.Pancakes, 0);
        tableByWindow.AddToy(NewSmoothie(), -66);
        tableByWindow.AddToy(Foods.ShavedIce, 62);

        room.AddCakeTrolley(960, 742);
        room.AddMacaronStool(StoolGreen, 1200, 690);
        room.AddPerson(CafePeople.Sunny, 2060, 728);

        room.AddHeartChair(1410, 726);
        Surface freeTable = room.AddCafeTable(1560, 734);
        freeTable.AddToy(Foods.Waffle, -64);
        freeTable.AddToy(Ices.NewSundaeGlass(), 2);
        freeTable.AddToy(Beverages.HotBeverage, 64);
        room.AddHeartChair(1710, 726);

        room.AddPerson(CafePeople.Rufus, 2950, 728);

        room.AddCafeTable(3480, 734).AddToy(Foods.Popcorn, 30);
        room.AddMacaronStool(StoolPink, 3310, 716).AddPerson(CafePeople.Zola);
        (Holder highChair, Surface tray) = room.AddHighChair(3800, 716);
        highChair.AddPerson(CafePeople.Coco);
        tray.AddToy(Foods.Cookie, 0);

        AddBurgerParty(room, 5090, 734);
    }

    /// <summary>Adds the table in front of the grill, with two guests and a dog.</summary>
    private static void AddBurgerParty(Stage room, float x, float y)
    {
        room.AddMacaronStool(StoolBlue, x - 185, y - 34).AddPerson(CafePeople.Ines).Holds(Foods.Hamburger, Side.Right);
        Surface table = room.AddCafeTable(x, y);
        table.AddToy(Foods.Pizza, -58);
        table.AddToy(Foods.HotDog, 4);
        table.AddToy(Beverages.CupWithStraw, 64);
        room.AddPet(Species.Dog, x + 240, y - 8, Pictures.Farm.BowTie);
        room.AddPerson(CafePeople.Bartosz, x + 760, y - 26).Holds(Crockery.ForkAndKnife, Side.Right); // at the grill
    }

    private static Toy NewSmoothie() =>
        new Toy("Smoothie", Stuff.Glass, look => look.Layers(SmoothieGlassBack).Put(Straw, 0, -4))
            .BecomesClearVessel(LiquidItemBase.LiquidVolume.Small, _inTallGlass, SmoothieGlassFront, spout: (-22, -78))
            .Holds(Drinks.BerryJuice);

    /// <summary>Adds the two shelves that hold no machine's ingredients, but sweets and tea.</summary>
    public static void AddSweetShelves(this Stage room)
    {
        Surface treats = room.AddCafeShelf(2355, 190);
        treats.AddToy(Foods.Lollipop, -84);
        treats.AddToy(Foods.Candy, -20);
        treats.AddToy(Foods.ChocolateBar, 36);
        treats.AddToy(Foods.HoneyPot, 90);

        Surface pots = room.AddCafeShelf(5620, 230);
        pots.AddToy(Beverages.Teapot, -76);
        pots.AddToy(Foods.HoneyPot, 0);
        pots.AddToy(Flowers.PottedPlant, 76);
    }
}
