using Content.Household;
using Content.Lights;
using static Content.Pictures.ShipCabin;

namespace Content;

/// <summary>
/// Where the pirate ship's crew sleeps: two hammocks, and a bed with curtains for the captain. The lamps of the whole cabin are here, too.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the cabin; those of parts count from the foot of their prop.</remarks>
internal static class ShipCabinQuarters
{
    private const float CEILING_Y = 44;
    private const float OPEN_CURTAIN_DISTANCE = 212; // from the middle of the captain's bed, to either side

    public static void AddQuarters(this Stage room)
    {
        room.AddHammock("Upper hammock", 504, 300, HammockRedBack, HammockRedFront).AddPerson(ShipCabinPeople.Sleeper);
        room.AddHammock("Lower hammock", 504, 486, HammockTealBack, HammockTealFront);
        room.AddCaptainsBed(990, 606).AddPerson(ShipCabinPeople.Captain);
        float[] lampXs = [640, 1330, 2180, 3330, 4450];
        foreach (float x in lampXs) room.AddShipsLamp(x, CEILING_Y);
    }

    /// <summary>Adds a hammock for one person, which swings when it is pushed.</summary>
    private static Holder AddHammock(this Stage room, string name, float x, float y, Picture back, Picture front)
    {
        Piece hammock = room.AddFurniture(name, x, y).Layers(back);
        Holder berth = hammock.AddBed(-46, -34, length: 230);
        Piece cloth = hammock.Put(front);
        cloth.Pulled().Swings(hammock, degrees: 5, seconds: 2.4f).Sounds(Sounds.Cabin.Creak);
        hammock.AddBedside(berth); // toys can lie beside the sleeper
        return berth;
    }

    /// <summary>Adds a bed with a canopy and curtains. A pull at the curtains or at the canopy opens and shuts them.</summary>
    private static Holder AddCaptainsBed(this Stage room, float x, float y)
    {
        Piece bed = room.AddFurniture("Captain's bed", x, y, shadowRadius: 240).Layers(CaptainBedBack);
        Holder berth = bed.AddBerth(-68, -122, length: 350, CaptainBedBlanketEmpty, CaptainBedBlanketFull);
        bed.Put(CaptainBedFront).WobblesWhenPressed(Sounds.Tap.Spring);
        Switch areShut = bed.AddDrawnCurtains(CaptainBedCurtains, OPEN_CURTAIN_DISTANCE, y: -355, height: 330);
        bed.Put(CaptainBedCanopy).IgnoredByFingers();
        areShut.PulledBy(bed.AddGroup("Canopy", 0, -412).TouchArea(0, 0, width: 420, height: 80));
        return berth;
    }
}
