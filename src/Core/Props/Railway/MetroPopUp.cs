namespace Framework.Custom;

/// <summary>At the station: it shows what it was made with, and has no button.</summary>
[Saved]
public class MetroPopUp : StreetPopUp
{
    public override void Setup(
        GameObject parent, AppNavigationController door, StreetPopUpHandler.PopupAnimationProperties properties, Action? hidden) =>
        OnHideCallback = hidden;

    public void SetupIcon(Sprite? icon) => SetIcon(icon);
}
