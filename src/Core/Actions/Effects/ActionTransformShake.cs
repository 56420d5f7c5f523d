namespace Framework.Actions;

/// <summary>Shakes its target like a machine that rattles.</summary>
[Saved]
public class ActionTransformShake : WobbleAction
{
    public ActionModuleShake m_shake = new();

    protected override ActionModuleWobble Wobble => m_shake ??= new();
}
