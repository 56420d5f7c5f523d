using static Content.Pictures.Kitchen;

namespace Content.Household;

/// <summary>A kitchen bin. Its lid opens by itself for whatever is held over it, and at a touch.</summary>
public static class PedalBins
{
    /// <summary>Adds the bin, with its foot at this position.</summary>
    public static void AddPedalBin(this Stage room, float x, float y)
    {
        Piece bin = room.AddFurniture("Bin", x, y, shadowRadius: 44);
        Piece raisedLid = bin.Put(BinLidOpen).Hidden(); // behind the bin and what falls into it
        Holder rubbish = bin.Layers(BinBack).AddBin(0, -50, width: 90, reachAbove: 130);
        Piece loweredLid = bin.Layers(BinFront).Put(BinLidClosed);

        Switch open = bin.AddSwitch().FlippedBy(bin).Shows(raisedLid).Hides(loweredLid).PlaysDoorSounds(DoorSounds.Lid);
        rubbish.HeldOver.TurnsOn(open);
        Moment shuts = rubbish.GivenByFinger.After(seconds: 0.5f).TurnsOff(open);
        shuts.After(seconds: 0.4f).Sounds(Sounds.Body.Hiccup).Hops(bin, height: 16); // as if the bin had swallowed something
    }
}
