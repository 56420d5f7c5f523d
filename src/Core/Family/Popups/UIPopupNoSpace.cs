namespace Framework.UI;

/// <summary>A popup that says that the disk is too full to save the game.</summary>
[Saved]
public class UIPopupNoSpace : UIPopup
{
    public Button Exit = null!;

    public override void Show()
    {
        base.Show();
        CloseWith(Exit);
    }
}
