namespace Framework.UI;

/// <summary>A button that closes a service popup.</summary>
[Saved]
public class UICloseButton : UIClickable
{
    public UIObject? Target; // the popup

    public override void OnPointerClick(PointerEvent pointer) => OnClick(() =>
    {
        if (Target != null) Target.Hide();
        else Debug.LogWarning("### UICloseButton target is null.");
    });
}
