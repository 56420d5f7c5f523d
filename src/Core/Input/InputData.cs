namespace Framework.Core;

// The data of the events that pressed things raise. The target is the pressed thing.

public readonly record struct DownInputData(Vector2 worldPosition, int pointerIndex, IInput target);

public readonly record struct HoldInputData(Vector2 worldPosition, int pointerIndex, IInput target);

public readonly record struct DragInputData(Vector2 worldPosition, Vector2 worldDelta, int pointerIndex, IInput target);

public readonly record struct UpInputData(Vector2 worldPosition, int pointerIndex, bool isTap, bool discarded, IInput target);
