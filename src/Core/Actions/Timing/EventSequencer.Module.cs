namespace Framework.Extensions;

public partial class EventSequencer
{
    /// <summary>One step: a wait, an event, and another wait.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public FrameworkEvent? events;
        public EndBehaviour endBehaviour;
        public int endValue; // only the save format asks for this: the sequencer's own endValue holds for all steps

        // Seconds before and after the event. If the second value of a wait is larger than the first, the wait is a random one between
        // both.
        public float startDelay;
        public float endDelay;
        public float startDelay2;
        public float endDelay2;

        public Module() { }

        /// <summary>Copies a step. The listeners of its event keep their targets, but have no method to call yet.</summary>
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
        /// What follows the step: the next one, the one that is <see cref="EventSequencer.endValue"/> steps further on, the one at the
        /// index <see cref="EventSequencer.endValue"/>, or none.
        /// </summary>
        public enum EndBehaviour { Next, Shift, Jump, Stop }

        internal void Raise() => EventPair.Raise(events, onEvents);
    }
}
