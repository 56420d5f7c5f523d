namespace Framework.Custom;

/// <summary>
/// A small window at a metro station, which shows the game to which the metro leads. It has no button, and nothing in it changes.
/// </summary>
[Saved]
public class MetroPopUp : StreetPopUp
{
    public override void Setup(
        GameObject parent, AppNavigationController door, StreetPopUpHandler.PopupAnimationProperties properties, Action? hidden) =>
        OnHideCallback = hidden;

    public void SetupIcon(Sprite? icon) => SetIcon(icon);
}
