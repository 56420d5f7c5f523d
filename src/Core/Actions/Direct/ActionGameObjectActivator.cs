namespace Framework.Actions;

/// <summary>Hides its target when executed, and shows it again when reverted. Mind this order, which the name doesn't suggest.</summary>
[Saved]
public class ActionGameObjectActivator : SwitchingAction
{
    private GameObject? TargetObject => target.OrNone()?.GameObject;

    protected override void Switch(bool on) => TargetObject?.IsActiveSelf = !on;

    protected override void Flip()
    {
        if (TargetObject is { } flipped) flipped.IsActiveSelf = !flipped.IsActiveSelf;
    }
}
