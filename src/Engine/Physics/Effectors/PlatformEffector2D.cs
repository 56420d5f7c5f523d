namespace Engine;

/// <summary>
/// Makes a surface solid from above only, like a shelf through which things can jump from below. It can also make the surface's sides
/// slippery. All angles are in degrees.
/// </summary>
public class PlatformEffector2D : Effector2D
{
    [Saved] private bool _useOneWay = true;
    [Saved] private bool _useOneWayGrouping;
    [Saved] private bool _useSideFriction;
    [Saved] private bool _useSideBounce;
    [Saved] private float _rotationalOffset;
    [Saved] private float _surfaceArc = 180;
    [Saved] private float _sideArc = 1;

    /// <summary>Turns the direction that counts as up counter-clockwise. At 0, it is the object's own up.</summary>
    public float RotationalOffset { get => _rotationalOffset; set => _rotationalOffset = value; }

    /// <summary>Whether things can pass from below. Otherwise the surface is solid all round.</summary>
    public bool UseOneWay { get => _useOneWay; set => _useOneWay = value; }

    /// <summary>Whether all colliders of a body can pass as soon as one of them does.</summary>
    public bool UseOneWayGrouping { get => _useOneWayGrouping; set => _useOneWayGrouping = value; }

    /// <summary>The directions from which the surface is solid: half of this angle to either side of up.</summary>
    public float SurfaceArc { get => _surfaceArc; set => _surfaceArc = value; }

    /// <summary>Whether the sides have friction.</summary>
    public bool UseSideFriction { get => _useSideFriction; set => _useSideFriction = value; }

    /// <summary>Whether things bounce off the sides.</summary>
    public bool UseSideBounce { get => _useSideBounce; set => _useSideBounce = value; }

    /// <summary>The directions that count as a side: half of this angle above and below the horizontal.</summary>
    public float SideArc { get => _sideArc; set => _sideArc = value; }

    internal bool IsSolidTowards(Vector2 outwards) => DegreesFromUp(outwards) < _surfaceArc / 2 || _surfaceArc >= 360;

    internal override void AdjustGrip(Vector2 outwards, ref Grip grip)
    {
        var isSide = MathF.Abs(DegreesFromUp(outwards) - 90) <= _sideArc / 2;
        if (!isSide) return;
        if (!_useSideFriction) grip.Friction = 0;
        if (!_useSideBounce) grip.Bounce = 0;
    }

    private float DegreesFromUp(Vector2 direction)
    {
        Vector2 up = Vectors.Direction(BodyPose.Of(Transform).Angle + float.DegreesToRadians(_rotationalOffset + 90));
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(up, direction), -1, 1)));
    }
}
