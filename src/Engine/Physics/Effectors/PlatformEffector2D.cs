namespace Engine;

/// <summary>A shelf that things land on from above but pass through from below. Angles are in degrees.</summary>
public class PlatformEffector2D : Effector2D
{
    [Saved] private bool _useOneWay = true;
    [Saved] private bool _useOneWayGrouping;
    [Saved] private bool _useSideFriction;
    [Saved] private bool _useSideBounce;
    [Saved] private float _rotationalOffset;
    [Saved] private float _surfaceArc = 180;
    [Saved] private float _sideArc = 1;

    /// <summary>Turns what counts as up, from the object's own.</summary>
    public float RotationalOffset { get => _rotationalOffset; set => _rotationalOffset = value; }

    public bool UseOneWay { get => _useOneWay; set => _useOneWay = value; }

    /// <summary>On, all colliders of a body pass as long as one of them does.</summary>
    public bool UseOneWayGrouping { get => _useOneWayGrouping; set => _useOneWayGrouping = value; }

    /// <summary>The fan of directions around up from which it is solid.</summary>
    public float SurfaceArc { get => _surfaceArc; set => _surfaceArc = value; }

    public bool UseSideFriction { get => _useSideFriction; set => _useSideFriction = value; }

    public bool UseSideBounce { get => _useSideBounce; set => _useSideBounce = value; }

    /// <summary>The fan of directions, to the left and right, that count as its sides.</summary>
    public float SideArc { get => _sideArc; set => _sideArc = value; }

    internal bool IsSolidTowards(Vector2 outwards) => DegreesFromUp(outwards) < _surfaceArc / 2 || _surfaceArc >= 360;

    internal override void AdjustGrip(Vector2 outwards, ref Grip grip)
    {
        if (MathF.Abs(DegreesFromUp(outwards) - 90) > _sideArc / 2) return;
        if (!_useSideFriction) grip.Friction = 0;
        if (!_useSideBounce) grip.Bounce = 0;
    }

    private float DegreesFromUp(Vector2 direction)
    {
        Vector2 up = Vectors.Direction(BodyPose.Of(Transform).Angle + float.DegreesToRadians(_rotationalOffset + 90));
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(up, direction), -1, 1)));
    }
}
