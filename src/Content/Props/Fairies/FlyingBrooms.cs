using Content.Rides;
using static Content.Pictures.WitchKitchen;

namespace Content.Fairies;

/// <summary>A broom that waits in the air for somebody, and flies to and fro with them.</summary>
public static class FlyingBrooms
{
    private const float ABOVE_FLOOR = 180; // pixels
    private const float WAY = 1.5f; // seconds

    private static readonly Puff _dust =
        new("Broom's dust", new(BroomDust) { Count = 1, Size = 0.6f, Speed = 0.4f, Seconds = 0.8f, Fan = 60 });

    /// <summary>Adds it by the point at which somebody sits.</summary>
    public static Holder AddFlyingBroom(this Stage room, float x, float y)
    {
        Piece place = room.Stand("Flying broom", x, y + ABOVE_FLOOR);
        Piece path = place.Thing("Path", 0, -ABOVE_FLOOR);
        Piece broom = path.Thing("Broom");
        broom.Put(BroomFlying, 40, 8);
        Holder saddle = broom.Seat(0, 0, width: 170);
        place.Always().Sways(broom, degrees: 2.5f, seconds: 3);

        Switch flying = place.Ride().Alternates(
            there: Motions.Slide(path, Board.Offset(-110, -70), WAY, EaseType.EaseInOut),
            back: Motions.Slide(path, Board.Offset(50, -30), WAY, EaseType.EaseInOut));
        Piece trail = broom.Thing("Trail", 170, 16);
        _dust.StreamFrom(trail, perSecond: 5).autoPlay = true;
        flying.Shows(trail);
        saddle.Given.TurnsOn(flying).Sounds(Sounds.Witch.Broom);
        saddle.Emptied.TurnsOff(flying);
        broom.TouchArea(90, 10, 200, 90).Pressed().Wobbles().TurnsOn(flying).Sounds(Sounds.Witch.Broom);
        return saddle;
    }
}
