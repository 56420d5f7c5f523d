namespace Framework.Actions;

public partial class ActionConditions
{
    /// <summary>One case: conditions, and the events that are raised if they hold.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public ModuleType type; // whether the case counts for an execute, for a revert, or for both
        public SourceType sourceType; // the second object that the conditions can ask about
        public FrameworkTransformDelegate executeEvents = null!; // raised at an execute if the case holds, with the target of the action
        public FrameworkTransformDelegate revertEvents = null!; // raised at a revert if the case holds, with the target of the action
        public GameObject? source; // for SourceType.Custom
        public RawConditions.Block? block; // the conditions; if left out, the case always holds
        public Component? component; // an action that is then given a new target: what the conditions have found
        public TriggerType[]? triggerEvents; // only the save format asks for this
    }

    /// <summary>A wired event that passes a transform. Despite its name, it is no delegate.</summary>
    [Saved]
    public class FrameworkTransformDelegate : FrameworkEvent<Transform>;
}
