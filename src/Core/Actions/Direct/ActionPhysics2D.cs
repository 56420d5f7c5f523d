namespace Framework.Actions;

/// <summary>Throws, spins or pushes the body at or below its target.</summary>
[Saved]
public class ActionPhysics2D : ActionBase
{
    public Module[] modules = [];

    private Rigidbody2D? rb;

    public enum Type { AddForce = 0, AddTorque = 1, AddVelocity = 2, SetVelocity = 3 }

    public override void Execute()
    {
        FindBody();
        for (int i = 0; IsEnabled && i < modules?.Length; i++) ExecuteModule(i);
    }

    public override void Revert() => Log.Warning($"Revert doesn't do anything in {GetType().Name}", this);

    public void ExecuteModule(int index)
    {
        if (FindBody() is { } body && IsEnabled && modules?.ElementAtOrDefault(index) is { enabled: true } module)
            module.ApplyTo(body);
    }

    private Rigidbody2D? FindBody()
    {
        if (target == null) target = Transform;
        if (rb == null || rb.Transform != target) rb = target.GetComponentBelow<Rigidbody2D>();
        if (rb != null) return rb;

        Log.Error($"No Rigidbody2D found on {target.Name} on on its children.", this);
        IsEnabled = false;
        return null;
    }

    /// <summary>One push, drawn anew each time from between two values.</summary>
    [Saved]
    public class Module
    {
        public Type type;
        public bool enabled = true;
        public ForceMode2D mode;
        public Vector2 value1;
        public Vector2 value2;
        public bool randomXDirection;
        public bool randomYDirection;
        public FrameworkEvent? events;

        internal void ApplyTo(Rigidbody2D body)
        {
            var push = new Vector2(Draw(value1.X, value2.X, randomXDirection), Draw(value1.Y, value2.Y, randomYDirection));
            body.BodyType = BodyType2D.Dynamic;
            switch (type)
            {
                case Type.AddForce: body.AddForce(push, mode); break;
                case Type.AddTorque: body.AddTorque(push.X, mode); break;
                case Type.AddVelocity: body.Velocity += push; break;
                case Type.SetVelocity: body.Velocity = push; break;
            }
            events?.Invoke();
        }

        private static float Draw(float from, float to, bool eitherWay) =>
            Chance.Range(from, to) * (eitherWay && Chance.Value < 0.5f ? -1 : 1);
    }
}
