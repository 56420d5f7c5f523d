namespace Engine;

/// <summary>Which way a rotation tween takes. The numbers are saved.</summary>
public enum RotateMode
{
    /// <summary>To the angles given, by half a turn at most.</summary>
    Shortest = 0,

    /// <summary>From the present angles as they read (0…360) to those given, by as many turns as that takes.</summary>
    FullWay = 1,

    /// <summary>By the angles given, about the world's axes.</summary>
    AddedAboutWorldAxes = 2,

    /// <summary>By the angles given, about the object's own axes.</summary>
    AddedAboutLocalAxes = 3,
}

/// <summary>Turns a transform to, or by, Euler angles.</summary>
internal sealed class RotationTween(Transform target, bool isLocal, float seconds, float delay) : Tween(target, seconds, delay)
{
    private readonly Transform _target = target;
    private readonly bool _isLocal = isLocal;
    private RotateMode _mode;
    private Quaternion _start;
    private Vector3 _angles;
    private Vector3 _startAngles;
    private Vector3 _turn;

    private protected override float Distance => _turn.Length();

    public static Tween Start(
        Transform target, Vector3 angles, bool isLocal, RotateMode mode, float seconds, float delay, Tween? reuse)
    {
        if (reuse is not RotationTween tween || tween._isLocal != isLocal || !tween.TryRenew(target, seconds, delay))
            tween = new RotationTween(target, isLocal, seconds, delay);
        tween._angles = angles;
        tween._mode = mode;
        return tween.Launch();
    }

    private protected override void ReadStart()
    {
        _start = _isLocal ? _target.LocalRotation : _target.Rotation;
        _startAngles = _isLocal ? _target.LocalEulerAngles : _target.EulerAngles;
        _turn = IsRelative ? _angles : _mode switch
        {
            RotateMode.Shortest => new Vector3(ShortWay(0), ShortWay(1), ShortWay(2)),
            RotateMode.FullWay => _angles - _startAngles,
            _ => _angles,
        };
    }

    private protected override void Write(float fraction)
    {
        Vector3 turned = _turn * (IsFromEnd ? 1f - Progress(fraction) : Progress(fraction));
        Quaternion rotation = _mode switch
        {
            RotateMode.AddedAboutWorldAxes => AboutWorldAxes(Rotations.FromEuler(turned)) * _start,
            RotateMode.AddedAboutLocalAxes => _start * Rotations.FromEuler(turned),
            _ => Rotations.FromEuler(_startAngles + turned),
        };
        if (_isLocal) _target.LocalRotation = rotation;
        else _target.Rotation = rotation;
    }

    private float ShortWay(int axis) => Maths.DeltaAngle(_startAngles[axis], _angles[axis]);

    private Quaternion AboutWorldAxes(Quaternion turn) =>
        _isLocal && _target.Parent is { } parent ? Quaternion.Conjugate(parent.Rotation) * turn * parent.Rotation : turn;
}
