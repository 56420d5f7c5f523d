namespace Framework.Core;

/// <summary>Ends an app's file service and brings it back, for developers who try what the other apps then do.</summary>
/// <remarks>Every running app of the family sees it. When this one ends, so does what it has switched off.</remarks>
public static class FileServiceSwitch
{
    private static readonly HashSet<string> _turnedOff = [];

    public static bool IsOn(string packageName) => !Platform.Current.Files.FileExists(MarkOf(Platform.Current, packageName));

    public static void Turn(string packageName, bool on)
    {
        string mark = MarkOf(Platform.Current, packageName);
        if (on) Platform.Current.Files.DeleteFile(mark);
        else Platform.Current.Files.Create(mark).Dispose();
        if (on) _turnedOff.Remove(packageName);
        else _turnedOff.Add(packageName);
    }

    /// <summary>The file that lies there while that app's service is off.</summary>
    internal static string MarkOf(IPlatform device, string packageName) =>
        device.FoldersOf(packageName).TemporaryCache + "/FileService.off";

    [WhenGameEnds]
    private static void TurnAllOn()
    {
        foreach (string packageName in _turnedOff.ToArray()) Guarded.Call(() => Turn(packageName, on: true));
    }
}
