namespace Framework.Extensions;

/// <summary>
/// A lift in a house whose floors are rooms of their own. Each floor has such a lift, with a button for every other floor. A tap on a
/// button shuts the doors and moves the cabin out of sight. Then the child's view goes to the other floor, where the cabin arrives with
/// everybody who stands in it.
/// </summary>
[Saved]
public class Elevator : Prop
{
    public FloorButton[] floorButtons = []; // from the lowest floor up, with this one
    public IntergameRoomTransferHandler? intergameRoomTransferHandler; // holds the inside of the cabin, which all floors share
    public GameObject? blockerClickable; // lies over the lift and catches touches while it is busy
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
    public FrameworkEvent Stopped = new();

    private RoomManager? _roomManager;
    private int _currentFloor; // the index of this floor among the buttons
    private AudioController? _movingSound;
    private AudioController? _openingSound;
    private AudioController? _arrivedSound;
    private bool _isBusy; // from a tap on a button, or from the cabin's arrival, until the doors are open
    private bool _isLeaving; // the child is about to go to another floor

    // Makes everybody leave the cabin before the room is saved, unless the cabin takes them along.
    private SocketAutoDiscarder? Passengers => cabinTransform.GetComponentBelow<SocketAutoDiscarder>();

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        blockerClickable.OrNone()?.IsActiveSelf = false;
        _movingSound = this.AllocateLoop(cabinMovingSound);
        _openingSound = this.AllocateHere(doorsOpeningSound);
        _arrivedSound = this.AllocateHere(arrivedSound);

        intergameRoomTransferHandler?.OnShareableFound += WelcomeCabin;
        WhenGone(() => intergameRoomTransferHandler?.OnShareableFound -= WelcomeCabin);
        BeforeSave(EndRideUnlessLeaving);
        AfterPause(ReopenIfStillHere);
    }

    protected override void Start() => SetUpButtons(_roomManager?.CurrentRoom);

    /// <summary>Shows a button for every floor but this one.</summary>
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

    /// <summary>Moves the cabin out of sight, and then goes to another floor.</summary>
    public void HandleDoorsClosedRoom(int floor)
    {
        bool goesDown = _currentFloor > floor;
        (goesDown ? StartedGoingDown : StartedGoingUp)?.Invoke();
        MoveCabin(goesDown ? cabinBottomYPos : cabinTopYPos, whenThere: () => Leave(floorButtons[floor]));
    }

    public void SetDoorsToOpenedState() => SetDoors(leftDoorMinMaxXPos.X, rightDoorMinMaxXPos.Y);

    public void SetDoorsToClosedState() => SetDoors(leftDoorMinMaxXPos.Y, rightDoorMinMaxXPos.X);

    private void OnButtonTapped(FloorButton button)
    {
        if (_isBusy || !RoomChange.HasSpaceToSave()) return;
        SetBusy(true);
        MoveDoors(leftDoorMinMaxXPos.Y, rightDoorMinMaxXPos.X)
            .WhenComplete(() => HandleDoorsClosedRoom(Array.IndexOf(floorButtons, button)));
    }

    /// <summary>Lets the cabin arrive if it was on another floor when the child saw it last.</summary>
    /// <param name="content">The inside of the cabin.</param>
    private void WelcomeCabin(GameObject? content)
    {
        if (content.OrNone()?.GetComponent<ElevatorShareable>() is not { } cabin)
        {
            Debug.LogWarning("This script needs an ElevatorShareable in order to function", this);
            return;
        }

        int cameFrom = cabin.lastFloorIndex;
        cabin.lastFloorIndex = _currentFloor;
        if (cameFrom == _currentFloor)
        {
            StandOpen();
            return;
        }
        bool comesUp = cameFrom < _currentFloor;
        cabinTransform.LocalY = comesUp ? cabinBottomYPos : cabinTopYPos;
        SetBusy(true);
        (comesUp ? StartedGoingUp : StartedGoingDown)?.Invoke();
        SetDoorsToClosedState();
        MoveCabin(0, whenThere: () =>
        {
            OpenDoors();
            Stopped?.Invoke();
        });
    }

    private void OpenDoors()
    {
        _openingSound?.Play();
        MoveDoors(leftDoorMinMaxXPos.X, rightDoorMinMaxXPos.Y).WhenComplete(() =>
        {
            _arrivedSound?.Play();
            SetBusy(false);
        });
    }

    private void Leave(FloorButton button)
    {
        Stopped?.Invoke();
        blockerClickable.OrNone()?.IsActiveSelf = false;
        _isLeaving = true;
        _roomManager!.SaveUnloadAndGoToRoom(button.roomName, button.startingPercentage);
        if (!_roomManager.IsAboutToLeave) ReopenIfStillHere();
    }

    private void ReopenIfStillHere()
    {
        if (!_isLeaving) return;
        _isLeaving = false;
        StandOpen();
    }

    // If the cabin was saved between two floors, everybody in it would fall below the floor.
    private void EndRideUnlessLeaving()
    {
        if (_isBusy && !_isLeaving) StandOpen();
    }

    private void StandOpen()
    {
        cabinTransform.KillTweens();
        cabinTransform.LocalY = 0;
        _movingSound?.Stop();
        SetDoorsToOpenedState();
        SetBusy(false);
        Stopped?.Invoke();
    }

    private void SetBusy(bool isBusy)
    {
        _isBusy = isBusy;
        blockerClickable.OrNone()?.IsActiveSelf = isBusy;
        Passengers?.ShouldDiscard(!isBusy);
    }

    private void MoveCabin(float y, Action whenThere)
    {
        _movingSound?.Play();
        cabinTransform.TweenLocalY(y, cabinMovingSpeed).SpeedBased().WhenComplete(() =>
        {
            _movingSound?.Stop();
            whenThere();
        });
    }

    private Tween MoveDoors(float leftX, float rightX)
    {
        rightDoorTransform.TweenLocalX(rightX, doorsMovingSpeed).SpeedBased();
        return leftDoorTransform.TweenLocalX(leftX, doorsMovingSpeed).SpeedBased();
    }

    private void SetDoors(float leftX, float rightX)
    {
        leftDoorTransform.KillTweens();
        rightDoorTransform.KillTweens();
        leftDoorTransform.LocalX = leftX;
        rightDoorTransform.LocalX = rightX;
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
