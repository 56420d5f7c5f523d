namespace Framework.Actions;

public partial class ActionConditions
{
    /// <summary>One case: conditions, and the events that are raised if they hold.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public ModuleType type;
        public SourceType sourceType;
        public FrameworkTransformDelegate executeEvents = null!; // raised with the target
        public FrameworkTransformDelegate revertEvents = null!; // raised with the target
        public GameObject? source; // for SourceType.Custom
        public RawConditions.Block? block; // the conditions; if left out, the case always holds
        public Component? component; // an action that gets what the conditions have found as its target, after the event
        public TriggerType[]? triggerEvents; // only the save format asks for this
    }

    [Saved]
    public class FrameworkTransformDelegate : FrameworkEvent<Transform>;
}
