using Content.Cooking;
using Content.Fairies;
using Content.Household;
using Content.Pirates;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The middle of the fairy's house: flowers in which somebody hides, portraits, and a button that is a tea table.</summary>
internal static class FairyHouseParlour
{
    private const float FOOT_Y = 604; // of the furniture
    private const float MATCHBOXES_X = 1716;
    private const float TABLE_X = 2024; // below the window
    private const float WINDOW_Y = 206;

    public static void AddFairyWindow(this Backdrop scenery) => scenery.AddWindowView(WindowView, TABLE_X, WINDOW_Y);

    public static void AddFairyParlour(this Stage room)
    {
        room.AddHidingFlowers(1134, FOOT_Y, spacing: 132);
        Holder nest = room.AddMatchboxes(MATCHBOXES_X, FOOT_Y);
        room.AddFairyPortraits(1300, 96, flower: MATCHBOXES_X, nest); // presents fall out of the flower into the nest
        room.AddGroup("Window", TABLE_X, WINDOW_Y).WithWindowFrame(WindowFrame);
        room.AddButtonTable(TABLE_X, 666);

        // She hops over four mushrooms. Each has a picture at rest, pressed down, and springing up.
        room.AddHoppingFairy(
            2466, 700,
            ([SpotCoral1, SpotCoral2, SpotCoral3], 2310, 424), ([SpotYellow1, SpotYellow2, SpotYellow3], 2440, 300),
            ([SpotLilac1, SpotLilac2, SpotLilac3], 2612, 400), ([SpotTeal1, SpotTeal2, SpotTeal3], 2756, 262));
    }

    /// <summary>Adds three matchboxes, which are drawers, and the nest on top of them.</summary>
    /// <returns>The inside of the nest.</returns>
    private static Holder AddMatchboxes(this Stage room, float x, float y)
    {
        Piece boxes = room.AddFurniture("Matchboxes", x, y, shadowRadius: 84).Layers(Matchboxes).WobblesWhenPressed(Sounds.Tap.Wood);
        Switch low = boxes.AddDrawer(MatchboxDrawerLilac, MatchboxDrawerOpenBack, MatchboxDrawerOpenFrontLilac, inside =>
            inside.AddToy(Treasures.Ring), y: -10);
        Switch middle = boxes.AddDrawer(MatchboxDrawerYellow, MatchboxDrawerOpenBack, MatchboxDrawerOpenFrontYellow, inside =>
            inside.AddToy(Treasures.GemStone), y: -76);
        Switch high = boxes.AddDrawer(MatchboxDrawerMint, MatchboxDrawerOpenBack, MatchboxDrawerOpenFrontMint, inside =>
            inside.AddToy(HouseholdThings.Bell), y: -142);

        // An open drawer would hide what lies in the one below.
        low.NeverOpenTogetherWith(middle);
        middle.NeverOpenTogetherWith(high);

        Piece nest = boxes.AddGroup("Nest", 0, -208).Layers(GiftNestBack);
        Holder inside = nest.AddContainer(0, -14, width: 110).Capacity(3);
        nest.Put(GiftNestFront);
        return inside;
    }

    /// <summary>Adds a tea table with a seat on either side and one behind it.</summary>
    private static void AddButtonTable(this Stage room, float x, float y)
    {
        room.AddRug(Rug, x, y + 4);
        Piece macaroon = room.AddFurniture("Macaroon", x - 168, y - 26, shadowRadius: 60).Layers(MacaroonSeatPink)
            .WobblesWhenPressed(Sounds.Tap.Cushion);
        macaroon.AddChair(0, -80).AddPerson(FairyHousePeople.Bluebell);
        Piece reel = room.AddFurniture("Reel of thread", x + 160, y - 26, shadowRadius: 56).Layers(ReelSeatTeal)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        reel.AddChair(0, -74).AddPerson(FairyHousePeople.Tansy);

        Piece stool = room.AddFurniture("Reel of thread", x, y - 54, shadowRadius: 56).Layers(ReelSeatYellow);
        stool.AddSeat(0, -74).AddPerson(FairyHousePeople.Hazel);

        Piece table = room.AddFurniture("Button table", x, y, shadowRadius: 100).Layers(ButtonTable);
        table.TouchArea(0, -84, width: 250, height: 44).WobblesWhenPressed(Sounds.Tap.Wood); // only the top, since people's feet are below
        Surface top = table.AddShelf(left: -110, right: 110, y: -104);
        top.AddToy(SnailTeapot, Stuff.China, -58).BecomesOpaqueVessel(spout: (48, -50)).Holds(Drinks.Cocoa).NeverRunsOut()
            .SoundsWhenTapped(Sounds.FairyHouse.Slurp);
        top.AddFood(PetalCake, 16, height: 48);
        top.AddToy(BerryJuice, Stuff.Glass, 74).BecomesOpaqueVessel(spout: (20, -70)).Holds(Drinks.BerryJuice);
    }
}
