using Content.Cooking;
using Content.Household;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>Where food is ordered, served and eaten: the counter and the breakfast table.</summary>
internal static class KitchenDining
{
    private static readonly Bitten _bitten = new(Baguette);

    /// <summary>Against it the cook's whites stand out, which they would not against the tiles.</summary>
    public static void AddMenuBoard(this Stage room, float x, float y) =>
        room.Thing("Menu board", x, y).Layers(MenuBoard).Answers(Sounds.House.Scrub);

    public static void AddCounter(this Stage room, float x, float y)
    {
        Piece counter = room.Stand("Counter", x, y, shadow: 200);
        counter.StandingPlace(-30, -122).Person(Cast.Cook);
        counter.Put(Counter).Answers(Sounds.Tap.Wood);
        counter.AddBlender(138, -162);
        counter.Saucer(SaucerPink, 42, -158).Swapping().Cup(CupYellow).Holds(Drinks.Cocoa);

        Surface top = counter.Shelf(-192, 68, -158); // what missed the blender would lie on its button
        top.Pile(3, _ => Crockery.NewPlate(), -134);
        top.Food(Pictures.Cooking.Pizza1, -64, high: 50).TakesSauces(Pictures.Cooking.Pizza1);
        top.Toy(HouseholdThings.BellhopBell, -22);
    }

    public static void AddBreakfastTable(this Stage room, float x, float y)
    {
        room.Rug(Rug, x, y + 6);
        room.Stool(x - 232, y + 8).Person(Cast.Tilda);
        room.Stool(x + 232, y + 8);

        Piece table = room.Stand("Table", x, y, shadow: 176);
        table.Put(Table).Answers(Sounds.Tap.Wood);
        table.Saucer(SaucerGreen, 133, -116).Cup(CupGreen).Holds(Drinks.Tea);
        Surface top = table.Shelf(-168, 168, -108);
        top.Toy(Glassware.Jug, -106).Holds(Drinks.OrangeJuice);
        top.Toy(Glassware.Glass, -32).Holds(Drinks.BerryJuice, level: 0.7f);
        top.Toy(Dishes.Soup, 38);
        table.Shelf(-140, 140, -44).Food(Baguette, high: 26).ShadowMoved(0, -2);
    }

    public static void AddMumWithTray(this Stage room, float x, float y)
    {
        Toy tray = Crockery.NewTray();
        tray.Inside.Cup(CupCoral, -36).Holds(Drinks.Cocoa);
        tray.Inside.Cup(CupGreen, 30).Holds(Drinks.Milk);
        room.Person(Cast.Mum, x, y).Holds(tray);
    }
}
