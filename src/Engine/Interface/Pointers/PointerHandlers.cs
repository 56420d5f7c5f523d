namespace Engine;

// Components implement these interfaces to learn of fingers on the interface. When a finger comes down on a graphic, the graphic's own
// object is searched first and then those above it, for each of three kinds: press and release, click, and drag. The first object that has
// such a handler is told.

/// <summary>A component that is told when a finger comes down on its object.</summary>
public interface IPressHandler
{
    void OnPress(PointerEvent pointer);
}

/// <summary>
/// A component that is told when the finger that pressed its object leaves the screen, wherever it is by then. If the finger begins to drag
/// another object, the component is told at that moment.
/// </summary>
public interface IReleaseHandler
{
    void OnRelease(PointerEvent pointer);
}

/// <summary>A component that is told when its object is tapped: the finger came down there and left there, and dragged nothing.</summary>
public interface IClickHandler
{
    void OnClick(PointerEvent pointer);
}

/// <summary>A component that is told when a finger that came down on its object has moved too far for a tap.</summary>
public interface IBeginDragHandler
{
    void OnBeginDrag(PointerEvent pointer);
}

/// <summary>A component that is told in each frame in which the finger that drags its object moves.</summary>
public interface IDragHandler
{
    void OnDrag(PointerEvent pointer);
}

/// <summary>A component that is told when the finger that drags its object leaves the screen.</summary>
public interface IEndDragHandler
{
    void OnEndDrag(PointerEvent pointer);
}
