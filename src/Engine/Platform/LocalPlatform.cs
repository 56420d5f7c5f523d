using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A desktop computer. What it lacks of a tablet has a fixed answer, or one that can be switched by hand.</summary>
public sealed class LocalPlatform(AppFolders folders) : IPlatform
{
    public const string DEFAULT_APP = "talloway.home";

    private const string DEVICE_ID_KEY = "Engine.DeviceId";
    private const int BYTES_IN_MEGABYTE = 1 << 20, ANDROID_LEVEL = 30;

    private volatile bool _isQuitRequested; // a signal asks from another thread

    public IFileSystem Files { get; } = new LocalFileSystem();

    public AppFolders Folders => folders;

    public SystemLanguage Language { get; init; } = SystemLanguages.OfThisComputer;

    public string AppIdentifier { get; init; } = DEFAULT_APP;

    public string AppVersion => typeof(LocalPlatform).Assembly.GetName().Version!.ToString(3);

    public string SystemVersion => RuntimeInformation.OSDescription;

    public PlatformKind Kind { get; init; }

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
                return Megabytes(new DriveInfo(folders.Root).AvailableFreeSpace);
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

    public Reachability Reachability { get; set; } = Reachability.Local;

    public int SleepTimeout { get; set; }

    public bool IsQuitRequested => _isQuitRequested;

    public string? Failure { get; private set; }

    public bool? IsAppInstalled(string identifier) => null;

    public void Quit() => _isQuitRequested = true;

    public void Abort(string reason) => (Failure, _isQuitRequested) = (reason, true);

    private static int Megabytes(long bytes) => (int)Math.Min(bytes / BYTES_IN_MEGABYTE, int.MaxValue);
}
