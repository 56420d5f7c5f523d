using static Content.Pictures.Bedroom;

namespace Content.Household;

/// <summary>A bed for everybody, from the cot to the bunk. A blanket lies flat until somebody is under it.</summary>
public static class Beds
{
    public static Holder AddGrownUpsBed(this Stage room, float x, float y)
    {
        Piece bed = room.Stand("Bed", x, y, shadow: 230).Layers(BedAdultBack);
        Holder berth = bed.AddBerth(-68, -122, length: 400, BedAdultBlanketEmpty, BedAdultBlanketFull);
        bed.Layers(BedAdultFront).Answers(Sounds.Tap.Spring);
        return berth;
    }

    public static Holder AddCot(this Stage room, float x, float y)
    {
        Piece cot = room.Stand("Cot", x, y, shadow: 130).Layers(CotBack);
        Holder berth = cot.AddBerth(-12, -116, length: 200, CotBlanketEmpty, CotBlanketFull)
            .Taking(SocketTagValues.AREA_CHARACTER_SLEEPING_BABY, SocketTagValues.AREA_PET_SLEEPING);
        cot.Layers(CotFront).Pulled().Swings(degrees: 3, seconds: 2).Sounds(Sounds.Toy.Rattle).Puffs(Puff.Notes, 0, -200);
        return berth;
    }

    public static (Holder Upper, Holder Lower) AddBunkBed(this Stage room, float x, float y)
    {
        Piece bunk = room.Stand("Bunk bed", x, y, shadow: 205).Layers(BunkBack);
        Holder upper = bunk.AddBerth(-42, -302, length: 320, BunkUpperBlanketEmpty, BunkUpperBlanketFull);
        Holder lower = bunk.AddBerth(-42, -96, length: 320, BunkLowerBlanketEmpty, BunkLowerBlanketFull);
        bunk.Layers(BunkFront).Answers(Sounds.Tap.Wood);
        return (upper, lower);
    }

    public static Holder AddChildsBed(this Stage room, float x, float y)
    {
        Piece small = room.Stand("Child's bed", x, y, shadow: 180).Layers(BedChildBack);
        Holder berth = small.AddBerth(-14, -118, length: 260, BedChildBlanketEmpty, BedChildBlanketFull);
        small.Layers(BedChildFront).HideMonsterUnder();
        return berth;
    }

    /// <summary>Adds a place to sleep under a blanket, by the point of the sleeper's chin, and room for toys on that.</summary>
    internal static Holder AddBerth(this Piece bed, float x, float y, float length, Picture flat, Picture tuckedIn)
    {
        const float RAIL_BELOW_CHIN = 74;
        Holder berth = bed.Bed(x, y, length).Looks(empty: bed.Put(flat), full: bed.Put(tuckedIn))
            .EndsBelow(RAIL_BELOW_CHIN); // while they turn to lie down, no feet show under the bed
        bed.Bedside(berth);
        return berth;
    }

    /// <summary>There is one after all, and it has the hiccups.</summary>
    private static void HideMonsterUnder(this Piece bed)
    {
        bed.TouchArea(8, -60, 340, 120);
        Piece monster = bed.Put(Monster, 40, -36).High(104).IgnoredByFingers().Hindmost();

        bed.Pressed().Wobbles().Sounds(Sounds.Body.Hiccup).Peeks(monster, 0, -100);
    }
}
