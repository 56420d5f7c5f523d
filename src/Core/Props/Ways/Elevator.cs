namespace Framework.Extensions;

/// <summary>
/// A lift that stands on every floor of a house. A button shuts its doors and sends the cabin off; the child goes along, and on
/// that floor the same cabin arrives, with whoever stands in it.
/// </summary>
[Saved]
public class Elevator : Prop
{
    public FloorButton[] floorButtons = []; // from the lowest floor up
    public IntergameRoomTransferHandler? intergameRoomTransferHandler; // holds the inside of the cabin
    public GameObject? blockerClickable; // catches touches while the cabin moves
    public Transform cabinTransform = null!; // at height 0 it is on its floor
    // Out of sight.
    public float cabinBottomYPos = -5;
    public float cabinTopYPos = 5;
    public float cabinMovingSpeed = 2; // units a second, like that of the doors
    public Transform leftDoorTransform = null!;
    public Vector2 leftDoorMinMaxXPos = new(-1.6f, -0.625f); // open, shut
    public Transform rightDoorTransform = null!;
    public Vector2 rightDoorMinMaxXPos = new(0.625f, 1.6f); // shut, open
    public float doorsMovingSpeed = 2;
    public AudioClip? cabinMovingSound;
    public AudioClip? doorsOpeningSound;
    public AudioClip? arrivedSound;
    public FrameworkEvent StartedGoingUp = new();
    public FrameworkEvent StartedGoingDown = new();
    public FrameworkEvent Stopped = new();

    private RoomManager? roomManager;
    private int currentFloorIndex;
    private AudioController? _moving;
    private AudioController? _opening;
    private AudioController? _arrived;
    private bool _isUnderWay; // from a touch, or from the arrival, until it is open
    private bool _isLeaving; // the child goes along with it

    // It lets everybody out when the room is saved.
    private SocketAutoDiscarder? Passengers => cabinTransform.GetComponentBelow<SocketAutoDiscarder>();

    protected override void WhenCreated()
    {
        roomManager = ManagerRunner.Find<RoomManager>();
        blockerClickable.OrNone()?.IsActiveSelf = false;
        _moving = this.AllocateLoop(cabinMovingSound);
        _opening = this.AllocateHere(doorsOpeningSound);
        _arrived = this.AllocateHere(arrivedSound);

        intergameRoomTransferHandler?.OnShareableFound += WelcomeCabin;
        WhenGone(() => intergameRoomTransferHandler?.OnShareableFound -= WelcomeCabin);
        BeforeSave(ComeToRest);
        AfterPause(ComeBack);
    }

    protected override void Start() => SetUpButtons(roomManager?.CurrentRoom);

    /// <summary>That room's own button is not there.</summary>
    public void SetUpButtons(Room? room)
    {
        foreach ((int floor, FloorButton button) in floorButtons.Index())
        {
            WhenTapped(button.clickable, () => OnButtonTapped(button));
            bool isHere = button.roomName == room?.Name;
            if (isHere) currentFloorIndex = floor;
            button.clickable.GameObject.IsActiveSelf = !isHere;
            (isHere ? button.ButtonDisabled : button.ButtonEnabled)?.Invoke();
        }
    }

    /// <summary>The cabin leaves for that floor, and takes the child along.</summary>
    public void HandleDoorsClosedRoom(int floor)
    {
        bool goesDown = currentFloorIndex > floor;
        (goesDown ? StartedGoingDown : StartedGoingUp)?.Invoke();
        MoveCabin(goesDown ? cabinBottomYPos : cabinTopYPos, whenThere: () => Leave(floorButtons[floor]));
    }

    public void SetDoorsToOpenedState() => SetDoors(leftDoorMinMaxXPos.X, rightDoorMinMaxXPos.Y);

    public void SetDoorsToClosedState() => SetDoors(leftDoorMinMaxXPos.Y, rightDoorMinMaxXPos.X);

    private void OnButtonTapped(FloorButton button)
    {
        if (_isUnderWay || !RoomChange.HasSpaceToSave()) return;
        SetUnderWay(true);
        MoveDoors(leftDoorMinMaxXPos.Y, rightDoorMinMaxXPos.X)
            .WhenComplete(() => HandleDoorsClosedRoom(Array.IndexOf(floorButtons, button)));
    }

    private void WelcomeCabin(GameObject? content)
    {
        if (content.OrNone()?.GetComponent<ElevatorShareable>() is not { } cabin)
        {
            Debug.LogWarning("This script needs an ElevatorShareable in order to function", this);
            return;
        }

        int cameFrom = cabin.lastFloorIndex;
        cabin.lastFloorIndex = currentFloorIndex;
        if (cameFrom == currentFloorIndex)
        {
            StandOpen();
            return;
        }
        bool comesUp = cameFrom < currentFloorIndex;
        cabinTransform.LocalY = comesUp ? cabinBottomYPos : cabinTopYPos;
        SetUnderWay(true);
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
        _opening?.Play();
        MoveDoors(leftDoorMinMaxXPos.X, rightDoorMinMaxXPos.Y).WhenComplete(() =>
        {
            _arrived?.Play();
            SetUnderWay(false);
        });
    }

    private void Leave(FloorButton button)
    {
        Stopped?.Invoke();
        blockerClickable.OrNone()?.IsActiveSelf = false;
        _isLeaving = true;
        roomManager!.SaveUnloadAndGoToRoom(button.roomName, button.startingPercentage);
        if (!roomManager.IsAboutToLeave) ComeBack();
    }

    // The child could not leave.
    private void ComeBack()
    {
        if (!_isLeaving) return;
        _isLeaving = false;
        StandOpen();
    }

    // Half way, everybody in it would fall under the floor.
    private void ComeToRest()
    {
        if (_isUnderWay && !_isLeaving) StandOpen();
    }

    private void StandOpen()
    {
        cabinTransform.KillTweens();
        cabinTransform.LocalY = 0;
        _moving?.Stop();
        SetDoorsToOpenedState();
        SetUnderWay(false);
        Stopped?.Invoke();
    }

    private void SetUnderWay(bool isUnderWay)
    {
        _isUnderWay = isUnderWay;
        blockerClickable.OrNone()?.IsActiveSelf = isUnderWay;
        Passengers?.ShouldDiscard(!isUnderWay);
    }

    private void MoveCabin(float height, Action whenThere)
    {
        _moving?.Play();
        cabinTransform.TweenLocalY(height, cabinMovingSpeed).SpeedBased().WhenComplete(() =>
        {
            _moving?.Stop();
            whenThere();
        });
    }

    private Tween MoveDoors(float left, float right)
    {
        rightDoorTransform.TweenLocalX(right, doorsMovingSpeed).SpeedBased();
        return leftDoorTransform.TweenLocalX(left, doorsMovingSpeed).SpeedBased();
    }

    private void SetDoors(float left, float right)
    {
        leftDoorTransform.KillTweens();
        rightDoorTransform.KillTweens();
        leftDoorTransform.LocalX = left;
        rightDoorTransform.LocalX = right;
    }

    [Saved]
    public class FloorButton
    {
        public string roomName = "";
        public float startingPercentage; // where the view begins there, as a fraction of that room's width
        public Clickable clickable = null!;
        public FrameworkEvent ButtonEnabled = new();
        public FrameworkEvent ButtonDisabled = new();
    }
}
