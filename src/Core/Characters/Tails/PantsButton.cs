namespace Framework.Extensions;

/// <summary>The button with which a person's menu takes off their trousers. It can be made invisible.</summary>
/// <param name="menu">The ring of buttons that opens around the person. Without one, nothing happens.</param>
internal sealed class PantsButton(ContextMenu? menu)
{
    // The button follows those for six moods, a baby suit, a shirt and a jacket. EmotionsMenu.OfferToTakeOff relies on the same order.
    private const int INDEX = 9;

    private bool _isInvisible; // from Hide to Show

    // How the button usually looks while it is off. This is kept while the button is invisible.
    private Color _usualTint;
    private ContextMenuModule.TintUsage _usualTintUsage;

    private ContextMenuModule? Button => menu.OrNone()?.modules.ElementAtOrDefault(INDEX);

    /// <summary>
    /// Switches the button off and makes it invisible. Call this again after each change of clothes, because the menu then switches its
    /// buttons on that have something to take off.
    /// </summary>
    public void Hide()
    {
        if (Button is not { } button) return;
        if (!_isInvisible)
        {
            _usualTint = button.disabledTint;
            _usualTintUsage = button.disabledTintUsage;
            _isInvisible = true;
        }
        menu!.ChangeButtonDisableTint(INDEX, Color.Clear);
        menu.ChangeButtonState(INDEX, enabled: false, active: false);
    }

    /// <summary>Makes the button as it was before <see cref="Hide"/>. If that wasn't called, nothing happens.</summary>
    /// <param name="wearsPants">Whether there is something to take off. If not, the button is off.</param>
    public void Show(bool wearsPants)
    {
        if (!_isInvisible || Button is not { } button) return;
        button.disabledTint = _usualTint;
        button.disabledTintUsage = _usualTintUsage;
        _isInvisible = false;
        menu!.ChangeButtonState(INDEX, enabled: wearsPants, active: wearsPants);
    }
}
