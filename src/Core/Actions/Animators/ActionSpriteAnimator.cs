namespace Framework.Actions;

/// <summary>Shows one picture after another on its target, like a flip book.</summary>
[Saved]
public sealed class ActionSpriteAnimator : ActionBaseAnimator
{
    public Sprite[] sprites = []; // null if a save file lacks them

    private SpriteRenderer? _renderer; // of the target for which it was looked for last
    private bool _hasLoggedError;

    public override int AnimationStatesCount => sprites?.Length ?? 0;

    public override void Init()
    {
        if (TryFindRenderer()) ShowCurrentFrame();
    }

    public override void Reset()
    {
        base.Reset();
        sprites = [];
    }

    public override void PushItem(object? item)
    {
        if (item.OrNone() is Sprite sprite) sprites = [.. sprites ?? [], sprite];
    }

    public override object? PopItem() => TakeLast(ref sprites);

    protected override void ShowFrame(int index)
    {
        if (_renderer == null || _renderer.Transform != target) TryFindRenderer();
        _renderer?.Sprite = sprites[index];
    }

    /// <returns>Whether the target has a sprite renderer. If not, an error is logged once.</returns>
    private bool TryFindRenderer()
    {
        _renderer = target.OrNone()?.GetComponent<SpriteRenderer>();
        if (_renderer != null) return true;
        if (_hasLoggedError) return false; // without a renderer, this method is called for every picture

        _hasLoggedError = true;
        string trouble = target == null
            ? "target is null, make sure animator has target"
            : "SpriteRenderer is null, make sure Target has a SpriteRenderer component";
        Log.Error($"{GetType().Name} {trouble} on <b>{Name}</b>", this);
        return false;
    }
}
