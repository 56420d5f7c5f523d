namespace Framework.Actions;

/// <summary>Knocks its target, which then wobbles like a jelly until it rests again.</summary>
[Saved]
public class ActionTransformPunch : WobbleAction
{
    public ActionModulePunch m_punch = new(); // what swings, how far and how fast

    protected override ActionModuleWobble Wobble => m_punch ??= new(); // null if a save file lacks it
}
