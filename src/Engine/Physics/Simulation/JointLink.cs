using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>Keeps a joint's twin in the solver for as long as both of its bodies are there.</summary>
internal sealed class JointLink(Joint2D owner, Body ground)
{
    private const float SAME_ANCHOR = 1e-3f;

    private Joint? _solverJoint;
    private (Body Own, Body Other) _bodies;
    private (Vector2 Own, Vector2 Other) _anchors;
    private bool _isConfigured;
    private bool _hasCurrentSettings;
    private bool _isBroken;

    public void MarkConnectionChanged() => _isConfigured = false;

    public void MarkSettingsChanged() => _hasCurrentSettings = false;

    public void Send()
    {
        BodyLink? own = Simulated(owner.GetComponent<Rigidbody2D>());
        BodyLink? other = Simulated(owner.Partner);
        if (_isBroken || own == null || own == other || (other == null && owner.Partner is not null))
        {
            RemoveSolverJoint();
            return;
        }

        var bodies = (Own: own.SolverBody, Other: other?.SolverBody ?? ground);
        if (!_isConfigured || bodies != _bodies) RemoveSolverJoint();
        if (!_isConfigured) owner.ConfigureAutomatically(bodies.Own, bodies.Other);
        _isConfigured = true;

        // The anchors move within their bodies when those are scaled or mirrored.
        var (ownAnchor, otherAnchor) = owner.FindAnchors();
        ownAnchor = Vector2.Transform(ownAnchor, own.Pose.FromWorld);
        if (other != null) otherAnchor = Vector2.Transform(otherAnchor, other.Pose.FromWorld);
        if (Vector2.Distance(ownAnchor, _anchors.Own) + Vector2.Distance(otherAnchor, _anchors.Other) > SAME_ANCHOR) RemoveSolverJoint();

        if (_solverJoint == null) Build(bodies, (ownAnchor, otherAnchor));
        if (_solverJoint == null || _hasCurrentSettings) return;
        owner.ApplySettings(_solverJoint);
        _hasCurrentSettings = true;
        WakeBodies();
    }

    public void BreakIfOverloaded(float seconds)
    {
        if (_solverJoint == null) return;
        var isOverloaded = _solverJoint.GetReactionForce(1 / seconds).Length() > owner.BreakForce
            || MathF.Abs(_solverJoint.GetReactionTorque(1 / seconds)) > owner.BreakTorque;
        if (!isOverloaded) return;
        _isBroken = true;
        Object.Destroy(owner);
    }

    public void RemoveIfTiedTo(Body body)
    {
        if (_bodies.Own == body || _bodies.Other == body) RemoveSolverJoint();
    }

    public void RemoveSolverJoint()
    {
        if (_solverJoint == null) return;
        ground.World.Remove(_solverJoint);
        _solverJoint = null;
        WakeBodies();
    }

    private static BodyLink? Simulated(Rigidbody2D? body) => body is { IsSimulated: true } ? body.Link : null;

    private void Build((Body Own, Body Other) bodies, (Vector2 Own, Vector2 Other) anchors)
    {
        _bodies = bodies;
        _anchors = anchors;
        _hasCurrentSettings = false;
        _solverJoint = owner.CreateSolverJoint(bodies.Own, anchors.Own, bodies.Other, anchors.Other);
        if (_solverJoint == null) return;

        _solverJoint.CollideConnected = owner.EnableCollision;
        ground.World.Add(_solverJoint);
    }

    private void WakeBodies()
    {
        _bodies.Own.Wake();
        _bodies.Other.Wake();
    }
}
