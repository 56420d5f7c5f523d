namespace Framework.Core;

/// <summary>Something that a finger can press.</summary>
/// <remarks>
/// In all methods, <c>worldPosition</c> is where the finger is. <c>pointerID</c> names the finger, and stays the same until it is lifted.
/// <c>pointerIndex</c> is its place in <see cref="Input.Touches"/> in this frame.
/// </remarks>
public interface IInput
{
    /// <summary>Whether only one finger at a time can press this.</summary>
    bool TakesOneFinger => false;

    void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex);

    /// <param name="discarded">
    /// Whether the game ends the press, and the child has not lifted the finger. The position is then (0, 0), and not that of the finger.
    /// </param>
    void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded);

    void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex);

    /// <summary>Whether a finger that moves keeps pressing this. If not, the finger slides the room.</summary>
    bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex);
}
