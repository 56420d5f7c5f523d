namespace Engine;

// A finger on a graphic is reported to the nearest object, from the graphic upwards, that has a handler of the kind.

/// <summary>Told when a finger comes down on it.</summary>
public interface IPressHandler
{
    void OnPress(PointerEvent pointer);
}

/// <summary>Told when a finger that pressed it lifts, wherever it is by then, or begins to drag something else.</summary>
public interface IReleaseHandler
{
    void OnRelease(PointerEvent pointer);
}

/// <summary>Told when a finger that pressed it lifts over it without having dragged anything.</summary>
public interface IClickHandler
{
    void OnClick(PointerEvent pointer);
}

/// <summary>Told when a finger that came down on it has moved too far for a tap.</summary>
public interface IBeginDragHandler
{
    void OnBeginDrag(PointerEvent pointer);
}

/// <summary>Told in each frame in which the dragging finger moves.</summary>
public interface IDragHandler
{
    void OnDrag(PointerEvent pointer);
}

/// <summary>Told when the dragging finger lifts or is taken away.</summary>
public interface IEndDragHandler
{
    void OnEndDrag(PointerEvent pointer);
}
