namespace Content;

public static class GameContent
{
    /// <summary>The whole game, for a window or a test to run.</summary>
    public static GameSetup Setup { get; } = new()
    {
        Assemblies = [typeof(RoomSlide).Assembly],
        Scenes = [LivingRoom.Scene],
        Assets = Asset.AllIn(typeof(GameContent).Assembly),
    };
}
