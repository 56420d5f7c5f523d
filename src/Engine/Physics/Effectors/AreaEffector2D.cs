namespace Engine;

/// <summary>Where a push takes hold: at the centre of mass, or at the collider, which may turn the body.</summary>
public enum EffectorTarget2D { Body = 0, Collider = 1 }

/// <summary>A wind or a current: pushes and slows the dynamic bodies inside its trigger.</summary>
public class AreaEffector2D : Effector2D
{
    [Saved] private bool _useGlobalAngle;
    [Saved] private float _forceAngle;
    [Saved] private float _forceMagnitude;
    [Saved] private float _forceVariation;
    [Saved] private float _linearDrag;
    [Saved] private float _angularDrag;
    [Saved] private EffectorTarget2D _forceTarget;

    /// <summary>Off, the force turns with the object.</summary>
    public bool UseGlobalAngle { get => _useGlobalAngle; set => _useGlobalAngle = value; }

    /// <summary>Degrees, counter-clockwise from the right.</summary>
    public float ForceAngle { get => _forceAngle; set => _forceAngle = value; }

    public float ForceMagnitude { get => _forceMagnitude; set => _forceMagnitude = value; }

    /// <summary>Up to this much is added to the force, by chance, each step.</summary>
    public float ForceVariation { get => _forceVariation; set => _forceVariation = value; }

    public EffectorTarget2D ForceTarget { get => _forceTarget; set => _forceTarget = value; }

    public float LinearDrag { get => _linearDrag; set => _linearDrag = value; }

    public float AngularDrag { get => _angularDrag; set => _angularDrag = value; }

    internal override void Push(Rigidbody2D body, in Contact2D contact, float seconds)
    {
        if (!contact.OwnCollider.IsTrigger) return;
        var angle = float.DegreesToRadians(_forceAngle) + (_useGlobalAngle ? 0 : BodyPose.Of(Transform).Angle);
        Vector2 force = Vectors.Direction(angle) * (_forceMagnitude + Chance.Range(0f, _forceVariation));
        if (force == Vector2.Zero && body.IsAsleep) return;

        if (_forceTarget == EffectorTarget2D.Collider) body.AddForceAt(force, contact.Collider.Bounds.Center.XY());
        else body.AddForce(force);
        body.Velocity /= 1 + seconds * _linearDrag;
        body.AngularVelocity /= 1 + seconds * _angularDrag;
    }
}
