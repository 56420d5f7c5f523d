namespace Engine;

/// <summary>The tint that a <see cref="Selectable"/> has in each of its states.</summary>
public struct StateColors
{
    public Color Normal;
    public Color Highlighted;
    public Color Pressed;
    public Color Selected;
    public Color Disabled;

    /// <summary>A factor for all of these tints.</summary>
    public float Multiplier;

    /// <summary>How many seconds the change from one tint to the next takes.</summary>
    public float FadeDuration;

    public static StateColors Default => new()
    {
        Normal = Color.White,
        Highlighted = Color.White,
        Pressed = new Color(0.8f, 0.8f, 0.8f, 1),
        Selected = Color.White,
        Disabled = new Color(0.8f, 0.8f, 0.8f, 0.5f),
        Multiplier = 1,
        FadeDuration = 0.1f,
    };

    internal readonly Color For(SelectableState state) => state switch
    {
        SelectableState.Highlighted => Highlighted,
        SelectableState.Pressed => Pressed,
        SelectableState.Selected => Selected,
        SelectableState.Disabled => Disabled,
        _ => Normal,
    } * Multiplier;
}
