namespace Framework.Actions;

/// <summary>Shows another picture on its target when executed, and the first one again when reverted.</summary>
[Saved]
public sealed class ActionSpriteSwap : SwitchingAction
{
    public Sprite? original; // shown while the action is off
    public Sprite? swap; // shown while the action is on
    public bool updateColliders; // fit the area in which the thing is touched to the new picture
    public bool updateOnStart = true; // show the right picture as soon as the room is there

    private SpriteRenderer? _renderer; // of the target for which it was looked for last

    protected override bool CanSwitch => FindRenderer() is not null;

    protected override void Start()
    {
        if (FindRenderer() is null)
            Log.Warning($"{GetType().Name} does not have a <b>SpriteRenderer</b> to swap sprites for <b>{Name}</b>", this);
        else if (updateOnStart)
            ApplySavedState();
    }

    protected override void Switch(bool on) => FindRenderer()?.Sprite = on ? swap : original;

    // A toggle is a whole execute or revert here, with its events.
    protected override void Flip() => ExecuteRevert();

    protected override void AfterChange()
    {
        if (updateColliders) ColliderUpdates.FitDraggable(this);
    }

    private SpriteRenderer? FindRenderer()
    {
        if (_renderer == null || _renderer.Transform != target) _renderer = target.OrNone()?.GetComponent<SpriteRenderer>();
        return _renderer;
    }
}
