using Framework.Extensions;

namespace Framework.Core.Managers;

// The buttons of the round menu whose pictures change: the hour, the weather and the phone.
public partial class MenuManager
{
    private const float DIMMED = 0.5f;

    public override void ShowPhoneNotification() =>
        ImageOf(menuMain?.phoneSystemButton)?.Sprite = menuManagerData.phoneSystemNotificationSprite;

    public override void HidePhoneNotification()
    {
        ImageOf(menuMain?.phoneSystemButton)?.Sprite = menuManagerData.phoneSystemSprite;
        _saveManager?.ShowMainMenuPhoneNotification = false;
    }

    public override void EnablePhoneButton() => SwitchPhoneButton(isUsable: true);

    public override void DisablePhoneButton() => SwitchPhoneButton(isUsable: false);

    private static Image? ImageOf(ContextMenuBase? button) => button.OrNone()?.GetComponent<Image>();

    private void SwitchPhoneButton(bool isUsable)
    {
        if (menuMain?.phoneSystemButton is not { } button) return;
        if (ImageOf(button) is { } image) image.Color = image.Color with { A = isUsable ? 1 : DIMMED };
        button.IsEnabled = isUsable;
    }

    private void CheckIfShouldDisplayMenuNotification()
    {
        if (_saveManager is not { ShowMainMenuPhoneNotification: true } || _phoneSystemManager?.phoneUI is not { } phone) return;
        if (!Array.TrueForAll(phone.notificationTaskIds, _saveManager.PhoneTaskWasCalledAtLeastOnce)) ShowPhoneNotification();
    }

    // The button shows what a tap will bring: the moon by day, the sun by night.
    private void EnvironmentManager_OnDateTimeChange(bool isDayTime)
    {
        if (menuMain is not { ContextMenuInitialized: true, ModulesCount: > DAY_NIGHT_BUTTON_INDEX }) return;
        ImageOf(menuMain.GetModuleAt(DAY_NIGHT_BUTTON_INDEX).interactionBase)?.Sprite =
            environmentManager!.isDaytime ? menuManagerData.darkSprite : menuManagerData.lightSprite;
    }

    private void EnvironmentManager_OnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        if (menuManagerData?.weatherSprites.ElementAtOrDefault((int)state) is { } sprite)
            ImageOf(menuMain?.weatherButton)?.Sprite = sprite;
    }
}
