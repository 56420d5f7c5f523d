namespace Engine;

/// <summary>Follows one finger that came down on a graphic, and tells the handlers above that graphic what it does.</summary>
internal sealed class Press
{
    private const float DRAG_THRESHOLD = 10; // pixels

    private readonly GameObject? _dragged;
    private GameObject? _pressed;
    private GameObject? _clicked;

    public Press(Touch touch, Graphic hit)
    {
        Pointer = new PointerEvent(touch.FingerId, touch.Position) { Over = hit };
        _pressed = Nearest(hit, static component => component is IPressHandler or IReleaseHandler);
        _clicked = Nearest(hit, static component => component is IClickHandler);
        _dragged = Nearest(hit, static component => component is IBeginDragHandler or IDragHandler or IEndDragHandler);
    }

    public PointerEvent Pointer { get; }

    public void Begin() => Tell<IPressHandler>(_pressed, static (handler, pointer) => handler.OnPress(pointer));

    public void MoveTo(Vector2 position)
    {
        Pointer.Delta = position - Pointer.Position;
        Pointer.Position = position;
        Pointer.Over = UserInterface.HitAt(position);
        if (_dragged == null || Pointer.Delta == Vector2.Zero) return;

        if (!Pointer.IsDragging && Vector2.Distance(position, Pointer.PressPosition) >= DRAG_THRESHOLD) BeginDrag();
        if (Pointer.IsDragging) Tell<IDragHandler>(_dragged, static (handler, pointer) => handler.OnDrag(pointer));
    }

    public void End(bool wasCancelled)
    {
        Pointer.IsDown = false;
        var clicks = !wasCancelled && Nearest(Pointer.Over, static component => component is IClickHandler) == _clicked;
        Release();
        if (clicks) Tell<IClickHandler>(_clicked, static (handler, pointer) => handler.OnClick(pointer));
        if (Pointer.IsDragging) Tell<IEndDragHandler>(_dragged, static (handler, pointer) => handler.OnEndDrag(pointer));
        Pointer.IsDragging = false;
    }

    // A swipe that starts on a button of a scrolling strip lets go of the button.
    private void BeginDrag()
    {
        Pointer.IsDragging = true;
        _clicked = null;
        if (_pressed != _dragged) Release();
        Tell<IBeginDragHandler>(_dragged, static (handler, pointer) => handler.OnBeginDrag(pointer));
    }

    private void Release()
    {
        Tell<IReleaseHandler>(_pressed, static (handler, pointer) => handler.OnRelease(pointer));
        _pressed = null;
    }

    private void Tell<T>(GameObject? target, Action<T, PointerEvent> message)
    {
        // By index: a handler may add components, or destroy the object.
        for (var i = 0; target != null && i < target.Components.Count; i++)
        {
            Component component = target.Components[i];
            if (component is T handler && IsListening(component))
                Guarded.Call(static call => call.message(call.handler, call.Pointer), (message, handler, Pointer), component);
        }
    }

    private static GameObject? Nearest(Graphic? hit, Func<Component, bool> handles)
    {
        for (Transform? node = hit.OrNone()?.Transform; node != null; node = node.Parent)
            foreach (Component component in node.GameObject.Components)
                if (handles(component) && IsListening(component)) return node.GameObject;
        return null;
    }

    private static bool IsListening(Component component) =>
        component.GameObject.IsActiveInHierarchy && component is not ISwitchable { IsEnabled: false };
}
