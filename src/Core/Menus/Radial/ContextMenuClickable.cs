namespace Framework.Extensions;

/// <summary>A menu button that stands in the world, and is pressed like any other thing there.</summary>
[Saved]
public class ContextMenuClickable : ContextMenuBase
{
    private Clickable? clickable;
    private bool inited;

    protected override void WhenCreated() => FindClickable();

    protected override void WhenDestroyed() => clickable?.onPointerDown -= Clickable_OnPointerDown;

    public override Bounds GetBounds()
    {
        FindClickable();
        return clickable.OrNone()?.GetCollider().OrNone()?.Bounds ?? default;
    }

    public override void SetActive(bool active)
    {
        FindClickable();
        clickable.OrNone()?.IsEnabled = active;
    }

    // The menu is created before its buttons are, and switches them at once.
    private void FindClickable()
    {
        if (inited) return;
        inited = true;
        clickable = GetComponent<Clickable>();
        clickable?.onPointerDown += Clickable_OnPointerDown;
    }

    private void Clickable_OnPointerDown(DownInputData press) => Tap();
}
