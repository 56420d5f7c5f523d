namespace Content;

/// <summary>All that makes this game of the framework: its rooms, scenes and assets.</summary>
public static class GameContent
{
    private static readonly IReadOnlyList<Asset> _assets = Asset.AllIn(typeof(GameContent).Assembly);

    /// <summary>Every room of the game, the main menu too.</summary>
    public static IReadOnlyList<RoomDefinition> Rooms { get; } = [.. _assets.OfType<RoomDefinition>().OrderBy(room => room.Name)];

    /// <summary>The whole game, for a window or a test to run.</summary>
    public static GameSetup Setup { get; } = GoingOnTo(null);

    /// <summary>The same game, but it goes on from the main menu to a room by itself.</summary>
    public static GameSetup GoingOnTo(RoomDefinition? room) => new()
    {
        Assemblies = [typeof(ManagerRunner).Assembly],
        Scenes = [StartupScene.Scene, MainScene.GoingOnTo(room), .. Rooms.SelectMany(each => each.Scenes)],
        Assets = _assets,
    };
}
