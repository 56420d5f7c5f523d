namespace Framework.Core;

/// <summary>A button of the toy phone that opens another of its screens.</summary>
public class CustomScreenUIButton : PhoneSystemUIButton
{
    public PhoneScreen screenInfo = null!; // the screen to open

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        if (screenInfo == null) Debug.LogWarning("Custom screen button has no screen defined!", this);
        else phoneUI.ShowCustomScreen(screenInfo.screenType);
    }
}
