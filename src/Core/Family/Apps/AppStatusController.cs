namespace Framework.Core;

/// <summary>
/// Stands for one game of the family. A door or a prop that leads to the game, or belongs to it, has this component to ask whether the game
/// is installed, to get its icon, and to open it.
/// </summary>
[Saved]
public class AppStatusController : Behaviour
{
    public AppInfo appInfoData = null!; // the list of all games of the family
    public int currentSelectedIndex; // the index of this game in that list
    public FrameworkEvent? Init; // the same event as OnInit, for content

    private AppIconLoader? _iconLoader;
    private AppManager? _appManager;

    /// <summary>This component has started, and can answer questions.</summary>
    public event Action<AppStatusController>? OnInit;

    public AppManager AppManager => _appManager ??= ManagerRunner.Find<AppManager>()!;

    /// <summary>The game's id in <see cref="GamesData"/>.</summary>
    public int GameId => Selected.GameId;

    /// <inheritdoc cref="AppInfoData.BundleId"/>
    public string BundleId => Selected.BundleId;

    public bool IsAppInstalled => AppManager.IsAppInstalled(GameId);

    /// <inheritdoc cref="GamesData.IsAppPublished"/>
    public bool IsAppPublished => AppManager.IsAppPublished(GameId);

    /// <inheritdoc cref="GamesData.IsAppKnownToBeMissing"/>
    public bool IsAppKnownToBeMissing
    {
        get
        {
            // Is asked while people are loaded, and so must work even if the list, the game in it, or the manager is missing.
            AppInfoData? app = appInfoData.OrNone()?.appInfo?.ElementAtOrDefault(currentSelectedIndex);
            return app is not null && ManagerRunner.Find<AppManager>()?.IsAppKnownToBeMissing(app.GameId) == true;
        }
    }

    private AppInfoData Selected => appInfoData.appInfo![currentSelectedIndex];

    protected override void Start()
    {
        OnInit?.Invoke(this);
        Init?.Invoke();
        _iconLoader ??= new AppIconLoader();
    }

    protected override void WhenDestroyed() => _iconLoader?.Cancel();

    /// <summary>Opens the game, which then takes the place of the one that is running.</summary>
    /// <returns>False if the game can't be opened.</returns>
    public bool OpenApp()
    {
        if (IsAppInstalled) return AppManager.OpenApp(GameId);
        Debug.LogWarning($"{GetType().Name} can not open {BundleId}. App not installed!", this);
        return false;
    }

    /// <inheritdoc cref="AppIconLoader.LoadIconAsync"/>
    public Task<Sprite?> LoadIconAsync(IconProperty? iconProperty = null)
    {
        _iconLoader ??= new AppIconLoader();
        return _iconLoader.LoadIconAsync(GameId, iconProperty);
    }

    /// <summary>Returns the built-in texts and pictures of the game, which popups show.</summary>
    public (string? NameLocalizationKey, Sprite? Icon, List<Sprite>? SampleImages) GetInfoForPopup() =>
        (Selected.nameLocalizationKey, Selected.Icon, Selected.SampleImages);

    /// <summary>Says which part of a picture becomes an icon. The part begins in the lower left corner of the picture.</summary>
    public class IconProperty
    {
        public float Width; // pixels
        public float Height; // pixels
        public Vector2 Anchor; // the icon's pivot, as a fraction of its size
        public float PixelsPerUnit;
    }
}
