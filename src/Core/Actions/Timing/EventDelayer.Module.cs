namespace Framework.Extensions;

public sealed partial class EventDelayer
{
    /// <summary>One delay, and what happens after it. All times are in seconds.</summary>
    [Saved]
    public class Module
    {
        public float minimumDelay;
        public float maximumDelay; // if larger than the minimum, the delay is a random one between both
        public float calculatedDelay; // the delay that was chosen for the present countdown
        public FrameworkEvent? events;
        public bool wasStarted; // the countdown is running
        public bool destroyOnTrigger;
        public Component? component; // what to destroy; a transform means the whole object
        public float savedTime; // how much of the countdown had passed when the room was saved
        public float startTime; // the game time at which the countdown began
        public float savedDelay; // the same as calculatedDelay while the countdown is running, and otherwise 0
        public bool wasInitialized = true; // if off, the countdown can't be started

        public Module() { }

        /// <param name="description">Not kept. It only tells the reader of the code what the delay is for.</param>
        public Module(string description) { }

        /// <summary>Makes a delay after which an object is destroyed.</summary>
        /// <param name="description">Not kept. It only tells the reader of the code what the delay is for.</param>
        public Module(Transform destroyTransform, string description)
        {
            destroyOnTrigger = true;
            component = destroyTransform;
        }

        /// <summary>The running countdown, or null.</summary>
        internal Routine? Countdown { get; private set; }

        /// <param name="delay">The length of the countdown. If 0 or less, it is chosen between the bounds.</param>
        public void SetToStartedState(Routine? routine, float delay)
        {
            Countdown = routine;
            wasStarted = true;
            startTime = Time.Now;
            savedTime = 0;
            calculatedDelay = delay > 0 ? delay : Delay.Between(minimumDelay, maximumDelay);
            savedDelay = calculatedDelay;
        }

        public void SetToStoppedState()
        {
            Countdown = null;
            wasStarted = false;
            savedTime = 0;
            startTime = 0;
            savedDelay = 0;
        }

        public void SaveTime() => savedTime = Time.Now - startTime;

        /// <summary>Ends the countdown: raises the event, and destroys what is to be destroyed.</summary>
        public void Trigger()
        {
            SetToStoppedState();
            events?.Invoke();
            if (!destroyOnTrigger || component == null) return;

            bool isWholeObject = component is Transform;
            if (!isWholeObject) Destroy(component);
            else if (component.GetComponent<Draggable>() is { } thing) thing.DestroyMe(forever: true); // or it would come back later
            else Destroy(component.GameObject);
        }
    }
}
