namespace Engine;

/// <summary>Which way a rotation tween takes. The numbers are saved.</summary>
public enum RotateMode
{
    /// <summary>Turns to the given angles, by half a turn at most.</summary>
    Shortest = 0,

    /// <summary>
    /// Turns to the given angles through the full difference, which may be several turns: from 0 to 720 is two. The present angles count as
    /// 0 to 360 degrees.
    /// </summary>
    FullWay = 1,

    /// <summary>Turns by the given angles about the world's axes.</summary>
    AddedAboutWorldAxes = 2,

    /// <summary>Turns by the given angles about the object's own axes.</summary>
    AddedAboutLocalAxes = 3,
}

/// <summary>Turns a transform to certain angles, or by certain angles. All angles are Euler angles in degrees.</summary>
internal sealed class RotationTween(Transform target, bool isLocal, float seconds, float delay) : Tween(target, seconds, delay)
{
    private readonly Transform _target = target;
    private readonly bool _isLocal = isLocal; // whether the angles are relative to the parent, and not to the world
    private RotateMode _mode;
    private Vector3 _givenAngles;

    // AddedAboutWorldAxes and AddedAboutLocalAxes combine the start rotation with a second one. Shortest and FullWay add the turn to the
    // start angles.
    private Quaternion _startRotation;
    private Vector3 _startAngles;
    private Vector3 _turn; // by how many degrees this tween turns in all about each axis

    private protected override float Distance => _turn.Length();

    /// <param name="reuse">An earlier tween, which is used again if possible: see <see cref="Tween"/>.</param>
    public static Tween Start(
        Transform target, Vector3 angles, bool isLocal, RotateMode mode, float seconds, float delay, Tween? reuse)
    {
        var former = reuse as RotationTween;
        bool canReuse = former?._isLocal == isLocal && former.TryReuse(target, seconds, delay);
        RotationTween tween = canReuse ? former! : new RotationTween(target, isLocal, seconds, delay);
        tween._givenAngles = angles;
        tween._mode = mode;
        return tween.Launch();
    }

    private protected override void ReadStart()
    {
        _startRotation = _isLocal ? _target.LocalRotation : _target.Rotation;
        _startAngles = _isLocal ? _target.LocalEulerAngles : _target.EulerAngles;
        _turn = FindTurn();
    }

    private protected override void Write(float fraction)
    {
        float progress = IsFromEnd ? 1f - Progress(fraction) : Progress(fraction); // from the end, it turns back to the start rotation
        Vector3 turned = _turn * progress;
        Quaternion rotation = _mode switch
        {
            RotateMode.AddedAboutWorldAxes => AboutWorldAxes(Rotations.FromEuler(turned)) * _startRotation,
            RotateMode.AddedAboutLocalAxes => _startRotation * Rotations.FromEuler(turned),
            _ => Rotations.FromEuler(_startAngles + turned),
        };
        if (_isLocal) _target.LocalRotation = rotation;
        else _target.Rotation = rotation;
    }

    /// <summary>
    /// Returns by how many degrees to turn about each axis. If the tween is relative, the given angles are that turn in every mode, even in
    /// <see cref="RotateMode.Shortest"/>, which then shortens nothing.
    /// </summary>
    private Vector3 FindTurn()
    {
        if (IsRelative) return _givenAngles;
        return _mode switch
        {
            RotateMode.Shortest => new Vector3(ShortestTurn(axis: 0), ShortestTurn(axis: 1), ShortestTurn(axis: 2)),
            RotateMode.FullWay => _givenAngles - _startAngles,
            _ => _givenAngles,
        };
    }

    private float ShortestTurn(int axis) => Maths.DeltaAngle(_startAngles[axis], _givenAngles[axis]);

    /// <summary>Converts a turn about the world's axes into one about the parent's axes, if this tween writes the local rotation.</summary>
    private Quaternion AboutWorldAxes(Quaternion turn)
    {
        if (!_isLocal || _target.Parent is not { } parent) return turn;
        return Quaternion.Conjugate(parent.Rotation) * turn * parent.Rotation;
    }
}
