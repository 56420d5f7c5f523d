using static Content.Pictures.Roof;

namespace Content.Ways;

/// <summary>
/// A house front with dirty windows, and a platform on ropes from which people clean them. A lever beside the house moves the platform up
/// and down.
/// </summary>
public static class WindowCleaners
{
    private const float BEAM_Y = -580; // the ropes hang from the beam
    private const float ROPE_X = 196;
    private const float ROPE_PICTURE_LENGTH = 100; // pixels
    private const float HIGHEST_PLATFORM_Y = -250;
    private const float LOWEST_PLATFORM_Y = -10;
    private const float LEVER_X = 312;
    private const float LEVER_ANGLE = 45; // degrees to either side
    private const float CLEAN_SECONDS = 90; // until a window is dirty again

    private static readonly (float X, float Y)[] _windows = [(-156, -350), (0, -350), (156, -350), (-156, -90), (0, -90), (156, -90)];

    /// <returns>
    /// The middle one of three places on the platform, for a window cleaner, and the platform's boards, for the tools.
    /// </returns>
    public static (Holder Cleaner, Surface Boards) AddWindowCleaner(this Stage room, float x, float y)
    {
        Piece house = room.AddFurniture("House front", x, y, shadowRadius: 262).Layers(Facade).WobblesWhenTapped(Sounds.Door.Knock);
        foreach ((float windowX, float windowY) in _windows) house.AddWindow(windowX, windowY);

        Piece ropes = house.AddGroup("Ropes", 0, BEAM_Y);
        ropes.Put(PlatformRope, -ROPE_X);
        ropes.Put(PlatformRope, ROPE_X);
        house.Put(PlatformBeam, 0, BEAM_Y);
        ropes.Scaled(1, (HIGHEST_PLATFORM_Y - BEAM_Y) / ROPE_PICTURE_LENGTH);

        Piece platform = house.AddGroup("Platform", 0, HIGHEST_PLATFORM_Y).Layers(PlatformBack);
        platform.AddStandingPlace(-130);
        platform.AddStandingPlace(130);
        Holder cleaner = platform.AddStandingPlace(0);
        // added after the people, so that tools lie in front of their feet
        Surface boards = platform.AddShelf(left: -190, right: 190, y: -4);
        platform.Put(PlatformFront);

        Piece stand = room.AddFurniture("Lever", x + LEVER_X, y + 10, shadowRadius: 36).Layers(LeverStand);
        Piece lever = stand.AddGroup("Handle", 0, -150).Layers(LeverShort).Turned(LEVER_ANGLE);
        stand.TouchArea(0, -150, width: 130, height: 170).KeepsRoomFromSliding().Pressed().Sounds(Sounds.Switch.Knob).CountsAsTap();

        StreetWindowCleanerElevator winch = stand.Add<StreetWindowCleanerElevator>();
        winch.leverClickable = stand.Clickable;
        winch.leverToRotate = lever.Transform;
        winch.verticalTarget = platform.Transform;
        winch.ropeToScale = ropes.Transform;
        winch.verticalGlobalLimit = new Vector2(Board.Point(0, y + LOWEST_PLATFORM_Y).Y, Board.Point(0, y + HIGHEST_PLATFORM_Y).Y);
        winch.movingTargetAudiClip = Sounds.Lifts.Ropes;
        return (cleaner, boards);
    }

    /// <summary>Adds a place where one person or pet stands on the platform.</summary>
    private static Holder AddStandingPlace(this Piece platform, float x) =>
        platform.AddFoothold(x, -4).TakesOnly(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);

    private static void AddWindow(this Piece house, float x, float y)
    {
        Piece window = house.AddGroup("Window", x, y).Glowing(amount: 0.55f);
        Piece mud = window.Put(WindowDirty);
        Piece clean = window.Put(WindowClean);
        Piece foam = window.Put(WindowSoapy);
        Switch dirt = window.DirtWithin(Board.Box(0, -80, width: 130, height: 170), isDirty: true).Shows(mud).Hides(clean);
        dirt.TurnedOff.ShowsBriefly(foam, seconds: 1.2f).After(CLEAN_SECONDS).TurnsOn(dirt);
        window.AtNight().Shows(window.AddLight(0, -80, size: 0.6f));
        window.Pressed().Wobbles(mud).Wobbles(clean).Sounds(Sounds.Toy.Squeak);
    }
}
