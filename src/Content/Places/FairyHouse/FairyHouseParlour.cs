using Content.Cooking;
using Content.Fairies;
using Content.Household;
using Content.Pirates;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The middle of the fairy's house: flowers in which somebody hides, portraits, and a tea table made of a button.</summary>
/// <remarks>Positions are pixels from the upper left corner of the house; those of parts count from the foot of their furniture.</remarks>
internal static class FairyHouseParlour
{
    private const float FOOT_Y = 604; // where furniture stands at the wall
    private const float MATCHBOXES_X = 1716;
    private const float TABLE_X = 2024; // below the window
    private const float WINDOW_Y = 206;

    /// <summary>Adds what is seen through the window. <see cref="AddFairyParlour"/> adds the window's frame.</summary>
    public static void AddFairyWindow(this Backdrop scenery) => scenery.AddWindowView(WindowView, TABLE_X, WINDOW_Y);

    public static void AddFairyParlour(this Stage room)
    {
        room.AddHidingFlowers(1134, FOOT_Y, spacing: 132);
        Holder nest = room.AddMatchboxes(MATCHBOXES_X, FOOT_Y);
        room.AddFairyPortraits(1300, 96, flowerX: MATCHBOXES_X, nest); // presents fall out of the flower into the nest
        room.AddGroup("Window", TABLE_X, WINDOW_Y).WithWindowFrame(WindowFrame);
        room.AddRug(Rug, TABLE_X, 670);
        room.AddTeaSeats(TABLE_X, 640);
        room.AddButtonTable(TABLE_X, 666);

        // The mushrooms over which the fairy hops. Each has a picture at rest, one pressed down, and one springing up.
        (Picture[] Looks, float X, float Y)[] mushrooms =
        [
            ([SpotCoral1, SpotCoral2, SpotCoral3], 2310, 424),
            ([SpotYellow1, SpotYellow2, SpotYellow3], 2440, 300),
            ([SpotLilac1, SpotLilac2, SpotLilac3], 2612, 400),
            ([SpotTeal1, SpotTeal2, SpotTeal3], 2756, 262),
        ];
        room.AddHoppingFairy(2466, 700, mushrooms);
    }

    /// <summary>Adds three matchboxes, which are drawers, and the nest on top of them.</summary>
    /// <returns>The inside of the nest.</returns>
    private static Holder AddMatchboxes(this Stage room, float x, float y)
    {
        Piece boxes = room.AddFurniture("Matchboxes", x, y, shadowRadius: 84).Layers(Matchboxes).WobblesWhenPressed(Sounds.Tap.Wood);
        Switch low = AddDrawer(MatchboxDrawerLilac, MatchboxDrawerOpenFrontLilac, -10, Treasures.Ring);
        Switch middle = AddDrawer(MatchboxDrawerYellow, MatchboxDrawerOpenFrontYellow, -76, Treasures.GemStone);
        Switch high = AddDrawer(MatchboxDrawerMint, MatchboxDrawerOpenFrontMint, -142, HouseholdThings.Bell);

        // An open drawer would hide what lies in the one below.
        low.NeverOpenTogetherWith(middle);
        middle.NeverOpenTogetherWith(high);

        Piece nest = boxes.AddGroup("Nest", 0, -208).Layers(GiftNestBack);
        Holder inside = nest.AddContainer(0, -14, width: 110).Capacity(3);
        nest.Put(GiftNestFront);
        return inside;

        Switch AddDrawer(Picture shut, Picture openFront, float drawerY, ToyKind content) =>
            boxes.AddDrawer(shut, MatchboxDrawerOpenBack, openFront, drawer => drawer.AddToy(content), y: drawerY);
    }

    /// <summary>Adds a seat on either side of the tea table, and one behind it.</summary>
    private static void AddTeaSeats(this Stage room, float x, float y)
    {
        Piece macaroon = room.AddFurniture("Macaroon", x - 168, y, shadowRadius: 60).Layers(MacaroonSeatPink)
            .WobblesWhenPressed(Sounds.Tap.Cushion);
        macaroon.AddChair(0, -80).AddPerson(FairyHousePeople.Bluebell);
        Piece reel = room.AddFurniture("Reel of thread", x + 160, y, shadowRadius: 56).Layers(ReelSeatTeal)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        reel.AddChair(0, -74).AddPerson(FairyHousePeople.Tansy);

        // No toys can lie on the seat behind the table, which would hide them.
        Piece seatBehind = room.AddFurniture("Reel of thread", x, y - 28, shadowRadius: 56).Layers(ReelSeatYellow);
        seatBehind.AddSeat(0, -74).AddPerson(FairyHousePeople.Hazel);
    }

    /// <summary>Adds the tea table, with cocoa, cake and berry juice on it.</summary>
    private static void AddButtonTable(this Stage room, float x, float y)
    {
        Piece table = room.AddFurniture("Button table", x, y, shadowRadius: 100).Layers(ButtonTable);
        table.TouchArea(0, -84, width: 250, height: 44).WobblesWhenPressed(Sounds.Tap.Wood); // only the top: people's feet are below
        Surface top = table.AddShelf(left: -110, right: 110, y: -104);
        top.AddToy(SnailTeapot, Stuff.China, -58).BecomesOpaqueVessel(spout: (48, -50)).Holds(Drinks.Cocoa).NeverRunsOut()
            .SoundsWhenTapped(Sounds.FairyHouse.Slurp);
        top.AddFood(PetalCake, 16, height: 48);
        top.AddToy(BerryJuice, Stuff.Glass, 74).BecomesOpaqueVessel(spout: (20, -70)).Holds(Drinks.BerryJuice);
    }
}
