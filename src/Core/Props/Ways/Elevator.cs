namespace Framework.Extensions;

/// <summary>
/// A lift in a house whose floors are rooms of their own. Each floor has such a lift, with a button for every other floor. A tap on a
/// button shuts the doors and moves the cabin out of sight. Then the child's view goes to the other floor, where the cabin arrives with
/// everybody who stands in it.
/// </summary>
/// <remarks>
/// The inside of the cabin is an <see cref="ElevatorShareable"/>, which goes with the child from floor to floor. Everything else of the
/// lift belongs to one floor.
/// </remarks>
[Saved]
public class Elevator : Prop
{
    public FloorButton[] floorButtons = []; // from the lowest floor up, with this one
    public IntergameRoomTransferHandler? intergameRoomTransferHandler; // holds the inside of the cabin, which all floors share
    public GameObject? blockerClickable; // lies over the lift and catches touches while the doors or the cabin move
    public Transform cabinTransform = null!; // at height 0 when the cabin is on this floor
    public float cabinBottomYPos = -5; // where the cabin is out of sight below
    public float cabinTopYPos = 5; // where the cabin is out of sight above
    public float cabinMovingSpeed = 2; // units a second
    public Transform leftDoorTransform = null!;
    public Vector2 leftDoorMinMaxXPos = new(-1.6f, -0.625f); // x while open, and while shut
    public Transform rightDoorTransform = null!;
    public Vector2 rightDoorMinMaxXPos = new(0.625f, 1.6f); // x while shut, and while open
    public float doorsMovingSpeed = 2; // units a second
    public AudioClip? cabinMovingSound;
    public AudioClip? doorsOpeningSound;
    public AudioClip? arrivedSound;
    public FrameworkEvent StartedGoingUp = new();
    public FrameworkEvent StartedGoingDown = new();
    public FrameworkEvent Stopped = new(); // may be raised several times for one ride

    private RoomManager? _roomManager;
    private int _currentFloor; // the index of this floor among the buttons
    private AudioController? _movingSound;
    private AudioController? _openingSound;
    private AudioController? _arrivedSound;
    private State _state;

    private enum State
    {
        /// <summary>The cabin stands here with open doors.</summary>
        Open,

        /// <summary>The doors or the cabin move, because the cabin leaves or arrives.</summary>
        Moving,

        /// <summary>The cabin is out of sight, and the child is about to go to another floor.</summary>
        Leaving,
    }

    // Where the doors are while they are open, and while they are shut.
    private (float LeftX, float RightX) OpenDoors => (leftDoorMinMaxXPos.X, rightDoorMinMaxXPos.Y);

    private (float LeftX, float RightX) ShutDoors => (leftDoorMinMaxXPos.Y, rightDoorMinMaxXPos.X);

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        blockerClickable.OrNone()?.IsActiveSelf = false;
        _movingSound = this.AllocateLoop(cabinMovingSound);
        _openingSound = this.AllocateHere(doorsOpeningSound);
        _arrivedSound = this.AllocateHere(arrivedSound);

        intergameRoomTransferHandler?.OnShareableFound += WelcomeCabin;
        WhenGone(() => intergameRoomTransferHandler?.OnShareableFound -= WelcomeCabin);
        BeforeSave(EndMovement);
        AfterPause(ReopenIfStillHere);
    }

    protected override void Start() => SetUpButtons(_roomManager?.CurrentRoom);

    /// <summary>Shows a button for every floor but this one. Call this once, because each call listens to the buttons anew.</summary>
    /// <param name="room">The room of this floor.</param>
    public void SetUpButtons(Room? room)
    {
        foreach ((int floor, FloorButton button) in floorButtons.Index())
        {
            WhenTapped(button.clickable, () => OnButtonTapped(button));
            bool isThisFloor = button.roomName == room?.Name;
            if (isThisFloor) _currentFloor = floor;
            button.clickable.GameObject.IsActiveSelf = !isThisFloor;
            (isThisFloor ? button.ButtonDisabled : button.ButtonEnabled)?.Invoke();
        }
    }

    /// <summary>Moves the cabin out of sight, and then goes to another floor. The doors have to be shut.</summary>
    /// <param name="floor">The index of that floor among <see cref="floorButtons"/>.</param>
    public void HandleDoorsClosedRoom(int floor)
    {
        bool goesDown = _currentFloor > floor;
        (goesDown ? StartedGoingDown : StartedGoingUp)?.Invoke();
        MoveCabin(goesDown ? cabinBottomYPos : cabinTopYPos, whenThere: () => Leave(floorButtons[floor]));
    }

    public void SetDoorsToOpenedState() => SetDoors(OpenDoors);

    public void SetDoorsToClosedState() => SetDoors(ShutDoors);

    private void OnButtonTapped(FloorButton button)
    {
        if (_state != State.Open || !RoomChange.CheckSpaceToSave()) return;
        ChangeTo(State.Moving);
        int floor = Array.IndexOf(floorButtons, button);
        MoveDoors(ShutDoors).WhenComplete(() => HandleDoorsClosedRoom(floor));
    }

    /// <summary>Lets the cabin arrive if the child saw it last on another floor. Otherwise it stands here already.</summary>
    /// <param name="content">The inside of the cabin.</param>
    private void WelcomeCabin(GameObject? content)
    {
        if (content.OrNone()?.GetComponent<ElevatorShareable>() is not { } cabin)
        {
            Debug.LogWarning("This script needs an ElevatorShareable in order to function", this);
            return;
        }

        int cameFrom = cabin.lastFloorIndex;
        cabin.lastFloorIndex = _currentFloor; // for the next floor to which the cabin goes
        if (cameFrom == _currentFloor) StandOpen();
        else Arrive(comesUp: cameFrom < _currentFloor);
    }

    private void Arrive(bool comesUp)
    {
        cabinTransform.LocalY = comesUp ? cabinBottomYPos : cabinTopYPos;
        ChangeTo(State.Moving);
        (comesUp ? StartedGoingUp : StartedGoingDown)?.Invoke();
        SetDoorsToClosedState();
        MoveCabin(0, whenThere: () =>
        {
            SlideDoorsOpen();
            Stopped?.Invoke();
        });
    }

    private void SlideDoorsOpen()
    {
        _openingSound?.Play();
        MoveDoors(OpenDoors).WhenComplete(() =>
        {
            _arrivedSound?.Play();
            ChangeTo(State.Open);
        });
    }

    private void Leave(FloorButton button)
    {
        Stopped?.Invoke();
        ChangeTo(State.Leaving);
        _roomManager!.SaveUnloadAndGoToRoom(button.roomName, button.startingPercentage);
        if (!_roomManager.IsAboutToLeave) ReopenIfStillHere();
    }

    // Called when the child could not go to the other floor.
    private void ReopenIfStillHere()
    {
        if (_state == State.Leaving) StandOpen();
    }

    // If the cabin was saved between two floors, everybody in it would fall below the floor.
    private void EndMovement()
    {
        if (_state == State.Moving) StandOpen();
    }

    /// <summary>Puts the cabin onto this floor at once, with open doors.</summary>
    private void StandOpen()
    {
        cabinTransform.KillTweens();
        cabinTransform.LocalY = 0;
        _movingSound?.Stop();
        SetDoorsToOpenedState();
        ChangeTo(State.Open);
        Stopped?.Invoke();
    }

    private void ChangeTo(State state)
    {
        _state = state;
        blockerClickable.OrNone()?.IsActiveSelf = state == State.Moving;

        // Before a save, everybody has to leave an open cabin. Otherwise the cabin takes them along.
        cabinTransform.GetComponentBelow<SocketAutoDiscarder>()?.ShouldDiscard(state == State.Open);
    }

    /// <param name="y">The cabin's height at the end, from this floor.</param>
    private void MoveCabin(float y, Action whenThere)
    {
        _movingSound?.Play();
        cabinTransform.TweenLocalY(y, cabinMovingSpeed).SpeedBased().WhenComplete(() =>
        {
            _movingSound?.Stop();
            whenThere();
        });
    }

    /// <returns>The movement of one door, which takes as long as that of the other.</returns>
    private Tween MoveDoors((float LeftX, float RightX) target)
    {
        rightDoorTransform.TweenLocalX(target.RightX, doorsMovingSpeed).SpeedBased();
        return leftDoorTransform.TweenLocalX(target.LeftX, doorsMovingSpeed).SpeedBased();
    }

    private void SetDoors((float LeftX, float RightX) target)
    {
        leftDoorTransform.KillTweens();
        rightDoorTransform.KillTweens();
        leftDoorTransform.LocalX = target.LeftX;
        rightDoorTransform.LocalX = target.RightX;
    }

    /// <summary>The button for one floor.</summary>
    [Saved]
    public class FloorButton
    {
        public string roomName = "";
        public float startingPercentage; // where the view begins on that floor, as a fraction of the room's width
        public Clickable clickable = null!;
        public FrameworkEvent ButtonEnabled = new();
        public FrameworkEvent ButtonDisabled = new(); // the button is hidden, because the child is on that floor
    }
}
