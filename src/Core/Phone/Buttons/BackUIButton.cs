namespace Framework.Core;

/// <summary>Leads a page back, and from the first one out of the phone.</summary>
public class BackUIButton : PhoneSystemUIButton
{
    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        if (phoneUI.ActiveScreen is { isDefaultScreen: true } or { screenType: ScreenType.InstalledGames }) phoneUI.Hide();
        else if (phoneSystemManager.CurrentlyStartedTask is null) phoneUI.ShowDefaultScreen();
        else phoneUI.ShowCustomScreen(ScreenType.InstalledGames);
    }
}
