using static Content.Pictures.Street;

namespace Content.Household;

/// <summary>A dustbin in the street. When its lid is lifted, a raccoon looks out, which a finger can take along.</summary>
public static class RaccoonBins
{
    /// <summary>Adds the bin, with its foot at this position.</summary>
    public static void AddRaccoonBin(this Stage room, float x, float y)
    {
        Piece bin = room.AddFurniture("Bin", x, y, shadowRadius: 38);

        // Added before the door, the raccoon is behind the bin's pictures. It has a touch area of its own, and is no part of the bin's.
        Piece raccoon = bin.AddGroup("Raccoon", 8, -88).IgnoredByFingers();

        Switch lid = bin.AddDoor(BinClosed, BinOpen, sounds: DoorSounds.Lid);
        raccoon.Put(Icons.Raccoon).ScaledToHeight(62);
        raccoon.CanBeTaken();
        lid.TurnedOn.ShowsBriefly(raccoon, Lodgers.SECONDS_TO_LOOK_OUT).Hops(raccoon, height: 36).Sounds(Sounds.Body.Hiccup);
        bin.AddBin(0, -70, width: 100).GivenByFinger.Wobbles(bin);
    }
}
