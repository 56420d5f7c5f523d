using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>Keeps a joint's twin in the solver for as long as both of its bodies are there.</summary>
internal sealed class JointLink(Joint2D owner, Body ground)
{
    private const float SAME_ANCHOR = 1e-3f;

    private Joint? _twin;
    private (Body Own, Body Other) _bodies;
    private (Vector2 Own, Vector2 Other) _anchors;
    private bool _isMeasured;
    private bool _isTuned;
    private bool _isBroken;

    public void Reconnect() => _isMeasured = false;

    public void Retune() => _isTuned = false;

    public void Send()
    {
        BodyLink? own = Simulated(owner.GetComponent<Rigidbody2D>());
        BodyLink? other = Simulated(owner.Partner);
        if (_isBroken || own == null || own == other || (other == null && owner.Partner is not null))
        {
            Withdraw();
            return;
        }

        var bodies = (Own: own.Twin, Other: other?.Twin ?? ground);
        if (!_isMeasured || bodies != _bodies) Withdraw();
        if (!_isMeasured) owner.Measure(bodies.Own, bodies.Other);
        _isMeasured = true;

        // The anchors move within their bodies when those are scaled or mirrored.
        var (ownAnchor, otherAnchor) = owner.FindAnchors();
        ownAnchor = Vector2.Transform(ownAnchor, own.Pose.FromWorld);
        if (other != null) otherAnchor = Vector2.Transform(otherAnchor, other.Pose.FromWorld);
        if (Vector2.Distance(ownAnchor, _anchors.Own) + Vector2.Distance(otherAnchor, _anchors.Other) > SAME_ANCHOR) Withdraw();

        if (_twin == null) Build(bodies, (ownAnchor, otherAnchor));
        if (_twin == null || _isTuned) return;
        owner.Tune(_twin);
        _isTuned = true;
        WakeBodies();
    }

    public void BreakIfOverloaded(float seconds)
    {
        if (_twin == null) return;
        var isOverloaded = _twin.GetReactionForce(1 / seconds).Length() > owner.BreakForce
            || MathF.Abs(_twin.GetReactionTorque(1 / seconds)) > owner.BreakTorque;
        if (!isOverloaded) return;
        _isBroken = true;
        Object.Destroy(owner);
    }

    public void WithdrawFrom(Body body)
    {
        if (_bodies.Own == body || _bodies.Other == body) Withdraw();
    }

    public void Withdraw()
    {
        if (_twin == null) return;
        ground.World.Remove(_twin);
        _twin = null;
        WakeBodies();
    }

    private static BodyLink? Simulated(Rigidbody2D? body) => body is { IsSimulated: true } ? body.Link : null;

    private void Build((Body Own, Body Other) bodies, (Vector2 Own, Vector2 Other) anchors)
    {
        _bodies = bodies;
        _anchors = anchors;
        _isTuned = false;
        _twin = owner.Create(bodies.Own, anchors.Own, bodies.Other, anchors.Other);
        if (_twin == null) return;

        _twin.CollideConnected = owner.EnableCollision;
        ground.World.Add(_twin);
    }

    private void WakeBodies()
    {
        _bodies.Own.Wake();
        _bodies.Other.Wake();
    }
}
