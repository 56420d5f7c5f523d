namespace Framework.Actions;

/// <summary>Takes the game's camera somewhere, one move at a time.</summary>
[NotSaved]
public class ModuleCameraMovement(RoomManager? roomManager, Camera? gameCamera, bool ignoreRoomLimits) : Module
{
    private readonly RoomManager? _roomManager = roomManager;
    private readonly Camera? _gameCamera = gameCamera;
    private readonly bool _ignoreRoomLimits = ignoreRoomLimits;
    private Tween? _tween;

    public ModuleCameraMovement() : this(null, null, false) { }

    public event Action? OnMoveStarted;
    public event Action? OnMoveEnded;

    public bool IsMoving { get; private set; }

    private Vector2 CameraPosition => (_gameCamera.OrNone() ?? Camera.Main)?.Transform.PositionXY ?? default;

    public void MoveCameraX(float worldPosX, float duration) => MoveCameraXY(worldPosX, CameraPosition.Y, duration);

    public void MoveCameraY(float worldPosY, float duration) => MoveCameraXY(CameraPosition.X, worldPosY, duration);

    /// <summary>A move that takes time minds no limits of the room.</summary>
    public void MoveCameraXY(float worldPosX, float worldPosY, float duration)
    {
        if (_roomManager == null)
        {
            Log.Warning($"{GetType().Name} no room manager found!");
            return;
        }
        if (IsMoving) return;

        DispatchStartedEvents();
        MainCameraController controller = _roomManager.GameCameraController;
        if (duration != 0)
        {
            _tween = controller.FreeTweenCamera(worldPosX, worldPosY, duration).WhenComplete(Camera_TweenComplete);
            return;
        }
        controller.MoveCamera(worldPosX, worldPosY, sendEvents: false, _ignoreRoomLimits);
        DispatchEndedEvents();
    }

    /// <summary>It counts as moving until the owner calls <see cref="Camera_TweenComplete"/>.</summary>
    public void StopCameraTween()
    {
        _roomManager.OrNone()?.GameCameraController.StopTweenCamera();
        _tween?.Kill();
    }

    public void Camera_TweenComplete()
    {
        IsMoving = false;
        OnMoveEnded?.Invoke();
    }

    public void DispatchStartedEvents()
    {
        OnMoveStarted?.Invoke();
        IsMoving = true;
    }

    public void DispatchEndedEvents()
    {
        OnMoveEnded?.Invoke();
        IsMoving = false;
    }
}
