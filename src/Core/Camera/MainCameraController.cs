namespace Framework.Core;

/// <summary>
/// Moves the main camera. There are three ways:
/// <list type="bullet">
/// <item>
/// <c>MoveCamera</c> jumps and <c>TweenCamera</c> glides to a place in the room. Both keep the view inside the room and raise events.
/// </item>
/// <item><c>FreeMoveCamera</c> and <c>FreeTweenCamera</c> can leave the room, and raise no events.</item>
/// <item><c>MoveCameraToInitialPosition</c> places the camera in a room that is about to be shown.</item>
/// </list>
/// </summary>
[NotSaved]
public class MainCameraController(RoomManager roomManager)
{
    private const float ROUNDING_ERROR = 0.01f; // units

    /// <summary>
    /// Whether the camera glides because of a call of <c>TweenCamera</c>. This is also false if an earlier glide has ended under a later
    /// one.
    /// </summary>
    public bool isCameraTweening;

    /// <summary>
    /// Whether the people strip is open, which sets this. Meanwhile, no finger can slide a room whose camera follows a height curve.
    /// </summary>
    public bool isMenuCharacterOpen;

    private readonly Camera? _gameCamera = Camera.Main;
    private readonly RoomManager _roomManager = roomManager;
    private Tween? _lastGlide; // may have ended already
    private Vector2 _lastScreenSize = Screen.Size; // for which the view was fitted to the room

    /// <param name="xPosition">Where in the room the camera goes, without <see cref="CameraMovementOffset"/>.</param>
    public delegate void MoveDelegate(float xPosition);

    public delegate void Delegate();

    public event MoveDelegate? OnCameraMoved;
    public event MoveDelegate? OnCameraTweenStarted;
    public event MoveDelegate? OnCameraMovedToInitialPosition;

    public event Delegate? OnCameraTweenEnded;

    /// <summary>The width of the view, in units.</summary>
    public float CameraSize => 2 * HalfHeight * _gameCamera!.Aspect;

    /// <summary>
    /// Is added to every target of <c>MoveCamera</c> and <c>TweenCamera</c>, and can lead out of the room. Whoever sets this resets it to
    /// zero right after the call. Otherwise, the offset would be added again at each move.
    /// </summary>
    public Vector2 CameraMovementOffset { get; set; }

    private float HalfHeight => _gameCamera!.OrthographicSize; // of the view, in units

    private Transform CameraTransform => _gameCamera!.Transform;

    /// <summary>The room in view. Null if there is no room, and also if there is no camera to move in it.</summary>
    private Room? Room => _gameCamera != null ? _roomManager.OrNone()?.CurrentRoom.OrNone() : null;

    /// <summary>Narrows the view to the room if the screen is wider than that. Bands stay free at both sides of the screen.</summary>
    public static void RecalculateAspectForRoom(Camera? camera, Room? room)
    {
        if (camera == null || room == null) return;
        float screenAspect = (float)Screen.Width / Screen.Height;
        float roomAspect = room.WidestView / (2 * camera.OrthographicSize);
        float shareOfScreen = MathF.Min(roomAspect / screenAspect, 1);
        camera.Viewport = new Rect((1 - shareOfScreen) / 2, 0, shareOfScreen, 1);
    }

    /// <summary>Places the camera in a room that is about to be shown, and is the current one already.</summary>
    /// <param name="startLocation">
    /// Where in the room the view begins, from 0 (left end) to 1 (right end). A negative number stands for the room's default.
    /// </param>
    public void MoveCameraToInitialPosition(Room? room, float startLocation)
    {
        // In the street, a start location is a fraction of the street as it is with this app alone.
        if (room is StreetRoom street && startLocation >= 0) startLocation = street.CalculateRealPositionPercentage(startLocation);
        CalculateInitialPositionAndMoveCamera(room, startLocation);
    }

    /// <summary>
    /// Does the work of <see cref="MoveCameraToInitialPosition"/>. Here, a start location in the street is a fraction of the whole street.
    /// </summary>
    public void CalculateInitialPositionAndMoveCamera(Room? room, float startLocation)
    {
        if (_gameCamera != null) CameraTransform.KillTweens(); // a glide that began in the last room must not go on in this one
        isCameraTweening = false;
        if (room == null || _gameCamera == null) return;

        _lastScreenSize = Screen.Size;
        RecalculateAspectForRoom(_gameCamera, room);
        float fraction = startLocation >= 0 ? startLocation : room.CameraPositionInRoom;
        float x = ClampX(room, float.Lerp(room.LeftLimit, room.RightLimit, fraction));
        if (room.useCurvesForCameraMovement) SetCameraPositionWithCurve(x);
        else CameraTransform.PositionXY = new Vector2(x, HalfHeight);
        OnCameraMovedToInitialPosition?.Invoke(x);
    }

    /// <summary>
    /// Fits the view to the room anew if the window has changed its size, so that nothing beyond the room's ends is seen. A view that was
    /// at one end of the room stays there: whoever fishes, for example, sits at the left end, and has to stay in sight.
    /// </summary>
    public void FollowScreenSize()
    {
        if (_lastScreenSize == Screen.Size || Room is not { } room) return;
        float oldHalfWidth = MathF.Min(HalfHeight * _lastScreenSize.X / _lastScreenSize.Y, room.WidestView / 2) + ROUNDING_ERROR;
        _lastScreenSize = Screen.Size;
        RecalculateAspectForRoom(_gameCamera, room);

        // A glide goes to a place that suits the old view. It is completed, and not only stopped, for something may wait for its end.
        CameraTransform.KillTweens(complete: true);

        float x = CameraTransform.X;
        bool wasAtLeftEnd = x - oldHalfWidth <= room.LeftLimit;
        bool wasAtRightEnd = x + oldHalfWidth >= room.RightLimit;
        if (wasAtLeftEnd && !wasAtRightEnd) x = room.LeftLimit;
        else if (wasAtRightEnd && !wasAtLeftEnd) x = room.RightLimit;
        MoveCamera(x);
    }

    /// <summary>Moves the camera at once along the room, and leaves it as high as it is.</summary>
    public void MoveCamera(float worldXTarget, bool sendEvents = true, bool ignoreRoomLimits = false)
    {
        if (_gameCamera != null) MoveCamera(worldXTarget, CameraTransform.Y, sendEvents, ignoreRoomLimits);
    }

    /// <summary>
    /// Moves the camera at once. Its height changes only in a room that slides up and down. In a room with a height curve, the curve
    /// decides.
    /// </summary>
    public void MoveCamera(float worldXTarget, float worldYTarget, bool sendEvents = true, bool ignoreRoomLimits = false)
    {
        if (Room is not { } room) return;
        Vector2 target = FindReachablePosition(worldXTarget, worldYTarget, ignoreRoomLimits);
        if (room.useCurvesForCameraMovement) SetCameraPositionWithCurve(target.X);
        else CameraTransform.PositionXY = target + CameraMovementOffset;
        if (sendEvents) OnCameraMoved?.Invoke(target.X);
    }

    /// <summary>Whether a part of the room is seen both from one place and from another.</summary>
    internal bool DoViewsOverlap(Room room, float x, float otherX) =>
        MathF.Abs(ClampX(room, x) - ClampX(room, otherX)) < CameraSize;

    /// <summary>Moves the camera at once to exactly this position, even outside the room. No event is raised.</summary>
    public void FreeMoveCamera(float worldXTarget, float worldYTarget) =>
        CameraTransform.PositionXY = new Vector2(worldXTarget, worldYTarget);

    /// <summary>Lets the camera glide along the room, as high as it is.</summary>
    public Tween TweenCamera(float worldXTarget, bool sendEvents, float duration, bool ignoreRoomLimits = false) =>
        TweenCamera(worldXTarget, CameraTransform.Y, sendEvents, duration, ignoreRoomLimits);

    /// <summary>
    /// Lets the camera glide in a straight line, even in a room with a height curve. An earlier glide isn't stopped. If it is still under
    /// way, both move the camera in each frame, and the later one has the last word.
    /// </summary>
    public Tween TweenCamera(
        float worldXTarget, float worldYTarget, bool sendEvents, float duration, bool ignoreRoomLimits = false)
    {
        Vector2 target = FindReachablePosition(worldXTarget, worldYTarget, ignoreRoomLimits);
        Tween glide = GlideTo(target + CameraMovementOffset, duration);
        isCameraTweening = true;
        glide.Completed += () =>
        {
            isCameraTweening = false;
            if (sendEvents) OnCameraTweenEnded?.Invoke();
        };
        if (sendEvents) OnCameraTweenStarted?.Invoke(target.X);
        return glide;
    }

    /// <summary>Lets the camera glide to exactly this position, even outside the room. No event is raised.</summary>
    public Tween FreeTweenCamera(float worldXTarget, float worldYTarget, float duration) =>
        _lastGlide = CameraTransform.TweenPosition(new Vector3(worldXTarget, worldYTarget, CameraTransform.Z), duration);

    /// <summary>
    /// Stops the last glide of any kind where it is. <see cref="OnCameraTweenEnded"/> is raised in any case, even if that glide has ended
    /// before or was to raise no events.
    /// </summary>
    public void StopTweenCamera()
    {
        if (_lastGlide is not { } glide) return;
        isCameraTweening = false;
        OnCameraTweenEnded?.Invoke();
        glide.Kill();
    }

    /// <summary>Moves the camera along the room, as high as the room's height curve is at that place.</summary>
    public void SetCameraPositionWithCurve(float worldXPosition)
    {
        if (Room is not { } room) return;
        float x = CameraMovementOffset.X + worldXPosition;
        float shareOfWay = Maths.InverseLerp(room.LeftLimit + CameraSize / 2, room.RightLimit - CameraSize / 2, x);
        float height = (room.cameraMoveCurve?.Evaluate(shareOfWay) ?? 0) * room.UpperLimit;
        CameraTransform.PositionXY = new Vector2(x, height + HalfHeight);
    }

    private Tween GlideTo(Vector2 position, float duration)
    {
        if (position.Y != CameraTransform.Y) return FreeTweenCamera(position.X, position.Y, duration);

        // A level glide doesn't touch the height, for the strip of people may be raising the camera at the same time.
        _lastGlide = CameraTransform.TweenX(position.X, duration);
        return _lastGlide;
    }

    /// <summary>Returns the position nearest to a target that the camera can have in this room.</summary>
    private Vector2 FindReachablePosition(float x, float y, bool ignoreRoomLimits)
    {
        Vector2 position = new(x, y);
        if (!ignoreRoomLimits && Room is not null) position = Clamp(Room, position);
        if (Room is { enableVerticalSlide: false }) position.Y = CameraTransform.Y;
        return position;
    }

    private float ClampX(Room room, float x) => Clamp(room, new Vector2(x, 0)).X;

    private Vector2 Clamp(Room room, Vector2 centre) => new(
        Maths.Clamp(centre.X, room.LeftLimit + CameraSize / 2, room.RightLimit - CameraSize / 2),
        Maths.Clamp(centre.Y, room.LowerLimit + HalfHeight, room.UpperLimit - HalfHeight));
}
