namespace Engine;

/// <summary>The game's one door to the world outside. Time comes in beside it, through <see cref="Time"/>.</summary>
public static class Platform
{
    public const int NEVER_SLEEP = -1;

    public static IPlatform Current => Game.Current?.Setup.Platform
        ?? throw new InvalidOperationException("No game with a platform is running. Give it one in GameSetup.Platform.");
}
