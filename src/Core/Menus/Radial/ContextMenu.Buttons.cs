namespace Framework.Extensions;

// Finds the menu's buttons, switches them on and off, and answers their taps.
public partial class ContextMenu
{
    private const float PULSE_SCALE = 1.1f; // of a tapped button
    private const float LONGEST_PULSE = 0.5f; // seconds
    private const float SECONDS_TO_USUAL_SIZE = 0.1f; // before a tapped button pulses

    /// <summary>Shows a button, hides it, or switches it off.</summary>
    /// <param name="index">The button's place in the menu. Nothing happens if there is no such place.</param>
    /// <param name="enabled">Whether the button appears in the open menu even while it is off.</param>
    /// <param name="active">Whether the button is on: it has its full colours and answers taps.</param>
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

    /// <summary>Lets one button have the menu's tint again when it is off.</summary>
    public void ChangeButtonDisableTint(int index) => ModuleAt(index)?.disabledTintUsage = ContextMenuModule.TintUsage.Default;

    /// <summary>Finds the buttons below this menu, and gives them to the modules in their order.</summary>
    /// <param name="force">Replaces the buttons that modules already have.</param>
    public void FillModulesFromChildren(bool force) => FillModulesFromTransform(Transform, force);

    /// <summary>Finds the buttons below an object, and gives them to the modules in their order.</summary>
    /// <param name="force">Replaces the buttons that modules already have.</param>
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
            button.GameObject.IsActiveSelf = true; // the menu closes right after this, and hides the button
            button.OnTap += ButtonTapped;
            module.Refresh(active: module.enabled, disabledTint);
            button.Init(index);
        }
    }

    private void ButtonTapped(ContextMenuBase button, int index)
    {
        bool staysOpen = closeMode is CloseMode.Toggle or CloseMode.Never;
        if (staysOpen) Pulse(button.Transform);
        else Close();
        PlaySound(clickClip);
        ResetAutoClose();
        AnyClicked?.Invoke();
    }

    /// <summary>
    /// Lets a button grow and shrink after a tap. The curve of <see cref="clickAnimation"/> must end at 0, or the button stays larger.
    /// </summary>
    private void Pulse(Transform button)
    {
        button.KillTweens();
        button.TweenScale(1, SECONDS_TO_USUAL_SIZE).WhenComplete(() =>
            button.TweenScale(PULSE_SCALE, MathF.Min(duration, LONGEST_PULSE)).Eased(clickAnimation));
    }
}
