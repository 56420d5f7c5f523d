namespace Framework.Custom;

/// <summary>
/// A hose or a rope, which hangs and swings between its two ends. A finger can take an end. Let go near its holder, such as a hook, the end
/// snaps in there.
/// </summary>
/// <remarks>
/// The hose consists of many joints, which the physics moves, and of a line from each joint to the next. The first two joints lie at the
/// start of the hose.
/// </remarks>
[Saved]
public class Hose : Prop
{
    private const float CLAMPING_DELAY = 0.1f; // seconds after the start
    private const float HIGHEST_JOINT_Y = 10; // units, in the world
    private const int CAP_VERTICES = 5; // how round the ends of each line are

    public LineEndStart lineStartEnd;
    public RopeTypes type;
    public bool snapToSocketOnStart; // the end hangs in its holder at first; a save notes whether it does
    public bool clampSegmentsBelowMinY; // the hose lies on the ground, and doesn't hang below minYPosition
    public float minYPosition = 0.5f; // units, in the world
    public int segments; // the number of joints, at least 1
    public float distanceBetweenJoints; // units; below 0 if each joint points up to the one before, and not down to the next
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

    private readonly List<HingeJoint2D> _joints = [];
    private readonly List<LineRenderer> _lines = [];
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

    /// <summary>Whether the end hangs in its holder. An end that hangs freely is moved by the physics.</summary>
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
        for (int i = 0; i < segments; i++) _joints.Add(NewJoint(i));
        foreach (HingeJoint2D joint in _joints) _lines.Add(NewLine(joint.GameObject));
        PrepareEnds();
        LayOutJoints(); // needs the positions of both ends
        ConnectJoints();

        if (clampSegmentsBelowMinY) CallRepeatedly(nameof(ClampSegments), CLAMPING_DELAY, Time.FixedStep);
        BeforeSave(() => snapToSocketOnStart = IsHungUp);
        if (snapToSocketOnStart) HangUp();
    }

    protected override void LateUpdate(float seconds)
    {
        for (int i = 0; i < _lines.Count; i++)
        {
            bool isLast = i + 1 == _joints.Count;
            Transform next = isLast ? _end.Transform : _joints[i + 1].Transform;
            _lines[i].SetPoint(0, _joints[i].Transform.Position);
            _lines[i].SetPoint(1, next.Position);
        }
    }

    /// <summary>Keeps the joints above the ground. Those beside the two ends follow these, and may be lower.</summary>
    public void ClampSegments()
    {
        for (int i = 2; i < _joints.Count - 1; i++)
        {
            Vector3 position = _joints[i].Transform.Position;
            var clamped = new Vector3(position.X, Math.Clamp(position.Y, minYPosition, HIGHEST_JOINT_Y), 0);
            if (clamped == position) continue;
            _joints[i].Transform.Position = clamped;
            _joints[i].GetComponent<Rigidbody2D>()!.Velocity = Vector2.Zero; // otherwise the joint would fall faster and faster
        }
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

    private HingeJoint2D NewJoint(int index)
    {
        var joint = new GameObject($"Joint{index}", Transform) { HideFlags = NEVER_SAVE };
        Rigidbody2D body = joint.AddComponent<Rigidbody2D>();
        body.Interpolation = Interpolation2D.Interpolate;
        body.CollisionDetection = CollisionDetection2D.Continuous;
        body.Mass = Mass;
        body.GravityScale = GravityScale;
        body.LinearDrag = LinearDrag;
        body.AngularDrag = AngDrag;
        HingeJoint2D hinge = joint.AddComponent<HingeJoint2D>();
        hinge.AutoConfigureConnectedAnchor = false;
        hinge.ConnectedAnchor = Vector2.Zero;
        return hinge;
    }

    private LineRenderer NewLine(GameObject joint)
    {
        LineRenderer line = joint.AddComponent<LineRenderer>();
        line.SharedMaterial = segmentMaterial.OrNone() ?? new Material();

        // Other hoses may share the material. So the texture is set for this line alone.
        if (segmentTexture != null) line.SetPropertyBlock(new PropertyBlock { MainTexture = segmentTexture });
        line.SortingLayerId = SortingLayers.INTERACTIVE;
        line.SortingOrder = hoseSortingOrder;
        line.StartWidth = ropeWidth;
        line.EndWidth = ropeWidth;
        line.CapVertices = CAP_VERTICES;
        line.StartColor = ropeColor;
        line.EndColor = ropeColor;
        joint.AddComponent<FlatLightLine>().Init(ManagerRunner.Find<EnvironmentManager>()?.flatLightManager);
        return line;
    }

    /// <summary>Puts the joints where they hang still. If all of them began at one point, they would whip about at first.</summary>
    private void LayOutJoints()
    {
        Vector2 start = IsLocked ? Transform.PositionXY : _start.Transform.PositionXY;
        float floor = clampSegmentsBelowMinY ? minYPosition : float.NegativeInfinity;
        float linkLength = MathF.Abs(distanceBetweenJoints);
        Vector2[] line = HangingLine.LayOut(start, _end.Transform.PositionXY, _joints.Count, linkLength, floor);
        _joints[0].Transform.PositionXY = start;
        for (int i = 1; i < _joints.Count; i++)
        {
            Transform joint = _joints[i].Transform;
            joint.PositionXY = line[i - 1];
            joint.Up = ((line[i] - line[i - 1]) * MathF.Sign(distanceBetweenJoints)).WithZ(0);
        }
    }

    private void ConnectJoints()
    {
        if (IsLocked) _joints[0].IsEnabled = false; // the first joint is fixed, and needs no hinge
        else _joints[0].ConnectedBody = _start;
        for (int i = 1; i < _joints.Count; i++)
        {
            bool isAtStart = i == 1; // as the first joint is
            if (!isAtStart) _joints[i].ConnectedAnchor = new Vector2(0, distanceBetweenJoints);
            _joints[i].ConnectedBody = _joints[i - 1].GetComponent<Rigidbody2D>();
        }
        _end.GetComponent<HingeJoint2D>()?.ConnectedBody = _joints[^1].GetComponent<Rigidbody2D>();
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
