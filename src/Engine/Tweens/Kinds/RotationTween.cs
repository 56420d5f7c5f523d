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
internal sealed class RotationTween(Transform target, Vector3 angles, bool isLocal, RotateMode mode, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly Transform _target = target;
    private Quaternion _start;
    private Vector3 _startAngles, _turn;

    private protected override float Distance => _turn.Length();

    private protected override void ReadStart()
    {
        _start = isLocal ? _target.LocalRotation : _target.Rotation;
        _startAngles = isLocal ? _target.LocalEulerAngles : _target.EulerAngles;
        _turn = IsRelative ? angles : mode switch
        {
            RotateMode.Shortest => new Vector3(ShortWay(0), ShortWay(1), ShortWay(2)),
            RotateMode.FullWay => angles - _startAngles,
            _ => angles,
        };
    }

    private protected override void Write(float fraction)
    {
        Vector3 turned = _turn * (IsFromEnd ? 1f - Progress(fraction) : Progress(fraction));
        Quaternion rotation = mode switch
        {
            RotateMode.AddedAboutWorldAxes => AboutWorldAxes(Rotations.FromEuler(turned)) * _start,
            RotateMode.AddedAboutLocalAxes => _start * Rotations.FromEuler(turned),
            _ => Rotations.FromEuler(_startAngles + turned),
        };
        if (isLocal) _target.LocalRotation = rotation;
        else _target.Rotation = rotation;
    }

    private float ShortWay(int axis) => Maths.DeltaAngle(_startAngles[axis], angles[axis]);

    private Quaternion AboutWorldAxes(Quaternion turn) =>
        isLocal && _target.Parent is { } parent ? Quaternion.Conjugate(parent.Rotation) * turn * parent.Rotation : turn;
}
