namespace Framework.Core;

/// <summary>The toy phone's home button, which leads from any screen to the first one.</summary>
public class HomeUIButton : PhoneSystemUIButton
{
    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        phoneUI.ShowDefaultScreen();
    }
}
