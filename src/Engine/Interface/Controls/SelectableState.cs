namespace Engine;

/// <summary>What a <see cref="Selectable"/> shows at the moment.</summary>
public enum SelectableState
{
    Normal,

    /// <summary>The finger that pressed the control has moved off it, but is still on the screen.</summary>
    Highlighted,

    /// <summary>The finger that pressed the control is still on it.</summary>
    Pressed,

    /// <summary>No finger is on the control, and no other one was pressed since.</summary>
    Selected,

    /// <summary>The control can't be used.</summary>
    Disabled,
}

/// <summary>How a control shows its state: by a tint, by another sprite, or by a trigger for its animator.</summary>
public enum SelectableTransition { None, ColorTint, SpriteSwap, Animation }
