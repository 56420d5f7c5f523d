namespace Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>What one finger does in this frame.</summary>
/// <param name="FingerId">The lowest number from 0 that was free when it came down, or <see cref="MOUSE_ID"/>.</param>
/// <param name="Position">In pixels from the screen's lower left corner.</param>
/// <param name="Delta">How far it has moved since the frame before.</param>
public readonly record struct Touch(int FingerId, Vector2 Position, Vector2 Delta, TouchPhase Phase)
{
    public const int MOUSE_ID = -1;

    /// <summary>This is the last frame in which the finger is reported.</summary>
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}
