using Framework.UI;

namespace Framework.Core;

/// <summary>
/// Starts the game: checks that the disk has enough free space, connects to the files of the world, plays the splash, and loads the main
/// scene.
/// </summary>
/// <remarks>
/// Each family of games has one core app, which keeps the files of the world. The other games have to connect to it first. A game that
/// can't connect has a world of its own.
/// </remarks>
public class LoadGame : Behaviour
{
    [Saved] private GameInformations? _gameInformations; // not read; this reference makes the asset load with the first scene
    public int SceneToLoad = 1; // the number of the main scene
    [Saved] private SplashAnimation? _skyAnimation; // the splash; null if another game has called this one

    private bool _isLoading;

    /// <param name="splash">Null to start without a splash.</param>
    public void SetParts(GameInformations? gameInformations, SplashAnimation? splash)
    {
        _gameInformations = gameInformations;
        _skyAnimation = splash;
    }

    protected override void WhenCreated() =>
        AppFileInterface.FileInterface = new SimpleFileInterface(FrameworkDirectories.GetAndroidDirectory());

    protected override void Start()
    {
        UIScreenManager.Instance?.HideCoreAppPopups();
        Debug.LogInfo("LoadGame Start");
        CoreAppConnectionHandler.ClearUnlockedEvent(); // when the game starts over, the listeners of the last main scene must go
        TryToInitializeCoreAppConnection();
    }

    protected override void WhenDestroyed() => CoreAppConnectionHandler.StateChanged -= CoreAppConnectionStateChanged;

    // If there isn't enough space, this also opens a popup that says so.
    private static bool HasEnoughSpace() => RoomChange.CheckSpaceToSave();

    private void TryToInitializeCoreAppConnection()
    {
        if (!HasEnoughSpace())
        {
            Debug.LogError("The device doesn't have enough space");

            // The popup's button tries again. Nothing else can be touched. The popup has removed the listeners of earlier attempts.
            UIScreenManager.Instance?.PopupNoSpace.Exit.Clicked.AddListener(TryToInitializeCoreAppConnection);
            return;
        }

        Debug.LogInfo("Has Enough Space");
        bool isCoreApp = Platform.Current.AppIdentifier == CoreAppConnectionHandler.CoreAppIdentifier;
        if (isCoreApp) StartLoad();
        else InitializeCoreAppConnection();
    }

    private void InitializeCoreAppConnection()
    {
        Debug.LogInfo("Initialize");
        CoreAppConnectionHandler.StateChanged += CoreAppConnectionStateChanged;
        CoreAppConnectionHandler.Initialize();
    }

    /// <summary>Starts to load as soon as an attempt to connect has ended.</summary>
    /// <param name="connected">
    /// Makes no difference here: <see cref="AppFileInterface.FileInterface"/> stands for the right files by now. Without a connection,
    /// these are the game's own.
    /// </param>
    private void CoreAppConnectionStateChanged(bool connected)
    {
        if (_isLoading) return; // the state may change again during the load
        StartLoad();
        Debug.LogInfo("StartLoad");
    }

    private void StartLoad()
    {
        _isLoading = true;
        _skyAnimation.OrNone()?.Play();
        Debug.LogFramework($"Loading scene with index: {SceneToLoad}");
        SurviveSceneLoads(_skyAnimation);
        Scenes.LoadScene(SceneToLoad);
    }
}
