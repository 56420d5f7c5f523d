namespace Engine;

/// <summary>The point of a thing at which an area pushes: the centre of mass of its body, or the middle of its collider.</summary>
public enum EffectorTarget2D { Body = 0, Collider = 1 }

/// <summary>A wind or a current: pushes and slows down the dynamic bodies inside a trigger.</summary>
public class AreaEffector2D : Effector2D
{
    [Saved] private bool _useGlobalAngle;
    [Saved] private float _forceAngle;
    [Saved] private float _forceMagnitude;
    [Saved] private float _forceVariation;
    [Saved] private float _linearDrag;
    [Saved] private float _angularDrag;
    [Saved] private EffectorTarget2D _forceTarget;

    /// <summary>Whether the force keeps its direction when the object is turned.</summary>
    public bool UseGlobalAngle { get => _useGlobalAngle; set => _useGlobalAngle = value; }

    /// <summary>The direction of the force: 0 for right, 90 for up.</summary>
    public float ForceAngle { get => _forceAngle; set => _forceAngle = value; }

    public float ForceMagnitude { get => _forceMagnitude; set => _forceMagnitude = value; }

    /// <summary>The most that is added to the force. Each step adds a random part of it.</summary>
    public float ForceVariation { get => _forceVariation; set => _forceVariation = value; }

    /// <summary>Where the force acts. At the middle of a collider, it can also turn the body.</summary>
    public EffectorTarget2D ForceTarget { get => _forceTarget; set => _forceTarget = value; }

    /// <summary>How strongly the area slows movement down: 0 for not at all.</summary>
    public float LinearDrag { get => _linearDrag; set => _linearDrag = value; }

    /// <summary>How strongly the area slows turning down: 0 for not at all.</summary>
    public float AngularDrag { get => _angularDrag; set => _angularDrag = value; }

    internal override void Push(Rigidbody2D body, in Contact2D contact, float seconds)
    {
        if (!contact.OwnCollider.IsTrigger) return;
        var objectAngle = _useGlobalAngle ? 0 : BodyPose.Of(Transform).Angle;
        var angle = float.DegreesToRadians(_forceAngle) + objectAngle;
        Vector2 force = Vectors.Direction(angle) * (_forceMagnitude + Chance.Range(0f, _forceVariation));
        if (force == Vector2.Zero && body.IsAsleep) return; // a body at rest may sleep on in still water

        if (_forceTarget == EffectorTarget2D.Collider) body.AddForceAt(force, contact.Collider.Bounds.Center.XY());
        else body.AddForce(force);
        body.Velocity /= 1 + seconds * _linearDrag;
        body.AngularVelocity /= 1 + seconds * _angularDrag;
    }
}
