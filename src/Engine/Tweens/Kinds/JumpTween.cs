namespace Engine;

/// <summary>Hops to a local position. The ease shapes the way there; the hops keep their even beat.</summary>
internal sealed class JumpTween(Transform target, Vector3 to, float height, int hops, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly Transform _target = target;
    private Vector3 _from;

    private protected override float Distance => Vector3.Distance(_from, to);

    private protected override void ReadStart() => _from = _target.LocalPosition;

    private protected override void Write(float fraction)
    {
        float hop = fraction * Math.Max(hops, 1) % 1f;
        _target.LocalPosition = Vector3.Lerp(_from, to, Progress(fraction)) + Vector3.UnitY * (4f * height * hop * (1f - hop));
    }
}
