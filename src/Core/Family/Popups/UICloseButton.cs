namespace Framework.UI;

/// <summary>Hides its target when it is tapped.</summary>
[Saved]
public class UICloseButton : UIClickable
{
    public UIObject? Target;

    public override void OnPointerClick(PointerEvent pointer) => OnClick(() =>
    {
        if (Target != null) Target.Hide();
        else Debug.LogWarning("### UICloseButton target is null.");
    });
}
