using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// At one place of a tall room an up button fades in, which takes the camera upstairs; a down button brings it back. Whoever a finger
/// lets go on them goes along. It belongs to the scenery: a room is always saved, and found again, downstairs.
/// </summary>
public class RoomVerticalSlider : Behaviour, ILeadsOn
{
    private const float tweenDuration = 1; // seconds
    private const float fadeDuration = 0.5f; // seconds
    private const float centerTriggerOffset = 5; // units to either side
    private const float FOREGROUND = 0.7f; // units above a view's lower edge

    public bool ignoreRoomLimits = true;
    public bool disableSlideOnToggle = true;
    // 0 leaves that coordinate alone.
    public float gotoX;
    public float goToY;
    public float originalX;
    public float originalY;
    public Position position;
    public float xTrigger;
    // Each a Clickable, with a sprite on it or below it.
    public GameObject? upButton;
    public GameObject? downButton;

    private RoomManager? _roomManager;
    private Camera? _camera;
    private ModuleCameraMovement _movement = new();
    private Clickable? _up;
    private Clickable? _down;
    private Room? _heldRoom; // whose sliding is switched off just now
    private bool _hadSlideOff; // before that
    private bool _fading;
    private bool _movedWhileFading;
    private bool _isUp;

    /// <summary>Where the camera must be for the up button to show: left of the trigger, near it, or right of it.</summary>
    public enum Position { Left, Center, Right }

    private float CameraX => _camera.OrNone()?.Transform.X ?? 0;

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _camera = Camera.Main;
        _movement = new ModuleCameraMovement(_roomManager, _camera, ignoreRoomLimits);
        _up = upButton.OrNone()?.GetComponentBelow<Clickable>(includeInactive: true);
        _down = downButton.OrNone()?.GetComponentBelow<Clickable>(includeInactive: true);

        _roomManager?.GameCameraController.OnCameraMoved += Camera_OnMoved;
        _roomManager?.GameCameraController.OnCameraMovedToInitialPosition += Camera_OnPlaced;
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _up?.onPointerTap += Button_OnTap;
        _down?.onPointerTap += Button_OnTap;
        Fade(downButton, isIn: false);
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.GameCameraController.OnCameraMoved -= Camera_OnMoved;
        _roomManager?.GameCameraController.OnCameraMovedToInitialPosition -= Camera_OnPlaced;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _up?.onPointerTap -= Button_OnTap;
        _down?.onPointerTap -= Button_OnTap;
        ReleaseSlide(); // a room outlives its visit, also one that ends without a save
    }

    bool ILeadsOn.IsMeantFor(Draggable thing, Vector2 finger, Component seen) =>
        !_movement.IsMoving && (seen == _down || (seen == _up && IsAtTrigger(CameraX)));

    // They come down in the foreground, by the way back.
    void ILeadsOn.TakeAlong(Draggable thing)
    {
        Toggle(tweenDuration);
        Vector2 wayBack = ((_isUp ? _down : _up).OrNone()?.Transform ?? thing.Transform).PositionXY;
        if (_roomManager?.CurrentRoom?.FindView(wayBack) is { } view)
            thing.Transform.PositionXY = new Vector2(wayBack.X, view.Min.Y + FOREGROUND + thing.Transform.Y - thing.GetLowestPoint);
        thing.ComeDown();
    }

    private static void Fade(GameObject? button, bool isIn)
    {
        if (button.OrNone()?.GetComponentBelow<SpriteRenderer>() is not { } sprite) return;
        sprite.KillTweens(complete: true); // a save may come in the middle of a fade,
        sprite.FlatLightSpriteRendererSetAlpha(sprite.Color.A); // and the light must not take its last step back
        float alpha = isIn ? 1 : 0;
        if (sprite.Color.A == 1 - alpha) sprite.TweenAlpha(alpha, fadeDuration).FlatLightTweenUpdate(sprite);
    }

    private bool IsAtTrigger(float x) => position switch
    {
        Position.Left => (int)x <= (int)xTrigger,
        Position.Center => MathF.Abs(xTrigger - x) < centerTriggerOffset,
        _ => (int)x >= (int)xTrigger,
    };

    private void Camera_OnPlaced(float x) => Camera_OnMoved(CameraX);

    private void Camera_OnMoved(float x)
    {
        _movedWhileFading = _fading;
        if (_fading || upButton == null) return;
        _fading = true;
        CallLater(nameof(EndFading), fadeDuration + Time.UnscaledDelta); // once the fade has taken its last step

        bool isOffered = IsAtTrigger(x);
        Fade(upButton, isIn: isOffered);
        _up?.onPointerTap -= Button_OnTap;
        if (isOffered) _up?.onPointerTap += Button_OnTap;
    }

    // A slide nearly always ends during a fade, and where it ends is what counts.
    private void EndFading()
    {
        _fading = false;
        if (_movedWhileFading && !_isUp) Camera_OnMoved(CameraX);
    }

    private void Button_OnTap(UpInputData input)
    {
        if (_roomManager is { IsLoadingRoom: false }) Toggle(tweenDuration);
    }

    private void Toggle(float duration)
    {
        if (_movement.IsMoving) return;
        _isUp = !_isUp;
        (float x, float y) = _isUp ? (gotoX, goToY) : (originalX, originalY);
        if (gotoX > 0 && goToY > 0) _movement.MoveCameraXY(x, y, duration);
        else if (gotoX > 0 && goToY == 0) _movement.MoveCameraX(x, duration);
        else if (gotoX == 0 && goToY > 0) _movement.MoveCameraY(y, duration);

        if (_isUp) HoldSlide();
        else ReleaseSlide();
        FadeButtons();
    }

    private void FadeButtons()
    {
        Fade(upButton, isIn: !_isUp);
        Fade(downButton, isIn: _isUp);
    }

    private void HoldSlide()
    {
        if (!disableSlideOnToggle || _roomManager?.CurrentRoom is not { } room) return;
        _heldRoom = room;
        _hadSlideOff = room.disableSlide;
        room.disableSlide = true;
    }

    private void ReleaseSlide()
    {
        _heldRoom?.disableSlide = _hadSlideOff;
        _heldRoom = null;
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        if (IsAtTrigger(CameraX)) Fade(upButton, isIn: true);
    }

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        _roomManager!.GameCameraController.FreeMoveCamera(CameraX, originalY);
        _isUp = false;
        ReleaseSlide();
        FadeButtons();
        _movement.StopCameraTween();
        _movement.Camera_TweenComplete();
    }
}
