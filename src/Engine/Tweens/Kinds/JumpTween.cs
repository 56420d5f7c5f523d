namespace Engine;

/// <summary>Moves a transform to a local position in one or more hops of the same height.</summary>
internal sealed class JumpTween(Transform target, Vector3 to, float height, int hops, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly Transform _target = target;
    private Vector3 _from;

    private protected override float Distance => Vector3.Distance(_from, to);

    private protected override void ReadStart() => _from = _target.LocalPosition;

    private protected override void Write(float fraction)
    {
        // The ease applies only to the way along the ground. All hops take the same time.
        Vector3 ground = Vector3.Lerp(_from, to, Progress(fraction));
        float hopFraction = fraction * Math.Max(hops, 1) % 1f;
        float lift = 4f * height * hopFraction * (1f - hopFraction); // a parabola that reaches the height in its middle
        _target.LocalPosition = ground + Vector3.UnitY * lift;
    }
}
