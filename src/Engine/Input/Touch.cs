namespace Engine;

public enum TouchPhase
{
    /// <summary>The finger has come down since the last frame.</summary>
    Began,
    Moved,
    Stationary,

    /// <summary>The finger has left the screen.</summary>
    Ended,

    /// <summary>The system has taken the finger away from the game, as when another program comes to the front.</summary>
    Cancelled,
}

/// <summary>What one finger, or the pressed mouse, does in this frame.</summary>
/// <param name="FingerId">The lowest number from 0 that was free when the finger came down, or <see cref="MOUSE_ID"/>.</param>
/// <param name="Position">In pixels from the lower left corner of the screen.</param>
/// <param name="Delta">How far the finger has moved since the last frame.</param>
public readonly record struct Touch(int FingerId, Vector2 Position, Vector2 Delta, TouchPhase Phase)
{
    public const int MOUSE_ID = -1;

    /// <summary>Whether this is the last frame in which the finger is reported.</summary>
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}
