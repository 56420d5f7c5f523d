namespace Framework.Actions;

/// <summary>A flip book: shows one picture after another on its target's renderer.</summary>
[Saved]
public sealed class ActionSpriteAnimator : ActionBaseAnimator
{
    public Sprite[] sprites = [];

    private SpriteRenderer? _targetSprite;
    private bool _hasComplained;

    public override int AnimationStatesCount => sprites?.Length ?? 0;

    public override void Init()
    {
        if (FindRenderer()) Display(-1, 0);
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
        if (_targetSprite == null || _targetSprite.Transform != target) FindRenderer();
        _targetSprite?.Sprite = sprites[index];
    }

    private bool FindRenderer()
    {
        _targetSprite = target.OrNone()?.GetComponent<SpriteRenderer>();
        if (_targetSprite != null) return true;
        if (_hasComplained) return false; // it is asked for every picture

        _hasComplained = true;
        string trouble = target == null
            ? "target is null, make sure animator has target"
            : "SpriteRenderer is null, make sure Target has a SpriteRenderer component";
        Log.Error($"{GetType().Name} {trouble} on <b>{Name}</b>", this);
        return false;
    }
}
