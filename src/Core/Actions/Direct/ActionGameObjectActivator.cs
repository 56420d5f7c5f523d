namespace Framework.Actions;

/// <summary>
/// Hides its target when executed, and shows it again when reverted. The name suggests the opposite, but it is saved and can't change.
/// </summary>
[Saved]
public class ActionGameObjectActivator : SwitchingAction
{
    private GameObject? TargetObject => target.OrNone()?.GameObject;

    protected override void Switch(bool on) => TargetObject?.IsActiveSelf = !on;

    // Leaves isOn as it is, unlike an execute and a revert.
    protected override void Flip()
    {
        if (TargetObject is { } flipped) flipped.IsActiveSelf = !flipped.IsActiveSelf;
    }
}
