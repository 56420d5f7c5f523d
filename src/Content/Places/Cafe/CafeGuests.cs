using Content.Animals;
using Content.Cooking;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The tables in front of the counters, and who sits there.</summary>
internal static class CafeGuests
{
    private static readonly LiquidLook _inTallGlass = new(SmoothieGlassLiquid, SmoothieGlassSurface, SmoothieFoam, 62);

    public static void AddCafeGuests(this Stage room)
    {
        (Holder left, Holder right) = room.AddMacaronBench(510, 628);
        left.Person(CafePeople.Marlon);
        right.Person(CafePeople.Amara);
        Surface first = room.AddCafeTable(510, 716);
        first.Food(Icons.Pancakes, 0, high: 44);
        first.Take(NewSmoothie(), -66);
        first.Food(Icons.ShavedIce, 62, high: 54);

        room.AddCakeTrolley(960, 742);
        room.AddMacaronStool(StoolGreen, 1200, 690);
        room.Person(CafePeople.Sunny, 2060, 728);

        room.AddHeartChair(1410, 726);
        Surface second = room.AddCafeTable(1560, 734);
        second.Food(Icons.Waffle, -64, high: 40);
        second.Take(Ices.NewSundaeGlass(), 2);
        second.Toy(Icons.HotBeverage, Stuff.China, 64, high: 44).Holds(Drinks.Cocoa);
        room.AddHeartChair(1710, 726);

        room.Person(CafePeople.Rufus, 2950, 728);

        room.AddCafeTable(3480, 734).Food(Icons.Popcorn, 30, high: 56).Tapped.Hops().Puffs(Puff.Confetti, 0, -50);
        room.AddMacaronStool(StoolPink, 3310, 716).Person(CafePeople.Zola);
        (Holder highChair, Surface tray) = room.AddHighChair(3800, 716);
        highChair.Person(CafePeople.Coco);
        tray.Food(Icons.Cookie, 0, high: 32);

        AddBurgerParty(room, 5090, 734);
    }

    /// <summary>The dog knows what comes off the grill.</summary>
    private static void AddBurgerParty(Stage room, float x, float y)
    {
        room.AddMacaronStool(StoolBlue, x - 185, y - 34).Person(CafePeople.Ines).Holds(Toy.LooseFood(Icons.Hamburger, high: 50), Side.Right);
        Surface table = room.AddCafeTable(x, y);
        table.Food(Icons.Pizza, -58, high: 50);
        table.Food(Icons.HotDog, 4, high: 40);
        table.Toy(Icons.CupWithStraw, Stuff.Paper, 64, high: 54).Holds(Drinks.Lemonade);
        room.Pet(Species.Dog, x + 240, y - 8, Pictures.Farm.BowTie);
        room.Person(CafePeople.Bartosz, x + 760, y - 26).Holds(Icons.ForkAndKnife, Stuff.Metal, high: 46, Side.Right);
    }

    private static Toy NewSmoothie() =>
        new Toy("Smoothie", Stuff.Glass, look => look.Layers(SmoothieGlassBack).Put(Straw, 0, -4))
            .SeeThrough(LiquidItemBase.LiquidVolume.Small, _inTallGlass, SmoothieGlassFront, (-22, -78)).Holds(Drinks.BerryJuice);

    /// <summary>What is on the shelves that no machine needs.</summary>
    public static void AddSugarShelves(this Stage room)
    {
        Surface treats = room.AddSugarShelf(2355, 190);
        treats.Food(Icons.Lollipop, -84, high: 56);
        treats.Food(Icons.Candy, -20, high: 40);
        treats.Food(Icons.ChocolateBar, 36, high: 48);
        treats.Food(Icons.HoneyPot, 90, high: 50);

        Surface pots = room.AddSugarShelf(5620, 230);
        pots.Toy(Icons.Teapot, Stuff.China, -76, high: 48).Holds(Drinks.Tea).NeverRunsOut();
        pots.Food(Icons.HoneyPot, 0, high: 48);
        pots.Toy(Icons.PottedPlant, Stuff.Plant, 76, high: 64);
    }
}
