namespace Engine;

/// <summary>The game's one door to the world outside. Time comes in beside it, through <see cref="Time"/>.</summary>
public static class Platform
{
    public const int NEVER_SLEEP = -1;

    public static IPlatform Current => Game.Current?.Setup.Platform
        ?? throw new InvalidOperationException("No game with a platform is running. Give it one in GameSetup.Platform.");

    /// <summary>
    /// Shows a web page in the player's browser. Addresses come from documents of the host, and a desktop would also start
    /// programs by them: whatever is no absolute web address, such as a store's own link, is only logged.
    /// </summary>
    public static void OpenUrl(string? url)
    {
        if (url is not null && WebTransport.IsWebAddress(url)) Current.Browse(new Uri(url));
        else Log.Warning($"'{url}' is no web address, and is not opened.");
    }
}
