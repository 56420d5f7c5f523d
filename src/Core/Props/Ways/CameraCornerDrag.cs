using Framework.Extensions;

/// <summary>
/// Swings the view round the corner between two walls of a room. In the scene, both walls lie side by side with a gap between them, which
/// is never shown. On each wall, some way before the gap, is an invisible line. When the child slides the view up to a line, the view
/// glides to the corner, a second camera shows the walls turning, and then the view glides on along the other wall. Things that fingers
/// hold come along.
/// </summary>
[Saved]
public class CameraCornerDrag : Prop
{
    /// <summary>
    /// Units from the middle of the gap to the middle of the view, when the walls begin to turn and when they have turned. This is half the
    /// width of a turning wall, so that the second camera begins and ends with the same picture as the room's camera.
    /// </summary>
    public const float DISTANCE_TO_CORNER = 10.24f;

    /// <summary>Units: a turn begins when this much beyond a line is in view.</summary>
    public const float VIEW_BEYOND_LINE = 1;

    /// <summary>Degrees by which the walls turn. The right wall is built at this angle to the left one.</summary>
    public const float TURN_ANGLE = 60;

    private const float MIN_REST_DISTANCE = 10.24f; // units from a line to the middle of the view, once the view has glided on

    // The angles, in degrees, at which the second camera looks straight at one of the turning walls.
    private static readonly Vector3 _atLeftWall = Vector3.Zero;
    private static readonly Vector3 _atRightWall = new(0, TURN_ANGLE, 0);

    public Camera cornerCamera = null!; // shows the turning walls; its object is active only during a turn
    public GameObject leftTriggerPosition = null!; // the line on the left wall; its parent is in the middle of the gap
    public GameObject rightTriggerPosition = null!; // the line on the right wall
    public Transform cornerTransform = null!; // turns both walls
    public float duration = 1; // seconds of the glide to the corner, and of the glide away from it
    public float rotationDuration = 0.3f; // seconds

    private readonly List<HeldThing> _heldThings = [];
    private RoomManager? _rooms;
    private InputManager? _input;
    private Camera? _roomCamera;
    private Transform? _middleOfGap;
    private bool _isTurning;
    private Routine? _turn;

    private MainCameraController View => _rooms!.GameCameraController;

    private float LeftLine => leftTriggerPosition.Transform.X;

    private float RightLine => rightTriggerPosition.Transform.X;

    protected override void Start()
    {
        if (ManagerRunner.FindManagerRunner() is not { } runner) return;
        _rooms = runner.GetManager<RoomManager>();
        _input = runner.GetManager<InputManager>();
        _input?.ToggleInputs(true, drop: false); // whatever has switched touches off in the room before
        _roomCamera = Camera.Main;
        _middleOfGap = leftTriggerPosition.Transform.Parent;
        BeforeSave(EndTurnAtNearestWall);

        // A room that is reset to its first day closes without a save, even during a turn. Its camera and the touches are still needed in
        // the next room.
        WhenGone(() =>
        {
            if (!_isTurning) return;
            _roomCamera.OrNone()?.IsEnabled = true;
            _input?.ToggleInputs(true, drop: false);
        });
    }

    protected override void Update(float seconds)
    {
        if (_isTurning || _rooms == null || _roomCamera == null || _rooms.IsLoadingRoom) return;
        float x = _roomCamera.Transform.X;
        float halfView = View.CameraSize / 2;
        if (x < LeftLine && x + halfView > LeftLine + VIEW_BEYOND_LINE) StartTurn(toRight: true);
        else if (x > RightLine && x - halfView < RightLine - VIEW_BEYOND_LINE) StartTurn(toRight: false);
    }

    protected override void LateUpdate(float seconds)
    {
        if (_isTurning) KeepHeldThingsOnScreen();
    }

    private void StartTurn(bool toRight)
    {
        _input?.ToggleInputs(false, drop: true); // they let go late in this frame, so CollectHeldThings still finds all
        _isTurning = true;
        CollectHeldThings();
        cornerCamera.GameObject.IsActiveSelf = true;
        cornerCamera.Viewport = _roomCamera!.Viewport;
        Restart(ref _turn, IE_Turn(toRight));
    }

    private IEnumerator IE_Turn(bool toRight)
    {
        int direction = toRight ? 1 : -1;
        float middle = _middleOfGap!.X;

        // Glide along the first wall to the corner.
        cornerTransform.LocalEulerAngles = toRight ? _atLeftWall : _atRightWall;
        GlideTo(middle - direction * DISTANCE_TO_CORNER);
        yield return Wait.Seconds(duration);

        // Turn. The room's camera jumps over the gap meanwhile.
        SwitchTo(cornerCamera);
        View.StopTweenCamera();
        View.MoveCamera(middle + direction * DISTANCE_TO_CORNER);
        cornerTransform.TweenLocalRotation(toRight ? _atRightWall : _atLeftWall, rotationDuration).Eased(Ease.Linear);
        yield return Wait.Seconds(rotationDuration);

        // Glide on along the second wall.
        SwitchTo(_roomCamera!);
        GlideTo(RestingX(atRightWall: toRight));
        yield return Wait.Seconds(duration);
        EndTurn();
    }

    private void GlideTo(float x) => View.TweenCamera(x, sendEvents: true, duration).Eased(Ease.Linear);

    /// <summary>Returns where the view comes to rest after a turn.</summary>
    private float RestingX(bool atRightWall)
    {
        float halfView = View.CameraSize / 2;
        float distance = MathF.Max(MIN_REST_DISTANCE, halfView); // any nearer, a very wide view would reach the line and turn back at once
        return atRightWall ? RightLine + distance : LeftLine - distance;
    }

    private void SwitchTo(Camera camera)
    {
        _roomCamera!.IsEnabled = camera == _roomCamera;
        cornerCamera.IsEnabled = camera == cornerCamera;
        foreach (HeldThing held in _heldThings) held.Camera = camera;
    }

    private void EndTurn()
    {
        cornerCamera.GameObject.IsActiveSelf = false;
        _input?.ToggleInputs(true, drop: false);
        _isTurning = false;
        foreach (HeldThing held in _heldThings) held.LetGo();
        _heldThings.Clear();
    }

    // A room must not be saved in the middle of a turn. The view jumps to where it would rest.
    private void EndTurnAtNearestWall()
    {
        if (!_isTurning || _rooms!.CurrentRoom is not { } room) return;
        StopRoutine(_turn);
        View.StopTweenCamera();
        cornerTransform.KillTweens();
        SwitchTo(_roomCamera!);
        float x = _roomCamera!.Transform.X;
        bool isAtRightWall = x - room.LeftLimit > room.RightLimit - x;
        cornerTransform.LocalEulerAngles = isAtRightWall ? _atRightWall : _atLeftWall;
        View.MoveCamera(RestingX(isAtRightWall));
        KeepHeldThingsOnScreen();
        EndTurn();
    }

    private void CollectHeldThings()
    {
        foreach (IInput held in _input?.GetInputs() ?? [])
        {
            if (held is Draggable { WasDragged: true } thing) _heldThings.Add(new HeldThing(thing, _roomCamera!, isDriven: false));
        }

        // A toy that is driven by remote control comes along, too. Its remote control is a child of the camera.
        foreach (RemoteControl remoteControl in _roomCamera!.GetComponentsBelow<RemoteControl>())
        {
            if (remoteControl.remoteToy?.GetTransform().GetComponent<Draggable>() is { } toy)
                _heldThings.Add(new HeldThing(toy, _roomCamera!, isDriven: true));
        }
    }

    private void KeepHeldThingsOnScreen()
    {
        foreach (HeldThing held in _heldThings) held.KeepOnScreen();
    }

    /// <summary>A thing that stays at the same point of the screen while the view turns.</summary>
    private sealed class HeldThing
    {
        private readonly Draggable _thing;
        private readonly Vector2 _screenPosition; // pixels
        private readonly bool _isDriven; // by remote control, which keeps the thing disabled after the turn as well

        public HeldThing(Draggable thing, Camera camera, bool isDriven)
        {
            _thing = thing;
            Camera = camera;
            _isDriven = isDriven;
            _screenPosition = camera.WorldToScreen(thing.Transform.Position).XY();
            thing.IsEnabled = false;
            thing.draggableRigidbody2D.OrNone()?.IsSimulated = false;
        }

        /// <summary>The camera that shows the thing now.</summary>
        public Camera Camera { get; set; }

        public void KeepOnScreen()
        {
            if (_thing != null) _thing.Transform.PositionXY = Camera.ScreenToWorld(_screenPosition);
        }

        public void LetGo()
        {
            if (_isDriven || _thing == null) return;
            _thing.IsEnabled = true;

            // The turn took the thing from its finger. While disabled, the thing could not notice that.
            _thing.PointerUp(_thing.Transform.PositionXY, Touch.MOUSE_ID, 0, discarded: true);
        }
    }
}
