namespace Framework.Custom;

/// <summary>
/// A hose or a rope, which hangs and swings between its start and its tip. A finger can take the tip and, if it isn't fixed, the start. Let
/// go near the holder, such as a hook, either snaps in there.
/// </summary>
/// <remarks>
/// This file is about the start and the tip, which saved names call "line start" and "line end". <c>Hose.Joints</c> has what hangs between
/// them.
/// </remarks>
[Saved]
public partial class Hose : Prop
{
    private const float CLAMPING_DELAY = 0.1f; // seconds after the start

    public LineEndStart lineStartEnd;
    public RopeTypes type;
    public bool snapToSocketOnStart; // whether the tip hangs in the holder at the beginning of a visit; each save notes this
    public bool clampSegmentsBelowMinY; // the hose lies on the ground, and doesn't hang below minYPosition
    public float minYPosition = 0.5f; // units, in the world
    public int segments; // the number of joints, at least 1
    public float distanceBetweenJoints; // units; a negative one turns each joint upside down
    public float ropeWidth = 0.5f; // units
    public Color ropeColor;
    public Transform? ropeEndSnapTransform; // the holder
    public Material? segmentMaterial;
    public Texture2D? segmentTexture;

    // The physics of each joint.
    public float Mass = 1;
    public float LinearDrag = 1;
    public float AngDrag = 0.02f;
    public float GravityScale = 1;

    public int hoseSortingOrder;

    // Events for content. The C# events below tell the same to components.
    public FrameworkEvent OnHoseHoldZoneEnter = new(); // the start or the tip has snapped into the holder
    public FrameworkEvent OnHoseHoldZoneExit = new(); // the tip was taken out of the holder

    private Rigidbody2D _start = null!;
    private Rigidbody2D _tip = null!;
    private bool _isOverHolder; // whether the start or the tip is near the holder, or hangs there

    public event Action? OnHoldZoneEnter;
    public event Action? OnHoldZoneExit;

    public enum RopeTypes
    {
        /// <summary>A finger can take the start and the tip.</summary>
        Free_To_Free = 0,

        /// <summary>The start is fixed to this object, and a finger can take only the tip.</summary>
        Free_To_Lock = 1,
    }

    /// <summary>
    /// Whether the start or the tip is near the holder, and so snaps in as soon as it is let go. Nothing in the game sets this:
    /// <see cref="isInZoneSetup"/> also chooses the holder.
    /// </summary>
    public bool IsInZone { set => _isOverHolder = value; }

    private bool IsLocked => type == RopeTypes.Free_To_Lock;

    /// <summary>
    /// Whether the tip hangs in the holder. The physics moves a tip that hangs freely. This is asked at a save, when no finger holds the
    /// tip.
    /// </summary>
    private bool IsHungUp => _isOverHolder && _tip.BodyType == BodyType2D.Kinematic;

    /// <summary>Tells the hose that its start or its tip has come near a holder, or has left it. Content calls this.</summary>
    /// <param name="zone">Whether the start or the tip is near the holder now.</param>
    public void isInZoneSetup(bool zone, Transform? holder)
    {
        _isOverHolder = zone;
        ropeEndSnapTransform = holder;
    }

    protected override void Start()
    {
        ListenToFingers();

        // In this order, because a start that is fixed is the first joint, and because the joints are laid out from the start to the tip.
        AddJoints();
        PrepareStartAndTip();
        LayOutJoints();
        ConnectJoints();

        if (clampSegmentsBelowMinY) CallRepeatedly(nameof(ClampSegments), CLAMPING_DELAY, Time.FixedStep);
        BeforeSave(() => snapToSocketOnStart = IsHungUp);
        if (snapToSocketOnStart) HangUp();
    }

    private void ListenToFingers()
    {
        if (FindButton(lineStartEnd.lineEnd) is { } tip)
        {
            WhenPressed(tip, TakeTip);
            WhenReleased(tip, _ => LetGo(_tip, lineStartEnd.setLineEndAsKinematic));
        }
        if (IsLocked || FindButton(lineStartEnd.lineStart) is not { } start) return;
        WhenPressed(start, () => Hold(_start));
        WhenReleased(start, _ => LetGo(_start, lineStartEnd.setLineStartAsKinematic));
    }

    /// <summary>Finds what a finger touches to take the start or the tip. Logs a warning if there is nothing.</summary>
    private Clickable? FindButton(GameObject? end)
    {
        Clickable? button = end.OrNone()?.GetComponent<Clickable>();
        if (button is null) Debug.LogWarning($"{GetType().Name} Requires a clickable in {end}", GameObject);
        return button;
    }

    /// <summary>Finds the bodies of the start and the tip, and puts the tip into the holder if it begins there.</summary>
    private void PrepareStartAndTip()
    {
        _tip = lineStartEnd.lineEnd.GetRequiredComponent<Rigidbody2D>();
        GameObject start = IsLocked ? _joints[0].GameObject : lineStartEnd.lineStart!;
        _start = start.GetRequiredComponent<Rigidbody2D>();
        _start.BodyType = IsLocked ? BodyType2D.Kinematic : BodyType2D.Dynamic;
        _tip.BodyType = BodyType2D.Dynamic;
        if (snapToSocketOnStart && ropeEndSnapTransform != null) _tip.Transform.Position = ropeEndSnapTransform.Position;
    }

    private void TakeTip()
    {
        Hold(_tip);
        if (_isOverHolder) EventPair.Raise(OnHoseHoldZoneExit, OnHoldZoneExit);
    }

    /// <summary>Lets a finger move the start or the tip, which the physics has moved until now.</summary>
    private static void Hold(Rigidbody2D end)
    {
        end.BodyType = BodyType2D.Kinematic;
        end.Velocity = Vector2.Zero;
    }

    private void HangUp()
    {
        _isOverHolder = true;
        SnapIfOverHolder(_tip);
    }

    private void LetGo(Rigidbody2D end, bool staysInTheAir)
    {
        end.BodyType = staysInTheAir ? BodyType2D.Kinematic : BodyType2D.Dynamic;
        SnapIfOverHolder(end);
    }

    private void SnapIfOverHolder(Rigidbody2D end)
    {
        if (!_isOverHolder || ropeEndSnapTransform == null) return;
        end.BodyType = BodyType2D.Kinematic;
        end.Transform.Position = ropeEndSnapTransform.Position;
        end.Transform.LocalScale = Vector3.One;
        EventPair.Raise(OnHoseHoldZoneEnter, OnHoldZoneEnter);
    }
}

/// <summary>The start and the tip of a hose.</summary>
[Saved]
public struct LineEndStart
{
    public GameObject? lineStart; // not needed if the hose is fixed at its start
    public bool setLineStartAsKinematic; // when the start is let go, it stays in the air
    public GameObject lineEnd; // the tip, which needs a hinge
    public bool setLineEndAsKinematic; // when the tip is let go, it stays in the air
}
