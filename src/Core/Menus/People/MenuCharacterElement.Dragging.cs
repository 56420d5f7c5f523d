using Framework.Extensions;

namespace Framework.UI;

// A finger that goes sideways scrolls the strip; one that goes up has the person.
public sealed partial class MenuCharacterElement : IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private const int drag_delta = 15; // screen pixels upwards

    /// <summary>Asked when a drag begins, whether it may pull the person out.</summary>
    public Interogation<MenuCharacterElement> CanInteractInterogation = new();

    private ScrollView? _scrollRect;
    private bool _isDragged; // by a finger that may pull the person out
    private Vector2 _dragPoint;

    public bool CanInteract() => CanInteractInterogation.AllTrue(this);

    public void OnBeginDrag(PointerEvent pointer)
    {
        _scrollRect?.OnBeginDrag(pointer);
        _isDragged = CanInteract();
        _dragPoint = pointer.Position;
    }

    public void OnDrag(PointerEvent pointer)
    {
        _scrollRect?.OnDrag(pointer);
        if (_isDragged && pointer.Position.Y - _dragPoint.Y > drag_delta) Select(pointer);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        _scrollRect?.OnEndDrag(pointer);
        _isDragged = false;
    }

    private void Select(PointerEvent pointer)
    {
        OnEndDrag(pointer);
        if (character == null || character.GetComponent<Draggable>() is not { IsInHand: false } draggable) return;
        if (ManagerRunner.Find<RoomManager>()?.CurrentRoom is not { IsLoaded: true } room) return;

        Stop();
        Vector2 finger = Camera.Main!.ScreenToWorld(pointer.Position);
        Fetching.BringInto(room, character, finger); // at once, not only when they land: it may be saved before they do
        HandOver(draggable, finger, pointer.PointerId);
        new FlightToFinger(character, handler).Begin(from: captureImage.Transform.Position);

        Hide(animate: true, fade: false);
        OnElementRemoved?.Invoke(this);
    }

    // Picked up at once: under a finger that rests now, they would fall out of the world.
    private static void HandOver(Draggable draggable, Vector2 finger, int pointerId)
    {
        const float NUDGE = 0.01f; // units

        ManagerRunner.Find<InputManager>()?.AddExplicitInput(draggable, finger, pointerId, 0);
        draggable.PointerDrag(finger, pointerId, 0, Vector2.UnitY * NUDGE);
        draggable.skipNextTap = true;
    }
}
