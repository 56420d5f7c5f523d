namespace Engine;

public enum PlatformKind { Other, Android }

public enum ScreenOrientation { LandscapeLeft, LandscapeRight, Portrait, PortraitUpsideDown }

public enum Reachability { None, Carrier, Local }

/// <summary>Everything that the game knows of the world outside its process.</summary>
public interface IPlatform
{
    IFileSystem Files { get; }
    AppFolders Folders { get; }
    SystemLanguage Language { get; }

    /// <summary>Which app of the family is being played.</summary>
    string AppIdentifier { get; }

    /// <summary>Another app has started this one to take its place, and not the player.</summary>
    bool WasOpenedByOtherApp => false;
    string AppVersion { get; }
    string SystemVersion { get; }
    PlatformKind Kind { get; }
    bool IsDevelopment { get; }
    bool IsInEditor => false;
    bool IsPlaying => true;

    /// <summary>The same in every run of one installation.</summary>
    string DeviceId { get; }

    /// <summary>Whole megabytes left where the saves are kept.</summary>
    int FreeMegabytes { get; }
    int MemoryMegabytes { get; }
    int ProcessorCount { get; }

    /// <summary>The Android API level, or -1 elsewhere.</summary>
    int AndroidLevel { get; }
    ScreenOrientation Orientation { get; }
    Reachability Reachability { get; set; }

    event Action? ReachabilityChanged;

    IWebTransport Web { get; }

    /// <summary>Seconds without a touch until the screen goes dark, or <see cref="Platform.NEVER_SLEEP"/>.</summary>
    int SleepTimeout { get; set; }

    bool IsQuitRequested { get; }

    /// <summary>The apps of the family that can be opened here, this one among them; null if the device cannot tell.</summary>
    IReadOnlyCollection<string>? InstalledApps { get; }

    /// <summary>Whether the device has that app; null if it cannot tell.</summary>
    bool? IsAppInstalled(string identifier) => InstalledApps?.Contains(identifier);

    /// <summary>Where an app of the family keeps its files.</summary>
    AppFolders FoldersOf(string identifier);

    /// <summary>
    /// Has another app take this one's place on the screen. This one plays on until the other is about to be shown, and is
    /// then paused. False, with a line in the log, if the other cannot be started.
    /// </summary>
    bool OpenApp(string identifier);

    /// <summary>
    /// Shows a page in the player's browser. Only <see cref="Platform.OpenUrl"/> calls this, for it looks at the address.
    /// </summary>
    void Browse(Uri page);

    IAnalytics Analytics { get; }
    IReviews Reviews { get; }
    IAdService Ads { get; }

    /// <summary>Asks the host to end the game after this frame; the game is paused first, and so saved.</summary>
    void Quit();

    /// <summary>Why the game could not go on, if it ended for that.</summary>
    string? Failure { get; }

    /// <summary>Quits as a failure. The reason is one line that tells the player what to do.</summary>
    void Abort(string reason);
}
