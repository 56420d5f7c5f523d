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
    private (Body Own, Body Other) _bodies; // of the solver's joint, or of the last one that there was
    private (Vector2 Own, Vector2 Other) _anchors; // each in the space of its body

    private bool _isConnectionCurrent; // false until the next update if the owner's connection has changed
    private bool _areSettingsCurrent; // false until the next update if the owner's settings have changed
    private bool _isBroken;

    /// <summary>Has the solver's joint replaced before the next step.</summary>
    public void MarkConnectionChanged() => _isConnectionCurrent = false;

    /// <summary>Has the new settings given to the solver's joint before the next step.</summary>
    public void MarkSettingsChanged() => _areSettingsCurrent = false;

    /// <summary>Brings the solver's joint up to date before a step: creates, replaces, changes or removes it.</summary>
    public void Update()
    {
        BodyLink? own = IfSimulated(owner.GetComponent<Rigidbody2D>());
        BodyLink? other = IfSimulated(owner.Partner);
        bool isTiedToWorld = owner.Partner is null;
        bool hasOtherEnd = own != other && (other != null || isTiedToWorld); // nothing is tied to itself
        if (_isBroken || own == null || !hasOtherEnd)
        {
            RemoveSolverJoint();
            return;
        }

        var bodies = (Own: own.SolverBody, Other: other?.SolverBody ?? ground);
        if (!_isConnectionCurrent) owner.ConfigureAutomatically(bodies.Own, bodies.Other);
        var anchors = FindAnchors(own, other);
        bool isStillRight = _isConnectionCurrent && bodies == _bodies && !HaveShifted(anchors);
        _isConnectionCurrent = true;
        if (!isStillRight) RemoveSolverJoint();
        if (_solverJoint == null) CreateSolverJoint(bodies, anchors);
        if (_solverJoint != null && !_areSettingsCurrent) SendSettings(_solverJoint);
    }

    /// <summary>Destroys the joint if the last step, which took these seconds, has pulled or turned it too hard.</summary>
    public void BreakIfOverloaded(float seconds)
    {
        if (_solverJoint == null) return;
        bool isOverloaded = _solverJoint.GetReactionForce(1 / seconds).Length() > owner.BreakForce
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

    /// <summary>Returns the two connected points, each in the space of its body. That of the ground is the world's space.</summary>
    private (Vector2 Own, Vector2 Other) FindAnchors(BodyLink own, BodyLink? other)
    {
        var (ownInWorld, otherInWorld) = owner.FindAnchors();
        Vector2 ownAnchor = Vector2.Transform(ownInWorld, own.Pose.FromWorld);
        Vector2 otherAnchor = other == null ? otherInWorld : Vector2.Transform(otherInWorld, other.Pose.FromWorld);
        return (ownAnchor, otherAnchor);
    }

    /// <summary>Whether the anchors have moved within their bodies. They do when a body is scaled or mirrored.</summary>
    private bool HaveShifted((Vector2 Own, Vector2 Other) anchors) =>
        Vector2.Distance(anchors.Own, _anchors.Own) + Vector2.Distance(anchors.Other, _anchors.Other) > SAME_ANCHOR;

    private void CreateSolverJoint((Body Own, Body Other) bodies, (Vector2 Own, Vector2 Other) anchors)
    {
        _bodies = bodies;
        _anchors = anchors;
        _areSettingsCurrent = false;
        _solverJoint = owner.CreateSolverJoint(bodies.Own, anchors.Own, bodies.Other, anchors.Other);
        if (_solverJoint == null) return; // the owner is a plain AnchoredJoint2D, which holds nothing

        _solverJoint.CollideConnected = owner.EnableCollision;
        ground.World.Add(_solverJoint);
    }

    private void SendSettings(Joint solverJoint)
    {
        owner.ApplySettings(solverJoint);
        _areSettingsCurrent = true;
        WakeBodies();
    }

    private void WakeBodies()
    {
        _bodies.Own.Wake();
        _bodies.Other.Wake();
    }
}
