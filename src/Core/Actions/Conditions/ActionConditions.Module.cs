namespace Framework.Actions;

public partial class ActionConditions
{
    /// <summary>One answer, and the conditions under which it is given.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public ModuleType type;
        public SourceType sourceType;
        // Raised with the action's target.
        public FrameworkTransformDelegate executeEvents = null!;
        public FrameworkTransformDelegate revertEvents = null!;
        public GameObject? source;
        public RawConditions.Block? block;
        public Component? component; // after the event, it is aimed at what the conditions found
        public TriggerType[]? triggerEvents; // only the save format asks for it
    }

    [Saved]
    public class FrameworkTransformDelegate : FrameworkEvent<Transform>;
}
