namespace Framework.UI;

/// <summary>
/// The toy phone over the room. It shows one screen at a time; a child calls vehicles with it, starts games, and says where a
/// waiting vehicle is to go.
/// </summary>
public class PhoneUI : Behaviour
{
    private const float HIDES_IN = 0.25f; // seconds, in which the tapped button still bounces

    public GameObject taskButtonPrefab = null!; // has a TaskSelectUIButton
    public GameObject backButton = null!;
    public Button backgroundUIButton = null!; // all that is beside the phone
    public VehicleNavigatorUIButton vehicleNavigationUI = null!;
    public AudioClip? showAudioClip;
    public AudioClip? startTaskAudioClip;
    public bool showContactsButton = true;
    public bool showSantaButton;

    /// <summary>The tasks whose buttons have a badge, as the round menu's phone button has, until each was called once.</summary>
    public string[] notificationTaskIds = [];

    public string currentTaskId = "";
    public IShareableTask? activeTask;

    private PhoneSystemManager _phoneSystemManager = null!;
    private RoomManager _roomManager = null!;

    public event Action? OnShown;
    public event Action? OnHid;
    public event Action? OnNotificationTapped;

    /// <summary>The phone has started a task in the street.</summary>
    public event Action<IShareableTask>? OnTaskStarted;

    public bool IsVisible => GameObject.IsActiveSelf;

    public PhoneScreen[] PhoneScreens { get; private set; } = [];

    /// <summary>The one that was shown last.</summary>
    public PhoneScreen? ActiveScreen { get; private set; }

    /// <summary>The one that ran the last task.</summary>
    public PhoneSystemUIButton? LastPressedTaskButton { get; private set; }

    protected override void WhenCreated()
    {
        if (vehicleNavigationUI == null)
        {
            Debug.LogError($"{GetType().Name} Missing vehicle navigation UI reference!", this);
            return;
        }
        if (ManagerRunner.FindManagerRunner() is not { } runner) return;
        _phoneSystemManager = runner.GetManager<PhoneSystemManager>()!;
        _roomManager = runner.GetManager<RoomManager>()!;
        _roomManager.OnBeforeRoomLoaded += RoomManager_OnBeforeRoomLoaded;

        PhoneScreens = [.. GetComponentsBelow<PhoneScreen>(includeInactive: true)];
        foreach (PhoneScreen screen in PhoneScreens) screen.Init(this, _phoneSystemManager);
        ShowDefaultScreen();
        backgroundUIButton.Clicked.AddListener(Hide);
    }

    protected override void WhenDestroyed() => _roomManager?.OnBeforeRoomLoaded -= RoomManager_OnBeforeRoomLoaded;

    public void Show()
    {
        CancelCalls(nameof(Hide_Internal));
        SoundManager.GetSoundManager()?.Play(showAudioClip);
        GameObject.IsActiveSelf = true;
        OpenViews.Add(this, Hide_Internal);
        if (_phoneSystemManager is { CurrentlyStartedTask: null }) ShowDefaultScreen();
        OnShown?.Invoke();
    }

    public void Hide()
    {
        if (IsVisible) CallLater(nameof(Hide_Internal), HIDES_IN);
    }

    /// <summary>Hides it at once.</summary>
    public void Hide_Internal()
    {
        CancelCalls(nameof(Hide_Internal));
        OpenViews.Remove(this);
        OnHid?.Invoke();
        GameObject.IsActiveSelf = false;
    }

    public void ShowDefaultScreen()
    {
        ShowScreens(screen => screen.isDefaultScreen);
        backButton.IsActiveSelf = true;
    }

    public void ShowCustomScreen(ScreenType type) => ShowScreens(screen => screen.screenType == type);

    public void ShowTooltipScreen(string text)
    {
        ShowOnly<TooltipsScreen>(screen => screen.ShowTooltip(text));
        backButton.IsActiveSelf = true;
    }

    /// <summary>Tells of an app that is yet to be fetched, if the phone has a button for it.</summary>
    public void ShowGoToStoreScreen(int gameId)
    {
        if (!GetComponentsBelow<AppSelectUIButton>(includeInactive: true).Exists(app => app.gameId == gameId)) return;
        ShowOnly<GoToStoreScreen>(screen => screen.Show(gameId, "", currentTaskId));
    }

    /// <summary>Starts the current task in the street; elsewhere, it takes the child there first, and gives none.</summary>
    public IShareableTask? RunCurrentTask(string bundleId, PhoneSystemUIButton button)
    {
        // A vehicle that stands in the street may not be there yet, and would come twice.
        if (_roomManager.IsLoadingRoom) return null;
        LastPressedTaskButton = button;
        SoundManager.GetSoundManager()?.Play(startTaskAudioClip);
        if (_roomManager.CurrentRoom is not { RoomType: Room.RoomTypes.Entrance })
        {
            _phoneSystemManager.PrepareTask(currentTaskId, bundleId);
            _roomManager.SaveUnloadAndGoToEntrance();
            return null;
        }

        IShareableTask? task = _phoneSystemManager.StartTask(currentTaskId, bundleId);
        if (task is not null)
        {
            currentTaskId = task.TaskId.OrNone()?.Name ?? "";
            OnTaskStarted?.Invoke(task);
            SetActiveTask(task);
        }
        HideOnSceneNavigationUI();
        return task;
    }

    public void SetActiveTask(IShareableTask? task)
    {
        activeTask = task;
        if (task is ShareableVehicleTaskBase) SetCurrentTaskId(task.TaskId.OrNone()?.Name ?? "");
    }

    public void SetCurrentTaskId(string taskId) => currentTaskId = taskId;

    public void EnableButton(string taskId)
    {
        foreach (PhoneScreen screen in PhoneScreens) screen.EnableButton(taskId);
    }

    /// <summary>The two buttons for the vehicle that waits in the street.</summary>
    /// <param name="showNavigation">Whether it can be sent to another game.</param>
    public void ShowOnSceneNavigationUI(bool showNavigation) => vehicleNavigationUI.OrNone()?.Show(showNavigation);

    public void HideOnSceneNavigationUI() => vehicleNavigationUI.OrNone()?.Hide();

    public void DispatchNotificationEvents() => OnNotificationTapped?.Invoke();

    private void ShowScreens(Predicate<PhoneScreen> isWanted)
    {
        if (currentTaskId != "") EnableButton(currentTaskId);
        foreach (PhoneScreen screen in PhoneScreens)
        {
            if (!isWanted(screen))
            {
                screen.Hide();
                continue;
            }
            screen.Show(currentTaskId);
            screen.ShowNotifications(notificationTaskIds);
            ActiveScreen = screen;
        }
    }

    private void ShowOnly<T>(Action<T> show) where T : PhoneScreen
    {
        foreach (PhoneScreen screen in PhoneScreens)
        {
            if (screen is not T wanted || screen.GetType() != typeof(T))
            {
                screen.Hide();
                continue;
            }
            show(wanted);
            ActiveScreen = screen;
        }
    }

    private void RoomManager_OnBeforeRoomLoaded(Room room)
    {
        if (room.RoomType != Room.RoomTypes.Entrance)
        {
            HideOnSceneNavigationUI();
            if (IsVisible) Hide_Internal(); // nothing covers the way to the main menu
        }
        foreach (PhoneScreen screen in PhoneScreens) screen.EnableButtons();
    }
}
