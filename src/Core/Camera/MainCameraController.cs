namespace Framework.Core;

/// <summary>Moves the main camera for everybody, so that it stays inside the room and all who care hear of it.</summary>
[NotSaved]
public class MainCameraController(RoomManager roomManager)
{
    private const float ROUNDING = 0.01f; // units

    public bool isCameraTweening;

    /// <summary>Kept by the strip of people: while it is open, sliding leaves a camera on a height curve alone.</summary>
    public bool isMenuCharacterOpen;

    private readonly Camera? _gameCamera = Camera.Main;
    private readonly RoomManager _roomManager = roomManager;
    private Tween? _cameraTween;
    private Vector2 _fittedToScreen = Screen.Size;

    /// <param name="xPosition">Where the camera goes, after clamping and without the offset.</param>
    public delegate void MoveDelegate(float xPosition);

    public delegate void Delegate();

    public event MoveDelegate? OnCameraMoved;
    public event MoveDelegate? OnCameraTweenStarted;
    public event MoveDelegate? OnCameraMovedToInitialPosition;

    public event Delegate? OnCameraTweenEnded;

    /// <summary>The width of the world that is in view.</summary>
    public float CameraSize => 2 * HalfHeight * _gameCamera!.Aspect;

    /// <summary>Added to every target.</summary>
    public Vector2 CameraMovementOffset { get; set; }

    private float HalfHeight => _gameCamera!.OrthographicSize;

    private Transform Eye => _gameCamera!.Transform;

    private Room? Room => _gameCamera != null ? _roomManager.OrNone()?.CurrentRoom.OrNone() : null;

    /// <summary>On a screen wider than the room, narrows the view to the room and leaves bands at both sides.</summary>
    public static void RecalculateAspectForRoom(Camera? camera, Room? room)
    {
        if (camera == null || room == null) return;
        float screenAspect = (float)Screen.Width / Screen.Height;
        float roomAspect = room.WidestView / (2 * camera.OrthographicSize);
        float width = MathF.Min(roomAspect / screenAspect, 1);
        camera.Viewport = new Rect((1 - width) / 2, 0, width, 1);
    }

    /// <summary>Places the camera in a room just loaded, at a fraction of its width or, below 0, at its default.</summary>
    public void MoveCameraToInitialPosition(Room? room, float startLocationPercentage)
    {
        if (room is StreetRoom street && startLocationPercentage >= 0)
            startLocationPercentage = street.CalculateRealPositionPercentage(startLocationPercentage);
        CalculateInitialPositionAndMoveCamera(room, startLocationPercentage);
    }

    public void CalculateInitialPositionAndMoveCamera(Room? room, float startLocationPercentage)
    {
        if (_gameCamera != null) Eye.KillTweens(); // an earlier glide as well, or it would go on in this room
        isCameraTweening = false;
        if (room == null || _gameCamera == null) return;

        _fittedToScreen = Screen.Size;
        RecalculateAspectForRoom(_gameCamera, room);
        float fraction = startLocationPercentage >= 0 ? startLocationPercentage : room.CameraPositionInRoom;
        float x = Clamp(room, new Vector2(float.Lerp(room.LeftLimit, room.RightLimit, fraction), 0)).X;
        if (Room is { useCurvesForCameraMovement: true }) SetCameraPositionWithCurve(x);
        else Eye.PositionXY = new Vector2(x, HalfHeight);
        OnCameraMovedToInitialPosition?.Invoke(x);
    }

    /// <summary>
    /// After the window changed its size, fits the view anew, so that nothing beyond the room's ends shows. One that was at an end
    /// stays there: whoever fishes sits at the left one.
    /// </summary>
    public void FollowScreenSize()
    {
        if (_fittedToScreen == Screen.Size || Room is not { } room) return;
        float half = MathF.Min(HalfHeight * _fittedToScreen.X / _fittedToScreen.Y, room.WidestView / 2) + ROUNDING;
        _fittedToScreen = Screen.Size;
        RecalculateAspectForRoom(_gameCamera, room);

        // A glide was laid out for the old view. It is completed and not just stopped: somebody may be waiting for its end.
        Eye.KillTweens(complete: true);
        Vector2 aim = Eye.PositionXY - CameraMovementOffset;
        Eye.Y = aim.Y;
        bool wasAtLeft = aim.X - half <= room.LeftLimit;
        bool wasAtRight = aim.X + half >= room.RightLimit;
        MoveCamera(wasAtLeft == wasAtRight ? aim.X : wasAtLeft ? room.LeftLimit : room.RightLimit, aim.Y, sendEvents: true);
    }

    public void MoveCamera(float worldXTarget, bool sendEvents = true, bool ignoreRoomLimits = false)
    {
        if (_gameCamera != null) MoveCamera(worldXTarget, Eye.Y, sendEvents, ignoreRoomLimits);
    }

    /// <summary>The height counts only in a room that lets the camera go up and down freely.</summary>
    public void MoveCamera(float worldXTarget, float worldYTarget, bool sendEvents = true, bool ignoreRoomLimits = false)
    {
        if (Room is not { } room) return;
        Vector2 target = Aim(worldXTarget, worldYTarget, ignoreRoomLimits);
        if (room.useCurvesForCameraMovement) SetCameraPositionWithCurve(target.X);
        else Eye.PositionXY = target + CameraMovementOffset;
        if (sendEvents) OnCameraMoved?.Invoke(target.X);
    }

    /// <summary>Whether the views of two places in a room have something in common.</summary>
    internal bool DoViewsOverlap(Room room, float x, float otherX) =>
        MathF.Abs(Clamp(room, new Vector2(x, 0)).X - Clamp(room, new Vector2(otherX, 0)).X) < CameraSize;

    /// <summary>Without limits, offset, curve or events.</summary>
    public void FreeMoveCamera(float worldXTarget, float worldYTarget) =>
        Eye.PositionXY = new Vector2(worldXTarget, worldYTarget);

    public Tween TweenCamera(float worldXTarget, bool sendEvents, float duration, bool ignoreRoomLimits = false) =>
        TweenCamera(worldXTarget, Eye.Y, sendEvents, duration, ignoreRoomLimits);

    /// <summary>Glides there in a straight line, whatever the room's height curve; an earlier glide goes on beside it.</summary>
    public Tween TweenCamera(
        float worldXTarget, float worldYTarget, bool sendEvents, float duration, bool ignoreRoomLimits = false)
    {
        Vector2 target = Aim(worldXTarget, worldYTarget, ignoreRoomLimits);
        Vector2 aim = target + CameraMovementOffset;

        // A level glide leaves the height alone: the strip of people may be raising the camera beside it.
        Tween glide = aim.Y == Eye.Y ? _cameraTween = Eye.TweenX(aim.X, duration) : FreeTweenCamera(aim.X, aim.Y, duration);
        isCameraTweening = true;
        glide.Completed += () =>
        {
            isCameraTweening = false;
            if (sendEvents) OnCameraTweenEnded?.Invoke();
        };
        if (sendEvents) OnCameraTweenStarted?.Invoke(target.X);
        return glide;
    }

    /// <inheritdoc cref="FreeMoveCamera"/>
    public Tween FreeTweenCamera(float worldXTarget, float worldYTarget, float duration) =>
        _cameraTween = Eye.TweenPosition(new Vector3(worldXTarget, worldYTarget, Eye.Z), duration);

    public void StopTweenCamera()
    {
        if (_cameraTween is not { } glide) return;
        isCameraTweening = false;
        OnCameraTweenEnded?.Invoke();
        glide.Kill();
    }

    /// <summary>Puts the camera at that x, as high as the room's curve is there.</summary>
    public void SetCameraPositionWithCurve(float worldXPosition)
    {
        if (Room is not { } room) return;
        float x = CameraMovementOffset.X + worldXPosition;
        float along = Maths.InverseLerp(room.LeftLimit + CameraSize / 2, room.RightLimit - CameraSize / 2, x);
        Eye.PositionXY = new Vector2(x, (room.cameraMoveCurve?.Evaluate(along) ?? 0) * room.UpperLimit + HalfHeight);
    }

    private Vector2 Aim(float x, float y, bool ignoreRoomLimits)
    {
        Vector2 target = ignoreRoomLimits || Room is null ? new Vector2(x, y) : Clamp(Room, new Vector2(x, y));
        return Room is { enableVerticalSlide: false } ? target with { Y = Eye.Y } : target;
    }

    private Vector2 Clamp(Room room, Vector2 centre) => new(
        Maths.Clamp(centre.X, room.LeftLimit + CameraSize / 2, room.RightLimit - CameraSize / 2),
        Maths.Clamp(centre.Y, room.LowerLimit + HalfHeight, room.UpperLimit - HalfHeight));
}
