using Framework.UI;

namespace Framework.Core;

/// <summary>Starts the game: opens its files, checks the free space, plays the splash and loads the main scene.</summary>
public class LoadGame : Behaviour
{
    [Saved] private GameInformations? _gameInformations; // only held, so that it is loaded with the first scene
    public int SceneToLoad = 1;
    [Saved] private SplashAnimation? _skyAnimation;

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
        CoreAppConnectionHandler.ClearUnlockedEvent(); // no listener of an earlier main scene survives a reload
        TryToInitializeCoreAppConnection();
    }

    protected override void WhenDestroyed() => CoreAppConnectionHandler.StateChanged -= CoreAppConnectionStateChanged;

    private static bool HasEnoughSpace() => RoomChange.HasSpaceToSave();

    private void TryToInitializeCoreAppConnection()
    {
        if (!HasEnoughSpace())
        {
            Debug.LogError("The device doesn't have enough space");

            // The popup's button tries again: there is nothing else here to touch.
            UIScreenManager.Instance?.PopupNoSpace.Exit.Clicked.AddListener(TryToInitializeCoreAppConnection);
            return;
        }

        Debug.LogInfo("Has Enough Space");
        if (Platform.Current.AppIdentifier == CoreAppConnectionHandler.CoreAppIdentifier) StartLoad();
        else InitializeCoreAppConnection();
    }

    private void InitializeCoreAppConnection()
    {
        Debug.LogInfo("Initialize");
        CoreAppConnectionHandler.StateChanged += CoreAppConnectionStateChanged;
        CoreAppConnectionHandler.Initialize();
    }

    // Without the core app the game plays on its own files. The first answer counts, and may well be followed by others.
    private void CoreAppConnectionStateChanged(bool connected)
    {
        if (_isLoading) return;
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
