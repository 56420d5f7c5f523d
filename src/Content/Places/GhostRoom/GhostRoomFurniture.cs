using Content.Household;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>The seats, the beds, and the shelf with the things that catch ghosts.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class GhostRoomFurniture
{
    private const float ROCKING_SECONDS = 7;

    public static void AddHauntedFurniture(this Stage room)
    {
        Surface catchers = room.Thing("Shelf", 420, 300).Layers(Shelf).Shelf(left: -128, right: 128, y: 0).MadeOf(Grounds.Wood);
        catchers.GhostLantern(-88);
        catchers.GhostJar(16);
        catchers.GhostNet(92);

        room.AddRockingChair(590, 624).Person(GhostRoomPeople.Grizelda).Holds(Reading.OpenBook);
        room.AddCoffinBed(1450, 612).Person(GhostRoomPeople.Siebe);
        room.AddCoffin(1764, 598);

        Piece stool = room.Stand("Piano stool", 2050, 700, shadow: 42).Layers(PianoStool);
        stool.Pulled().Spins().Sounds(Sounds.Tap.Spin);
        stool.Chair(0, -84, width: 110).Toy(Icons.BlackCat, Stuff.Plush, height: 84).Doll().Says(Sounds.Animal.Cat, Sounds.Animal.Purr);

        room.Rug(Rug, 2620, 690);
        Piece barrel = room.Stand("Barrel", 3050, 610, shadow: 72).Layers(BarrelTable);
        barrel.Answers(Sounds.Tap.Wood).Shelf(left: -66, right: 66, y: -96).MadeOf(Grounds.Wood).AddCandelabra(0);
    }

    private static Holder AddRockingChair(this Stage room, float x, float y)
    {
        Piece chair = room.Stand("Rocking chair", x, y, shadow: 100).Thing("Chair").Layers(RockingChairBack);
        Holder seat = chair.Chair(0, -82);
        chair.Layers(RockingChairFront);
        Switch rocking = chair.Switch().Sways(chair, degrees: 5, seconds: 2.4f);
        rocking.TurnsOffAfter(ROCKING_SECONDS);
        chair.Pulled().Sounds(Sounds.Playground.SwingCreak).TurnsOn(rocking);
        seat.GivenByFinger.TurnsOn(rocking);
        return seat;
    }

    private static Holder AddCoffinBed(this Stage room, float x, float y)
    {
        Piece bed = room.Stand("Coffin bed", x, y, shadow: 230).Layers(CoffinBedBack);
        Holder berth = bed.AddBerth(-68, -122, length: 400, CoffinBedBlanketEmpty, CoffinBedBlanketFull);
        bed.Layers(CoffinBedFront).Answers(Sounds.Tap.Spring);
        return berth;
    }

    /// <summary>Adds a coffin in which a will-o'-the-wisp lives, with room for a child.</summary>
    private static void AddCoffin(this Stage room, float x, float y)
    {
        Piece coffin = room.Stand("Coffin", x, y, shadow: 80).Layers(CoffinInside);
        Switch open = coffin.Door(CoffinShut, CoffinAjar, inside =>
        {
            Piece wisp = inside.Put(Wisp3, 0, -240).High(60);
            wisp.Pressed().Hops().Sounds(Sounds.Ghost.Giggle).Puffs(Puff.Hearts);
            inside.Container(0, -16, width: 100, reach: 300).Toy(CuddlyToys.Mouse);
            inside.HidingPlace(0, -50, width: 110, bottom: -16).ForChildren();
        });
        open.TurnedOn.Sounds(Sounds.Ghost.Giggle).Puffs(Puff.Confetti, 0, -200);
    }
}
