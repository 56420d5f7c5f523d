namespace Framework.Actions;

/// <summary>Changes its target's picture for another, and back.</summary>
[Saved]
public sealed class ActionSpriteSwap : SwitchingAction
{
    public Sprite? original;
    public Sprite? swap;
    public bool updateColliders;
    public bool updateOnStart = true;

    private SpriteRenderer? _spriteRenderer;

    protected override bool CanSwitch => Renderer is not null;

    private SpriteRenderer? Renderer => _spriteRenderer != null && _spriteRenderer.Transform == target
        ? _spriteRenderer
        : _spriteRenderer = target.OrNone()?.GetComponent<SpriteRenderer>();

    protected override void Start()
    {
        if (Renderer is null)
            Log.Warning($"{GetType().Name} does not have a <b>SpriteRenderer</b> to swap sprites for <b>{Name}</b>", this);
        else if (updateOnStart)
            ApplySavedState();
    }

    protected override void Switch(bool on) => Renderer?.Sprite = on ? swap : original;

    protected override void Flip() => ExecuteRevert();

    protected override void AfterChange()
    {
        if (updateColliders) ColliderUpdates.FitDraggable(this);
    }
}
