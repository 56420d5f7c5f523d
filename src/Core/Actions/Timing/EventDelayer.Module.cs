namespace Framework.Extensions;

public sealed partial class EventDelayer
{
    /// <summary>One slot: how long it waits, what happens then, and how far its count has got. Times are in seconds.</summary>
    [Saved]
    public class Module
    {
        public float minimumDelay;
        public float maximumDelay;
        public float calculatedDelay;
        public FrameworkEvent? events;
        public bool wasStarted;
        public bool destroyOnTrigger;
        public Component? component; // what to destroy; a transform stands for its whole object
        public float savedTime; // what had passed of the count when the room was saved
        public float startTime;
        public float savedDelay;
        public bool wasInitialized = true;

        public Module() { }

        /// <param name="description">For the reader of the call; not kept.</param>
        public Module(string description) { }

        /// <summary>A slot that destroys an object.</summary>
        /// <param name="description">For the reader of the call; not kept.</param>
        public Module(Transform destroyTransform, string description)
        {
            destroyOnTrigger = true;
            component = destroyTransform;
        }

        internal Routine? Counting { get; private set; }

        /// <param name="delay">Zero or less: one is drawn between the slot's bounds.</param>
        public void SetToStartedState(Routine? routine, float delay)
        {
            Counting = routine;
            wasStarted = true;
            startTime = Time.Now;
            savedTime = 0;
            savedDelay = calculatedDelay = delay > 0 ? delay : Delay.Between(minimumDelay, maximumDelay);
        }

        public void SetToStoppedState()
        {
            Counting = null;
            wasStarted = false;
            savedTime = startTime = savedDelay = 0;
        }

        public void SaveTime() => savedTime = Time.Now - startTime;

        public void Trigger()
        {
            SetToStoppedState();
            events?.Invoke();
            if (!destroyOnTrigger || component == null) return;
            if (component is Transform && component.GetComponent<Draggable>() is { } thing) thing.DestroyMe(forever: true);
            else Destroy(component is Transform ? component.GameObject : component);
        }
    }
}
