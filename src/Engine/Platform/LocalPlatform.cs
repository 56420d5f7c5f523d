using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The platform of a computer. It stands in for a tablet: some properties have fixed values, and others can be changed by developers and
/// tests.
/// </summary>
/// <param name="home">The folders of the <see cref="DEFAULT_APP"/>. Those of the family's other apps lie inside them.</param>
public sealed class LocalPlatform(AppFolders home) : IPlatform
{
    /// <summary>The app that is played if no other one is chosen.</summary>
    public const string DEFAULT_APP = "talloway.home";

    private const string DEVICE_ID_KEY = "Engine.DeviceId"; // in the preferences
    private const int BYTES_PER_MEGABYTE = 1 << 20;
    private const int ANDROID_API_LEVEL = 30; // that of Android 11

    private volatile bool _isQuitRequested; // volatile because a signal to end the program arrives on another thread

    // Files

    public IFileSystem Files { get; } = new LocalFileSystem();

    public AppFolders Folders => field ??= FoldersOf(AppIdentifier);

    public int FreeMegabytes
    {
        get
        {
            try
            {
                return ToMegabytes(new DriveInfo(Folders.Root).AvailableFreeSpace);
            }
            catch (Exception error) when (error is IOException or ArgumentException or UnauthorizedAccessException)
            {
                return int.MaxValue; // a network share may not tell, and shouldn't count as full for that
            }
        }
    }

    // This game, and the other apps of its family

    public string AppIdentifier { get; init; } = DEFAULT_APP;

    public string AppVersion => typeof(LocalPlatform).Assembly.GetName().Version!.ToString(3);

    public bool IsDevelopment { get; init; }

    public bool WasOpenedByOtherApp { get; init; }

    public IReadOnlyCollection<string>? InstalledApps { get; set; }

    /// <summary>What <see cref="OpenApp"/> calls. It returns whether the app was opened. If it is null, no app can be opened.</summary>
    public Func<string, bool>? AppOpener { get; set; }

    // The device

    /// <summary>Android, so that the game looks for the other apps of its family. It does so only on a tablet.</summary>
    public PlatformKind Kind { get; set; } = PlatformKind.Android;

    public string SystemVersion => RuntimeInformation.OSDescription;

    public int AndroidLevel => Kind == PlatformKind.Android ? ANDROID_API_LEVEL : -1;

    /// <summary>A random number, made at first use, which tells nothing about the computer.</summary>
    public string DeviceId
    {
        get
        {
            if (!Preferences.Has(DEVICE_ID_KEY)) Preferences.SetText(DEVICE_ID_KEY, Guid.NewGuid().ToString("N"));
            return Preferences.GetText(DEVICE_ID_KEY);
        }
    }

    public SystemLanguage Language { get; init; } = SystemLanguages.OfThisComputer;

    public int MemoryMegabytes => ToMegabytes(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes);

    public int ProcessorCount => Environment.ProcessorCount;

    public ScreenOrientation Orientation => ScreenOrientation.LandscapeLeft;

    /// <summary>Has no effect: the computer itself decides when its screen goes dark.</summary>
    public int SleepTimeout { get; set; }

    // The internet

    public event Action? ReachabilityChanged;

    public Reachability Reachability
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ReachabilityChanged?.Invoke();
        }
    } = Reachability.None; // without a host, the game counts as offline

    /// <summary>Fetches the game's web files. <see cref="Host"/> sets this as well, so give only one of the two.</summary>
    public IWebTransport Web { get; init; } = new WebTransport();

    /// <summary>
    /// The web address or the folder of the game's own host, or null for none. The game counts as online while the host answers.
    /// </summary>
    public string? Host
    {
        init
        {
            if (value is null) return;
            var watch = new HostWatch(new WebTransport(value));
            watch.HostChecked += isAnswering => Reachability = isAnswering ? Reachability.Local : Reachability.None;
            Web = watch;
            Reachability = Reachability.Local; // until a request fails
        }
    }

    /// <summary>A web page is about to be shown in the player's browser.</summary>
    public event Action<Uri>? PageOpened;

    // Services

    public LocalAnalytics Analytics => field ??= new LocalAnalytics(
        Files, $"{Folders.PersistentData}/analytics.jsonl", isOnline: () => Reachability != Reachability.None);

    public LocalReviews Reviews { get; } = new();

    public LocalAds Ads { get; } = new();

    IAnalytics IPlatform.Analytics => Analytics;

    IReviews IPlatform.Reviews => Reviews;

    IAdService IPlatform.Ads => Ads;

    // The end of the game

    public bool IsQuitRequested => _isQuitRequested;

    public string? Failure { get; private set; }

    public AppFolders FoldersOf(string identifier) =>
        identifier == DEFAULT_APP ? home : new AppFolders($"{home.Root}/family/{identifier}");

    public bool OpenApp(string identifier)
    {
        if (AppOpener?.Invoke(identifier) == true) return true;
        Log.Warning($"The app '{identifier}' cannot be opened.");
        return false;
    }

    public void Browse(Uri page)
    {
        PageOpened?.Invoke(page);
        Browser.Open(page);
    }

    public void Quit() => _isQuitRequested = true;

    public void Abort(string reason)
    {
        Failure = reason;
        _isQuitRequested = true;
    }

    private static int ToMegabytes(long bytes) => (int)Math.Min(bytes / BYTES_PER_MEGABYTE, int.MaxValue);
}
