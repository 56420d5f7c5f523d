namespace Framework.Actions;

/// <summary>Throws, spins or pushes the rigid body at or below its target. A revert does nothing.</summary>
[Saved]
public class ActionPhysics2D : ActionBase
{
    public Module[] modules = [];

    private Rigidbody2D? _body;

    /// <summary>What a push changes. The numbers are saved.</summary>
    public enum Type { AddForce = 0, AddTorque = 1, AddVelocity = 2, SetVelocity = 3 }

    public override void Execute()
    {
        if (FindBody() is null) return; // asked first, so that a missing body is reported even without modules
        for (int i = 0; i < modules?.Length; i++)
        {
            if (!IsEnabled) return; // an event of the last module has switched off the action
            ExecuteModule(i);
        }
    }

    public override void Revert() => Log.Warning($"Revert doesn't do anything in {GetType().Name}", this);

    /// <summary>Gives the body one of the pushes.</summary>
    public void ExecuteModule(int index)
    {
        if (FindBody() is not { } body || !IsEnabled) return;
        if (modules?.ElementAtOrDefault(index) is { enabled: true } module) module.Push(body);
    }

    /// <returns>The body. If there is none, an error is logged, and the action is switched off.</returns>
    private Rigidbody2D? FindBody()
    {
        if (target == null) target = Transform;
        if (_body == null || _body.Transform != target) _body = target.GetComponentBelow<Rigidbody2D>();
        if (_body != null) return _body;

        Log.Error($"No Rigidbody2D found on {target.Name} on on its children.", this);
        IsEnabled = false;
        return null;
    }

    /// <summary>One push. Its strength is a random one between two values. The body can move freely from then on.</summary>
    [Saved]
    public class Module
    {
        public Type type;
        public bool enabled = true;
        public ForceMode2D mode; // for forces and torques only

        // The strength along x and y is between these two. Velocities are in units a second. A torque has only an x, and turns the body
        // counter-clockwise.
        public Vector2 value1;
        public Vector2 value2;

        public bool randomXDirection; // turns the push round along x in half of all cases, by chance
        public bool randomYDirection; // turns the push round along y in half of all cases, by chance
        public FrameworkEvent? events; // raised after the push

        internal void Push(Rigidbody2D body)
        {
            float x = ChooseStrength(value1.X, value2.X, randomXDirection);
            float y = ChooseStrength(value1.Y, value2.Y, randomYDirection);
            body.BodyType = BodyType2D.Dynamic;
            switch (type)
            {
                case Type.AddForce: body.AddForce(new Vector2(x, y), mode); break;
                case Type.AddTorque: body.AddTorque(x, mode); break;
                case Type.AddVelocity: body.Velocity += new Vector2(x, y); break;
                case Type.SetVelocity: body.Velocity = new Vector2(x, y); break;
            }
            events?.Invoke();
        }

        private static float ChooseStrength(float from, float to, bool isEitherDirection)
        {
            float strength = Chance.Range(from, to);
            bool isReversed = isEitherDirection && Chance.Value < 0.5f;
            return isReversed ? -strength : strength;
        }
    }
}
