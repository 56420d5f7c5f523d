namespace Framework.UI;

/// <summary>Tells that the device's battery saving keeps the family's core app from running.</summary>
[Saved]
public class UISmallPopupCoreApp : UIPopup
{
    public Button exitButton = null!;

    public void Show(string message, Action? onCancel)
    {
        Show();
        SetMessage(message);
        CloseWith(exitButton, onCancel);
    }
}
