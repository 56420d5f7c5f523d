using static Content.Pictures.Farm;

namespace Content.Rides;

/// <summary>A tractor with a trailer. When it is started, it drives a little way along the meadow and back, with everybody on it.</summary>
public static class Tractors
{
    private const float TRAILER_X = -340; // pixels from the tractor
    private const float DRIVE_LENGTH = 240; // pixels
    private const float DRIVE_SECONDS = 3.6f; // in one direction
    private const float SECONDS_AT_FAR_END = 0.2f;
    private const float WHOLE_DRIVE_SECONDS = 2 * DRIVE_SECONDS + 0.3f; // a little longer than the way there, the stop and the way back

    /// <summary>Adds a tractor with a trailer to its left. The position is that of the tractor.</summary>
    /// <returns>The driver's seat, a seat in the trailer, and the room for things in the trailer.</returns>
    public static (Holder Driver, Holder Passenger, Holder Load) AddTractor(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Tractor", x, y);
        Piece team = stand.AddGroup("Team"); // the tractor and its trailer, which move together

        Piece trailer = team.AddGroup("Trailer", TRAILER_X).CastsShadow(radiusX: 160, radiusY: 10).Layers(CartBack);
        Holder passenger = trailer.AddSeat(-72, -100);
        Holder load = trailer.AddContainer(52, -84, width: 140);
        load.AddHidingPlaceAmongThings(0, -16);
        Piece boards = trailer.Put(CartFront);
        boards.Pressed().Wobbles(trailer).Sounds(Sounds.Tap.Wood);

        Piece tractor = team.AddGroup("Engine").CastsShadow(radiusX: 180, radiusY: 12).Layers(TractorBack);
        Switch smoking = tractor.AddSwitch().Streams(Puff.Smoke, 92, -246); // comes before the driver, so that the smoke is behind their face
        Holder driver = tractor.AddSeat(-64, -142);
        Piece body = tractor.Put(TractorFront);
        tractor.AddShelf(left: 20, right: 150, y: -165);
        tractor.AtNight().Shows(tractor.Put(TractorLight, 150, -128).Glowing().IgnoredByFingers().MadeOfLight(strength: 0.7f));

        Switch driving = stand.AddDrive(team);
        driving.AlsoSwitches(smoking);
        AddWheels(tractor, trailer, driving);

        Moment started = body.TouchArea(60, -100, width: 200, height: 110).Pulled();
        started.Sounds(Sounds.Vehicle.Start).Shakes(body, degrees: 1.5f).TurnsOn(driving);
        Piece horn = tractor.AddGroup("Horn", 8, -190).TouchArea(0, 0, width: 70, height: 80);
        horn.Pressed().Sounds(Sounds.Vehicle.TruckHorn).Puffs(Puff.Notes, 20, -20);
        return (driver, passenger, load);
    }

    /// <summary>Adds the wheels, which turn during a drive. Small wheels turn faster than large ones.</summary>
    private static void AddWheels(Piece tractor, Piece trailer, Switch driving)
    {
        Piece largeWheel = tractor.Put(TractorWheelLarge, -72, -66);
        Piece smallWheel = tractor.Put(TractorWheelSmall, 108, -38);
        Piece leftTrailerWheel = trailer.Put(CartWheel, -72, -34);
        Piece rightTrailerWheel = trailer.Put(CartWheel, 72, -34);
        driving.Spins(largeWheel, secondsPerTurn: 1.6f);
        driving.Spins(smallWheel, secondsPerTurn: 0.9f);
        driving.Spins(leftTrailerWheel, secondsPerTurn: 0.8f);
        driving.Spins(rightTrailerWheel, secondsPerTurn: 0.8f);
    }

    /// <summary>Lets the tractor and its trailer drive to the right and back.</summary>
    /// <returns>A switch that starts the drive. It goes off by itself at the end.</returns>
    private static Switch AddDrive(this Piece stand, Piece team)
    {
        Switch driving = stand.AddSwitch();
        Switch isAway = stand.AddSwitch().Runs(Motions.Slide(team, Board.Offset(DRIVE_LENGTH, 0), DRIVE_SECONDS, EaseType.EaseInOut));
        driving.TurnedOn.TurnsOn(isAway).After(DRIVE_SECONDS + SECONDS_AT_FAR_END).TurnsOff(isAway);
        driving.TurnsOffAfter(WHOLE_DRIVE_SECONDS);
        driving.Loops(Sounds.Farm.Tractor);
        return driving;
    }
}
