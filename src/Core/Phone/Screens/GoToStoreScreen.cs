namespace Framework.Core;

/// <summary>Tells of an app that is yet to be fetched from the store.</summary>
public class GoToStoreScreen : PhoneScreen
{
    public Image backgroundImage = null!;
    public Image gameIcon = null!;
    public Button button = null!;
    public Text unlockText = null!;
    public Text okText = null!;
    public AudioClip? audioClip;
    public int gameId;

    private AppIconLoader? _iconLoader;

    public void Show(int gameId, string bundleId, string taskId)
    {
        base.Show(taskId);
        this.gameId = gameId;
        unlockText.IsEnabled = false;
        okText.IsEnabled = true;
        LoadIconAsync().Forget();
        button.Clicked.RemoveAllListeners();
        button.Clicked.AddListener(Leave);
    }

    protected override void WhenDestroyed() => _iconLoader?.Cancel();

    private async Task LoadIconAsync()
    {
        _iconLoader ??= new AppIconLoader();
        if (await _iconLoader.LoadIconAsync(gameId) is { } icon && gameIcon != null) gameIcon.Sprite = icon;
    }

    private void Leave()
    {
        SoundManager.GetSoundManager()?.Play(audioClip);
        if (phoneSystemManager?.CurrentlyStartedTask is null) phoneUI.ShowDefaultScreen();
        else phoneUI.ShowCustomScreen(ScreenType.InstalledGames);
    }
}
