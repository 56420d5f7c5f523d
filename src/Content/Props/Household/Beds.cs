using static Content.Pictures.Bedroom;

namespace Content.Household;

/// <summary>
/// Beds for people of all ages. The blanket of a bed lies flat until somebody is under it. Each bed is added with its foot at the given
/// position.
/// </summary>
public static class Beds
{
    /// <summary>Adds a bed for a grown-up.</summary>
    /// <returns>The holder for the sleeper.</returns>
    public static Holder AddGrownUpsBed(this Stage room, float x, float y)
    {
        Piece bed = room.AddFurniture("Bed", x, y, shadowRadius: 230).Layers(BedAdultBack);
        Holder berth = bed.AddBerth(-68, -122, length: 400, BedAdultBlanketEmpty, BedAdultBlanketFull);
        bed.Layers(BedAdultFront).WobblesWhenPressed(Sounds.Tap.Spring);
        return berth;
    }

    /// <summary>Adds a cot for a baby or a pet. A touch rocks it, and it rattles.</summary>
    /// <returns>The holder for the sleeper.</returns>
    public static Holder AddCot(this Stage room, float x, float y)
    {
        Piece cot = room.AddFurniture("Cot", x, y, shadowRadius: 130).Layers(CotBack);
        Holder berth = cot.AddBerth(-12, -116, length: 200, CotBlanketEmpty, CotBlanketFull)
            .TakesOnly(SocketTagValues.AREA_CHARACTER_SLEEPING_BABY, SocketTagValues.AREA_PET_SLEEPING);
        cot.Layers(CotFront).Pulled().Swings(degrees: 3, seconds: 2).Sounds(Sounds.Toy.Rattle).Puffs(Puff.Notes, 0, -200);
        return berth;
    }

    /// <summary>Adds a bunk bed for two.</summary>
    /// <returns>The holders for the sleepers.</returns>
    public static (Holder Upper, Holder Lower) AddBunkBed(this Stage room, float x, float y)
    {
        Piece bunk = room.AddFurniture("Bunk bed", x, y, shadowRadius: 205).Layers(BunkBack);
        Holder upper = bunk.AddBerth(-42, -302, length: 320, BunkUpperBlanketEmpty, BunkUpperBlanketFull);
        Holder lower = bunk.AddBerth(-42, -96, length: 320, BunkLowerBlanketEmpty, BunkLowerBlanketFull);
        bunk.Layers(BunkFront).WobblesWhenPressed(Sounds.Tap.Wood);
        return (upper, lower);
    }

    /// <summary>Adds a child's bed, under which a monster lives.</summary>
    /// <returns>The holder for the sleeper.</returns>
    public static Holder AddChildsBed(this Stage room, float x, float y)
    {
        Piece bed = room.AddFurniture("Child's bed", x, y, shadowRadius: 180).Layers(BedChildBack);
        Holder berth = bed.AddBerth(-14, -118, length: 260, BedChildBlanketEmpty, BedChildBlanketFull);
        bed.Layers(BedChildFront).HideMonsterUnder();
        return berth;
    }

    /// <summary>
    /// Adds a holder for a sleeper under a blanket, and room for toys on the blanket. The position is that of the sleeper's chin.
    /// </summary>
    /// <param name="flat">The blanket while nobody is in the bed.</param>
    /// <param name="tuckedIn">The blanket over somebody.</param>
    internal static Holder AddBerth(this Piece bed, float x, float y, float length, Picture flat, Picture tuckedIn)
    {
        const float RAIL_BELOW_CHIN = 74; // pixels
        Holder berth = bed.AddBed(x, y, length).ShowsEmptyOrFull(empty: bed.Put(flat), full: bed.Put(tuckedIn))
            .HidesBelow(RAIL_BELOW_CHIN); // hides the feet of somebody who is just turning to lie down
        bed.AddBedside(berth);
        return berth;
    }

    /// <summary>Hides a monster under the bed. At a touch it has the hiccups, and looks out.</summary>
    private static void HideMonsterUnder(this Piece bed)
    {
        bed.TouchArea(8, -60, width: 340, height: 120);
        Piece monster = bed.Put(Monster, 40, -36).ScaledToHeight(104).IgnoredByFingers().MovedToBack();

        bed.Pressed().Wobbles().Sounds(Sounds.Body.Hiccup).Peeks(monster, 0, -100);
    }
}
