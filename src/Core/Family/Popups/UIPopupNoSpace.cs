namespace Framework.UI;

/// <summary>Tells that the disk is too full to save on.</summary>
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
