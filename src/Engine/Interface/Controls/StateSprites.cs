namespace Engine;

/// <summary>
/// The sprites with which a <see cref="Selectable"/> shows its states. In a state without one, and in the normal state, its image shows
/// its own sprite.
/// </summary>
public struct StateSprites
{
    public Sprite? Highlighted;
    public Sprite? Pressed;
    public Sprite? Selected;
    public Sprite? Disabled;

    internal readonly Sprite? For(SelectableState state) => state switch
    {
        SelectableState.Highlighted => Highlighted,
        SelectableState.Pressed => Pressed,
        SelectableState.Selected => Selected,
        SelectableState.Disabled => Disabled,
        _ => null,
    };
}
