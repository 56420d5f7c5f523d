namespace Framework.Extensions;

public sealed partial class EventDelayer
{
    /// <summary>One delay, and what happens after it. All times are in seconds.</summary>
    [Saved]
    public class Module
    {
        /// <summary>As a delay, this stands for the module's own one, which is chosen when the countdown starts.</summary>
        internal const float OWN_DELAY = 0;

        // The bounds of the module's own delay. If the maximum is larger than the minimum, the delay is a random one between both.
        public float minimumDelay;
        public float maximumDelay;

        public float calculatedDelay; // the length of the present or last countdown
        public FrameworkEvent? events;
        public bool wasStarted; // the countdown is running now
        public bool destroyOnTrigger;
        public Component? component; // what to destroy; a transform means the whole object

        // The running countdown. Without one, these are all 0. Only SetToStartedState, SaveTime and SetToStoppedState change them.
        public float savedTime; // how much had passed when the room was saved, without what had passed before it was loaded
        public float startTime; // the game time at which the countdown began
        public float savedDelay; // the length of the countdown, with which it goes on after a load

        public bool wasInitialized = true; // content can switch this off, so that the countdown can't be started

        public Module() { }

        /// <param name="description">What the delay is for. This isn't kept, and only helps whoever reads the call.</param>
        public Module(string description) { }

        /// <summary>Makes a delay after which an object is destroyed.</summary>
        /// <param name="description">What the delay is for. This isn't kept, and only helps whoever reads the call.</param>
        public Module(Transform destroyTransform, string description)
        {
            destroyOnTrigger = true;
            component = destroyTransform;
        }

        /// <summary>The running countdown, or null.</summary>
        internal Routine? Countdown { get; private set; }

        /// <summary>Notes that a countdown begins now.</summary>
        /// <param name="routine">Waits, and then calls <see cref="Trigger"/>.</param>
        /// <param name="delay">The length of the countdown, or <see cref="OWN_DELAY"/>.</param>
        public void SetToStartedState(Routine? routine, float delay)
        {
            Countdown = routine;
            wasStarted = true;
            startTime = Time.Now;
            savedTime = 0;
            calculatedDelay = delay > 0 ? delay : Delay.Between(minimumDelay, maximumDelay);
            savedDelay = calculatedDelay;
        }

        /// <summary>Notes that there is no countdown any more.</summary>
        public void SetToStoppedState()
        {
            Countdown = null;
            wasStarted = false;
            savedTime = 0;
            startTime = 0;
            savedDelay = 0;
        }

        /// <summary>Notes how much of the running countdown has passed.</summary>
        public void SaveTime() => savedTime = Time.Now - startTime;

        /// <summary>Ends the countdown: raises the event, and destroys what is to be destroyed.</summary>
        public void Trigger()
        {
            SetToStoppedState();
            events?.Invoke();
            if (destroyOnTrigger && component != null) DestroyForEver(component);
        }

        /// <param name="component">What to destroy. A transform means the whole object.</param>
        private static void DestroyForEver(Component component)
        {
            bool isWholeObject = component is Transform;
            if (!isWholeObject) Destroy(component);
            else if (component.GetComponent<Draggable>() is { } thing) thing.DestroyMe(forever: true); // it would come back otherwise
            else Destroy(component.GameObject);
        }
    }
}
