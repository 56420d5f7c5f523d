using Framework.UI;

namespace Framework.Core;

/// <summary>
/// Starts the game. It looks whether there is enough free space, finds out in which files the world is, plays the splash, and loads the
/// main scene.
/// <para>Each family of games has one core app, which keeps the files of the world. The other games have to connect to it first.</para>
/// </summary>
public class LoadGame : Behaviour
{
    [Saved] private GameInformations? _gameInformations; // not read, but loaded with the first scene because it stands here
    public int SceneToLoad = 1; // the number of the main scene
    [Saved] private SplashAnimation? _skyAnimation; // null if another game has called this one: then there is no splash

    private bool _isLoading;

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

    private static bool HasEnoughSpace() => RoomChange.CheckSpaceToSave();

    private void TryToInitializeCoreAppConnection()
    {
        if (!HasEnoughSpace())
        {
            Debug.LogError("The device doesn't have enough space");

            // A popup says so by now. Its button tries again, and is all that can be touched here.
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

    /// <summary>Called when it is known whether the core app can be reached. If it can't, the game has a world of its own.</summary>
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
        Scenes.LoadScene(SceneToLoad);
        SurviveSceneLoads(_skyAnimation);
    }
}
