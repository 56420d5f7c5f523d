using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A desktop computer. What it lacks of a tablet has a fixed answer, or one that can be switched by hand.</summary>
/// <param name="home">The folders of the <see cref="DEFAULT_APP"/>, below which its sisters have theirs.</param>
public sealed class LocalPlatform(AppFolders home) : IPlatform
{
    public const string DEFAULT_APP = "talloway.home";

    private const string DEVICE_ID_KEY = "Engine.DeviceId";
    private const int BYTES_IN_MEGABYTE = 1 << 20;
    private const int ANDROID_LEVEL = 30;

    private volatile bool _isQuitRequested; // a signal asks from another thread

    public IFileSystem Files { get; } = new LocalFileSystem();

    public AppFolders Folders => field ??= FoldersOf(AppIdentifier);

    public SystemLanguage Language { get; init; } = SystemLanguages.OfThisComputer;

    public string AppIdentifier { get; init; } = DEFAULT_APP;

    public bool WasOpenedByOtherApp { get; init; }

    public string AppVersion => typeof(LocalPlatform).Assembly.GetName().Version!.ToString(3);

    public string SystemVersion => RuntimeInformation.OSDescription;

    /// <summary>A tablet's, for only there do the apps of a family know each other.</summary>
    public PlatformKind Kind { get; set; } = PlatformKind.Android;

    public bool IsDevelopment { get; init; }

    /// <summary>Made up at first use: it tells nothing about the computer.</summary>
    public string DeviceId
    {
        get
        {
            if (!Preferences.Has(DEVICE_ID_KEY)) Preferences.SetText(DEVICE_ID_KEY, Guid.NewGuid().ToString("N"));
            return Preferences.GetText(DEVICE_ID_KEY);
        }
    }

    public int FreeMegabytes
    {
        get
        {
            try
            {
                return Megabytes(new DriveInfo(Folders.Root).AvailableFreeSpace);
            }
            catch (Exception error) when (error is IOException or ArgumentException or UnauthorizedAccessException)
            {
                return int.MaxValue; // a network share does not tell, which is no reason to call it full
            }
        }
    }

    public int MemoryMegabytes => Megabytes(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes);

    public int ProcessorCount => Environment.ProcessorCount;

    public int AndroidLevel => Kind == PlatformKind.Android ? ANDROID_LEVEL : -1;

    public ScreenOrientation Orientation => ScreenOrientation.LandscapeLeft;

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
    } = Reachability.None; // until it is given a host

    /// <summary>The URL or the folder of the game's own host. The device counts as offline while that does not answer.</summary>
    public string? Host
    {
        init
        {
            if (value is null) return;
            var watch = new HostWatch(new WebTransport(value));
            watch.HostChecked += answers => Reachability = answers ? Reachability.Local : Reachability.None;
            Web = watch;
            Reachability = Reachability.Local;
        }
    }

    public IWebTransport Web { get; init; } = new WebTransport();

    public int SleepTimeout { get; set; }

    public bool IsQuitRequested => _isQuitRequested;

    public string? Failure { get; private set; }

    public IReadOnlyCollection<string>? InstalledApps { get; set; }

    /// <summary>How <see cref="OpenApp"/> does it; without this it cannot.</summary>
    public Func<string, bool>? AppOpener { get; set; }

    public LocalAnalytics Analytics => field ??= new LocalAnalytics(
        Files, $"{Folders.PersistentData}/analytics.jsonl", isOnline: () => Reachability != Reachability.None);

    public LocalReviews Reviews { get; } = new();

    public LocalAds Ads { get; } = new();

    IAnalytics IPlatform.Analytics => Analytics;

    IReviews IPlatform.Reviews => Reviews;

    IAdService IPlatform.Ads => Ads;

    /// <summary>A web page was shown in the player's browser.</summary>
    public event Action<Uri>? PageOpened;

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

    private static int Megabytes(long bytes) => (int)Math.Min(bytes / BYTES_IN_MEGABYTE, int.MaxValue);
}
