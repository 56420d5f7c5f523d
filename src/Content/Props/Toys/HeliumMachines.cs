using static Content.Pictures.Home;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content.Toys;

/// <summary>A whale that blows up the balloon on its nozzle, and lets it fly.</summary>
public static class HeliumMachines
{
    private const float BLOWS_FOR = 0.8f; // seconds

    public static void AddHeliumMachine(this Stage room, float x, float y)
    {
        Piece whale = room.Stand("Helium machine", x, y, shadow: 100);
        Piece body = whale.Put(HeliumMachine);
        Piece blowing = whale.Put(HeliumMachineBlowing);
        Piece needle = whale.Thing("Gauge", 28, -122).Turned(-60);
        needle.Put(GasNeedle);
        whale.TouchArea(0, -100, 200, 170).Pressed().Wobbles().Sounds(Sounds.Toy.Inflate);

        Holder nozzle = new Holder(whale.Thing("Nozzle", 0, -236), Board.Box(0, -10, 130, 130), Balloons.Nozzle)
            .Sounding(Sounds.Handle.Snap);
        DynamicGetComponent balloon = nozzle.Finder<Balloon>(Where.Children);
        nozzle.Received.Event.WireCall(() => balloon.Supplied<Balloon>().SetOnBlowerSprite())
            .WireCall(() => balloon.Supplied<Balloon>().BlowByMachine());

        Switch pressure = whale.Switch().Tilts(needle, 120).Hides(body).Shows(blowing);
        nozzle.Received.Shakes(whale, degrees: 2, seconds: BLOWS_FOR).TurnsOn(pressure).After(BLOWS_FOR).TurnsOff(pressure);
    }
}
