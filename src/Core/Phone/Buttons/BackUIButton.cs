namespace Framework.Core;

/// <summary>
/// The toy phone's back button. It leads from any screen to the first one, and from there out of the phone. While a vehicle waits, the
/// first screen is the one that asks where the vehicle is to go.
/// </summary>
public class BackUIButton : PhoneSystemUIButton
{
    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        bool isOnFirstScreen = phoneUI.ActiveScreen is { isDefaultScreen: true } or { screenType: ScreenType.InstalledGames };
        if (isOnFirstScreen) phoneUI.Hide();
        else if (phoneSystemManager.CurrentlyStartedTask is null) phoneUI.ShowDefaultScreen();
        else phoneUI.ShowCustomScreen(ScreenType.InstalledGames);
    }
}
