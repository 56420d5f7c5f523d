using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>
/// A small locomotive on a base, like the rides in stations. It whistles, and then rocks and steams for a while, when somebody sits down in
/// it or a finger touches it.
/// </summary>
public static class LocomotiveRides
{
    /// <summary>Adds the ride by the middle of its foot.</summary>
    /// <returns>The driver's seat.</returns>
    public static Holder AddLocomotiveRide(this Stage room, float x, float y)
    {
        Piece ride = room.AddFurniture("Locomotive ride", x, y, shadowRadius: 100);
        Piece stand = ride.Put(RocketRideBase);
        Piece rocking = ride.AddGroup("Rocking", 0, -66);
        Piece locomotive = rocking.AddGroup("Locomotive");
        Holder seat = locomotive.AddSeat(33, -98, width: 200);
        locomotive.Put(Icons.Locomotive, 0, 4).ScaledToHeight(172);

        Switch running = ride.AddRideSwitch(); // goes off by itself after a while
        running.Rocks(rocking, degrees: 6, seconds: 0.4f);
        running.Loops(Sounds.Toy.Clockwork).Streams(Puff.Steam, -92, -246);
        running.TurnedOn.Sounds(Sounds.Toy.Train);
        seat.GivenByFinger.TurnsOn(running);
        seat.ThingLeft.TurnsOff(running);
        ride.Pressed().Wobbles(stand).TurnsOn(running);
        return seat;
    }
}
