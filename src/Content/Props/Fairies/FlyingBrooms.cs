using Content.Rides;
using static Content.Pictures.WitchKitchen;

namespace Content.Fairies;

/// <summary>A broom that hovers in the air. With somebody on it, or at a touch, it flies to and fro for a while.</summary>
public static class FlyingBrooms
{
    private const float HOVER_HEIGHT = 180; // pixels above the floor
    private const float FLIGHT_SECONDS = 1.5f; // each way

    private static readonly Puff _dust =
        new("Broom's dust", new(BroomDust) { Count = 1, Size = 0.6f, Speed = 0.4f, Seconds = 0.8f, SpreadDegrees = 60 });

    /// <summary>Adds the broom, with the rider's hips at this position.</summary>
    /// <returns>The holder for the rider.</returns>
    public static Holder AddFlyingBroom(this Stage room, float x, float y)
    {
        Piece place = room.AddFurniture("Flying broom", x, y + HOVER_HEIGHT); // the floor below the broom, by which it is sorted
        Piece path = place.AddGroup("Path", 0, -HOVER_HEIGHT); // moves to and fro
        Piece broom = path.AddGroup("Broom"); // sways all the time, also while its path moves
        broom.Put(BroomFlying, 40, 8); // the rider sits on its front half
        Holder rider = broom.AddSeat(0, 0, width: 170);
        place.Always().Sways(broom, degrees: 2.5f, seconds: 3);

        // Both ends of the flight count from where the broom hovers at rest. It returns there when nobody rides it any more.
        Switch flying = place.AddRideSwitch().Alternates(
            there: Motions.Slide(path, Board.Offset(-110, -70), FLIGHT_SECONDS, EaseType.EaseInOut),
            back: Motions.Slide(path, Board.Offset(50, -30), FLIGHT_SECONDS, EaseType.EaseInOut));

        // The dust streams all the time, but is shown only during a flight.
        Piece trail = broom.AddGroup("Trail", 170, 16);
        _dust.StreamFrom(trail, perSecond: 5).autoPlay = true;
        flying.Shows(trail);
        rider.GivenByFinger.TurnsOn(flying).Sounds(Sounds.Witch.Broom);
        rider.ThingLeft.TurnsOff(flying);
        broom.TouchArea(90, 10, width: 200, height: 90).Pressed().Wobbles().TurnsOn(flying).Sounds(Sounds.Witch.Broom);
        return rider;
    }
}
