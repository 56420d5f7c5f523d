namespace Framework.Actions;

/// <summary>Hides its target on execute, and shows it again on revert.</summary>
[Saved]
public class ActionGameObjectActivator : SwitchingAction
{
    private GameObject? Switched => target.OrNone()?.GameObject;

    protected override void Switch(bool on) => Switched?.IsActiveSelf = !on;

    protected override void Flip() => Switched?.IsActiveSelf ^= true;
}
