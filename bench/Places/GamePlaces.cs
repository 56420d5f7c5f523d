using Content;

namespace Bench;

/// <summary>
/// Goes through the game's own places, without doors. The callers pass what runs a tick, because some of them measure it.
/// </summary>
internal static class GamePlaces
{
    private const int MOST_TICKS = 10_000; // a change of rooms that takes longer has failed

    /// <summary>All places. The street is the last, because it is the largest: there the tour reads the memory and slides along.</summary>
    public static IReadOnlyList<PlaceDefinition> All { get; } =
        [.. GameContent.Rooms.OfType<PlaceDefinition>().OrderBy(place => place == Street.Definition)];

    /// <summary>How many objects exist now, those that are switched off included.</summary>
    public static int ObjectCount => Scenes.FindComponents<Transform>(includeInactive: true).Count;

    private static RoomManager? Rooms => ManagerRunner.Find<RoomManager>();

    /// <summary>Returns the setup of the whole game, with its saves in this folder.</summary>
    public static GameSetup SetupSavingIn(TemporaryFolder saves)
    {
        var folders = new AppFolders(saves.Path);
        folders.Create(new LocalFileSystem());
        return GameContent.Setup with { Platform = new LocalPlatform(folders) };
    }

    /// <summary>Ticks until the main menu is on the screen, after the game was started.</summary>
    public static void WaitForMenu(Action tick) => WaitFor(MainMenu.Definition, tick);

    /// <summary>Goes to a room, and ticks until the loading screen has gone.</summary>
    public static void GoTo(RoomDefinition room, Action tick)
    {
        Rooms!.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
        WaitFor(room, tick);
    }

    /// <summary>Slides the view to the right end of the place, and then to the left end.</summary>
    /// <param name="speed">Units a tick.</param>
    public static void SlideToEndAndBack(float speed, Action tick)
    {
        SlideToEnd(speed, tick);
        SlideToEnd(-speed, tick);
    }

    private static void SlideToEnd(float step, Action tick)
    {
        Transform camera = Camera.Main!.Transform;
        float before;
        do
        {
            before = camera.X;
            Rooms!.GameCameraController.MoveCamera(before + step, camera.Y);
            tick();
        }
        while (camera.X != before); // at the end of the place, the camera stays where it is
    }

    private static void WaitFor(RoomDefinition room, Action tick)
    {
        for (var i = 0; i < MOST_TICKS; i++)
        {
            tick();
            if (Rooms is { IsLoadingRoom: false } rooms && rooms.CurrentRoom == room.Value) return;
        }
        throw new InvalidOperationException($"The game did not get to {room.Name}.");
    }
}
