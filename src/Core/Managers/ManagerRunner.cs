using System.Diagnostics.CodeAnalysis;

namespace Framework.Core.Managers;

/// <summary>
/// Runs the game. It is the first component of the main scene, and drives the managers: one for each service of the game, such as sound or
/// saving. It also says when the game is paused and resumed, and answers the back key.
/// </summary>
[Saved, Order(int.MinValue)]
public class ManagerRunner : Behaviour
{
    public const string UI_CANVAS_NAME_ON_MAIN_SCENE = "UICanvas";

    private const int FIRST_SCENE = 0;
    private const int UI_PARENT_INDEX = 3; // of the part of the canvas that the main scene calls "Game"

    private static readonly List<ManagerRunner> _runners = []; // when the game starts over, two live for a moment

    public List<ManagerBase> uniqueManagers = []; // these assets are used as they are
    public List<ManagerBase> instanceManagers = []; // these assets are copied for each run of the game
    public int RunningMiniGames; // also counts what else fills the screen for a while, such as a map; above 0, nothing may pop up

    private readonly List<ManagerBase> _managers = []; // all of them, in their order
    private RoomManager? _roomManager;

    /// <summary>The game goes on after a pause.</summary>
    public event Action? OnFocus;

    /// <summary>The game is paused, for example because another program comes to the front. It may never go on.</summary>
    public event Action? OnUnfocus;

    /// <summary>A frame begins. No component has been updated yet.</summary>
    public event Action? OnBeforeUpdate;

    /// <summary>All components have been updated in this frame.</summary>
    public event Action? OnAfterUpdate;

    public IReadOnlyList<ManagerBase> RuntimeManagers => _managers;

    /// <summary>Finds the runner of a scene.</summary>
    /// <param name="scene">Null to find the runner of any scene.</param>
    /// <param name="returnAny">Whether to return the oldest runner if the scene has none.</param>
    public static ManagerRunner? FindManagerRunner(Scene? scene = null, bool returnAny = true)
    {
        foreach (ManagerRunner runner in _runners)
        {
            if (runner.GameObject.Scene == scene) return runner;
        }
        return returnAny && _runners.Count > 0 ? _runners[0] : null;
    }

    /// <summary>
    /// Returns the manager of that type in the running game. It is null before the main scene is loaded, or if the game has no such
    /// manager.
    /// </summary>
    public static T? Find<T>() where T : ManagerBase => FindManagerRunner()?.GetManager<T>();

    /// <summary>Creates the managers. <c>Order</c> above makes this the first component that is created in the scene.</summary>
    protected override void WhenCreated()
    {
        SerializationMappings.InitializeAsync().GetAwaiter().GetResult(); // waits until the game can read its saves
        _runners.Add(this);
        foreach (ManagerBase asset in instanceManagers) _managers.Add(Clone(asset));
        _managers.AddRange(uniqueManagers);
        _managers.Sort((a, b) => a.Order.CompareTo(b.Order));
        foreach (ManagerBase manager in _managers) manager.HandleAwake(this);
        Debug.LogFramework("Manager runner awake. All managers are awake.");
    }

    protected override void Start()
    {
        foreach (ManagerBase manager in _managers)
        {
            if (manager is RoomManager rooms) _roomManager = rooms;
            manager.HandleStart(this);
        }
    }

    protected override void Update(float seconds)
    {
        OnBeforeUpdate?.Invoke();
        foreach (ManagerBase manager in _managers)
        {
            // Asked for each manager, because one of them may open the popup.
            if (!CoreAppConnectionHandler.waitForCoreAppPopup) manager.HandleUpdate(this);
        }
        if (Input.BackWentDown) HandleDeviceBackButton();
    }

    protected override void LateUpdate(float seconds)
    {
        OnAfterUpdate?.Invoke();
        foreach (ManagerBase manager in _managers) manager.HandleLateUpdate(this);
    }

    protected override void WhenPaused(bool isPaused)
    {
        if (!isPaused && CoreAppConnectionHandler.waitForCoreAppPopup)
        {
            // The game only goes on when the popup about the core app is closed. Until then it may be paused and resumed several times.
            StopWaitingForPopup();
            CoreAppConnectionHandler.OnFocusUnlocked += GoOnAfterPopup;
            return;
        }

        // One of the listeners saves the world. It must be called even if another listener fails.
        Guarded.CallEach(isPaused ? OnUnfocus : OnFocus, this);
    }

    protected override void WhenDestroyed()
    {
        StopWaitingForPopup();
        _runners.Remove(this);
        foreach (ManagerBase manager in _managers.Except(uniqueManagers)) Destroy(manager);
    }

    /// <summary>Returns the first manager that is a <typeparamref name="T"/>, or null.</summary>
    public T? GetManager<T>() where T : ManagerBase
    {
        foreach (ManagerBase manager in _managers)
        {
            if (manager is T found) return found;
        }
        return null;
    }

    /// <summary>Returns the first manager of exactly that class, or null.</summary>
    public ManagerBase? GetManager(Type type) => _managers.Find(manager => manager.GetType() == type);

    /// <summary>Sets a variable to the manager of its type. If there is none, the variable stays as it is.</summary>
    /// <returns>Whether there is such a manager.</returns>
    public bool FillManager<T>([NotNullWhen(true)] ref T? manager) where T : ManagerBase
    {
        if (GetManager<T>() is not { } found) return false;
        manager = found;
        return true;
    }

    /// <summary>Returns the part of the interface to which code adds what it shows during play, such as a gift.</summary>
    public Transform? GetUIParent()
    {
        if (GameObject.Scene.GetRoots().Find(root => root.Name == UI_CANVAS_NAME_ON_MAIN_SCENE) is { } canvas)
            return canvas.Transform.GetChild(UI_PARENT_INDEX);
        Debug.LogError($"{GetType().Name} UI Parent GameObject not found! Make sure UICanvas prefab is on the main scene!");
        return null;
    }

    /// <summary>Starts the whole game over from its first scene. All other scenes are unloaded.</summary>
    public void ReloadGame()
    {
        StopWaitingForPopup();
        foreach (ManagerBase manager in _managers) manager.HandleReloadGame();
        Scenes.LoadScene(FIRST_SCENE);
    }

    /// <summary>
    /// Closes the topmost view. If none is open, the key leads from a room to the main menu, and from there out of the game.
    /// </summary>
    private void HandleDeviceBackButton()
    {
        if (Platform.Current.Ads.HandleBackKey() || OpenViews.CloseTopmost()) return;
        if (_roomManager?.CurrentRoom is not { } room) return;
        if (room.RoomType == Room.RoomTypes.MainMenu) Platform.Current.Quit();
        else _roomManager.SaveUnloadAndGoToMainMenu();
        Debug.LogFramework("Pressed device back button.");
    }

    private void GoOnAfterPopup()
    {
        StopWaitingForPopup();
        Guarded.CallEach(OnFocus, this);
    }

    private void StopWaitingForPopup() => CoreAppConnectionHandler.OnFocusUnlocked -= GoOnAfterPopup;
}
