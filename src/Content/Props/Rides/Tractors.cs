using static Content.Pictures.Farm;

namespace Content.Rides;

/// <summary>A tractor with a trailer: started, it chugs a little way along the meadow and back, with all who sit on it.</summary>
public static class Tractors
{
    private const float TRAILER = -340; // pixels
    private const float WAY = 240; // pixels
    private const float A_WAY = 3.6f; // seconds

    /// <param name="x">Of the tractor; the trailer stands to its left.</param>
    public static (Holder Driver, Holder Passenger, Holder Load) AddTractor(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Tractor", x, y);
        Piece team = stand.Thing("Team");

        Piece cart = team.Thing("Trailer", TRAILER).Shadow(160, 10).Layers(CartBack);
        Holder passenger = cart.Seat(-72, -100);
        Holder load = cart.Container(52, -84, 140);
        load.HidingPlace(0, -16);
        Piece boards = cart.Put(CartFront);
        boards.Pressed().Wobbles(cart).Sounds(Sounds.Tap.Wood);

        Piece tractor = team.Thing("Engine").Shadow(180, 12).Layers(TractorBack);
        Switch steaming = tractor.Switch().Streams(Puff.Smoke, 92, -246); // behind the driver's face, past which it blows
        Holder driver = tractor.Seat(-64, -142);
        Piece body = tractor.Put(TractorFront);
        tractor.Shelf(20, 150, -165);
        tractor.AtNight().Shows(tractor.Put(TractorLight, 150, -128).Glowing().IgnoredByFingers().OfLight(0.7f));

        Switch driving = stand.Switch();
        Switch away = stand.Switch().Runs(Motions.Slide(team, Board.Offset(WAY, 0), A_WAY, EaseType.EaseInOut));
        driving.TurnedOn.TurnsOn(away).After(A_WAY + 0.2f).TurnsOff(away);
        driving.Lasts(2 * A_WAY + 0.3f);
        driving.Loops(Sounds.Farm.Tractor);
        driving.Drives(steaming);

        foreach ((Piece wheel, float seconds) in new[]
        {
            (tractor.Put(TractorWheelLarge, -72, -66), 1.6f), (tractor.Put(TractorWheelSmall, 108, -38), 0.9f),
            (cart.Put(CartWheel, -72, -34), 0.8f), (cart.Put(CartWheel, 72, -34), 0.8f),
        })
            driving.Spins(wheel, seconds);

        body.TouchArea(60, -100, 200, 110).HoldsRoomStill()
            .Pressed().Sounds(Sounds.Vehicle.Start).Shakes(body, degrees: 1.5f).TurnsOn(driving);
        tractor.Thing("Horn", 8, -190).TouchArea(0, 0, 70, 80).Pressed().Sounds(Sounds.Vehicle.TruckHorn).Puffs(Puff.Notes, 20, -20);
        return (driver, passenger, load);
    }
}
