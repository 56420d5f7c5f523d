using Content.Art;
using Content.Cooking;
using Content.Household;
using Content.Music;
using Content.Toys;
using static Content.Pictures.Studio;

namespace Content;

/// <summary>The lessons in the art room: a blackboard, the teacher with her desk, and two pupils at theirs.</summary>
internal static class StudioLessons
{
    public static void AddLessons(this Stage room)
    {
        room.AddWallHooks(450, 58);
        room.AddBlackboard(1280, 196);
        room.AddTeachersDesk(1310, 606);
        room.AddPerson(StudioPeople.Juniper, 1060, 676).Holds(HouseholdThings.Ruler);

        (Holder leftSeat, Surface leftDesk) = room.AddPupilsDesk(1710, 640, ChairCoral, DeskCoral);
        leftSeat.AddPerson(StudioPeople.Felix);
        leftDesk.AddToy(Reading.OpenBook, -30, height: 30);
        leftDesk.AddToy(Beverages.BeverageBox, 52).Holds(Drinks.BerryJuice);

        (Holder rightSeat, Surface rightDesk) = room.AddPupilsDesk(1920, 640, ChairTeal, DeskTeal);
        rightSeat.AddPerson(StudioPeople.Anouk);
        rightDesk.AddToy(Reading.Notebook, -48);
        rightDesk.AddToy(Foods.RedApple, 44);
        room.AddWhoopeeStool(1560, 676);
        room.AddToy(Bags.Backpack, 1816, 712);
    }

    private static void AddWallHooks(this Stage room, float x, float y)
    {
        Piece rail = room.AddGroup("Coat hooks", x, y).Layers(Hooks).WobblesWhenPressed(Sounds.Tap.Rattle);
        rail.AddHook(-62, 20).AddClothing(Clothes.Scarf);
        rail.AddHook(-16, 20);
        rail.AddHook(30, 20);
        rail.AddHook(76, 20).AddToy(Belongings.Umbrella);
    }

    /// <summary>Adds a stool that toots when it is touched or sat on.</summary>
    private static void AddWhoopeeStool(this Stage room, float x, float y)
    {
        Piece stool = room.AddFurniture("Rude stool", x, y, shadowRadius: 42);
        stool.Put(Stool).Pressed().Wobbles().Sounds(Sounds.Body.Toot).Puffs(Puff.Dust, 30, -70);
        stool.AddChair(0, -78, width: 110).GivenByFinger.Wobbles(stool).Sounds(Sounds.Body.Toot).Puffs(Puff.Dust, 30, 0);
    }

    /// <summary>Adds the teacher's desk, with a toy in each of its two drawers.</summary>
    private static void AddTeachersDesk(this Stage room, float x, float y)
    {
        Piece desk = room.AddFurniture("Teacher's desk", x, y, shadowRadius: 170);
        desk.Put(TeacherDesk).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = desk.AddShelf(left: -160, right: 160, y: -106);
        top.AddToy(HouseholdThings.BellhopBell, -128);
        top.AddToy(Reading.Books, -66);
        top.AddToy(ToyInstruments.Violin, 128);

        desk.AddDrawer(DeskDrawerClosed, DeskDrawerOpenBack, DeskDrawerOpenFront, inside =>
            inside.AddToy(CuddlyToys.Frog), x: -110, y: -24);
        desk.AddDrawer(DeskDrawerClosed, DeskDrawerOpenBack, DeskDrawerOpenFront, inside =>
            inside.AddToy(Playthings.YoYo), x: 110, y: -24);
    }

    /// <summary>Adds a desk with a chair behind it.</summary>
    /// <returns>The seat of the chair, and the top of the desk.</returns>
    private static (Holder Seat, Surface Top) AddPupilsDesk(this Stage room, float x, float y, Picture chair, Picture desk)
    {
        Piece behind = room.AddFurniture("Chair", x, y, shadowRadius: 50).Layers(chair).WobblesWhenPressed(Sounds.Tap.Metal);
        Holder seat = behind.AddSeat(0, -80, width: 110);
        Piece table = room.AddFurniture("Desk", x, y + 10, shadowRadius: 90);

        // Only the top takes touches, because the pupil's feet are below.
        table.Put(desk).TouchArea(0, -88, width: 172, height: 68).Pressed().Wobbles().Sounds(Sounds.Tap.Wood);
        table.AddShelf(left: -56, right: 56, y: -72); // the shelf under the top
        return (seat, table.AddShelf(left: -84, right: 84, y: -114));
    }
}
