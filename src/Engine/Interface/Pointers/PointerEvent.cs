namespace Engine;

/// <summary>
/// A touch of a finger or a press of the mouse, as it is passed to handlers such as <see cref="IClickHandler"/>. They get the same object
/// from the press until the finger leaves. Positions are in pixels from the lower left corner of the screen.
/// </summary>
public sealed class PointerEvent(int pointerId, Vector2 position)
{
    /// <summary>The <see cref="Touch.FingerId"/> of the finger, which is −1 for the mouse.</summary>
    public int PointerId { get; } = pointerId;

    /// <summary>Where the finger came down.</summary>
    public Vector2 PressPosition { get; } = position;

    public Vector2 Position { get; internal set; } = position;

    /// <summary>How far the finger has moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Whether the finger is still on the screen.</summary>
    public bool IsDown { get; internal set; } = true;

    /// <summary>Whether the finger has moved so far that it drags something, and so isn't a tap any more.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>The front-most graphic that is under the finger now.</summary>
    public Graphic? Over { get; internal set; }
}
