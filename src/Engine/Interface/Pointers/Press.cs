namespace Engine;

/// <summary>
/// Follows one finger from when it comes down on a graphic until it leaves, and calls the handlers: see <see cref="IPressHandler"/> and its
/// neighbours.
/// </summary>
internal sealed class Press
{
    private const float DRAG_THRESHOLD = 10; // pixels from where the finger came down

    // The objects whose handlers are called. Each is null if there is no such handler.
    private readonly GameObject? _dragged;
    private GameObject? _pressed; // null again once it has been told of the release
    private GameObject? _clicked; // null again once the finger drags something

    public Press(Touch touch, Graphic hit)
    {
        Pointer = new PointerEvent(touch.FingerId, touch.Position) { Over = hit };
        _pressed = FindHandler(hit, static component => component is IPressHandler or IReleaseHandler);
        _clicked = FindHandler(hit, static component => component is IClickHandler);
        _dragged = FindHandler(hit, static component => component is IBeginDragHandler or IDragHandler or IEndDragHandler);
    }

    public PointerEvent Pointer { get; }

    public void Begin() => Notify<IPressHandler>(_pressed, static (handler, pointer) => handler.OnPress(pointer));

    public void MoveTo(Vector2 position)
    {
        Pointer.Delta = position - Pointer.Position;
        Pointer.Position = position;
        Pointer.Over = UserInterface.HitAt(position);
        if (_dragged == null || Pointer.Delta == Vector2.Zero) return;

        if (!Pointer.IsDragging && Vector2.Distance(position, Pointer.PressPosition) >= DRAG_THRESHOLD) BeginDrag();
        if (Pointer.IsDragging) Notify<IDragHandler>(_dragged, static (handler, pointer) => handler.OnDrag(pointer));
    }

    /// <param name="wasCancelled">Whether the system has taken the finger away. It then clicks nothing.</param>
    public void End(bool wasCancelled)
    {
        Pointer.IsDown = false;
        bool isClick = !wasCancelled && FindHandler(Pointer.Over, static component => component is IClickHandler) == _clicked;
        Release();
        if (isClick) Notify<IClickHandler>(_clicked, static (handler, pointer) => handler.OnClick(pointer));
        if (Pointer.IsDragging) Notify<IEndDragHandler>(_dragged, static (handler, pointer) => handler.OnEndDrag(pointer));
        Pointer.IsDragging = false;
    }

    private void BeginDrag()
    {
        Pointer.IsDragging = true;
        _clicked = null;
        if (_pressed != _dragged) Release(); // such as a button in a list that the finger begins to scroll
        Notify<IBeginDragHandler>(_dragged, static (handler, pointer) => handler.OnBeginDrag(pointer));
    }

    private void Release()
    {
        Notify<IReleaseHandler>(_pressed, static (handler, pointer) => handler.OnRelease(pointer));
        _pressed = null;
    }

    /// <summary>Calls all handlers of one kind that an object has.</summary>
    private void Notify<T>(GameObject? target, Action<T, PointerEvent> message)
    {
        // Not with foreach: a handler may add components, or destroy the object.
        for (int i = 0; target != null && i < target.Components.Count; i++)
        {
            Component component = target.Components[i];
            if (component is T handler && IsListening(component))
                Guarded.Call(static call => call.message(call.handler, call.Pointer), (message, handler, Pointer), component);
        }
    }

    /// <summary>Returns the nearest object with such a handler: that of the graphic, or one above.</summary>
    private static GameObject? FindHandler(Graphic? graphic, Func<Component, bool> isHandler)
    {
        for (Transform? node = graphic.OrNone()?.Transform; node != null; node = node.Parent)
        {
            foreach (Component component in node.GameObject.Components)
            {
                if (isHandler(component) && IsListening(component)) return node.GameObject;
            }
        }
        return null;
    }

    private static bool IsListening(Component component) =>
        component.GameObject.IsActiveInHierarchy && component is not ISwitchable { IsEnabled: false };
}
