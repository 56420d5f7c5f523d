namespace Framework.Core;

/// <summary>Something that a finger can press. The id stays with a finger; the index is its place among this frame's.</summary>
public interface IInput
{
    /// <summary>Whether further fingers are turned away while one holds it.</summary>
    bool TakesOneFinger => false;

    void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex);

    /// <param name="discarded">The finger was not lifted but taken away, by a drop or a switch.</param>
    void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded);

    void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex);

    /// <summary>True if it takes the hold itself; false lets the finger slide the room.</summary>
    bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex);
}
