namespace Framework.Custom;

/// <summary>
/// A small window at a metro station, which shows the icon of the game to which the metro leads. Unlike the window of a door in the street,
/// it has no button and no animation.
/// </summary>
[Saved]
public class MetroPopUp : StreetPopUp
{
    /// <summary>Sets what is called when the window is hidden. The other parameters are for a button and an animation.</summary>
    public override void Setup(
        GameObject parent, AppNavigationController door, StreetPopUpHandler.PopupAnimationProperties properties, Action? hidden) =>
        OnHideCallback = hidden;

    /// <summary>Shows the icon of a game.</summary>
    public void SetupIcon(Sprite? icon) => SetIcon(icon);
}
