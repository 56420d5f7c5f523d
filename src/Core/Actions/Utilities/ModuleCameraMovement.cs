namespace Framework.Actions;

/// <summary>
/// Moves the game's camera to another part of the place. While <see cref="IsMoving"/> is true, further moves are ignored.
/// </summary>
/// <param name="ignoreRoomLimits">Whether a jump may go beyond the room. A move that takes time always may.</param>
[NotSaved]
public class ModuleCameraMovement(RoomManager? roomManager, Camera? gameCamera, bool ignoreRoomLimits) : Module
{
    private Tween? _tween; // of a move that takes time

    /// <summary>Makes a module that moves nothing. Its owner replaces it once there is a room manager.</summary>
    public ModuleCameraMovement() : this(roomManager: null, gameCamera: null, ignoreRoomLimits: false) { }

    public event Action? OnMoveStarted;
    public event Action? OnMoveEnded;

    public bool IsMoving { get; private set; }

    private Vector2 CameraPosition => (gameCamera.OrNone() ?? Camera.Main)?.Transform.PositionXY ?? default;

    public void MoveCameraX(float worldPosX, float duration) => MoveCameraXY(worldPosX, CameraPosition.Y, duration);

    public void MoveCameraY(float worldPosY, float duration) => MoveCameraXY(CameraPosition.X, worldPosY, duration);

    /// <summary>Moves the camera to a position in the world.</summary>
    /// <param name="duration">Seconds; 0 means that the camera jumps.</param>
    public void MoveCameraXY(float worldPosX, float worldPosY, float duration)
    {
        if (roomManager == null)
        {
            Log.Warning($"{GetType().Name} no room manager found!");
            return;
        }
        if (IsMoving) return;

        DispatchStartedEvents();
        MainCameraController controller = roomManager.GameCameraController;
        if (duration == 0)
        {
            controller.MoveCamera(worldPosX, worldPosY, sendEvents: false, ignoreRoomLimits);
            DispatchEndedEvents();
            return;
        }
        _tween = controller.FreeTweenCamera(worldPosX, worldPosY, duration).WhenComplete(Camera_TweenComplete);
    }

    /// <summary>
    /// Stops the camera where it is. The owner must call <see cref="Camera_TweenComplete"/> afterwards. Until then, the camera counts as
    /// moving.
    /// </summary>
    public void StopCameraTween()
    {
        roomManager.OrNone()?.GameCameraController.StopTweenCamera();
        _tween?.Kill();
    }

    /// <summary>Ends a move that takes time. The listeners can move the camera on at once.</summary>
    public void Camera_TweenComplete()
    {
        IsMoving = false;
        OnMoveEnded?.Invoke();
    }

    /// <summary>Begins a move. The camera only counts as moving once the listeners have been told.</summary>
    public void DispatchStartedEvents()
    {
        OnMoveStarted?.Invoke();
        IsMoving = true;
    }

    /// <summary>Ends a jump. The listeners can't move the camera on, as it still counts as moving.</summary>
    public void DispatchEndedEvents()
    {
        OnMoveEnded?.Invoke();
        IsMoving = false;
    }
}
