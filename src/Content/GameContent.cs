namespace Content;

/// <summary>All that makes this game of the framework: its rooms, scenes and assets.</summary>
public static class GameContent
{
    private static readonly IReadOnlyList<Asset> _assets = Asset.AllIn(typeof(GameContent).Assembly);

    /// <summary>Every room of the game, the main menu too.</summary>
    public static IReadOnlyList<RoomDefinition> Rooms { get; } = [.. RoomsIn(_assets)];

    /// <summary>The whole game, for a window or a test to run.</summary>
    public static GameSetup Setup { get; } = GoingOnTo(room: null);

    /// <summary>The same game, but it goes on from the main menu to a room by itself. That may be one that it lacks.</summary>
    public static GameSetup GoingOnTo(RoomDefinition? room)
    {
        IReadOnlyList<Asset> assets = room is null || _assets.Contains(room) ? _assets : [.. _assets, room];
        return new GameSetup
        {
            Assemblies = [typeof(ManagerRunner).Assembly],
            Scenes = [StartupScene.Scene, MainScene.Define(room), .. RoomsIn(assets).SelectMany(each => each.Scenes)],
            Assets = assets,
        };
    }

    /// <summary>The rooms of a game with these assets.</summary>
    internal static IEnumerable<RoomDefinition> RoomsIn(IEnumerable<Asset> assets) =>
        assets.OfType<RoomDefinition>().OrderBy(room => room.Name);
}
