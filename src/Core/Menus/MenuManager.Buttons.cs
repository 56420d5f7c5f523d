using Framework.Extensions;

namespace Framework.Core.Managers;

// Changes the pictures of three buttons of the round menu: the phone, the hour and the weather.
public partial class MenuManager
{
    private const float DISABLED_OPACITY = 0.5f;

    /// <summary>Marks the phone button, because there is somebody new to call.</summary>
    public override void ShowPhoneNotification() =>
        ImageOf(menuMain?.phoneSystemButton)?.Sprite = menuManagerData.phoneSystemNotificationSprite;

    /// <summary>Takes the mark off the phone button, also for later visits.</summary>
    public override void HidePhoneNotification()
    {
        ImageOf(menuMain?.phoneSystemButton)?.Sprite = menuManagerData.phoneSystemSprite;
        _saveManager?.ShowMainMenuPhoneNotification = false; // PhoneSystemManager sets it at the first start of a game
    }

    public override void EnablePhoneButton() => SwitchPhoneButton(isUsable: true);

    public override void DisablePhoneButton() => SwitchPhoneButton(isUsable: false);

    private static Image? ImageOf(ContextMenuBase? button) => button.OrNone()?.GetComponent<Image>();

    private void SwitchPhoneButton(bool isUsable)
    {
        if (menuMain?.phoneSystemButton is not { } button) return;
        if (ImageOf(button) is { } image) image.Color = image.Color with { A = isUsable ? 1 : DISABLED_OPACITY };
        button.IsEnabled = isUsable;
    }

    /// <summary>Marks the phone button, if there is somebody new to call and the child hasn't opened the phone since.</summary>
    private void CheckIfShouldDisplayMenuNotification()
    {
        if (_saveManager is not { ShowMainMenuPhoneNotification: true }) return;
        if (_phoneSystemManager?.phoneUI is not { } phone) return;
        bool wereAllCalled = Array.TrueForAll(phone.notificationTaskIds, _saveManager.PhoneTaskWasCalledAtLeastOnce);
        if (!wereAllCalled) ShowPhoneNotification();
    }

    /// <summary>Shows on the button what a tap will bring: the night by day, and the day by night.</summary>
    private void EnvironmentManager_OnDateTimeChange(bool isDayTime)
    {
        bool hasButton = menuMain is { ContextMenuInitialized: true, ModulesCount: > DAY_NIGHT_BUTTON_INDEX };
        if (!hasButton) return;
        ContextMenuBase? button = menuMain!.GetModuleAt(DAY_NIGHT_BUTTON_INDEX).interactionBase;
        ImageOf(button)?.Sprite = isDayTime ? menuManagerData.darkSprite : menuManagerData.lightSprite;
    }

    /// <summary>Shows the present weather on the button.</summary>
    private void EnvironmentManager_OnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        if (menuManagerData?.weatherSprites.ElementAtOrDefault((int)state) is { } sprite)
            ImageOf(menuMain?.weatherButton)?.Sprite = sprite;
    }
}
