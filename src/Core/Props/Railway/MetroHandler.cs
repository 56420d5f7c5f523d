using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The metro. A train comes in, waits for a while with its door open, and leaves with everybody who has got in. If the child has chosen
/// another game of the family on the map, the train takes them there. Otherwise, it takes them to the next station of this game.
/// </summary>
[Saved]
public partial class MetroHandler : Prop
{
    private const int SECONDS_TO_CALLED_TRAIN = 8;
    private const int SECONDS_TO_ARRIVAL = 3; // of a train that brings people from another station
    private const int BOARDING_SECONDS = 30;
    private const int FAST_STEP = 5; // by how much the sign counts down in each second until a train comes

    private const int LAST_UNUSED_GAME_ID = 2000; // the ids of all games of the family are higher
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

    // The present ride.
    private Phase _phase;
    private SocketHandlerBase[] _arrivals = []; // the passengers who were in the train when it came in
    private bool _isDepartureAskedFor; // whether the child has tapped the open door, which ends the waiting
    private Destination _destination; // chosen when the door closes

    /// <summary>The phases of a ride, in their order, and what ends each of them.</summary>
    private enum Phase
    {
        Away, // until the sign has counted down: then GoToStation brings the train
        Coming, // until the train has stopped: then StartBoarding opens the ride to passengers
        Boarding, // until the sign has counted down again or the child taps the door: then CloseDoor
        Closing, // until the door is shut: then LeaveTheStation
        Leaving, // until the train is out of sight: then EndRide takes everybody to where they go
    }

    private enum Destination
    {
        None, // the passengers get out here again
        NextStation, // of this game; the train takes the child along, but only if it has passengers
        ChosenGame, // even without passengers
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

    /// <summary>Counts down on the sign until a train comes, or until the one in the station closes its door to leave.</summary>
    /// <param name="remainingTime">What the sign counts down from.</param>
    /// <param name="decrementOne">
    /// Whether the sign counts in seconds until a departure, which a tap on the train's door brings on at once. If not, the sign counts
    /// five times as fast, and the next parameter says until when.
    /// </param>
    /// <param name="goToStation">
    /// Whether a fast countdown is one to a train. It doesn't begin if there is a train already. If false, it is one to a departure.
    /// </param>
    public void SetTimer(int remainingTime, bool decrementOne, bool goToStation)
    {
        if (_sign == null) return;
        bool isForTrain = goToStation && !decrementOne;
        if (!isForTrain) Restart(ref _countdown, IE_AwaitDeparture(_sign, remainingTime, inSeconds: decrementOne));
        else if (_phase == Phase.Away) Restart(ref _countdown, IE_AwaitTrain(_sign, remainingTime));
    }

    private void CountDownToTrain(int seconds) => SetTimer(seconds * FAST_STEP, decrementOne: false, goToStation: true);

    private void CountDownToDeparture() => SetTimer(BOARDING_SECONDS, decrementOne: true, goToStation: false);

    private IEnumerator IE_AwaitTrain(MetroStationStatic sign, int count)
    {
        yield return IE_CountDown(sign, count, inSeconds: false);
        while (!MayTrainCome()) yield return Wait.NextFrame;
        sign.SetTimerText("");
        GoToStation();
    }

    private IEnumerator IE_AwaitDeparture(MetroStationStatic sign, int count, bool inSeconds)
    {
        yield return IE_CountDown(sign, count, inSeconds);
        sign.SetTimerText("");
        CloseDoor();
        if (inSeconds) sign.ShowDoorPassword(); // the sign shows the code of a door from now until the countdown to the next train
    }

    /// <summary>Counts down to 0. If the sign counts in seconds, a tap on the door of the waiting train ends this earlier.</summary>
    private IEnumerator IE_CountDown(MetroStationStatic sign, int count, bool inSeconds)
    {
        int step = inSeconds ? 1 : FAST_STEP;
        sign.HideDoorPassword();
        sign.SetTimerText($"{count}");
        while (count >= step)
        {
            if (inSeconds && _isDepartureAskedFor) break;
            count -= step;
            sign.SetTimerText($"{count}");
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// Returns whether a train may come now. The first one comes by itself, and so does one to a chosen game. Any other waits until a
    /// finger touches the screen, so that no train comes if nobody plays.
    /// </summary>
    private bool MayTrainCome() => !_hasBeenHere || goToApp || Input.IsPointerHeld;

    private void CloseDoor()
    {
        if (_phase == Phase.Boarding)
        {
            _phase = Phase.Closing;
            _destination = ChooseDestination();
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
