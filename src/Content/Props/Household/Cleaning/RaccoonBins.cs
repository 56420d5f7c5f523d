using static Content.Pictures.Street;

namespace Content.Household;

/// <summary>A dustbin in the street. When its lid is lifted, a raccoon looks out, which a finger can take along.</summary>
public static class RaccoonBins
{
    /// <summary>Adds the bin, with its foot at this position.</summary>
    public static void AddRaccoonBin(this Stage room, float x, float y)
    {
        Piece bin = room.Stand("Bin", x, y, shadow: 38);
        Piece raccoon = bin.Thing("Raccoon", 8, -88).IgnoredByFingers();
        Switch lid = bin.Door(BinClosed, BinOpen, sounds: DoorSounds.Lid);
        raccoon.Put(Icons.Raccoon).High(62);
        raccoon.Stowaway();
        lid.TurnedOn.Flashes(raccoon, Lodgers.LOOKS_FOR).Hops(raccoon, height: 36).Sounds(Sounds.Body.Hiccup);
        bin.Bin(0, -70, width: 100).GivenByFinger.Wobbles(bin);
    }
}
