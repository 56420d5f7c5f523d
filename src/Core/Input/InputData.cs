namespace Framework.Core;

// What the events of a pressed thing tell their listeners. The positions are the finger's, in the world. The index is the finger's place in
// Input.Touches. The target is the thing.

/// <summary>A finger has come down on a thing.</summary>
public readonly record struct DownInputData(Vector2 worldPosition, int pointerIndex, IInput target);

/// <summary>A finger rests or moves on a thing. This is told in every frame.</summary>
public readonly record struct HoldInputData(Vector2 worldPosition, int pointerIndex, IInput target);

/// <summary>A finger carries a thing.</summary>
/// <param name="worldDelta">How far the finger has moved in this frame.</param>
public readonly record struct DragInputData(Vector2 worldPosition, Vector2 worldDelta, int pointerIndex, IInput target);

/// <summary>A finger has let go of a thing.</summary>
/// <param name="isTap">Whether the press was a tap.</param>
/// <param name="discarded">Whether the game has ended the press, and the child has not lifted the finger.</param>
public readonly record struct UpInputData(Vector2 worldPosition, int pointerIndex, bool isTap, bool discarded, IInput target);
