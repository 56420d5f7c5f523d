using static Content.Pictures.Home;
using SearchIn = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content.Toys;

/// <summary>A whale that fills balloons with helium. It blows up each balloon that is put on its nozzle, and lets it fly.</summary>
public static class HeliumMachines
{
    private const float SECONDS_TO_BLOW = 0.8f;

    // Angles of the gauge's needle, in degrees.
    private const float NEEDLE_AT_REST = -60;
    private const float NEEDLE_SWING = 120; // from rest to full pressure

    public static void AddHeliumMachine(this Stage room, float x, float y)
    {
        Piece whale = room.AddFurniture("Helium machine", x, y, shadowRadius: 100);
        Piece body = whale.Put(HeliumMachine);
        Piece blowingBody = whale.Put(HeliumMachineBlowing);
        Piece needle = whale.AddGroup("Gauge", 28, -122).Turned(NEEDLE_AT_REST);
        needle.Put(GasNeedle);
        whale.TouchArea(0, -100, width: 200, height: 170).Pressed().Wobbles().Sounds(Sounds.Toy.Inflate);

        Holder nozzle = new Holder(whale.AddGroup("Nozzle", 0, -236), Board.Box(0, -10, width: 130, height: 130), Balloons.Nozzle)
            .ReceivesWithSound(Sounds.Handling.Snap);
        DynamicGetComponent finder = nozzle.AddFinder<Balloon>(SearchIn.Children); // finds the balloon that is on the nozzle at that moment
        nozzle.Received.Event.WireCall(() => finder.Supplied<Balloon>().SetOnBlowerSprite());
        nozzle.Received.Event.WireCall(() => finder.Supplied<Balloon>().BlowByMachine());

        Switch isBlowing = whale.AddSwitch().Tilts(needle, NEEDLE_SWING).Hides(body).Shows(blowingBody);
        nozzle.Received.Shakes(whale, degrees: 2, seconds: SECONDS_TO_BLOW).TurnsOn(isBlowing);
        nozzle.Received.After(SECONDS_TO_BLOW).TurnsOff(isBlowing);
    }
}
