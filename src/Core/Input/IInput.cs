namespace Framework.Core;

/// <summary>
/// Something that a finger can press. A finger's id stays the same until the finger is lifted; its index is its place among the touches
/// of this frame.
/// </summary>
public interface IInput
{
    /// <summary>Whether only one finger at a time can press it.</summary>
    bool TakesOneFinger => false;

    void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex);

    /// <param name="discarded">Whether the game took the finger away from it, though the child has not lifted that.</param>
    void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded);

    void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex);

    /// <summary>Whether a finger that moves on it stays with it. If not, the finger slides the room.</summary>
    bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex);
}
