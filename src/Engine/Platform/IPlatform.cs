namespace Engine;

public enum PlatformKind { Other, Android }

public enum ScreenOrientation { LandscapeLeft, LandscapeRight, Portrait, PortraitUpsideDown }

/// <summary>How the device can reach the internet: not at all, through a phone network, or through a local one such as Wi-Fi.</summary>
public enum Reachability { None, Carrier, Local }

/// <summary>
/// Everything that the game can learn from the device, or ask of it. The running game's platform is <see cref="Platform.Current"/>. A
/// computer has a <see cref="LocalPlatform"/>; tests have their own.
/// </summary>
public interface IPlatform
{
    // Files

    IFileSystem Files { get; }

    /// <summary>The folders of the game that is running.</summary>
    AppFolders Folders { get; }

    /// <summary>The whole megabytes that are left on the disk with the saves.</summary>
    int FreeMegabytes { get; }

    // This game, and the other apps of its family

    /// <summary>The name of the app that is running.</summary>
    string AppIdentifier { get; }

    string AppVersion { get; }

    /// <summary>Whether this is a version for developers, which gets its web files from another address.</summary>
    bool IsDevelopment { get; }

    /// <summary>Whether another app of the family has started this one through <see cref="OpenApp"/>, and not the player.</summary>
    bool WasOpenedByOtherApp => false;

    /// <summary>The apps of the family that can be opened on this device, including this one. Null if the device doesn't tell.</summary>
    IReadOnlyCollection<string>? InstalledApps { get; }

    /// <summary>Whether an app is installed, or null if the device doesn't tell.</summary>
    bool? IsAppInstalled(string identifier) => InstalledApps?.Contains(identifier);

    /// <summary>Returns the folders of an app of the family.</summary>
    AppFolders FoldersOf(string identifier);

    /// <summary>
    /// Opens another app in place of this one. This app goes on until the other one is about to be shown, and is then paused.
    /// </summary>
    /// <returns>False if the other app can't be opened. The log then says so.</returns>
    bool OpenApp(string identifier);

    // The device

    PlatformKind Kind { get; }

    /// <summary>The name and version of the operating system.</summary>
    string SystemVersion { get; }

    /// <summary>The API level of Android, or -1 on other systems.</summary>
    int AndroidLevel { get; }

    /// <summary>A random text that stays the same for as long as the game is installed.</summary>
    string DeviceId { get; }

    SystemLanguage Language { get; }

    /// <summary>The memory that the game could use at most, whether it is free or not.</summary>
    int MemoryMegabytes { get; }

    int ProcessorCount { get; }

    ScreenOrientation Orientation { get; }

    /// <summary>After how many seconds without a touch the screen goes dark, or <see cref="Platform.NEVER_SLEEP"/>.</summary>
    int SleepTimeout { get; set; }

    // The internet

    Reachability Reachability { get; }

    event Action? ReachabilityChanged;

    IWebTransport Web { get; }

    /// <summary>
    /// Shows a page in the player's browser. To be called only by <see cref="Platform.OpenUrl"/>, which first checks the address.
    /// </summary>
    void Browse(Uri page);

    // Services

    IAnalytics Analytics { get; }

    IReviews Reviews { get; }

    IAdService Ads { get; }

    // The end of the game

    /// <summary>Whether the program should end the game. It looks after each frame.</summary>
    bool IsQuitRequested { get; }

    /// <summary>Asks the program to end the game after this frame. Before that, the game is paused, which also saves it.</summary>
    void Quit();

    /// <summary>Why the game couldn't go on, if <see cref="Abort"/> was called. Otherwise null.</summary>
    string? Failure { get; }

    /// <summary>Ends the game, as <see cref="Quit"/> does, because it can't go on.</summary>
    /// <param name="reason">One line that tells the player what to do.</param>
    void Abort(string reason);
}
