namespace Framework.Core.Managers;

/// <summary>Lets a finger on the background slide the room. When the finger is lifted, the room glides on and slows down.</summary>
[Manager(isUnique: true)]
public class SlideManager : ManagerBase
{
    private const float velocityMinLimit = 0.01f; // units in a frame: a slower glide ends
    private const float VelocityRise = 1; // how much faster the room gets in a second, in units a frame
    private const float VelocitySlow = 1; // how much slower it gets

    private readonly Dictionary<int, Vector2> _positions = []; // of the fingers that moved in this frame, by their ids
    private InputManager? _inputManager;
    private RoomManager? _roomManager;
    private Camera? _inputCamera;
    private int _lastId = -1; // of the finger that slides the room
    private Vector2 _lastPosition; // the place in the room that stays under that finger; zero when no finger slides
    private float _velocityX; // units in a frame
    private float _velocityY;

    public override int Order => ManagerOrder.SLIDE_MANAGER;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _inputCamera = Camera.Main;
        Grab(Vector2.Zero);
        runner.FillManager(ref _roomManager);
        if (!runner.FillManager(ref _inputManager)) return;

        // Both managers outlive the scene. Woken once more, this one must not listen twice.
        _inputManager.pointerBackground -= PointerDrag;
        _inputManager.pointerBackground += PointerDrag;
        _inputManager.pointerDown -= PointerDown;
        _inputManager.pointerDown += PointerDown;
    }

    public override void HandleUpdate(ManagerRunner runner)
    {
        base.HandleUpdate(runner);
        Room? room = _roomManager?.CurrentRoom;
        bool isLocked = room is { useCurvesForCameraMovement: true } && _roomManager!.GameCameraController.isMenuCharacterOpen;
        if (!isLocked)
        {
            if (_positions.Count == 0 || room is { disableSlide: true }) Coast();
            else Slide();
        }
        _positions.Clear();
    }

    public void PointerDrag(Vector2 position, int pointerID, int pointerIndex)
    {
        if (position.Y > 0) _positions[pointerID] = position;
    }

    // A press on a thing stops the glide: the room must not move on under a finger that only taps.
    private void PointerDown(Vector2 position, int pointerID, int pointerIndex)
    {
        if (_inputManager!.InputData.GetValueOrDefault(pointerID) is not null)
        {
            _velocityX = 0;
            _velocityY = 0;
        }
    }

    private void Slide()
    {
        bool isFirstMove = Maths.Approximately(_lastPosition, Vector2.Zero);
        if (!_positions.TryGetValue(_lastId, out Vector2 finger))
        {
            KeyValuePair<int, Vector2> anyFinger = _positions.First();
            _lastId = anyFinger.Key;
            finger = anyFinger.Value;
            Grab(finger);
        }
        if (isFirstMove) Grab(finger - LatestStep(_lastId)); // this frame's move counts, too

        Vector2 delta = _lastPosition - finger;
        MoveCameraBy(delta);
        EaseVelocity(delta, VelocityRise);
    }

    // How far the finger has moved in this frame. Without this the room would never slide under a mouse that moves only in every other
    // frame, for each of its moves is the first one.
    private static Vector2 LatestStep(int pointerID) => Input.FindTouch(pointerID) is { } touch && Camera.Main is { } camera
        ? camera.ScreenToWorld(touch.Position) - camera.ScreenToWorld(touch.Position - touch.Delta)
        : Vector2.Zero;

    private void Coast()
    {
        _lastPosition = Vector2.Zero;
        if (MathF.Abs(_velocityX) <= velocityMinLimit && MathF.Abs(_velocityY) <= velocityMinLimit) return;
        MoveCameraBy(new Vector2(_velocityX, _velocityY));
        EaseVelocity(Vector2.Zero, VelocitySlow);
    }

    private void Grab(Vector2 point)
    {
        _lastPosition = point;
        _velocityX = 0;
        _velocityY = 0;
    }

    private void EaseVelocity(Vector2 towards, float rate)
    {
        _velocityX = Maths.MoveTowards(_velocityX, towards.X, Time.Delta * rate);
        _velocityY = Maths.MoveTowards(_velocityY, towards.Y, Time.Delta * rate);
    }

    private void MoveCameraBy(Vector2 step)
    {
        if ((_inputCamera = _inputCamera.OrNone() ?? Camera.Main) is not { } camera) return;
        Vector2 to = camera.Transform.PositionXY + step;
        _roomManager?.GameCameraController.MoveCamera(to.X, to.Y);
    }
}
