namespace Framework.Core;

/// <summary>Leads to another page.</summary>
public class CustomScreenUIButton : PhoneSystemUIButton
{
    public PhoneScreen screenInfo = null!;

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        if (screenInfo == null) Debug.LogWarning("Custom screen button has no screen defined!", this);
        else phoneUI.ShowCustomScreen(screenInfo.screenType);
    }
}
