namespace Engine;

/// <summary>The tint of a control in each of its states.</summary>
public struct StateColors
{
    public Color Normal;
    public Color Highlighted;
    public Color Pressed;
    public Color Selected;
    public Color Disabled;
    public float Multiplier;

    /// <summary>Seconds from one tint to the next.</summary>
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
