namespace Framework.UI;

/// <summary>
/// The toy phone that the child opens over the room. It shows one screen at a time. With its buttons, the child calls vehicles, starts
/// small games on the phone, and sends a waiting vehicle to another game of the family.
/// </summary>
/// <remarks>
/// A tap on a task's button chooses the task (<see cref="SetCurrentTaskId"/>). Some tasks then ask for more on another screen. At last
/// <see cref="RunCurrentTask"/> starts the chosen task. To learn which task is running, ask
/// <see cref="PhoneSystemManager.CurrentlyStartedTask"/>: the fields of the phone keep their values when a task ends.
/// </remarks>
public class PhoneUI : Behaviour
{
    private const float SECONDS_BEFORE_HIDING = 0.25f; // the button that was tapped still bounces

    public GameObject taskButtonPrefab = null!; // a template with a TaskSelectUIButton
    public GameObject backButton = null!;
    public Button backgroundUIButton = null!; // covers all that is beside the phone; a tap there puts the phone away
    public VehicleNavigatorUIButton vehicleNavigationUI = null!; // the two buttons for a waiting vehicle
    public AudioClip? showAudioClip;
    public AudioClip? startTaskAudioClip;
    public bool showContactsButton = true;
    public bool showSantaButton;

    /// <summary>
    /// The tasks that are advertised: their buttons, and the one that opens the phone, have a badge until the child has called each task
    /// once.
    /// </summary>
    public string[] notificationTaskIds = [];

    public string currentTaskId = ""; // the task that was chosen last; a vehicle also counts as chosen when it starts
    public IShareableTask? activeTask; // the task that was started last; nothing reads this

    private PhoneSystemManager _phoneSystemManager = null!;
    private RoomManager _roomManager = null!;

    public event Action? OnShown;
    public event Action? OnHid;

    /// <summary>The child has tapped a button with a badge.</summary>
    public event Action? OnNotificationTapped;

    /// <summary>The phone has started a task in the street.</summary>
    public event Action<IShareableTask>? OnTaskStarted;

    public bool IsVisible => GameObject.IsActiveSelf;

    public PhoneScreen[] PhoneScreens { get; private set; } = [];

    /// <summary>The screen that was shown last.</summary>
    public PhoneScreen? ActiveScreen { get; private set; }

    /// <summary>The button that has started the last task. Some vehicles ask it for details, such as the kind of pizza.</summary>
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
        OpenViews.Add(this, Hide_Internal); // the back key puts the phone away

        // While a vehicle waits, the phone is opened by the vehicle's button, which also chooses the screen.
        if (_phoneSystemManager is { CurrentlyStartedTask: null }) ShowDefaultScreen();
        OnShown?.Invoke();
    }

    /// <summary>Puts the phone away in a moment. For putting it away at once, see <see cref="Hide_Internal"/>.</summary>
    public void Hide()
    {
        if (IsVisible) CallLater(nameof(Hide_Internal), SECONDS_BEFORE_HIDING);
    }

    /// <summary>Puts the phone away at once.</summary>
    public void Hide_Internal()
    {
        CancelCalls(nameof(Hide_Internal));
        OpenViews.Remove(this);
        OnHid?.Invoke();
        GameObject.IsActiveSelf = false;
    }

    /// <summary>Shows the screen with which the phone opens.</summary>
    public void ShowDefaultScreen()
    {
        ShowScreen(screen => screen.isDefaultScreen);
        backButton.IsActiveSelf = true;
    }

    /// <summary>Shows a certain screen. The back button stays as it was, unless the screen itself changes it.</summary>
    public void ShowCustomScreen(ScreenType type) => ShowScreen(screen => screen.screenType == type);

    public void ShowTooltipScreen(string text)
    {
        ShowScreen<TooltipsScreen>(screen => screen.ShowTooltip(text));
        backButton.IsActiveSelf = true;
    }

    /// <summary>Shows where to get a game that is not installed, if the phone has a button for that game.</summary>
    public void ShowGoToStoreScreen(int gameId)
    {
        if (!GetComponentsBelow<AppSelectUIButton>(includeInactive: true).Exists(app => app.gameId == gameId)) return;
        ShowScreen<GoToStoreScreen>(screen => screen.Show(gameId, bundleId: "", currentTaskId));
    }

    /// <summary>
    /// Starts the task that the child has chosen, if they are in the street. Elsewhere, it takes them to the street, where the task then
    /// starts.
    /// </summary>
    /// <param name="bundleId">The game to which the task leads. It may be empty.</param>
    /// <param name="button">The button that was tapped.</param>
    /// <returns>The task, or null if it was not started here and now.</returns>
    public IShareableTask? RunCurrentTask(string bundleId, PhoneSystemUIButton button)
    {
        // Until the street is loaded, a vehicle that stands there can't be found, and a second one would come.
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
            currentTaskId = IdOf(task);
            OnTaskStarted?.Invoke(task);
            SetActiveTask(task);
        }
        HideOnSceneNavigationUI(); // the new vehicle gets these buttons once it has arrived
        return task;
    }

    /// <summary>
    /// Notes the task that was started last. A vehicle also becomes the chosen task, because screens show the vehicle's banner.
    /// </summary>
    public void SetActiveTask(IShareableTask? task)
    {
        activeTask = task;
        if (task is ShareableVehicleTaskBase) SetCurrentTaskId(IdOf(task));
    }

    /// <summary>Chooses the task that <see cref="RunCurrentTask"/> will start.</summary>
    public void SetCurrentTaskId(string taskId) => currentTaskId = taskId;

    /// <summary>Enables the button of a task on every screen.</summary>
    public void EnableButton(string taskId)
    {
        foreach (PhoneScreen screen in PhoneScreens) screen.EnableButton(taskId);
    }

    /// <summary>Shows the two buttons for the vehicle that waits in the street.</summary>
    /// <param name="showNavigation">Whether the vehicle can be sent to another game.</param>
    public void ShowOnSceneNavigationUI(bool showNavigation) => vehicleNavigationUI.OrNone()?.Show(showNavigation);

    public void HideOnSceneNavigationUI() => vehicleNavigationUI.OrNone()?.Hide();

    /// <summary>Tells that the child has tapped a button with a badge.</summary>
    public void DispatchNotificationEvents() => OnNotificationTapped?.Invoke();

    private static string IdOf(IShareableTask task) => task.TaskId.OrNone()?.Name ?? "";

    /// <summary>Shows the screen that is wanted, with the chosen task and the badges, and hides all others.</summary>
    private void ShowScreen(Predicate<PhoneScreen> isWanted)
    {
        if (currentTaskId != "") EnableButton(currentTaskId); // a tap has disabled it
        ShowOnly(isWanted, screen =>
        {
            screen.Show(currentTaskId);
            screen.ShowNotifications(notificationTaskIds);
        });
    }

    /// <summary>Shows the screen of one type, and hides all others.</summary>
    /// <param name="show">Shows the screen with what it has to tell.</param>
    private void ShowScreen<T>(Action<T> show) where T : PhoneScreen => ShowOnly(screen => screen is T, screen => show((T)screen));

    private void ShowOnly(Predicate<PhoneScreen> isWanted, Action<PhoneScreen> show)
    {
        foreach (PhoneScreen screen in PhoneScreens)
        {
            if (!isWanted(screen))
            {
                screen.Hide();
                continue;
            }
            show(screen);
            ActiveScreen = screen;
        }
    }

    private void RoomManager_OnBeforeRoomLoaded(Room room)
    {
        if (room.RoomType != Room.RoomTypes.Entrance)
        {
            HideOnSceneNavigationUI();
            if (IsVisible) Hide_Internal();
        }
        foreach (PhoneScreen screen in PhoneScreens) screen.EnableButtons();
    }
}
