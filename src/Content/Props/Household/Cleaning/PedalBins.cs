using static Content.Pictures.Kitchen;

namespace Content.Household;

/// <summary>A bin that opens for whatever is held over it.</summary>
public static class PedalBins
{
    public static void AddPedalBin(this Stage room, float x, float y)
    {
        Piece bin = room.Stand("Bin", x, y, shadow: 44);
        Piece raised = bin.Put(BinLidOpen).Hidden();
        Holder rubbish = bin.Layers(BinBack).Bin(0, -50, width: 90, reach: 130);
        Piece lowered = bin.Layers(BinFront).Put(BinLidClosed);

        Switch open = bin.Switch().FlippedBy(bin).Shows(raised).Hides(lowered).Clatters(DoorSounds.Lid);
        rubbish.Entered.TurnsOn(open);
        rubbish.Given.After(0.5f).TurnsOff(open).After(0.4f).Sounds(Sounds.Body.Hiccup).Hops(bin, height: 16);
    }
}
