namespace Engine;

// A finger on a graphic is reported to the nearest object, from the graphic upwards, that has a handler of the kind.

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

public interface IBeginDragHandler
{
    void OnBeginDrag(PointerEvent pointer);
}

/// <summary>Told in each frame in which the dragging finger moves.</summary>
public interface IDragHandler
{
    void OnDrag(PointerEvent pointer);
}

public interface IEndDragHandler
{
    void OnEndDrag(PointerEvent pointer);
}
