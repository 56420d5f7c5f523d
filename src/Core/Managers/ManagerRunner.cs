using System.Diagnostics.CodeAnalysis;

namespace Framework.Core.Managers;

/// <summary>The driver of the main scene: owns the managers, runs them in their order, and tells of pause and resume.</summary>
[Saved, Order(int.MinValue)]
public class ManagerRunner : Behaviour
{
    public const string UI_CANVAS_NAME_ON_MAIN_SCENE = "UICanvas";

    private const int UI_PARENT_CHILD = 3;

    private static readonly List<ManagerRunner> managerRunners = [];

    public List<ManagerBase> uniqueManagers = []; // used as they are
    public List<ManagerBase> instanceManagers = []; // copied for each run
    public int RunningMiniGames;

    private readonly List<ManagerBase> _runtimeManagersList = [];
    private RoomManager? _roomManager;

    public event Action? OnFocus;
    public event Action? OnUnfocus;
    public event Action? OnBeforeUpdate;
    public event Action? OnAfterUpdate;

    public IReadOnlyList<ManagerBase> RuntimeManagers => _runtimeManagersList;

    /// <summary>The runner of the scene; failing that, if any will do, the first that lives.</summary>
    public static ManagerRunner? FindManagerRunner(Scene? scene = null, bool returnAny = true)
    {
        foreach (ManagerRunner runner in managerRunners)
        {
            if (runner.GameObject.Scene == scene) return runner;
        }
        return returnAny && managerRunners.Count > 0 ? managerRunners[0] : null;
    }

    /// <summary>A manager of the running game; none before the main scene, or if the game has no such.</summary>
    public static T? Find<T>() where T : ManagerBase => FindManagerRunner()?.GetManager<T>();

    protected override void WhenCreated()
    {
        SerializationMappings.InitializeAsync().GetAwaiter().GetResult();
        managerRunners.Add(this);
        _runtimeManagersList.AddRange(instanceManagers.Select(asset => Clone(asset)));
        _runtimeManagersList.AddRange(uniqueManagers);
        _runtimeManagersList.Sort((a, b) => a.Order - b.Order);
        foreach (ManagerBase manager in _runtimeManagersList) manager.HandleAwake(this);
        Debug.LogFramework("Manager runner awake. All managers are awake.");
    }

    protected override void Start()
    {
        foreach (ManagerBase manager in _runtimeManagersList)
        {
            if (manager is RoomManager rooms) _roomManager = rooms;
            manager.HandleStart(this);
        }
    }

    protected override void Update(float seconds)
    {
        OnBeforeUpdate?.Invoke();
        foreach (ManagerBase manager in _runtimeManagersList)
        {
            if (!CoreAppConnectionHandler.waitForCoreAppPopup) manager.HandleUpdate(this);
        }
        if (Input.BackWentDown) HandleDeviceBackButton();
    }

    protected override void LateUpdate(float seconds)
    {
        OnAfterUpdate?.Invoke();
        foreach (ManagerBase manager in _runtimeManagersList) manager.HandleLateUpdate(this);
    }

    protected override void WhenPaused(bool isPaused)
    {
        if (!isPaused && CoreAppConnectionHandler.waitForCoreAppPopup)
        {
            // However often the game comes back before the popup is dealt with, it regains focus once.
            CoreAppConnectionHandler.OnFocusUnlocked -= CoreAppConnectionHandler_OnFocusUnlocked;
            CoreAppConnectionHandler.OnFocusUnlocked += CoreAppConnectionHandler_OnFocusUnlocked;
            return;
        }
        // The world is saved in here: a listener that fails must not keep that from happening.
        Guarded.CallEach(isPaused ? OnUnfocus : OnFocus, this);
    }

    protected override void WhenDestroyed()
    {
        CoreAppConnectionHandler.OnFocusUnlocked -= CoreAppConnectionHandler_OnFocusUnlocked;
        managerRunners.Remove(this);
        foreach (ManagerBase manager in _runtimeManagersList.Except(uniqueManagers)) Destroy(manager);
    }

    /// <summary>The first manager that is a <typeparamref name="T"/>, or none.</summary>
    public T? GetManager<T>() where T : ManagerBase
    {
        foreach (ManagerBase manager in _runtimeManagersList)
        {
            if (manager is T found) return found;
        }
        return null;
    }

    /// <summary>The first manager of exactly that class, or none.</summary>
    public ManagerBase? GetManager(Type type) => _runtimeManagersList.Find(manager => manager.GetType() == type);

    /// <summary>Puts the manager into the variable if there is one, and leaves the variable alone if not.</summary>
    public bool FillManager<T>([NotNullWhen(true)] ref T? manager) where T : ManagerBase
    {
        if (GetManager<T>() is not { } found) return false;
        manager = found;
        return true;
    }

    /// <summary>Where game code puts its interface objects.</summary>
    public Transform? GetUIParent()
    {
        if (GameObject.Scene.GetRoots().Find(root => root.Name == UI_CANVAS_NAME_ON_MAIN_SCENE) is { } canvas)
            return canvas.Transform.GetChild(UI_PARENT_CHILD);
        Debug.LogError($"{GetType().Name} UI Parent GameObject not found! Make sure UICanvas prefab is on the main scene!");
        return null;
    }

    /// <summary>Starts the whole game over from its first scene, which replaces all others.</summary>
    public void ReloadGame()
    {
        CoreAppConnectionHandler.OnFocusUnlocked -= CoreAppConnectionHandler_OnFocusUnlocked;
        foreach (ManagerBase manager in _runtimeManagersList) manager.HandleReloadGame();
        Scenes.LoadScene(0);
    }

    private void HandleDeviceBackButton()
    {
        if (Platform.Current.Ads.TakeBack() || OpenViews.CloseTopmost()) return;
        if (_roomManager?.CurrentRoom is not { } room) return;
        if (room.RoomType == Room.RoomTypes.MainMenu) Platform.Current.Quit();
        else _roomManager.SaveUnloadAndGoToMainMenu();
        Debug.LogFramework("Pressed device back button.");
    }

    private void CoreAppConnectionHandler_OnFocusUnlocked()
    {
        CoreAppConnectionHandler.OnFocusUnlocked -= CoreAppConnectionHandler_OnFocusUnlocked;
        Guarded.CallEach(OnFocus, this);
    }
}
