namespace Framework.Custom;

// What the hose consists of: many joints, which the physics moves, and a line from each joint to the next. The last line ends at the tip.
// The joints are one link apart, except for the first two, which both lie at the start, and the last one, which is up to two links away
// from the tip:
//
//     start   0,1 --- 2 --- 3 --- ... --- last --- --- tip
public partial class Hose
{
    private const float HIGHEST_JOINT_Y = 10; // units, in the world
    private const int CAP_VERTICES = 5; // how round the ends of each line are

    private readonly List<HingeJoint2D> _joints = [];
    private readonly List<LineRenderer> _lines = [];

    private float LinkLength => MathF.Abs(distanceBetweenJoints);

    /// <summary>1 if each joint is turned so that its upper side points to the next one, and −1 if its lower side does.</summary>
    private int DirectionToNext => MathF.Sign(distanceBetweenJoints);

    protected override void LateUpdate(float seconds)
    {
        for (int i = 0; i < _lines.Count; i++)
        {
            bool isLast = i + 1 == _joints.Count;
            Transform next = isLast ? _tip.Transform : _joints[i + 1].Transform;
            _lines[i].SetPoint(0, _joints[i].Transform.Position);
            _lines[i].SetPoint(1, next.Position);
        }
    }

    /// <summary>Keeps the joints above the ground, except for those at the start and beside the tip. These follow the others.</summary>
    public void ClampSegments()
    {
        int last = _joints.Count - 1;
        for (int i = 2; i < last; i++)
        {
            Vector3 position = _joints[i].Transform.Position;
            var clamped = new Vector3(position.X, Math.Clamp(position.Y, minYPosition, HIGHEST_JOINT_Y), 0);
            if (clamped == position) continue;
            _joints[i].Transform.Position = clamped;
            _joints[i].GetComponent<Rigidbody2D>()!.Velocity = Vector2.Zero; // otherwise the joint would fall faster and faster
        }
    }

    private void AddJoints()
    {
        for (int i = 0; i < segments; i++) _joints.Add(NewJoint(i));
        foreach (HingeJoint2D joint in _joints) _lines.Add(NewLine(joint.GameObject));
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
        Vector2[] line = HangingLine.LayOut(start, _tip.Transform.PositionXY, _joints.Count, LinkLength, floor);
        _joints[0].Transform.PositionXY = start;
        for (int i = 1; i < _joints.Count; i++)
        {
            Transform joint = _joints[i].Transform;
            joint.PositionXY = line[i - 1];
            Vector2 wayToNext = line[i] - line[i - 1];
            joint.Up = (wayToNext * DirectionToNext).WithZ(0);
        }
    }

    private void ConnectJoints()
    {
        if (IsLocked) _joints[0].IsEnabled = false; // the first joint is fixed, and needs no hinge
        else _joints[0].ConnectedBody = _start;
        for (int i = 1; i < _joints.Count; i++)
        {
            bool isAtStart = i == 1; // at no distance from the first joint
            if (!isAtStart) _joints[i].ConnectedAnchor = new Vector2(0, distanceBetweenJoints);
            _joints[i].ConnectedBody = _joints[i - 1].GetComponent<Rigidbody2D>();
        }
        _tip.GetComponent<HingeJoint2D>()?.ConnectedBody = _joints[^1].GetComponent<Rigidbody2D>();
    }
}
