using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Moves the view from a place up to a loft above it, and back down. When the view is near a given spot, which is called the trigger, a
/// button fades in that moves the view up. Upstairs, another button moves the view down again. People and things that a finger lets go on a
/// button go along.
/// </summary>
/// <remarks>
/// This is part of the scenery, which isn't saved. So the child is always downstairs when a room is saved and when it opens.
/// </remarks>
public class RoomVerticalSlider : Behaviour, ILeadsOn
{
    private const float MOVE_SECONDS = 1;
    private const float FADE_SECONDS = 0.5f;
    private const float NEAR_TRIGGER = 5; // units to either side of the trigger
    private const float FOREGROUND_HEIGHT = 0.7f; // units from the lower edge of a view to where newcomers stand

    public bool ignoreRoomLimits = true;
    public bool disableSlideOnToggle = true; // whether no finger can slide the view while the child is upstairs

    // The middle of the view upstairs, in units. If one of these is 0, the view keeps that coordinate on its way up and down. If one is
    // below 0, the view doesn't move at all, but the buttons change as if it did.
    public float gotoX;
    public float goToY;

    // The middle of the view downstairs, in units.
    public float originalX;
    public float originalY;

    // Where the view must be for the up button to show: to the left of the trigger, to its right, or (Center) near it.
    public Position position;
    public float xTrigger; // units

    // Each has a Clickable and a sprite on it or below it.
    public GameObject? upButton;
    public GameObject? downButton;

    private RoomManager? _roomManager;
    private Camera? _camera;
    private ModuleCameraMovement _movement = new();
    private Clickable? _up;
    private Clickable? _down;
    private Room? _heldRoom; // the room in which sliding is switched off while the child is upstairs
    private bool _wasSlideDisabled; // in that room, before it was switched off here
    private bool _isUp;

    // While the up button fades, moves of the view are only noted here. At the end of the fade, the button follows the last one.
    private bool _isFading;
    private bool _hasMovedWhileFading;

    public enum Position { Left, Center, Right }

    private Vector2 CameraPosition => _camera.OrNone()?.Transform.PositionXY ?? default;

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
        AllowSliding(); // the room object lives on after a visit, and not every visit ends with a save
    }

    bool ILeadsOn.IsMeantFor(Draggable thing, Vector2 finger, Component seen)
    {
        if (_movement.IsMoving) return false;
        return seen == _down || (seen == _up && IsAtTrigger(CameraPosition.X));
    }

    void ILeadsOn.TakeAlong(Draggable thing)
    {
        MoveUpOrDown();

        // The thing arrives in front of the button that leads back. If there is no such button, it keeps its x.
        Clickable? buttonBack = _isUp ? _down : _up;
        Vector2 arrival = (buttonBack.OrNone()?.Transform ?? thing.Transform).PositionXY;
        if (_roomManager?.CurrentRoom?.FindView(arrival) is { } view)
        {
            float heightAboveFoot = thing.Transform.Y - thing.FootY;
            thing.Transform.PositionXY = new Vector2(arrival.X, view.Min.Y + FOREGROUND_HEIGHT + heightAboveFoot);
        }
        thing.ComeDown();
    }

    /// <summary>Ends an earlier fade of a button at once. Then fades the button in if it is hidden, or out if it shows fully.</summary>
    private static void Fade(GameObject? button, bool isIn)
    {
        if (button.OrNone()?.GetComponentBelow<SpriteRenderer>() is not { } sprite) return;
        sprite.KillTweens(complete: true);
        sprite.FlatLightSpriteRendererSetAlpha(sprite.Color.A); // without this, the light would still show the sprite half faded

        float from = isIn ? 0 : 1;
        float to = isIn ? 1 : 0;
        if (sprite.Color.A == from) sprite.TweenAlpha(to, FADE_SECONDS).FlatLightTweenUpdate(sprite);
    }

    /// <summary>Returns whether the up button shows when the view is at this x.</summary>
    private bool IsAtTrigger(float x) => position switch
    {
        // In whole units, so that the button also shows when the view is less than one unit past the trigger.
        Position.Left => (int)x <= (int)xTrigger,
        Position.Center => MathF.Abs(xTrigger - x) < NEAR_TRIGGER,
        _ => (int)x >= (int)xTrigger,
    };

    private void Camera_OnPlaced(float x) => Camera_OnMoved(CameraPosition.X);

    private void Camera_OnMoved(float x)
    {
        if (_isFading) _hasMovedWhileFading = true;
        else if (upButton != null) OfferUpButton(IsAtTrigger(x));
    }

    /// <summary>Fades the up button in and lets it answer taps, or fades it out.</summary>
    private void OfferUpButton(bool isOffered)
    {
        _isFading = true;
        _hasMovedWhileFading = false;
        CallLater(nameof(EndFading), FADE_SECONDS + Time.UnscaledDelta); // a frame longer, so that the fade has made its last step

        Fade(upButton, isIn: isOffered);
        _up?.onPointerTap -= Button_OnTap;
        if (isOffered) _up?.onPointerTap += Button_OnTap;
    }

    private void EndFading()
    {
        _isFading = false;
        if (_hasMovedWhileFading && !_isUp) Camera_OnMoved(CameraPosition.X);
    }

    private void Button_OnTap(UpInputData input)
    {
        if (_roomManager is { IsLoadingRoom: false }) MoveUpOrDown();
    }

    private void MoveUpOrDown()
    {
        if (_movement.IsMoving) return;
        _isUp = !_isUp;
        MoveView();
        if (_isUp) PreventSliding();
        else AllowSliding();
        SwapButtons();
    }

    private void MoveView()
    {
        if (gotoX < 0 || goToY < 0 || (gotoX == 0 && goToY == 0)) return;
        Vector2 target = _isUp ? new Vector2(gotoX, goToY) : new Vector2(originalX, originalY);
        if (gotoX == 0) target.X = CameraPosition.X;
        if (goToY == 0) target.Y = CameraPosition.Y;
        _movement.MoveCameraXY(target.X, target.Y, MOVE_SECONDS);
    }

    /// <summary>Shows the button that leads away from where the child is, and hides the other one.</summary>
    private void SwapButtons()
    {
        Fade(upButton, isIn: !_isUp);
        Fade(downButton, isIn: _isUp);
    }

    private void PreventSliding()
    {
        if (!disableSlideOnToggle || _roomManager?.CurrentRoom is not { } room) return;
        _heldRoom = room;
        _wasSlideDisabled = room.disableSlide;
        room.disableSlide = true;
    }

    private void AllowSliding()
    {
        _heldRoom?.disableSlide = _wasSlideDisabled;
        _heldRoom = null;
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        if (IsAtTrigger(CameraPosition.X)) Fade(upButton, isIn: true); // at first, the button is hidden
    }

    /// <summary>Brings the child downstairs at once. The up button shows then, wherever the view is, until the view moves.</summary>
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        _roomManager!.GameCameraController.FreeMoveCamera(CameraPosition.X, originalY);
        _isUp = false;
        AllowSliding();
        SwapButtons();
        _movement.StopCameraTween();
        _movement.Camera_TweenComplete(); // a stopped tween doesn't say so itself
    }
}
