using Content.Art;
using Content.Cooking;
using Content.Household;
using Content.Music;
using Content.Toys;
using static Content.Pictures.Studio;

namespace Content;

/// <summary>The blackboard, the teacher's desk before it, and those who sit and draw.</summary>
internal static class StudioLessons
{
    private const float DESK_TOP = -114;
    private const float UNDER_THE_TOP = -72;

    public static void AddLessons(this Stage room)
    {
        room.AddWallHooks(450, 58);
        room.AddBlackboard(1280, 196);
        room.AddTeachersDesk(1310, 606);
        room.Person(StudioPeople.Juniper, 1060, 676).Holds(HouseholdThings.Ruler);

        (Holder left, Surface lunch) = room.AddPupilsDesk(1710, 640, ChairCoral, DeskCoral);
        left.Person(StudioPeople.Felix);
        lunch.Toy(Reading.OpenBook, -30, high: 30);
        lunch.Toy(Beverages.BeverageBox, 52).Holds(Drinks.BerryJuice);

        (Holder right, Surface notes) = room.AddPupilsDesk(1920, 640, ChairTeal, DeskTeal);
        right.Person(StudioPeople.Anouk);
        notes.Toy(Reading.Notebook, -48);
        notes.Toy(Foods.RedApple, 44);
        room.AddRudeStool(1560, 676);
        room.Toy(Bags.Backpack, 1816, 712);
    }

    private static void AddWallHooks(this Stage room, float x, float y)
    {
        Piece rail = room.Thing("Coat hooks", x, y).Layers(Hooks).Answers(Sounds.Tap.Rattle);
        rail.Hook(-62, 20).Clothing(Clothes.Scarf);
        rail.Hook(-16, 20);
        rail.Hook(30, 20);
        rail.Hook(76, 20).Toy(Belongings.Umbrella);
    }

    /// <summary>Somebody has put a cushion on it that toots.</summary>
    private static void AddRudeStool(this Stage room, float x, float y)
    {
        Piece stool = room.Stand("Rude stool", x, y, shadow: 42);
        stool.Put(Stool).Pressed().Wobbles().Sounds(Sounds.Body.Toot).Puffs(Puff.Dust, 30, -70);
        stool.Chair(0, -78, width: 110).Given.Wobbles(stool).Sounds(Sounds.Body.Toot).Puffs(Puff.Dust, 30, 0);
    }

    private static void AddTeachersDesk(this Stage room, float x, float y)
    {
        Piece desk = room.Stand("Teacher's desk", x, y, shadow: 170);
        desk.Put(TeacherDesk).Answers(Sounds.Tap.Wood);
        Surface top = desk.Shelf(-160, 160, -106);
        top.Toy(HouseholdThings.BellhopBell, -128);
        top.Toy(Reading.Books, -66);
        top.Toy(ToyInstruments.Violin, 128);

        desk.Drawer(DeskDrawerClosed, DeskDrawerOpenBack, DeskDrawerOpenFront, inside =>
            inside.Toy(CuddlyToys.Frog), x: -110, y: -24);
        desk.Drawer(DeskDrawerClosed, DeskDrawerOpenBack, DeskDrawerOpenFront, inside =>
            inside.Toy(Playthings.YoYo), x: 110, y: -24);
    }

    /// <summary>Adds a desk with its chair, and gives the seat and the top.</summary>
    private static (Holder Seat, Surface Top) AddPupilsDesk(this Stage room, float x, float y, Picture chair, Picture desk)
    {
        Piece behind = room.Stand("Chair", x, y, shadow: 50).Layers(chair).Answers(Sounds.Tap.Metal);
        Holder seat = behind.Seat(0, -80, width: 110);
        Piece table = room.Stand("Desk", x, y + 10, shadow: 90);
        table.Put(desk).TouchArea(0, -88, 172, 68).Pressed().Wobbles().Sounds(Sounds.Tap.Wood); // between its legs are feet
        table.Shelf(-56, 56, UNDER_THE_TOP);
        return (seat, table.Shelf(-84, 84, DESK_TOP));
    }
}
