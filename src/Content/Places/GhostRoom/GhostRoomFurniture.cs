using Content.Household;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>The seats, the beds, and the shelf with the things that catch ghosts.</summary>
internal static class GhostRoomFurniture
{
    private const float ROCKING_SECONDS = 7;

    public static void AddHauntedFurniture(this Stage room)
    {
        Surface catchers = room.AddGroup("Shelf", 420, 300).Layers(Shelf).AddShelf(left: -128, right: 128, y: 0).MadeOf(Grounds.Wood);
        catchers.GhostLantern(-88);
        catchers.GhostJar(16);
        catchers.GhostNet(92);

        room.AddRockingChair(590, 624).AddPerson(GhostRoomPeople.Grizelda).Holds(Reading.OpenBook);
        room.AddCoffinBed(1450, 612).AddPerson(GhostRoomPeople.Siebe);
        room.AddCoffin(1764, 598);

        Piece stool = room.AddFurniture("Piano stool", 2050, 700, shadowRadius: 42).Layers(PianoStool);
        stool.Pulled().Spins().Sounds(Sounds.Tap.Spin);
        stool.AddChair(0, -84, width: 110).AddToy(Icons.BlackCat, Stuff.Plush, height: 84).BehavesLikeDoll()
            .SoundsWhenTapped(Sounds.Animal.Cat, Sounds.Animal.Purr);

        room.AddRug(Rug, 2620, 690);
        Piece barrel = room.AddFurniture("Barrel", 3050, 610, shadowRadius: 72).Layers(BarrelTable);
        barrel.WobblesWhenPressed(Sounds.Tap.Wood).AddShelf(left: -66, right: 66, y: -96).MadeOf(Grounds.Wood).AddCandelabra(0);
    }

    /// <summary>Adds a chair that rocks for a while when somebody sits down on it or a finger pushes it.</summary>
    private static Holder AddRockingChair(this Stage room, float x, float y)
    {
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

    /// <summary>Adds a coffin in which a will-o'-the-wisp lives, with room for a child.</summary>
    private static void AddCoffin(this Stage room, float x, float y)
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
