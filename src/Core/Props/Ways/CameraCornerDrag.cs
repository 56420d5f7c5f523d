using Framework.Extensions;

/// <summary>
/// Two walls of a room meet at a corner: slid into it, the view swings round to the other wall, and what a finger holds comes
/// along. The first line, on the left wall's side, is a child of the middle between the walls.
/// </summary>
[Saved]
public class CameraCornerDrag : Prop
{
    private const float HALF_WIDTH = 10.24f; // units: how far from the middle, and then from a line, the view stops
    private const float MARGIN = 1; // units that are seen beyond a line before the view turns

    // As the corner is turned then.
    private static readonly Vector3 _leftWall = Vector3.Zero;
    private static readonly Vector3 _rightWall = new(0, 60, 0);

    public Camera cornerCamera = null!; // sees the corner turn; its object is there only meanwhile
    public GameObject leftTriggerPosition = null!;
    public GameObject rightTriggerPosition = null!;
    public Transform cornerTransform = null!;
    // Seconds: of each glide, and of the turn between.
    public float duration = 1;
    public float rotationDuration = 0.3f;

    private readonly List<HoldingDraggable> holdingDraggables = [];
    private RoomManager? _rooms;
    private InputManager? _input;
    private Camera? defaultCamera;
    private Transform? middleLeftBg;
    private bool isInAnimation;
    private Routine? _turn;

    private MainCameraController View => _rooms!.GameCameraController;

    private float Left => leftTriggerPosition.Transform.X;

    private float Right => rightTriggerPosition.Transform.X;

    private float Middle => middleLeftBg!.X;

    // Where the view comes to rest: on a very wide screen further off, or it would turn back at once.
    private float RestsFromLine => MathF.Max(HALF_WIDTH, View.CameraSize / 2);

    protected override void Start()
    {
        if (ManagerRunner.FindManagerRunner() is not { } runner) return;
        _rooms = runner.GetManager<RoomManager>();
        _input = runner.GetManager<InputManager>();
        _input?.ToggleInputs(true, drop: false);
        defaultCamera = Camera.Main;
        middleLeftBg = leftTriggerPosition.Transform.Parent;
        BeforeSave(ComeToRest);

        // A room that is put back as it was on the first day is not saved before.
        WhenGone(() =>
        {
            if (!isInAnimation) return;
            defaultCamera.OrNone()?.IsEnabled = true;
            _input?.ToggleInputs(true, drop: false);
        });
    }

    protected override void Update(float seconds)
    {
        if (isInAnimation || _rooms == null || defaultCamera == null || _rooms.IsLoadingRoom) return;
        float x = defaultCamera.Transform.X;
        float half = View.CameraSize / 2;
        if (x < Left && x + half > Left + MARGIN) Turn(toRight: true);
        else if (x > Right && x - half < Right - MARGIN) Turn(toRight: false);
    }

    protected override void LateUpdate(float seconds)
    {
        if (isInAnimation) SnapHeld();
    }

    private void Turn(bool toRight)
    {
        _input?.ToggleInputs(false);
        isInAnimation = true;
        CollectHeld();
        cornerCamera.GameObject.IsActiveSelf = true;
        cornerCamera.Viewport = defaultCamera!.Viewport;
        Restart(ref _turn, IE_Turn(toRight));
    }

    private IEnumerator IE_Turn(bool toRight)
    {
        (int side, Vector3 from, Vector3 to) = toRight ? (1, _leftWall, _rightWall) : (-1, _rightWall, _leftWall);
        cornerTransform.LocalEulerAngles = from;
        View.TweenCamera(Middle - side * HALF_WIDTH, sendEvents: true, duration).Eased(Ease.Linear);
        yield return Wait.Seconds(duration);

        SwitchTo(cornerCamera);
        View.StopTweenCamera();
        View.MoveCamera(Middle + side * HALF_WIDTH);
        cornerTransform.TweenLocalRotation(to, rotationDuration).Eased(Ease.Linear);
        yield return Wait.Seconds(rotationDuration);

        SwitchTo(defaultCamera!);
        View.TweenCamera(toRight ? Right + RestsFromLine : Left - RestsFromLine, sendEvents: true, duration).Eased(Ease.Linear);
        yield return Wait.Seconds(duration);
        EnableInput();
    }

    private void SwitchTo(Camera camera)
    {
        defaultCamera!.IsEnabled = camera == defaultCamera;
        cornerCamera.IsEnabled = camera == cornerCamera;
        foreach (HoldingDraggable held in holdingDraggables) held.currentCamera = camera;
    }

    private void EnableInput()
    {
        cornerCamera.GameObject.IsActiveSelf = false;
        _input?.ToggleInputs(true, drop: false);
        isInAnimation = false;
        foreach (HoldingDraggable held in holdingDraggables) held.LetGo();
        holdingDraggables.Clear();
    }

    // Saved in the middle of a turn, the room is found at a wall.
    private void ComeToRest()
    {
        if (!isInAnimation || _rooms!.CurrentRoom is not { } room) return;
        StopRoutine(_turn);
        View.StopTweenCamera();
        cornerTransform.KillTweens();
        SwitchTo(defaultCamera!);
        float x = defaultCamera!.Transform.X;
        bool isAtLeft = x - room.LeftLimit <= room.RightLimit - x;
        cornerTransform.LocalEulerAngles = isAtLeft ? _leftWall : _rightWall;
        View.MoveCamera(isAtLeft ? Left - RestsFromLine : Right + RestsFromLine);
        SnapHeld();
        EnableInput();
    }

    private void CollectHeld()
    {
        foreach (IInput held in _input?.GetInputs() ?? [])
        {
            if (held is Draggable { WasDragged: true } thing)
                holdingDraggables.Add(new HoldingDraggable(thing, defaultCamera!, keepItDisabled: false));
        }

        // What is driven by remote control just now: its pad is on the camera.
        foreach (RemoteControl pad in defaultCamera!.GetComponentsBelow<RemoteControl>())
        {
            if (pad.remoteToy?.GetTransform().GetComponent<Draggable>() is { } toy)
                holdingDraggables.Add(new HoldingDraggable(toy, defaultCamera!, keepItDisabled: true));
        }
    }

    private void SnapHeld()
    {
        foreach (HoldingDraggable held in holdingDraggables) held.Snap();
    }

    /// <summary>A thing that stays where it is on the screen while the view turns.</summary>
    private sealed class HoldingDraggable
    {
        private readonly Draggable draggable;
        private readonly Vector2 pixelPosition;
        private readonly bool keepItDisabled;
        public Camera currentCamera;

        public HoldingDraggable(Draggable draggable, Camera camera, bool keepItDisabled)
        {
            this.draggable = draggable;
            currentCamera = camera;
            this.keepItDisabled = keepItDisabled;
            pixelPosition = camera.WorldToScreen(draggable.Transform.Position).XY();
            draggable.IsEnabled = false;
            draggable.draggableRigidbody2D.OrNone()?.IsSimulated = false;
        }

        public void Snap()
        {
            if (draggable != null) draggable.Transform.PositionXY = currentCamera.ScreenToWorld(pixelPosition);
        }

        // It was taken from the finger while it was off, and so has not heard of that yet.
        public void LetGo()
        {
            if (keepItDisabled || draggable == null) return;
            draggable.IsEnabled = true;
            draggable.PointerUp(draggable.Transform.PositionXY, Touch.MOUSE_ID, 0, discarded: true);
        }
    }
}
