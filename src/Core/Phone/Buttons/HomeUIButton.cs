namespace Framework.Core;

/// <summary>Leads to the first page.</summary>
public class HomeUIButton : PhoneSystemUIButton
{
    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        phoneUI.ShowDefaultScreen();
    }
}
