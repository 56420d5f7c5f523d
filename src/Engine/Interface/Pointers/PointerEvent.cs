namespace Engine;

/// <summary>One finger on the interface, from its press to its lifting. Positions are screen pixels.</summary>
public sealed class PointerEvent(int pointerId, Vector2 position)
{
    /// <summary>The finger id of the touch; −1 for the mouse.</summary>
    public int PointerId { get; } = pointerId;

    public Vector2 PressPosition { get; } = position;

    public Vector2 Position { get; internal set; } = position;

    /// <summary>The way that it went since the frame before.</summary>
    public Vector2 Delta { get; internal set; }

    public bool IsDown { get; internal set; } = true;

    public bool IsDragging { get; internal set; }

    /// <summary>The front-most graphic under the finger now.</summary>
    public Graphic? Over { get; internal set; }
}
