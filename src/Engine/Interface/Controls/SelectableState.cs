namespace Engine;

public enum SelectableState
{
    Normal,

    /// <summary>The finger that pressed it has slid off, but is still down.</summary>
    Highlighted,
    Pressed,

    /// <summary>It is the control that was pressed last.</summary>
    Selected,
    Disabled,
}

/// <summary>How a control shows its state.</summary>
public enum SelectableTransition { None, ColorTint, SpriteSwap, Animation }
