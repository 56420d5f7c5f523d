namespace Framework.Extensions;

/// <summary>A menu button that stands in the room and not on the screen, such as the moods round a person.</summary>
[Saved]
public class ContextMenuClickable : ContextMenuBase
{
    private Clickable? _clickable;
    private bool _hasLooked;

    protected override void WhenCreated() => FindClickable();

    protected override void WhenDestroyed() => _clickable?.onPointerDown -= Clickable_OnPointerDown;

    public override Bounds GetBounds()
    {
        FindClickable();
        return _clickable.OrNone()?.GetCollider().OrNone()?.Bounds ?? default;
    }

    public override void SetActive(bool active)
    {
        FindClickable();
        _clickable.OrNone()?.IsEnabled = active;
    }

    // Every method calls this first, because the menu switches its buttons off before they are created.
    private void FindClickable()
    {
        if (_hasLooked) return;
        _hasLooked = true;
        _clickable = GetComponent<Clickable>();
        _clickable?.onPointerDown += Clickable_OnPointerDown;
    }

    private void Clickable_OnPointerDown(DownInputData press) => Tap();
}
