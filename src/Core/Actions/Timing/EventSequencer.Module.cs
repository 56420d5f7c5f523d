namespace Framework.Extensions;

public partial class EventSequencer
{
    /// <summary>One step. Its waits are in seconds, each drawn up to its second value if that is larger.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public FrameworkEvent? events;
        public EndBehaviour endBehaviour;
        public int endValue; // only the save format asks for it: the sequencer's own holds for all steps
        public float startDelay;
        public float endDelay;
        public float startDelay2;
        public float endDelay2;

        public Module() { }

        /// <summary>A step like another, whose listeners have the same targets and no methods yet.</summary>
        public Module(Module source)
        {
            enabled = source.enabled;
            endBehaviour = source.endBehaviour;
            endValue = source.endValue;
            startDelay = source.startDelay;
            endDelay = source.endDelay;
            startDelay2 = source.startDelay2;
            endDelay2 = source.endDelay2;
            events = new FrameworkEvent();
            foreach (FrameworkEventListener? listener in source.events?.listeners ?? [])
                events.Wire(new FrameworkEventListener { targetObject = listener?.targetObject });
        }

        public event Action? onEvents;

        public enum EndBehaviour { Next, Shift, Jump, Stop }

        internal void Raise() => EventPair.Raise(events, onEvents);
    }
}
