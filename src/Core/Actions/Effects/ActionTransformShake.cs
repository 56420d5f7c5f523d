namespace Framework.Actions;

/// <summary>Shakes its target like a machine that rattles.</summary>
[Saved]
public class ActionTransformShake : WobbleAction
{
    public ActionModuleShake m_shake = new(); // what swings, how far and how fast

    protected override ActionModuleWobble Wobble => m_shake ??= new(); // null if a save file lacks it
}
