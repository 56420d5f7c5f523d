namespace Engine;

/// <summary>A conveyor belt: carries what lies on it along its surface.</summary>
public class SurfaceEffector2D : Effector2D
{
    [Saved] private float _speed = 1;
    [Saved] private float _speedVariation;
    [Saved] private float _forceScale = 0.1f;
    [Saved] private bool _useContactForce;
    [Saved] private bool _useFriction = true;
    [Saved] private bool _useBounce = true;

    /// <summary>Units a second; on its top, to the right.</summary>
    public float Speed { get => _speed; set => _speed = value; }

    /// <summary>Up to this much is added to the speed, by chance, each step.</summary>
    public float SpeedVariation { get => _speedVariation; set => _speedVariation = value; }

    /// <summary>The share of the missing speed that a thing gains each step.</summary>
    public float ForceScale { get => _forceScale; set => _forceScale = value; }

    /// <summary>On, it pushes where the thing touches it, which rolls round ones.</summary>
    public bool UseContactForce { get => _useContactForce; set => _useContactForce = value; }

    public bool UseFriction { get => _useFriction; set => _useFriction = value; }

    public bool UseBounce { get => _useBounce; set => _useBounce = value; }

    internal override void Push(Rigidbody2D body, in Contact2D contact, float seconds)
    {
        if (contact.OwnCollider.IsTrigger || contact.Collider.IsTrigger) return;
        Vector2 along = Planar.RightOf(-contact.Normal);
        var missing = _speed + Chance.Range(0f, _speedVariation) - Vector2.Dot(body.Velocity, along);
        Vector2 impulse = along * (missing * Maths.Clamp01(_forceScale) * body.Mass);
        if (missing == 0) return;

        if (_useContactForce) body.AddForceAt(impulse, contact.Point, ForceMode2D.Impulse);
        else body.AddForce(impulse, ForceMode2D.Impulse);
    }

    internal override void AdjustGrip(Vector2 outwards, ref Grip grip) =>
        grip = new Grip(_useFriction ? grip.Friction : 0, _useBounce ? grip.Bounce : 0, grip.BeltSpeed + _speed);
}
