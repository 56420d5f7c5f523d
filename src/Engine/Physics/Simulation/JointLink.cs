using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>
/// Connects a <see cref="Joint2D"/> with its joint in the solver, the library that computes the physics. The solver's joint exists
/// only while both bodies are active and simulated.
/// </summary>
/// <param name="owner">The joint of the game.</param>
/// <param name="ground">The solver's body to which joints are tied that hold on to the world.</param>
internal sealed class JointLink(Joint2D owner, Body ground)
{
    private const float SAME_ANCHOR = 1e-3f; // units by which anchors may shift before the solver needs a new joint

    private Joint? _solverJoint;
    private (Body Own, Body Other) _bodies;
    private (Vector2 Own, Vector2 Other) _anchors; // each in the space of its body

    private bool _isConfigured; // the joint's automatic values belong to its present connection
    private bool _hasCurrentSettings; // the solver's joint has the present settings
    private bool _isBroken;

    /// <summary>Replaces the solver's joint before the next step.</summary>
    public void MarkConnectionChanged() => _isConfigured = false;

    /// <summary>Gives the solver's joint the new settings before the next step.</summary>
    public void MarkSettingsChanged() => _hasCurrentSettings = false;

    /// <summary>Brings the solver's joint up to date before a step: creates, replaces, changes or removes it.</summary>
    public void Send()
    {
        BodyLink? own = IfSimulated(owner.GetComponent<Rigidbody2D>());
        BodyLink? other = IfSimulated(owner.Partner);
        bool isOtherMissing = other == null && owner.Partner is not null;
        if (_isBroken || own == null || own == other || isOtherMissing)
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
        var shift = Vector2.Distance(ownAnchor, _anchors.Own) + Vector2.Distance(otherAnchor, _anchors.Other);
        if (shift > SAME_ANCHOR) RemoveSolverJoint();

        if (_solverJoint == null) CreateSolverJoint(bodies, (ownAnchor, otherAnchor));
        if (_solverJoint == null || _hasCurrentSettings) return;
        owner.ApplySettings(_solverJoint);
        _hasCurrentSettings = true;
        WakeBodies();
    }

    /// <summary>Destroys the joint if the last step, which took these seconds, has pulled or turned it too hard.</summary>
    public void BreakIfOverloaded(float seconds)
    {
        if (_solverJoint == null) return;
        var isOverloaded = _solverJoint.GetReactionForce(1 / seconds).Length() > owner.BreakForce
            || MathF.Abs(_solverJoint.GetReactionTorque(1 / seconds)) > owner.BreakTorque;
        if (!isOverloaded) return;
        _isBroken = true;
        Object.Destroy(owner);
    }

    /// <summary>Removes the solver's joint if it holds on to that body, which is about to be removed itself.</summary>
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

    private static BodyLink? IfSimulated(Rigidbody2D? body) => body is { IsSimulated: true } ? body.Link : null;

    private void CreateSolverJoint((Body Own, Body Other) bodies, (Vector2 Own, Vector2 Other) anchors)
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
