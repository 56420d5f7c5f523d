namespace Framework.Extensions;

// Finding the buttons, switching them, and answering their taps.
public partial class ContextMenu
{
    private const float PULSE_SCALE = 1.1f;
    private const float PULSE_SETTLES = 0.1f; // seconds
    private const float LONGEST_PULSE = 0.5f; // seconds

    public void ChangeButtonState(int index, bool enabled, bool active)
    {
        if (ModuleAt(index) is not { } module) return;
        module.enabled = enabled;
        module.Refresh(active, disabledTint);
    }

    /// <summary>Gives one button a tint of its own for when it is off.</summary>
    public void ChangeButtonDisableTint(int index, Color tint)
    {
        if (ModuleAt(index) is not { } module) return;
        module.disabledTint = tint;
        module.disabledTintUsage = ContextMenuModule.TintUsage.Custom;
    }

    /// <summary>Gives it the menu's tint again.</summary>
    public void ChangeButtonDisableTint(int index) => ModuleAt(index)?.disabledTintUsage = ContextMenuModule.TintUsage.Default;

    public void FillModulesFromChildren(bool force) => FillModulesFromTransform(Transform, force);

    /// <summary>Hands the buttons below the parent to the modules, in order; unforced, only to those that have none.</summary>
    public void FillModulesFromTransform(Transform parent, bool force)
    {
        List<ContextMenuBase> buttons = parent.GetComponentsBelow<ContextMenuBase>(includeInactive: true);
        foreach ((ContextMenuModule module, ContextMenuBase button) in modules.Zip(buttons))
        {
            if (force || module.interactionBase == null) module.interactionBase = button;
        }
    }

    private ContextMenuModule? ModuleAt(int index) => modules.ElementAtOrDefault(index);

    private void WireButtons()
    {
        foreach ((int index, ContextMenuModule module) in modules.Index())
        {
            if (module.interactionBase.OrNone() is not { } button) continue;
            button.GameObject.IsActiveSelf = true;
            button.OnTap += ButtonTapped;
            module.Refresh(module.enabled, disabledTint);
            button.Init(index);
        }
    }

    private void ButtonTapped(ContextMenuBase button, int index)
    {
        if (closeMode is CloseMode.Toggle or CloseMode.Never) AnimateTap(button, strength: 1, length: 1);
        else Close();
        PlaySound(clickClip);
        ResetAutoClose();
        AnyClicked?.Invoke();
    }

    private void AnimateTap(ContextMenuBase button, float strength, float length)
    {
        Transform pulsing = button.Transform;
        pulsing.KillTweens();
        pulsing.TweenScale(1, PULSE_SETTLES).WhenComplete(() =>
            pulsing.TweenScale(strength * PULSE_SCALE, MathF.Min(duration * length, LONGEST_PULSE)).Eased(clickAnimation));
    }
}
