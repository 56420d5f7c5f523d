using static Content.Pictures.Roof;

namespace Content.Ways;

/// <summary>A house front with dirty windows, and the platform on ropes from which they are cleaned.</summary>
public static class WindowCleaners
{
    private const float BEAM = -580; // pixels
    private const float LEVER_X = 312; // pixels
    private const float ROPE_X = 196; // pixels
    private const float ROPE = 100; // pixels
    private const float HIGHEST = -250;
    private const float LOWEST = -10;
    private const float LEVER_TILT = 45; // degrees either way
    private const float STAYS_CLEAN = 90; // seconds

    private static readonly (float X, float Y)[] _windows = [(-156, -350), (0, -350), (156, -350), (-156, -90), (0, -90), (156, -90)];

    /// <summary>Gives the middle of three places on the platform, for whoever cleans, and its boards, for their tools.</summary>
    public static (Holder Cleaner, Surface Boards) AddWindowCleaner(this Stage room, float x, float y)
    {
        Piece house = room.Stand("House front", x, y, shadow: 262).Layers(Facade).Knocks(Sounds.Door.Knock);
        foreach ((float X, float Y) at in _windows) house.AddWindow(at.X, at.Y);

        Piece ropes = house.Thing("Ropes", 0, BEAM);
        foreach (float side in new float[] { -ROPE_X, ROPE_X }) ropes.Put(PlatformRope, side);
        house.Put(PlatformBeam, 0, BEAM);
        ropes.Scaled(1, (HIGHEST - BEAM) / ROPE);

        Piece platform = house.Thing("Platform", 0, HIGHEST).Layers(PlatformBack);
        foreach (int side in new int[] { -1, 1 }) platform.PlaceFor(side * 130);
        Holder cleaner = platform.PlaceFor(0);
        Surface boards = platform.Shelf(-190, 190, -4); // their tools lie before their feet
        platform.Put(PlatformFront);

        Piece stand = room.Stand("Lever", x + LEVER_X, y + 10, shadow: 36).Layers(LeverStand);
        Piece lever = stand.Thing("Handle", 0, -150).Layers(LeverShort).Turned(LEVER_TILT);
        stand.TouchArea(0, -150, 130, 170).HoldsRoomStill().Pressed().Sounds(Sounds.Switch.Knob).CountsAsTap();

        StreetWindowCleanerElevator winch = stand.Add<StreetWindowCleanerElevator>();
        winch.leverClickable = stand.Clickable;
        winch.leverToRotate = lever.Transform;
        winch.verticalTarget = platform.Transform;
        winch.ropeToScale = ropes.Transform;
        winch.verticalGlobalLimit = new Vector2(Board.Point(0, y + LOWEST).Y, Board.Point(0, y + HIGHEST).Y);
        winch.movingTargetAudiClip = Sounds.Lifts.Ropes;
        return (cleaner, boards);
    }

    private static Holder PlaceFor(this Piece platform, float x) =>
        platform.Footing(x, -4).Taking(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);

    private static void AddWindow(this Piece house, float x, float y)
    {
        Piece window = house.Thing("Window", x, y).Glowing(0.55f);
        Piece mud = window.Put(WindowDirty);
        Piece clean = window.Put(WindowClean);
        Piece foam = window.Put(WindowSoapy);
        Switch dirt = window.DirtWithin(Board.Box(0, -80, 130, 170), isDirty: true).Shows(mud).Hides(clean);
        dirt.TurnedOff.Flashes(foam, seconds: 1.2f).After(STAYS_CLEAN).TurnsOn(dirt);
        window.AtNight().Shows(window.Light(0, -80, size: 0.6f));
        window.Pressed().Wobbles(mud).Wobbles(clean).Sounds(Sounds.Toy.Squeak);
    }
}
