using Content.Household;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>The seats, the beds, and the shelf with the things that catch ghosts.</summary>
/// <remarks>Positions are pixels from the upper left corner of the cabin; those of parts count from the foot of their furniture.</remarks>
internal static class GhostRoomFurniture
{
    public static void AddHauntedFurniture(this Stage room)
    {
        Surface catchers = room.AddGroup("Shelf", 420, 300).Layers(Shelf).AddShelf(left: -128, right: 128, y: 0).MadeOf(Grounds.Wood);
        catchers.AddGhostLantern(-88);
        catchers.AddGhostJar(16);
        catchers.AddGhostNet(92);

        room.AddRockingChair(590, 624).AddPerson(GhostRoomPeople.Grizelda).Holds(Reading.OpenBook);
        room.AddCoffinBed(1450, 612).AddPerson(GhostRoomPeople.Siebe);
        room.AddStandingCoffin(1764, 598);
        room.AddPianoStool(2050, 700);
        room.AddRug(Rug, 2620, 690);
        room.AddBarrelTable(3050, 610);
    }

    /// <summary>Adds a stool that spins at a pull, with a toy cat on it.</summary>
    private static void AddPianoStool(this Stage room, float x, float y)
    {
        Piece stool = room.AddFurniture("Piano stool", x, y, shadowRadius: 42).Layers(PianoStool);
        stool.Pulled().Spins().Sounds(Sounds.Tap.Spin);
        stool.AddChair(0, -84, width: 110).AddToy(Icons.BlackCat, Stuff.Plush, height: 84).BehavesLikeDoll()
            .SoundsWhenTapped(Sounds.Animal.Cat, Sounds.Animal.Purr);
    }

    private static void AddBarrelTable(this Stage room, float x, float y)
    {
        Piece barrel = room.AddFurniture("Barrel", x, y, shadowRadius: 72).Layers(BarrelTable).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = barrel.AddShelf(left: -66, right: 66, y: -96).MadeOf(Grounds.Wood);
        top.AddCandelabra(0);
    }

    /// <summary>Adds a chair that rocks for a while when somebody sits down on it or a finger pushes it.</summary>
    private static Holder AddRockingChair(this Stage room, float x, float y)
    {
        const float ROCKING_SECONDS = 7;

        Piece chair = room.AddFurniture("Rocking chair", x, y, shadowRadius: 100).AddGroup("Chair").Layers(RockingChairBack);
        Holder seat = chair.AddChair(0, -82);
        chair.Layers(RockingChairFront);
        Switch rocking = chair.AddSwitch().Sways(chair, degrees: 5, seconds: 2.4f);
        rocking.TurnsOffAfter(ROCKING_SECONDS);
        chair.Pulled().Sounds(Sounds.Playground.SwingCreak).TurnsOn(rocking);
        seat.GivenByFinger.TurnsOn(rocking);
        return seat;
    }

    private static Holder AddCoffinBed(this Stage room, float x, float y)
    {
        Piece bed = room.AddFurniture("Coffin bed", x, y, shadowRadius: 230).Layers(CoffinBedBack);
        Holder berth = bed.AddBerth(-68, -122, length: 400, CoffinBedBlanketEmpty, CoffinBedBlanketFull);
        bed.Layers(CoffinBedFront).WobblesWhenPressed(Sounds.Tap.Spring);
        return berth;
    }

    /// <summary>Adds an upright coffin with a door, in which a will-o'-the-wisp lives. It has room for a child.</summary>
    private static void AddStandingCoffin(this Stage room, float x, float y)
    {
        Piece coffin = room.AddFurniture("Coffin", x, y, shadowRadius: 80).Layers(CoffinInside);
        Switch open = coffin.AddDoor(CoffinShut, CoffinAjar, inside =>
        {
            Piece wisp = inside.Put(Wisp3, 0, -240).ScaledToHeight(60);
            wisp.Pressed().Hops().Sounds(Sounds.Ghost.Giggle).Puffs(Puff.Hearts);
            inside.AddContainer(0, -16, width: 100, reachAbove: 300).AddToy(CuddlyToys.Mouse);
            inside.AddHidingPlace(0, -50, width: 110, bottom: -16).ForChildren();
        });
        open.TurnedOn.Sounds(Sounds.Ghost.Giggle).Puffs(Puff.Confetti, 0, -200);
    }
}
