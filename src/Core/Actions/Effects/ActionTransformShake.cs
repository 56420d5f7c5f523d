namespace Framework.Actions;

/// <summary>Makes its target rattle like a machine.</summary>
[Saved]
public class ActionTransformShake : WobbleAction
{
    public ActionModuleShake m_shake = new();

    protected override ActionModuleWobble Wobble => m_shake ??= new();
}
