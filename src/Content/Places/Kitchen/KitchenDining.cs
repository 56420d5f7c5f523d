using Content.Cooking;
using Content.Household;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>The counter where food is ordered and served, and the breakfast table.</summary>
internal static class KitchenDining
{
    /// <summary>Adds the dark board behind the cook, whose white clothes would hardly show against the tiles.</summary>
    public static void AddMenuBoard(this Stage room, float x, float y) =>
        room.AddGroup("Menu board", x, y).Layers(MenuBoard).WobblesWhenPressed(Sounds.House.Scrub);

    /// <summary>Adds the counter with the cook behind it, and a blender, plates and a bell on top.</summary>
    public static void AddCounter(this Stage room, float x, float y)
    {
        const float TOP_Y = -158;

        Piece counter = room.AddFurniture("Counter", x, y, shadowRadius: 200);
        counter.AddStandingPlace(-30, -122).AddPerson(Cast.Cook);
        counter.Put(Counter).WobblesWhenPressed(Sounds.Tap.Wood);
        counter.AddBlender(138, -162);
        counter.AddSaucer(SaucerPink, 42, TOP_Y).DropsOldestWhenFull().AddCup(CupYellow).Holds(Drinks.Cocoa);

        Surface top = counter.AddShelf(left: -192, right: 68, TOP_Y); // ends to the left of the blender, whose button must stay free
        top.AddPile(count: 3, _ => Crockery.NewPlate(), -134);
        top.AddFood(Pictures.Cooking.Pizza1, -64, height: 50).TakesSauces(Pictures.Cooking.Pizza1);
        top.AddToy(HouseholdThings.BellhopBell, -22);
    }

    /// <summary>Adds a table between two stools, with breakfast on it.</summary>
    public static void AddBreakfastTable(this Stage room, float x, float y)
    {
        const float STOOL_DISTANCE = 232;

        room.AddRug(Rug, x, y + 6);
        room.AddStool(x - STOOL_DISTANCE, y + 8).AddPerson(Cast.Tilda);
        room.AddStool(x + STOOL_DISTANCE, y + 8);

        Piece table = room.AddFurniture("Table", x, y, shadowRadius: 176);
        table.Put(Table).WobblesWhenPressed(Sounds.Tap.Wood);
        table.AddSaucer(SaucerGreen, 133, -116).AddCup(CupGreen).Holds(Drinks.Tea);
        Surface top = table.AddShelf(left: -168, right: 168, y: -108);
        top.AddToy(Glassware.Jug, -106).Holds(Drinks.OrangeJuice);
        top.AddToy(Glassware.Glass, -32).Holds(Drinks.BerryJuice, level: 0.7f);
        top.AddToy(Dishes.Soup, 38);
        table.AddShelf(left: -140, right: 140, y: -44).AddFood(Baguette, height: 26).ShadowMoved(0, -2);
    }

    public static void AddMumWithTray(this Stage room, float x, float y)
    {
        Toy tray = Crockery.NewTray();
        tray.Inside.AddCup(CupCoral, -36).Holds(Drinks.Cocoa);
        tray.Inside.AddCup(CupGreen, 30).Holds(Drinks.Milk);
        room.AddPerson(Cast.Mum, x, y).Holds(tray);
    }
}
