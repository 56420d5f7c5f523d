using Framework.Actions;

namespace Framework.Extensions;

public sealed partial class TriggerEvents
{
    /// <summary>One kind of visitor, and the events that are raised when one comes and when one goes.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public RawConditions.Block conditions = new(); // what a visitor must be like; the visitor is the target, and there is no source

        // For content: raised with the visitor's object, and then with its transform, which actions take as their target.
        public FrameworkEventGO enterEvents = null!;
        public FrameworkEventGO exitEvents = null!;
        public FrameworkEventTransform enterSendTarget = null!;
        public FrameworkEventTransform exitSendTarget = null!;

        // For other components.
        public event Action<GameObject>? onEnter;
        public event Action<GameObject>? onExit;

        internal bool IsFor(GameObject visitor) => visitor != null && (conditions?.Check(source: null, visitor) ?? true);

        internal void RaiseEnter(GameObject visitor)
        {
            enterEvents?.Invoke(visitor);
            enterSendTarget?.Invoke(visitor.Transform);
            onEnter?.Invoke(visitor);
        }

        internal void RaiseExit(GameObject visitor)
        {
            exitEvents?.Invoke(visitor);
            exitSendTarget?.Invoke(visitor.Transform);
            onExit?.Invoke(visitor);
        }
    }

    /// <summary>A wired event that passes an object.</summary>
    [Saved]
    public class FrameworkEventGO : FrameworkEvent<GameObject>;
}
