using Framework.Extensions;

namespace Framework.UI;

// What a tap on each button does.
public partial class MenuMain
{
    private (ContextMenuUIButton? Button, Action<ContextMenuBase, int> Handler)[] OptionButtons =>
    [
        (entranceButton, BackButton_OnTap),
        (goToMainMenuButton, HomeButton_OnTap),
        (dayNightButton, DayNightButton_OnTap),
        (weatherButton, WeatherButton_OnTap),
        (phoneSystemButton, PhoneSystemButton_OnTap),
        (stickerBookButton, StickerBookButton_OnTap),
    ];

    /// <summary>
    /// Gives all buttons to the menu, and lets the first ones open the people strip: see <see cref="CHARACTER_BUTTONS_COUNT"/>.
    /// </summary>
    private void SetUpCategoryButtons(MenuCharacter? strip)
    {
        Transform holder = Transform.GetChild(0); // of the buttons that unfold
        List<ContextMenuUIButton> buttons = holder.GetComponentsBelow<ContextMenuUIButton>(includeInactive: true);
        if (buttons.Count != ModulesCount)
        {
            Debug.LogError($"Didn't find the same number of buttons for MenuCharacter ({buttons.Count}) "
                + $"as specified in its ContextMenu ({ModulesCount}) for Characters!", this);
        }
        _contextMenu!.FillModulesFromTransform(holder, force: true);

        if (strip == null) return;
        foreach ((int category, ContextMenuUIButton button) in buttons.Take(CHARACTER_BUTTONS_COUNT).Index())
            button.tapped = new FrameworkEvent().WireCall(() => strip.Show(category, force: false));
    }

    private void AddOptionButtonsEvents()
    {
        foreach ((ContextMenuUIButton? button, Action<ContextMenuBase, int> handler) in OptionButtons) button?.OnTap += handler;
    }

    private void RemoveOptionButtonsEvents()
    {
        foreach ((ContextMenuUIButton? button, Action<ContextMenuBase, int> handler) in OptionButtons) button?.OnTap -= handler;
    }

    // The parameters of these methods are those of ContextMenuBase.OnTap.

    private void BackButton_OnTap(ContextMenuBase button, int index) => _roomManager?.SaveUnloadAndGoToEntrance();

    private void HomeButton_OnTap(ContextMenuBase button, int index) => _roomManager?.SaveUnloadAndGoToMainMenu();

    private void DayNightButton_OnTap(ContextMenuBase button, int index) => _environmentManager?.SwapDayTime();

    private void WeatherButton_OnTap(ContextMenuBase button, int index) => _environmentManager?.StartNextWeather();

    private void StickerBookButton_OnTap(ContextMenuBase button, int index) =>
        _menuManager.menuGift.OrNone()?.OpenBook(silent: false);

    /// <summary>Opens the toy phone, or closes it.</summary>
    private void PhoneSystemButton_OnTap(ContextMenuBase button, int index)
    {
        if (_phoneSystemManager == null) return;
        if (_phoneSystemManager.phoneUI.OrNone() is { IsVisible: true })
        {
            _phoneSystemManager.HidePhoneUI();
            return;
        }
        _phoneSystemManager.ShowPhoneUI();
        _menuManager.HidePhoneNotification();
    }
}
