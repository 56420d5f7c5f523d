using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>
/// A small locomotive on a base, as children ride them in stations. It whistles, rocks and steams while somebody sits in it.
/// </summary>
public static class LocomotiveRides
{
    /// <returns>The driver's seat.</returns>
    public static Holder AddLocomotiveRide(this Stage room, float x, float y)
    {
        Piece ride = room.AddFurniture("Locomotive ride", x, y, shadowRadius: 100);
        Piece stand = ride.Put(RocketRideBase);
        Piece rocking = ride.AddGroup("Rocking", 0, -66);
        Piece locomotive = rocking.AddGroup("Locomotive");
        Holder seat = locomotive.AddSeat(33, -98, width: 200);
        locomotive.Put(Icons.Locomotive, 0, 4).ScaledToHeight(172);

        Switch running = ride.AddRideSwitch().Rocks(rocking, degrees: 6, seconds: 0.4f).Loops(Sounds.Toy.Clockwork)
            .Streams(Puff.Steam, -92, -246);
        running.TurnedOn.Sounds(Sounds.Toy.Train);
        seat.GivenByFinger.TurnsOn(running);
        seat.Emptied.TurnsOff(running);
        ride.Pressed().Wobbles(stand).TurnsOn(running);
        return seat;
    }
}
