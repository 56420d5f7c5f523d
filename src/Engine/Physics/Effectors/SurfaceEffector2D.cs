namespace Engine;

/// <summary>
/// A conveyor belt: moves what lies on a solid collider along its surface. Each physics step pushes things towards the belt's speed, and
/// friction also drags them along.
/// </summary>
public class SurfaceEffector2D : Effector2D
{
    [Saved] private float _speed = 1;
    [Saved] private float _speedVariation;
    [Saved] private float _forceScale = 0.1f;
    [Saved] private bool _useContactForce;
    [Saved] private bool _useFriction = true;
    [Saved] private bool _useBounce = true;

    /// <summary>Units a second, clockwise around the collider: things on top of it move to the right.</summary>
    public float Speed { get => _speed; set => _speed = value; }

    /// <summary>The most that is added to the speed of the pushes. Each step adds a random part of it.</summary>
    public float SpeedVariation { get => _speedVariation; set => _speedVariation = value; }

    /// <summary>The share of the missing speed that a push gives to a thing, 0 to 1. At 0, only friction moves things.</summary>
    public float ForceScale { get => _forceScale; set => _forceScale = value; }

    /// <summary>Whether the belt pushes things at the point of contact, which makes round ones roll, and not in the middle.</summary>
    public bool UseContactForce { get => _useContactForce; set => _useContactForce = value; }

    /// <summary>Whether the belt has friction. Without it, things are only pushed.</summary>
    public bool UseFriction { get => _useFriction; set => _useFriction = value; }

    /// <summary>Whether things bounce off the belt.</summary>
    public bool UseBounce { get => _useBounce; set => _useBounce = value; }

    internal override void Push(Rigidbody2D body, in Contact2D contact, float seconds)
    {
        if (contact.OwnCollider.IsTrigger || contact.Collider.IsTrigger) return;
        Vector2 outwards = -contact.Normal; // from the belt to the thing
        Vector2 alongBelt = Planar.RightOf(outwards);
        float wantedSpeed = _speed + Chance.Range(0f, _speedVariation);
        float missingSpeed = wantedSpeed - Vector2.Dot(body.Velocity, alongBelt);
        if (missingSpeed == 0) return; // a push would only keep the body awake

        Vector2 impulse = alongBelt * (missingSpeed * Maths.Clamp01(_forceScale) * body.Mass);
        if (_useContactForce) body.AddForceAt(impulse, contact.Point, ForceMode2D.Impulse);
        else body.AddForce(impulse, ForceMode2D.Impulse);
    }

    // The belt is the same on all sides, so the direction outwards doesn't matter.
    internal override void AdjustGrip(Vector2 outwards, ref Grip grip)
    {
        if (!_useFriction) grip.Friction = 0;
        if (!_useBounce) grip.Bounce = 0;
        grip.BeltSpeed += _speed;
    }
}
