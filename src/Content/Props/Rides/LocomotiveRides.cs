using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A little locomotive on a column, as they stand in stations: it rocks, whistles and steams under its driver.</summary>
public static class LocomotiveRides
{
    public static Holder AddLocomotiveRide(this Stage room, float x, float y)
    {
        Piece ride = room.Stand("Locomotive ride", x, y, shadow: 100);
        Piece plinth = ride.Put(RocketRideBase);
        Piece rocking = ride.Thing("Rocking", 0, -66);
        Piece locomotive = rocking.Thing("Locomotive");
        Holder seat = locomotive.Seat(33, -98, width: 200);
        locomotive.Put(Icons.Locomotive, 0, 4).High(172);

        Switch running = ride.RideSwitch().Rocks(rocking, degrees: 6, seconds: 0.4f).Loops(Sounds.Toy.Clockwork)
            .Streams(Puff.Steam, -92, -246);
        running.TurnedOn.Sounds(Sounds.Toy.Train);
        seat.GivenByFinger.TurnsOn(running);
        seat.Emptied.TurnsOff(running);
        ride.Pressed().Wobbles(plinth).TurnsOn(running);
        return seat;
    }
}
