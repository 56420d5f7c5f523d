namespace Framework.Actions;

/// <summary>Changes the position, the angle or the scale of a transform to one value when executed, and to another when reverted.</summary>
public abstract class ActionModuleTransformPart : ActionModuleTween
{
    public float savedProgress; // only the save format asks for this

    /// <param name="finish">Whether the target jumps to where it was going.</param>
    public void Halt(bool finish) => HaltTarget(finish);
}
