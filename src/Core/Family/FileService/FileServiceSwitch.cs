namespace Framework.Core;

/// <summary>
/// Lets developers switch off the <see cref="FileService"/> of a game, to try what the other games do without it. All running games notice
/// this. When this game ends, the services that it has switched off come back.
/// </summary>
public static class FileServiceSwitch
{
    private static readonly HashSet<string> _turnedOff = []; // the identifiers of the games whose services this game has switched off

    public static bool IsOn(string packageName) => !Platform.Current.Files.FileExists(MarkerFileOf(Platform.Current, packageName));

    /// <param name="packageName">The identifier of the game that has the service.</param>
    public static void Turn(string packageName, bool on)
    {
        string markerFile = MarkerFileOf(Platform.Current, packageName);
        if (on)
        {
            Platform.Current.Files.DeleteFile(markerFile);
            _turnedOff.Remove(packageName);
        }
        else
        {
            Platform.Current.Files.Create(markerFile).Dispose();
            _turnedOff.Add(packageName);
        }
    }

    /// <summary>Returns the path of a file that exists while the service of a game is switched off.</summary>
    internal static string MarkerFileOf(IPlatform device, string packageName) =>
        device.FoldersOf(packageName).TemporaryCache + "/FileService.off";

    [WhenGameEnds]
    private static void TurnAllOn()
    {
        foreach (string packageName in _turnedOff.ToArray()) Guarded.Call(() => Turn(packageName, on: true));
    }
}
