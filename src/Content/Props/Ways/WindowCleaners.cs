using static Content.Pictures.Roof;

namespace Content.Ways;

/// <summary>
/// A house front with dirty windows, and a platform on ropes from which people clean them. A lever beside the house moves the platform up
/// and down.
/// </summary>
public static class WindowCleaners
{
    // Pixels from the middle of the house's foot.
    private const float BEAM_Y = -580; // the ropes hang from the beam
    private const float ROPE_X = 196; // to the left and to the right
    private const float HIGHEST_PLATFORM_Y = -250;
    private const float LOWEST_PLATFORM_Y = -10;
    private const float LEVER_X = 312;

    private const float ROPE_PICTURE_LENGTH = 100; // pixels
    private const float ROPE_STRETCH = (HIGHEST_PLATFORM_Y - BEAM_Y) / ROPE_PICTURE_LENGTH; // while the platform is highest
    private const float STANDING_SPACING = 130; // pixels between two places on the platform
    private const float LEVER_ANGLE = 45; // degrees to either side
    private const float CLEAN_SECONDS = 90; // until a window is dirty again

    /// <summary>The middle of the lower edge of each window.</summary>
    private static readonly (float X, float Y)[] _windows = [(-156, -350), (0, -350), (156, -350), (-156, -90), (0, -90), (156, -90)];

    /// <returns>
    /// The middle one of three places on the platform, for a window cleaner, and the platform's boards, for the tools.
    /// </returns>
    public static (Holder Cleaner, Surface Boards) AddWindowCleaner(this Stage room, float x, float y)
    {
        Piece house = room.AddFurniture("House front", x, y, shadowRadius: 262).Layers(Facade).WobblesWhenTapped(Sounds.Door.Knock);
        foreach ((float windowX, float windowY) in _windows) house.AddWindow(windowX, windowY);

        Piece ropes = house.AddGroup("Ropes", 0, BEAM_Y).Scaled(1, ROPE_STRETCH);
        ropes.Put(PlatformRope, -ROPE_X);
        ropes.Put(PlatformRope, ROPE_X);
        house.Put(PlatformBeam, 0, BEAM_Y);

        Piece platform = house.AddGroup("Platform", 0, HIGHEST_PLATFORM_Y).Layers(PlatformBack);
        platform.AddStandingPlace(-STANDING_SPACING);
        platform.AddStandingPlace(STANDING_SPACING);
        Holder cleaner = platform.AddStandingPlace(0);
        Surface boards = platform.AddShelf(left: -190, right: 190, y: -4); // after the people, so that tools lie in front of their feet
        platform.Put(PlatformFront);
        room.AddLever(x, y, platform, ropes);
        return (cleaner, boards);
    }

    /// <summary>Adds the lever beside the house, with the component that moves the platform. The position is that of the house.</summary>
    private static void AddLever(this Stage room, float x, float y, Piece platform, Piece ropes)
    {
        Piece stand = room.AddFurniture("Lever", x + LEVER_X, y + 10, shadowRadius: 36).Layers(LeverStand);
        Piece lever = stand.AddGroup("Handle", 0, -150).Layers(LeverShort).Turned(LEVER_ANGLE);
        stand.TouchArea(0, -150, width: 130, height: 170).KeepsRoomFromSliding().Pressed().Sounds(Sounds.Switch.Knob).CountsAsTap();

        StreetWindowCleanerElevator winch = stand.Add<StreetWindowCleanerElevator>();
        winch.leverClickable = stand.Clickable;
        winch.leverToRotate = lever.Transform;
        winch.leverRotationLimit = new Vector2(-LEVER_ANGLE, LEVER_ANGLE); // counts counter-clockwise, unlike Turned
        winch.verticalTarget = platform.Transform;
        winch.ropeToScale = ropes.Transform;

        // In the world, in units.
        float lowestY = Board.Point(0, y + LOWEST_PLATFORM_Y).Y;
        float highestY = Board.Point(0, y + HIGHEST_PLATFORM_Y).Y;
        winch.verticalGlobalLimit = new Vector2(lowestY, highestY);
        winch.movingTargetAudiClip = Sounds.Lifts.Ropes;
    }

    /// <summary>Adds a place where one person or pet stands on the platform.</summary>
    private static Holder AddStandingPlace(this Piece platform, float x) =>
        platform.AddFoothold(x, -4).TakesOnly(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);

    /// <summary>Adds a dirty window. A sponge or a brush cleans it. After a while, it is dirty again.</summary>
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
