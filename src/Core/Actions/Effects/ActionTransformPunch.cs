namespace Framework.Actions;

/// <summary>Makes its target wobble like a jelly.</summary>
[Saved]
public class ActionTransformPunch : WobbleAction
{
    public ActionModulePunch m_punch = new();

    protected override ActionModuleWobble Wobble => m_punch ??= new();
}
