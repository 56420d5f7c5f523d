namespace Framework.Custom;

/// <summary>
/// The round view through a periscope, which hides all around it. A finger drags the view about, and the camera follows it sideways. A
/// touch near the middle of the view puts the collector there. This is a part that touches the things at that spot in place of the finger.
/// </summary>
[Saved]
public class CorvelleSecondPeriscope : Prop
{
    // While a finger holds the view, the view follows the finger, and the camera follows the view. Each second, they move by this many
    // times the distance that is left.
    private const float VIEW_SPEED = 5;
    private const float CAMERA_SPEED = 10;

    private const float CAMERA_TOLERANCE = 0.05f; // units: how far the camera may stay away from the view
    private const float COLLECTING_RADIUS = 2.2f; // units from the middle of the view

    /// <summary>
    /// The middle of the view whenever a child begins to look through the periscope. Content must build the dream around this point.
    /// </summary>
    internal static readonly Vector3 StartsAt = new(426.7257f, 3.84f, 0);

    // Large enough to hide everything around the view that the screen shows. In units: to the left of the view, to the right of it, and
    // above it, where the picture is turned by 90 degrees.
    private static readonly Vector2[] _borderSizes = [new(12, 10.68f), new(12, 10.68f), new(1, 29.3f)];

    // The limits for the middle of the view: x is the least, y the greatest.
    public Vector2 ClampHorizontal;
    public Vector2 ClampVertical;

    public Transform collector = null!;
    public SpriteRenderer[] BorderSprite = []; // the pictures that hide the world around the view, in the order of _borderSizes

    private Vector3 _viewAtPress;
    private Vector3 _fingerAtPress;
    private Camera _camera = null!;
    private RoomManager? _rooms;

    protected override void Start()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        _camera = Camera.Main!;
        Clickable view = GetComponent<Clickable>()!;
        WhenPressed(view, Clickable_onPointerDown);
        WhileHeld(view, Clickable_onPointerHold);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        SetMaskBorder();
        Transform.Position = StartsAt;
    }

    /// <summary>Makes the borders as large as they must be, by repeating their pictures.</summary>
    public void SetMaskBorder()
    {
        for (int i = 0; i < _borderSizes.Length; i++)
        {
            BorderSprite[i].DrawMode = SpriteDrawMode.Tiled;
            BorderSprite[i].Size = _borderSizes[i];
        }
    }

    /// <summary>Returns the point nearest to the given one at which the middle of the view may be.</summary>
    public Vector3 ClampView(float x, float y) => new(
        Maths.Clamp(x, ClampHorizontal.X, ClampHorizontal.Y), Maths.Clamp(y, ClampVertical.X, ClampVertical.Y), 0);

    /// <summary>Moves the camera sideways towards the view for one frame.</summary>
    public void CameraMovement()
    {
        Transform eye = _camera.Transform;

        // This also counts how much higher or lower the view is. The camera is then a little faster than it needs to be.
        float distance = Vector2.Distance(eye.PositionXY, Transform.PositionXY);
        if (distance <= CAMERA_TOLERANCE) return;
        float x = Maths.MoveTowards(eye.X, Transform.X, distance * Time.Delta * CAMERA_SPEED);
        _rooms?.GameCameraController.MoveCamera(x);
    }

    /// <summary>Moves the collector to a point.</summary>
    public void Collector(Vector3 position) => collector.Position = position;

    private void Clickable_onPointerDown(Vector2 finger)
    {
        _viewAtPress = Transform.Position;
        _fingerAtPress = finger.WithZ(0);
        if (Vector2.Distance(finger, Transform.PositionXY) < COLLECTING_RADIUS) Collector(_fingerAtPress);
    }

    private void Clickable_onPointerHold(Vector2 finger)
    {
        Vector3 dragged = finger.WithZ(0) - _fingerAtPress;
        Vector3 wanted = _viewAtPress + dragged;
        Vector3 allowed = ClampView(wanted.X, wanted.Y);
        Transform.Position = Vector3.Lerp(Transform.Position, allowed, Maths.Clamp01(Time.Delta * VIEW_SPEED));
        CameraMovement();
    }
}
