namespace Framework.Extensions;

public partial class EventSequencer
{
    /// <summary>One step: a wait, an event, and another wait.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public FrameworkEvent? events; // for content; onEvents is the same event for components
        public EndBehaviour endBehaviour;
        public int endValue; // nothing reads this, as the sequencer's own endValue holds for all steps; only the save format asks for it

        // Seconds to wait before the event (start) and after it (end). If startDelay2 is larger than startDelay, the wait is a random one
        // between both, and so with endDelay2.
        public float startDelay;
        public float endDelay;
        public float startDelay2;
        public float endDelay2;

        public Module() { }

        /// <summary>
        /// Copies a step. The listeners of the copied event have the same targets, but no methods to call: those are still to be chosen.
        /// </summary>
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

        /// <summary>
        /// What follows this step: the next one, the one that is <see cref="EventSequencer.endValue"/> steps further on, the one at the
        /// index <see cref="EventSequencer.endValue"/>, or none. After the last step, <see cref="EventSequencer.EndBehaviour"/> holds.
        /// </summary>
        public enum EndBehaviour { Next, Shift, Jump, Stop }

        internal void Raise() => EventPair.Raise(events, onEvents);
    }
}
