using Content;

namespace Bench;

/// <summary>The game's own places, and the way from one to another without a door.</summary>
internal static class GamePlaces
{
    private const int MOST_TICKS = 10_000;

    // The largest last: memory is read there, and it is slid along.
    public static IReadOnlyList<PlaceDefinition> All { get; } =
        [.. GameContent.Rooms.OfType<PlaceDefinition>().OrderBy(place => place == Street.Definition)];

    public static int ObjectCount => Scenes.FindComponents<Transform>(includeInactive: true).Count;

    private static RoomManager? Rooms => ManagerRunner.Find<RoomManager>();

    /// <summary>The whole game, with its saves in that folder.</summary>
    public static GameSetup SetupSavingIn(TemporaryFolder saves)
    {
        var folders = new AppFolders(saves.Path);
        folders.Create(new LocalFileSystem());
        return GameContent.Setup with { Platform = new LocalPlatform(folders) };
    }

    public static void WaitForMenu(Action tick) => Await(MainMenu.Definition, tick);

    /// <summary>Ticks until the loading screen has gone.</summary>
    public static void GoTo(RoomDefinition room, Action tick)
    {
        Rooms!.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
        Await(room, tick);
    }

    /// <summary>Slides the room along under the camera, to its right end, and back, so many units a tick.</summary>
    public static void SlideToEndAndBack(float step, Action tick)
    {
        Transform camera = Camera.Main!.Transform;
        foreach (float direction in new[] { step, -step })
        {
            float before;
            do
            {
                before = camera.X;
                Rooms!.GameCameraController.MoveCamera(before + direction, camera.Y);
                tick();
            }
            while (camera.X != before);
        }
    }

    private static void Await(RoomDefinition room, Action tick)
    {
        for (var i = 0; i < MOST_TICKS; i++)
        {
            tick();
            if (Rooms is { IsLoadingRoom: false } rooms && rooms.CurrentRoom == room.Value) return;
        }
        throw new InvalidOperationException($"The game did not get to {room.Name}.");
    }
}
