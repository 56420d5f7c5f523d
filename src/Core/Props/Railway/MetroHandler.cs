using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The metro. It comes in, waits for a while with its door open, and leaves with whoever has got in: to another game of the
/// family if the child has chosen one on the map, or else to the next station of this one.
/// </summary>
[Saved]
public partial class MetroHandler : Prop
{
    // What the sign counts down from, and how fast.
    private const int CALLED = 40;
    private const int BOARDING = 30;
    private const int ARRIVING = 15;
    private const int STEP = 5;
    private const int FIRST_GAME = 2000; // no game of the family has this id or a lower one
    private const float MAP_CLOSES_AFTER = 1; // seconds
    private const float TURNS_TO_TRAIN_FOR = 1; // seconds
    private const float MIDDLE = 0.5f; // of the other room

    public bool goToApp; // this train goes to the game that was chosen
    public List<Socket> sockets = []; // its seats
    public PlacementCollider? placementCollider; // the platform
    public ActionTransform? metroCome;
    public ActionTransformCurves? metroLeave;
    public Clickable door = null!; // beside it, an action that opens it
    public CrossSceneReference metroStationStaticGuid = new();
    public Clickable? clickable; // opens the map
    public ActionAudioControl? announcementSound;
    // Only the save format asks for them.
    public float goToStationTime;
    public float leaveStationTimer;
    public float metroDefaultXPosition = 48.68f; // where it rests, out of sight
    public Vector2 draggablePosAfterDiscard = new(7, 18); // along the platform
    public Transform? socketsParent; // the seats lie in its first child
    public Clickable? ticketMachineClickable;

    private RoomManager? roomManager;
    private SaveManager? saveManager;
    private AppManager? appManager;
    private InputManager? inputManager;
    private MetroStationStatic? metroStationStatic;
    private BoxCollider2D? boardBoxCollider;
    private Routine? _countdown;
    private Phase _phase;
    private int remainingTime;
    private int checkedGameId;
    private string checkedGameMetroRoomName = "";
    private bool decrementOne;
    private bool goToStation;
    private bool leaveStation;
    private bool _hasBeenHere; // during this visit
    private bool _isBoundForApp; // the game was chosen before its door closed

    private enum Phase { Away, Coming, Boarding, Closing, Leaving }

    private ActionTransform DoorAction => door.GetRequiredComponent<ActionTransform>();

    protected override void WhenCreated()
    {
        boardBoxCollider = GetComponent<BoxCollider2D>();
        boardBoxCollider?.IsEnabled = false;
        WhenExecuted(metroCome?.m_transform, GoToStationExecuteEnd);
        WhenExecuted(metroLeave?.curves, LeaveStationExecuteEnd);

        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        if (runner is null || !runner.FillManager(ref roomManager)) return;
        saveManager = runner.GetManager<SaveManager>();
        appManager = runner.GetManager<AppManager>();
        inputManager = runner.GetManager<InputManager>();
        WhenLoaded(OnRoomLoad);
        BeforeSave(OnRoomBeforeSave);
        AfterPause(RoomManager_OnSimpleUnfocusFocus);
        roomManager.OnBeforeReset += OnRoomBeforeReset;
        WhenGone(() => roomManager.OnBeforeReset -= OnRoomBeforeReset);
        inputManager?.shouldIgnoreIInput += IsPassing;
        WhenGone(() => inputManager?.shouldIgnoreIInput -= IsPassing);
    }

    protected override void Start()
    {
        metroStationStatic = metroStationStaticGuid.GameObject?.GetComponent<MetroStationStatic>();
        if (metroStationStatic is not { } station) return;

        WhenTapped(clickable, CanvasTap);
        WhenTapped(ticketMachineClickable, TicketMachineTap);
        WhenTapped(door, DoorPointerTap);
        station.metroCanvas.OnDestinationChecked += OnDestinationChecked;
        WhenGone(() => station.metroCanvas.OnDestinationChecked -= OnDestinationChecked);
        WhenExecuted(DoorAction.m_transform, DoorExecuteEnd);
        WhenReverted(DoorAction.m_transform, DoorRevertEnd);
    }

    public void GoToStation()
    {
        _phase = Phase.Coming;
        LetTravellersIn();
        metroCome?.Execute();
    }

    public void LeaveTheStation()
    {
        _phase = Phase.Leaving;
        metroLeave?.Execute();
    }

    public void PlayAnnouncementSound() => announcementSound?.Execute();

    /// <summary>Counts down on the sign. Then the train comes in, or else its door closes.</summary>
    /// <param name="decrementOne">Second by second, and a tap on the door ends it; else five times as fast.</param>
    /// <param name="goToStation">The train is to come. Nothing happens if it is here already.</param>
    public void SetTimer(int remainingTime, bool decrementOne, bool goToStation)
    {
        if (metroStationStatic == null || (goToStation && _phase != Phase.Away)) return;
        this.remainingTime = remainingTime;
        this.decrementOne = decrementOne;
        this.goToStation = goToStation;
        Restart(ref _countdown, IE_CountDown(metroStationStatic));
    }

    private IEnumerator IE_CountDown(MetroStationStatic sign)
    {
        sign.HideDoorPassword();
        sign.SetTimerText($"{remainingTime}");
        int step = decrementOne ? 1 : STEP;
        for (int left = remainingTime / step; left > 0 && !(decrementOne && leaveStation); left--)
        {
            remainingTime -= step;
            sign.SetTimerText($"{remainingTime}");
            yield return Wait.Seconds(1);
        }

        // Where nobody plays, no train comes a second time.
        while (goToStation && _hasBeenHere && !goToApp && !Input.IsPointerHeld) yield return Wait.NextFrame;

        sign.SetTimerText("");
        if (decrementOne) sign.ShowDoorPassword();
        if (goToStation) GoToStation();
        else CloseDoor();
    }

    private void CloseDoor()
    {
        if (_phase == Phase.Boarding)
        {
            _phase = Phase.Closing;
            _isBoundForApp = goToApp;
        }
        DoorAction.Revert();
    }

    private void TicketMachineTap()
    {
        boardBoxCollider?.IsEnabled = true;
        metroStationStatic!.ActivateMetroBoard();
    }

    private void CanvasTap()
    {
        if (CoreAppConnectionHandler.IsLinkNeeded && CoreAppConnectionHandler.TryToShowPopup(force: true)) return;
        metroStationStatic!.metroCanvas.EnableCanvas();
    }
}
