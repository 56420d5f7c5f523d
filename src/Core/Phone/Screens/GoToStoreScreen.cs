namespace Framework.Core;

/// <summary>The toy phone's screen that tells of a game of the family that is not installed yet. It shows the game's icon.</summary>
public class GoToStoreScreen : PhoneScreen
{
    public Image backgroundImage = null!;
    public Image gameIcon = null!;
    public Button button = null!; // leaves the screen
    public Text unlockText = null!; // never shown
    public Text okText = null!;
    public AudioClip? audioClip; // heard when the button is tapped
    public int gameId; // the game that the screen tells of

    private AppIconLoader? _iconLoader;

    /// <param name="gameId">The game to tell of.</param>
    /// <param name="bundleId">Not used.</param>
    /// <param name="taskId">The task that the child has chosen last; empty if there is none.</param>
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
        Sprite? icon = await _iconLoader.LoadIconAsync(gameId);
        if (icon is not null && gameIcon != null) gameIcon.Sprite = icon;
    }

    /// <summary>Goes back to the first screen, or to the choice of a game if a vehicle waits to be sent to one.</summary>
    private void Leave()
    {
        SoundManager.GetSoundManager()?.Play(audioClip);
        if (phoneSystemManager?.CurrentlyStartedTask is null) phoneUI.ShowDefaultScreen();
        else phoneUI.ShowCustomScreen(ScreenType.InstalledGames);
    }
}
