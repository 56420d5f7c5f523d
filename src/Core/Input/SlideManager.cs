namespace Framework.Core.Managers;

/// <summary>
/// Lets a finger on the background slide the room: the place under the finger stays under it. When the finger is lifted, the room glides on
/// and slows down.
/// </summary>
[Manager(isUnique: true)]
public class SlideManager : ManagerBase
{
    private const float SLOWEST_GLIDE = 0.01f; // units in a frame: a slower glide ends

    // How much the speed may change in a second, in units a frame.
    private const float SPEEDING_UP = 1; // while a finger slides the room
    private const float SLOWING_DOWN = 1; // while the room glides

    private readonly Dictionary<int, Vector2> _movedFingers = []; // where in the world the fingers are that have moved in this frame, by id
    private InputManager? _inputManager;
    private RoomManager? _roomManager;
    private Camera? _camera;
    private int _slidingFinger = -1; // the id of the finger that slides the room, or of the last one that did
    private Vector2? _grabbedPoint; // the place in the room that stays under that finger; null when none slides the room
    private Vector2 _velocity; // of the view, in units a frame

    public override int Order => ManagerOrder.SLIDE_MANAGER;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _camera = Camera.Main;
        _grabbedPoint = null;
        _velocity = Vector2.Zero;
        runner.FillManager(ref _roomManager);
        if (!runner.FillManager(ref _inputManager)) return;

        // Both managers stay when the game restarts, and this method is called again. It must not add its listeners twice.
        _inputManager.pointerBackground -= PointerDrag;
        _inputManager.pointerBackground += PointerDrag;
        _inputManager.pointerDown -= PointerDown;
        _inputManager.pointerDown += PointerDown;
    }

    public override void HandleUpdate(ManagerRunner runner)
    {
        base.HandleUpdate(runner);
        Room? room = _roomManager?.CurrentRoom;

        // The strip of people raises the view while it is open. In a room whose view follows a curve, any slide would undo that.
        bool isLocked = room is { useCurvesForCameraMovement: true } && _roomManager!.GameCameraController.isMenuCharacterOpen;
        if (!isLocked)
        {
            bool canSlide = room is not { disableSlide: true };
            if (canSlide && _movedFingers.Count > 0) Slide();
            else Glide();
        }
        _movedFingers.Clear();
    }

    /// <summary>A finger moves on the background.</summary>
    public void PointerDrag(Vector2 position, int pointerID, int pointerIndex)
    {
        bool isInRoom = position.Y > 0; // the room's lower edge is at 0
        if (isInRoom) _movedFingers[pointerID] = position;
    }

    /// <summary>Stops the glide when a finger presses a thing. The thing must not move away under a finger that taps it.</summary>
    private void PointerDown(Vector2 position, int pointerID, int pointerIndex)
    {
        bool isOnThing = _inputManager!.InputData.GetValueOrDefault(pointerID) is not null;
        if (isOnThing) _velocity = Vector2.Zero;
    }

    private void Slide()
    {
        bool wasAnyFingerSliding = _grabbedPoint is not null;
        bool isSameFinger = _movedFingers.TryGetValue(_slidingFinger, out Vector2 finger);
        if (!isSameFinger) (_slidingFinger, finger) = _movedFingers.First(); // any other finger takes over

        // If no finger slid the room in the last frame, this one grabs it where the finger was then, so that its first move counts. A slow
        // mouse moves only in every other frame. Each of its moves is a first one, and the room would never slide otherwise.
        if (!wasAnyFingerSliding) Grab(finger - LastStepOf(_slidingFinger));
        else if (!isSameFinger) Grab(finger);

        Vector2 step = _grabbedPoint!.Value - finger; // of the view, which moves against the finger
        MoveCameraBy(step);
        ChangeVelocity(step, SPEEDING_UP);
    }

    /// <summary>Returns how far a finger has moved in this frame, in the world's units.</summary>
    private static Vector2 LastStepOf(int pointerID) => Input.FindTouch(pointerID) is { } touch && Camera.Main is { } camera
        ? camera.ScreenToWorld(touch.Position) - camera.ScreenToWorld(touch.Position - touch.Delta)
        : Vector2.Zero;

    private void Glide()
    {
        _grabbedPoint = null;
        bool isAtRest = MathF.Abs(_velocity.X) <= SLOWEST_GLIDE && MathF.Abs(_velocity.Y) <= SLOWEST_GLIDE;
        if (isAtRest) return;
        MoveCameraBy(_velocity);
        ChangeVelocity(Vector2.Zero, SLOWING_DOWN);
    }

    /// <summary>Lets a place in the room stay under the finger from now on.</summary>
    private void Grab(Vector2 point)
    {
        _grabbedPoint = point;
        _velocity = Vector2.Zero;
    }

    private void ChangeVelocity(Vector2 target, float changePerSecond)
    {
        float maxChange = Time.Delta * changePerSecond;
        _velocity = new Vector2(
            Maths.MoveTowards(_velocity.X, target.X, maxChange),
            Maths.MoveTowards(_velocity.Y, target.Y, maxChange));
    }

    private void MoveCameraBy(Vector2 step)
    {
        _camera = _camera.OrNone() ?? Camera.Main;
        if (_camera is null) return;
        Vector2 target = _camera.Transform.PositionXY + step;
        _roomManager?.GameCameraController.MoveCamera(target.X, target.Y);
    }
}
