namespace Engine;

/// <summary>
/// Gives all code access to what lies outside the game: files, the network, the language, other programs. Only the time comes from
/// <see cref="Time"/>. Tests run the game with a platform of their own.
/// </summary>
public static class Platform
{
    /// <summary>The value of <see cref="IPlatform.SleepTimeout"/> with which the screen never goes dark.</summary>
    public const int NEVER_SLEEP = -1;

    /// <summary>The platform of the running game.</summary>
    public static IPlatform Current => Game.Current?.Setup.Platform
        ?? throw new InvalidOperationException("No game with a platform is running. Give it one in GameSetup.Platform.");

    /// <summary>
    /// Shows a web page in the player's browser. Anything that isn't a complete web address is only logged. Addresses come from documents
    /// of the game's host, and a computer would start programs if it got the path of one.
    /// </summary>
    public static void OpenUrl(string? url)
    {
        if (url is not null && WebTransport.IsWebAddress(url)) Current.Browse(new Uri(url));
        else Log.Warning($"'{url}' is no web address, and is not opened.");
    }
}
