using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The metro. A train comes in, waits for a while with its door open, and leaves with everybody who has got in. If the child has chosen
/// another game of the family on the map, the train takes them there. Otherwise, it takes them to the next station of this game.
/// </summary>
[Saved]
public partial class MetroHandler : Prop
{
    // What the sign counts down from. Until a train comes, it counts faster than in seconds.
    private const int COUNTDOWN_TO_CALLED_TRAIN = 40;
    private const int COUNTDOWN_TO_ARRIVAL = 15; // of a train that brings people from another game
    private const int FAST_STEP = 5; // by how much the sign counts down in each second
    private const int BOARDING_SECONDS = 30;

    private const float MAP_CLOSING_DELAY = 1; // seconds in which the child sees the chosen game
    private const float CAMERA_SECONDS = 1; // for the way to the platform
    private const float MIDDLE_OF_ROOM = 0.5f; // share of a room's width

    public bool goToApp; // whether the child has chosen a game on the map, and no train has gone there yet
    public List<Socket> sockets = []; // the train's seats
    public PlacementCollider? placementCollider; // the platform
    public ActionTransform? metroCome; // moves the train into the station
    public ActionTransformCurves? metroLeave; // moves the train out of the station
    public Clickable door = null!; // the object also has an ActionTransform, which opens the door
    public CrossSceneReference metroStationStaticGuid = new(); // the sign above the platform
    public Clickable? clickable; // the board that opens the map
    public ActionAudioControl? announcementSound;
    public float goToStationTime; // not used: kept for the save format
    public float leaveStationTimer; // not used: kept for the save format
    public float metroDefaultXPosition = 48.68f; // where the train waits out of sight, seen from its parent
    public Vector2 draggablePosAfterDiscard = new(7, 18); // the left and the right end of the part of the platform where passengers get out
    public Transform? socketsParent; // its first child holds the seats
    public Clickable? ticketMachineClickable;

    private RoomManager? _roomManager;
    private SaveManager? _saveManager;
    private AppManager? _appManager;
    private InputManager? _inputManager;
    private MetroStationStatic? _sign;
    private BoxCollider2D? _boardCollider; // the touch area of the board that opens the map; off until a ticket is bought
    private Routine? _countdown;
    private bool _hasBeenHere; // whether a train has come since the child entered the room

    // The game that the child has chosen last, and the name of its room with a metro station.
    private int _chosenGameId;
    private string _chosenStation = "";

    private string _calledGame = ""; // the identifier of the game that this station has called to await the passengers, if any

    // The present ride.
    private Phase _phase;
    private SocketHandlerBase[] _arrivals = []; // the passengers who were in the train when it came in
    private bool _isDepartureAskedFor; // whether the child has tapped the open door, which ends the waiting

    // Where the train goes. This is decided when its door closes.
    private bool _isBoundForApp; // whether it goes to the chosen game
    private bool _isChildComing; // otherwise: whether the child goes along with the passengers to the next station

    /// <summary>The phases of a ride, in their order, and what ends each of them.</summary>
    private enum Phase
    {
        Away, // until the sign has counted down: then GoToStation brings the train
        Coming, // until the train has stopped: then StartBoarding opens the ride to passengers
        Boarding, // until the sign has counted down again or the child taps the door: then CloseDoor
        Closing, // until the door is shut: then LeaveTheStation
        Leaving, // until the train is out of sight: then EndRide takes everybody to where they go
    }

    private ActionTransform DoorAction => door.GetRequiredComponent<ActionTransform>();

    protected override void WhenCreated()
    {
        _boardCollider = GetComponent<BoxCollider2D>();
        _boardCollider?.IsEnabled = false;
        WhenExecuted(metroCome?.m_transform, StartBoarding);
        WhenExecuted(metroLeave?.curves, EndRide);

        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        if (runner is null || !runner.FillManager(ref _roomManager)) return;
        _saveManager = runner.GetManager<SaveManager>();
        _appManager = runner.GetManager<AppManager>();
        _inputManager = runner.GetManager<InputManager>();
        WhenLoaded(OnRoomLoad);
        BeforeSave(OnRoomBeforeSave);
        AfterPause(OnAfterPause);
        _roomManager.OnBeforeReset += OnRoomBeforeReset;
        WhenGone(() => _roomManager.OnBeforeReset -= OnRoomBeforeReset);
        _inputManager?.shouldIgnoreIInput += IsPassengerOfMovingTrain;
        WhenGone(() => _inputManager?.shouldIgnoreIInput -= IsPassengerOfMovingTrain);
    }

    protected override void Start()
    {
        _sign = metroStationStaticGuid.GameObject?.GetComponent<MetroStationStatic>();
        if (_sign is not { } sign) return;

        WhenTapped(clickable, OpenMap);
        WhenTapped(ticketMachineClickable, PutUpBoard);
        WhenTapped(door, AskForDeparture);
        sign.metroCanvas.OnDestinationChecked += OnDestinationChecked;
        WhenGone(() => sign.metroCanvas.OnDestinationChecked -= OnDestinationChecked);
        WhenExecuted(DoorAction.m_transform, () => SetInteriorOpen(true));
        WhenReverted(DoorAction.m_transform, LeaveOnceDoorIsShut);
    }

    /// <summary>Lets the train come in.</summary>
    public void GoToStation()
    {
        _phase = Phase.Coming;
        LetTravellersIn();
        metroCome?.Execute();
    }

    /// <summary>Lets the train leave, whose door is shut by now.</summary>
    public void LeaveTheStation()
    {
        _phase = Phase.Leaving;
        metroLeave?.Execute();
    }

    public void PlayAnnouncementSound() => announcementSound?.Execute();

    /// <summary>Counts down on the sign. After that, the train comes in, or closes its door to leave.</summary>
    /// <param name="remainingTime">What the sign counts down from.</param>
    /// <param name="decrementOne">
    /// Whether the sign counts in seconds, and a tap on the train's door ends the countdown. If not, the sign counts five times as fast.
    /// </param>
    /// <param name="goToStation">
    /// Whether the train comes in after the countdown. If one is in the station already, nothing happens. If false, the train leaves after
    /// the countdown.
    /// </param>
    public void SetTimer(int remainingTime, bool decrementOne, bool goToStation)
    {
        if (_sign == null || (goToStation && _phase != Phase.Away)) return;
        Restart(ref _countdown, IE_CountDown(_sign, remainingTime, decrementOne, goToStation));
    }

    private void CountDownToTrain(int countdown) => SetTimer(countdown, decrementOne: false, goToStation: true);

    private void CountDownToDeparture() => SetTimer(BOARDING_SECONDS, decrementOne: true, goToStation: false);

    private IEnumerator IE_CountDown(MetroStationStatic sign, int remainingTime, bool decrementOne, bool goToStation)
    {
        sign.HideDoorPassword(); // the sign also shows the code of a door, whenever it doesn't count down
        sign.SetTimerText($"{remainingTime}");
        int step = decrementOne ? 1 : FAST_STEP;
        while (remainingTime >= step)
        {
            if (decrementOne && _isDepartureAskedFor) break;
            remainingTime -= step;
            sign.SetTimerText($"{remainingTime}");
            yield return Wait.Seconds(1);
        }

        if (goToStation)
        {
            while (!MayTrainCome()) yield return Wait.NextFrame;
        }

        sign.SetTimerText("");
        if (decrementOne) sign.ShowDoorPassword(); // not before a train comes, because the next countdown begins soon
        if (goToStation) GoToStation();
        else CloseDoor();
    }

    /// <summary>
    /// Returns whether a train may come now. The first one comes by itself, and so does one to a chosen game. Any other waits until a
    /// finger touches the screen, so that no train comes if nobody plays.
    /// </summary>
    private bool MayTrainCome() => !_hasBeenHere || goToApp || Input.IsPointerHeld;

    /// <summary>Closes the train's door. If people could get in until now, this also decides where the train goes.</summary>
    private void CloseDoor()
    {
        if (_phase == Phase.Boarding)
        {
            _phase = Phase.Closing;
            _isBoundForApp = goToApp;
            _isChildComing = _isDepartureAskedFor || SeesSomebodyOff();
        }
        DoorAction.Revert();
    }

    /// <summary>Puts up the board with which the child can open the map, because a ticket was bought.</summary>
    private void PutUpBoard()
    {
        _boardCollider?.IsEnabled = true;
        _sign!.ActivateMetroBoard();
    }

    private void OpenMap()
    {
        // Without a link to the files that the games share, nobody can travel. The child sees a question about that instead.
        if (CoreAppConnectionHandler.IsLinkNeeded && CoreAppConnectionHandler.TryToShowPopup(force: true)) return;
        _sign!.metroCanvas.EnableCanvas();
    }
}
