using System.Collections.Concurrent;

namespace Support;

/// <summary>
/// A device of which a test can set every property. Its files lie in a temporary folder, which is created once it is needed.
/// </summary>
public sealed class TestPlatform : IPlatform, IDisposable
{
    private readonly Lazy<TemporaryFolder> _root = new();
    private readonly ConcurrentDictionary<string, AppFolders> _folders = [];

    /// <summary>
    /// The disk. By default it is the real one. A test can set a disk that is full or fails, such as <see cref="TestDisk"/>.
    /// </summary>
    public IFileSystem Files { get; set; } = new LocalFileSystem();

    public AppFolders Folders => FoldersOf(AppIdentifier);

    public SystemLanguage Language { get; set; } = SystemLanguage.English;
    public string AppIdentifier { get; set; } = LocalPlatform.DEFAULT_APP;
    public bool WasOpenedByOtherApp { get; set; }
    public string AppVersion { get; set; } = "1.0.0";
    public string SystemVersion { get; set; } = "Test system";
    public PlatformKind Kind { get; set; } = PlatformKind.Android;
    public bool IsDevelopment { get; set; }
    public string DeviceId { get; set; } = "test-device";
    public int FreeMegabytes { get; set; } = 10_000;
    public int MemoryMegabytes { get; set; } = 4096;
    public int ProcessorCount { get; set; } = 4;
    public int AndroidLevel => Kind == PlatformKind.Android ? 30 : -1;
    public ScreenOrientation Orientation { get; set; }
    public event Action? ReachabilityChanged;

    /// <summary>How the device is connected. By default it is offline.</summary>
    public Reachability Reachability
    {
        get;
        set
        {
            field = value;
            ReachabilityChanged?.Invoke();
        }
    }

    public IWebTransport Web { get; set; } = new WebTransport();
    public int SleepTimeout { get; set; }
    public bool IsQuitRequested { get; private set; }

    /// <summary>Why the game has aborted, or null if it has not.</summary>
    public string? Failure { get; private set; }

    /// <summary>The other apps on the device. Null if the device can't tell which there are.</summary>
    public List<string>? InstalledApps { get; set; }

    /// <summary>Whether installed apps can be opened.</summary>
    public bool StartsApps { get; set; } = true;

    /// <summary>The apps that the game has opened.</summary>
    public List<string> OpenedApps { get; } = [];

    /// <summary>The pages that the game has opened in the browser.</summary>
    public List<string> Pages { get; } = [];

    public IAnalytics Analytics { get => field ??= new TestAnalytics(); set; }

    public IReviews Reviews { get; set; } = new LocalReviews();

    public IAdService Ads { get; set; } = new LocalAds();

    /// <inheritdoc cref="TestAnalytics.Events"/>
    public List<string> Events => ((TestAnalytics)Analytics).Events;

    IReadOnlyCollection<string>? IPlatform.InstalledApps => InstalledApps;

    public AppFolders FoldersOf(string identifier) => _folders.GetOrAdd(identifier, CreateFolders);

    public bool OpenApp(string identifier)
    {
        if (!StartsApps || InstalledApps?.Contains(identifier) != true) return false;
        OpenedApps.Add(identifier);
        return true;
    }

    public void Browse(Uri page) => Pages.Add(page.AbsoluteUri);

    public void Quit() => IsQuitRequested = true;

    public void Abort(string reason)
    {
        Failure = reason;
        IsQuitRequested = true;
    }

    public void Dispose()
    {
        if (_root.IsValueCreated) _root.Value.Dispose();
    }

    private AppFolders CreateFolders(string app)
    {
        var folders = new AppFolders(_root.Value.Path + (app == LocalPlatform.DEFAULT_APP ? "" : $"/family/{app}"));
        folders.Create(new LocalFileSystem());
        return folders;
    }
}
