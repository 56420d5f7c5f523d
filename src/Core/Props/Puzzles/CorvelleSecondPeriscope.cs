namespace Framework.Custom;

/// <summary>
/// The round view of a periscope. A finger drags it about, and the camera follows it sideways. A press near its middle puts a
/// collector there, which finds what it touches.
/// </summary>
[Saved]
public class CorvelleSecondPeriscope : Prop
{
    // Of the way, in a second.
    private const float FOLLOWS_FINGER = 5;
    private const float CAMERA_FOLLOWS = 10;
    private const float CAMERA_RESTS_WITHIN = 0.05f; // units
    private const float COLLECTS_WITHIN = 2.2f; // units

    /// <summary>Where it is whenever the game begins.</summary>
    internal static readonly Vector3 StartsAt = new(426.7257f, 3.84f, 0);

    private static readonly Vector2[] _borderSizes = [new(12, 10.68f), new(12, 10.68f), new(1, 29.3f)];

    // The least and the most that its middle goes to.
    public Vector2 ClampHorizontal;
    public Vector2 ClampVertical;
    public Transform collector = null!;
    public SpriteRenderer[] BorderSprite = []; // what hides all around it: to both sides, and above

    private Vector3 startperiscopePosition;
    private Vector3 pointerPosition;
    private Vector3 startDragPosition;
    private Camera cam = null!;
    private Clickable clickable = null!;
    private RoomManager? roomManager;

    protected override void Start()
    {
        roomManager = ManagerRunner.Find<RoomManager>();
        cam = Camera.Main!;
        clickable = GetComponent<Clickable>()!;
        WhenPressed(clickable, Clickable_onPointerDown);
        WhenHeld(clickable, Clickable_onPointerHold);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        SetMaskBorder();
        Transform.Position = StartsAt;
    }

    public void SetMaskBorder()
    {
        foreach ((int index, Vector2 size) in _borderSizes.Index())
        {
            BorderSprite[index].DrawMode = SpriteDrawMode.Tiled;
            BorderSprite[index].Size = size;
        }
    }

    public Vector3 ClampView(float x, float y) => new(
        Maths.Clamp(x, ClampHorizontal.X, ClampHorizontal.Y), Maths.Clamp(y, ClampVertical.X, ClampVertical.Y), 0);

    public void CameraMovement()
    {
        Transform eye = cam.Transform;
        float distance = Vector2.Distance(eye.PositionXY, Transform.PositionXY);
        if (distance <= CAMERA_RESTS_WITHIN) return;
        float x = Maths.MoveTowards(eye.X, Transform.X, distance * Time.Delta * CAMERA_FOLLOWS);
        roomManager?.GameCameraController.MoveCamera(x);
    }

    public void Collector(Vector3 position) => collector.Position = position;

    private void Clickable_onPointerDown(Vector2 finger)
    {
        startperiscopePosition = Transform.Position;
        startDragPosition = finger.WithZ(0);
        if (Vector2.Distance(finger, Transform.PositionXY) < COLLECTS_WITHIN) Collector(startDragPosition);
    }

    private void Clickable_onPointerHold(Vector2 finger)
    {
        pointerPosition = finger.WithZ(0);
        Vector3 target = startperiscopePosition + pointerPosition - startDragPosition;
        Transform.Position = Vector3.Lerp(
            Transform.Position, ClampView(target.X, target.Y), Maths.Clamp01(Time.Delta * FOLLOWS_FINGER));
        CameraMovement();
    }
}
