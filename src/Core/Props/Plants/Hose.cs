namespace Framework.Custom;

/// <summary>
/// A hose or a rope, which hangs and swings between its two ends. A finger can take an end. Let go near its holder, such as a hook, the end
/// snaps in there.
/// </summary>
/// <remarks>This file is about the two ends. <c>Hose.Joints</c> has what hangs between them.</remarks>
[Saved]
public partial class Hose : Prop
{
    private const float CLAMPING_DELAY = 0.1f; // seconds after the start

    public LineEndStart lineStartEnd;
    public RopeTypes type;
    public bool snapToSocketOnStart; // whether the end hangs in its holder at the beginning of a visit; each save notes this
    public bool clampSegmentsBelowMinY; // the hose lies on the ground, and doesn't hang below minYPosition
    public float minYPosition = 0.5f; // units, in the world
    public int segments; // the number of joints, at least 1
    public float distanceBetweenJoints; // units; below 0 if the joints are turned so that the one before is above each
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
    public FrameworkEvent OnHoseHoldZoneEnter = new(); // an end has snapped into its holder
    public FrameworkEvent OnHoseHoldZoneExit = new(); // the end was taken out of its holder

    private Rigidbody2D _end = null!;
    private Rigidbody2D _start = null!;
    private bool _isOverHolder; // whether an end is near the holder, or hangs there

    public event Action? OnHoldZoneEnter;
    public event Action? OnHoldZoneExit;

    public enum RopeTypes
    {
        /// <summary>A finger can take both ends.</summary>
        Free_To_Free = 0,

        /// <summary>The first joint is fixed to this object, and a finger can take only the other end.</summary>
        Free_To_Lock = 1,
    }

    /// <summary>Whether an end is near its holder. The end then snaps in as soon as it is let go.</summary>
    public bool IsInZone { set => _isOverHolder = value; }

    private bool IsLocked => type == RopeTypes.Free_To_Lock;

    /// <summary>
    /// Whether the end hangs in its holder. The physics moves an end that hangs freely. This is asked at a save, when no finger holds the end.
    /// </summary>
    private bool IsHungUp => _isOverHolder && _end.BodyType == BodyType2D.Kinematic;

    /// <summary>Tells the hose that an end has come near a holder, or has left it.</summary>
    /// <param name="zone">Whether the end is near the holder now.</param>
    public void isInZoneSetup(bool zone, Transform? holder)
    {
        _isOverHolder = zone;
        ropeEndSnapTransform = holder;
    }

    protected override void Start()
    {
        ListenToEnds();
        AddJoints();
        PrepareEnds(); // if the start is locked, it is the first joint
        LayOutJoints(); // between the two ends
        ConnectJoints(); // each at its distance from the one before

        if (clampSegmentsBelowMinY) CallRepeatedly(nameof(ClampSegments), CLAMPING_DELAY, Time.FixedStep);
        BeforeSave(() => snapToSocketOnStart = IsHungUp);
        if (snapToSocketOnStart) HangUp();
    }

    private void ListenToEnds()
    {
        if (FindButton(lineStartEnd.lineEnd) is { } end)
        {
            WhenPressed(end, TakeEnd);
            WhenReleased(end, _ => LetGo(_end, lineStartEnd.setLineEndAsKinematic));
        }
        if (IsLocked || FindButton(lineStartEnd.lineStart) is not { } start) return;
        WhenPressed(start, () => Hold(_start));
        WhenReleased(start, _ => LetGo(_start, lineStartEnd.setLineStartAsKinematic));
    }

    /// <summary>Finds what a finger touches to take an end. Logs a warning if there is nothing.</summary>
    private Clickable? FindButton(GameObject? end)
    {
        Clickable? button = end.OrNone()?.GetComponent<Clickable>();
        if (button is null) Debug.LogWarning($"{GetType().Name} Requires a clickable in {end}", GameObject);
        return button;
    }

    /// <summary>Finds the bodies of both ends, and puts the end into its holder if it begins there.</summary>
    private void PrepareEnds()
    {
        _end = lineStartEnd.lineEnd.GetRequiredComponent<Rigidbody2D>();
        GameObject start = IsLocked ? _joints[0].GameObject : lineStartEnd.lineStart!;
        _start = start.GetRequiredComponent<Rigidbody2D>();
        _start.BodyType = IsLocked ? BodyType2D.Kinematic : BodyType2D.Dynamic;
        _end.BodyType = BodyType2D.Dynamic;
        if (snapToSocketOnStart && ropeEndSnapTransform != null) _end.Transform.Position = ropeEndSnapTransform.Position;
    }

    private void TakeEnd()
    {
        Hold(_end);
        if (_isOverHolder) EventPair.Raise(OnHoseHoldZoneExit, OnHoldZoneExit);
    }

    /// <summary>Lets a finger move an end, which the physics has moved until now.</summary>
    private static void Hold(Rigidbody2D end)
    {
        end.BodyType = BodyType2D.Kinematic;
        end.Velocity = Vector2.Zero;
    }

    private void HangUp()
    {
        _isOverHolder = true;
        SnapIfOverHolder(_end);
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

/// <summary>The two ends of a hose, which a finger can take. The second one needs a hinge.</summary>
[Saved]
public struct LineEndStart
{
    public GameObject? lineStart; // not needed if the hose is fixed at its start
    public bool setLineStartAsKinematic; // when the start is let go, it stays in the air
    public GameObject lineEnd;
    public bool setLineEndAsKinematic; // when the end is let go, it stays in the air
}
