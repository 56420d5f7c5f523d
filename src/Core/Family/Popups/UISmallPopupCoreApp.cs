namespace Framework.UI;

/// <summary>
/// A popup that says that the device keeps the core app from running, to save battery. The core app is the family's main game, without
/// which the other games can't reach the world that all share.
/// </summary>
[Saved]
public class UISmallPopupCoreApp : UIPopup
{
    public Button exitButton = null!;

    /// <summary>Opens the popup.</summary>
    /// <param name="message">The key of the text.</param>
    /// <param name="onCancel">Is called when the popup is closed.</param>
    public void Show(string message, Action? onCancel)
    {
        Show();
        SetMessage(message);
        CloseWith(exitButton, onCancel);
    }
}
