namespace Framework.Custom;

/// <summary>A hose or a rope of many joints between two ends, which hangs, swings, and snaps into a holder.</summary>
[Saved]
public class Hose : Prop
{
    private const float FIRST_CLAMPING_AFTER = 0.1f; // seconds
    private const float HIGHEST = 10; // world height of a middle joint
    private const int CAP_VERTICES = 5;

    public LineEndStart lineStartEnd;
    public RopeTypes type;
    public bool snapToSocketOnStart;
    public bool clampSegmentsBelowMinY;
    public float minYPosition = 0.5f;
    public int segments; // at least 1
    public float distanceBetweenJoints;
    public float ropeWidth = 0.5f;
    public Color ropeColor;
    public Transform? ropeEndSnapTransform;
    public Material? segmentMaterial;
    public Texture2D? segmentTexture;
    // Of each joint.
    public float Mass = 1;
    public float LinearDrag = 1;
    public float AngDrag = 0.02f;
    public float GravityScale = 1;
    public int hoseSortingOrder;
    // An end has snapped in, or was taken out.
    public FrameworkEvent OnHoseHoldZoneEnter = new();
    public FrameworkEvent OnHoseHoldZoneExit = new();

    private readonly List<HingeJoint2D> _joints = [];
    private readonly List<LineRenderer> _lines = [];
    private Rigidbody2D _end = null!;
    private Rigidbody2D _start = null!;
    private bool isInZone;

    public event Action? OnHoldZoneEnter;
    public event Action? OnHoldZoneExit;

    public enum RopeTypes
    {
        Free_To_Free = 0,

        /// <summary>Its first joint stays where the hose is.</summary>
        Free_To_Lock = 1,
    }

    /// <summary>An end is over its holder, and snaps in when it is let go.</summary>
    public bool IsInZone { set => isInZone = value; }

    private bool IsLocked => type == RopeTypes.Free_To_Lock;

    public void isInZoneSetup(bool zone, Transform? holder)
    {
        isInZone = zone;
        ropeEndSnapTransform = holder;
    }

    protected override void Start()
    {
        HearEnds();
        for (int i = 0; i < segments; i++) _joints.Add(NewJoint(i));
        foreach (HingeJoint2D joint in _joints) _lines.Add(NewLine(joint.GameObject));
        _end = lineStartEnd.lineEnd.GetRequiredComponent<Rigidbody2D>();
        _start = (IsLocked ? _joints[0].GameObject : lineStartEnd.lineStart!).GetRequiredComponent<Rigidbody2D>();
        _start.BodyType = IsLocked ? BodyType2D.Kinematic : BodyType2D.Dynamic;
        _end.BodyType = BodyType2D.Dynamic;
        if (snapToSocketOnStart && ropeEndSnapTransform != null) _end.Transform.Position = ropeEndSnapTransform.Position;
        LayOut();
        Connect();

        if (clampSegmentsBelowMinY) CallRepeatedly(nameof(ClampSegments), FIRST_CLAMPING_AFTER, Time.FixedStep);
        BeforeSave(() => snapToSocketOnStart = isInZone && _end.BodyType == BodyType2D.Kinematic); // it is found as it was left
        if (!snapToSocketOnStart) return;
        isInZone = true;
        SnapIfInZone(_end);
    }

    protected override void LateUpdate(float seconds)
    {
        for (int i = 0; i < _lines.Count; i++)
        {
            _lines[i].SetPoint(0, _joints[i].Transform.Position);
            _lines[i].SetPoint(1, i + 1 < _joints.Count ? _joints[i + 1].Transform.Position : _end.Transform.Position);
        }
    }

    public void ClampSegments()
    {
        for (int i = 2; i < _joints.Count - 1; i++)
        {
            Vector3 position = _joints[i].Transform.Position;
            var clamped = new Vector3(position.X, Math.Clamp(position.Y, minYPosition, HIGHEST), 0);
            if (clamped == position) continue;
            _joints[i].Transform.Position = clamped;
            _joints[i].GetComponent<Rigidbody2D>()!.Velocity = Vector2.Zero; // it lies there, or gravity would keep it writhing
        }
    }

    private void HearEnds()
    {
        if (ButtonOf(lineStartEnd.lineEnd) is { } end)
        {
            WhenPressed(end, End_OnPressed);
            WhenReleased(end, _ => LetGo(_end, lineStartEnd.setLineEndAsKinematic));
        }
        if (IsLocked || ButtonOf(lineStartEnd.lineStart) is not { } start) return;
        WhenPressed(start, () => Hold(_start));
        WhenReleased(start, _ => LetGo(_start, lineStartEnd.setLineStartAsKinematic));
    }

    private Clickable? ButtonOf(GameObject? end)
    {
        Clickable? button = end.OrNone()?.GetComponent<Clickable>();
        if (button is null) Debug.LogWarning($"{GetType().Name} Requires a clickable in {end}", GameObject);
        return button;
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
        if (segmentTexture != null) line.SetPropertyBlock(new PropertyBlock { MainTexture = segmentTexture }); // it may be shared
        line.SortingLayerId = SortingLayers.INTERACTIVE;
        line.SortingOrder = hoseSortingOrder;
        line.StartWidth = ropeWidth;
        line.EndWidth = ropeWidth;
        line.CapVertices = CAP_VERTICES;
        line.StartColor = line.EndColor = ropeColor;
        joint.AddComponent<FlatLightLine>().Init(ManagerRunner.Find<EnvironmentManager>()?.flatLightManager);
        return line;
    }

    // It hangs still from the first frame on: joints that all began in one point would whip about.
    private void LayOut()
    {
        Vector2 start = IsLocked ? Transform.PositionXY : _start.Transform.PositionXY;
        float lowest = clampSegmentsBelowMinY ? minYPosition : float.NegativeInfinity;
        float length = MathF.Abs(distanceBetweenJoints);
        Vector2[] line = HangingLine.Between(start, _end.Transform.PositionXY, _joints.Count, length, lowest);
        _joints[0].Transform.PositionXY = start;
        for (int i = 1; i < _joints.Count; i++)
        {
            Transform joint = _joints[i].Transform;
            joint.PositionXY = line[i - 1];
            joint.Up = ((line[i] - line[i - 1]) * MathF.Sign(distanceBetweenJoints)).WithZ(0);
        }
    }

    private void Connect()
    {
        if (IsLocked) _joints[0].IsEnabled = false; // nothing moves it
        else _joints[0].ConnectedBody = _start;
        for (int i = 1; i < _joints.Count; i++)
        {
            if (i > 1) _joints[i].ConnectedAnchor = new Vector2(0, distanceBetweenJoints);
            _joints[i].ConnectedBody = _joints[i - 1].GetComponent<Rigidbody2D>();
        }
        _end.GetComponent<HingeJoint2D>()?.ConnectedBody = _joints[^1].GetComponent<Rigidbody2D>();
    }

    private void End_OnPressed()
    {
        Hold(_end);
        if (!isInZone) return;
        OnHoseHoldZoneExit?.Invoke();
        OnHoldZoneExit?.Invoke();
    }

    private static void Hold(Rigidbody2D body)
    {
        body.BodyType = BodyType2D.Kinematic;
        body.Velocity = Vector2.Zero;
    }

    private void LetGo(Rigidbody2D body, bool staysThere)
    {
        body.BodyType = staysThere ? BodyType2D.Kinematic : BodyType2D.Dynamic;
        SnapIfInZone(body);
    }

    private void SnapIfInZone(Rigidbody2D body)
    {
        if (!isInZone || ropeEndSnapTransform == null) return;
        body.BodyType = BodyType2D.Kinematic;
        body.Transform.Position = ropeEndSnapTransform.Position;
        body.Transform.LocalScale = Vector3.One;
        OnHoseHoldZoneEnter?.Invoke();
        OnHoldZoneEnter?.Invoke();
    }
}

/// <summary>The two ends of a hose: bodies that a finger can take, of which the second has a hinge.</summary>
[Saved]
public struct LineEndStart
{
    public GameObject? lineStart;
    public bool setLineStartAsKinematic; // let go, it stays in the air
    public GameObject lineEnd;
    public bool setLineEndAsKinematic;
}
