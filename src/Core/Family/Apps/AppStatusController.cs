namespace Framework.Core;

/// <summary>Names the app of the family that a thing belongs to or leads to, and says what has become of that app.</summary>
[Saved]
public class AppStatusController : Behaviour
{
    public AppInfo appInfoData = null!;
    public int currentSelectedIndex; // of the app, among those of the family
    public FrameworkEvent? Init;

    private AppIconLoader? _iconLoader;
    private AppManager? _appManager;

    /// <summary>Before its first frame.</summary>
    public event Action<AppStatusController>? OnInit;

    public AppManager AppManager => _appManager ??= ManagerRunner.Find<AppManager>()!;

    public int GameId => Selected.GameId;

    /// <inheritdoc cref="AppInfoData.BundleId"/>
    public string BundleId => Selected.BundleId;

    public bool IsAppInstalled => AppManager.IsAppInstalled(GameId);

    public bool IsAppPublished => AppManager.IsAppPublished(GameId);

    /// <inheritdoc cref="GamesData.IsAppKnownToBeMissing"/>
    public bool IsAppKnownToBeMissing =>
        appInfoData.OrNone()?.appInfo?.ElementAtOrDefault(currentSelectedIndex) is { } app
        && ManagerRunner.Find<AppManager>()?.IsAppKnownToBeMissing(app.GameId) == true;

    private AppInfoData Selected => appInfoData.appInfo![currentSelectedIndex];

    protected override void Start()
    {
        OnInit?.Invoke(this);
        Init?.Invoke();
        _iconLoader ??= new AppIconLoader();
    }

    protected override void WhenDestroyed() => _iconLoader?.Cancel();

    /// <summary>Has the app take this one's place. False if it cannot be opened.</summary>
    public bool OpenApp()
    {
        if (IsAppInstalled) return AppManager.OpenApp(GameId);
        Debug.LogWarning($"{GetType().Name} can not open {BundleId}. App not installed!", this);
        return false;
    }

    /// <inheritdoc cref="AppIconLoader.LoadIconAsync"/>
    public Task<Sprite?> LoadIconAsync(IconProperty? iconProperty = null) =>
        (_iconLoader ??= new AppIconLoader()).LoadIconAsync(GameId, iconProperty);

    public (string? NameLocalizationKey, Sprite? Icon, List<Sprite>? SampleImages) GetInfoForPopup() =>
        (Selected.nameLocalizationKey, Selected.Icon, Selected.SampleImages);

    /// <summary>The part of a picture that becomes the icon, from its lower left, and how large that is.</summary>
    public class IconProperty
    {
        public float Width;
        public float Height;
        public Vector2 Anchor;
        public float PixelsPerUnit;
    }
}
