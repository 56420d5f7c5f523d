using Framework.Extensions;

namespace Framework.UI;

// A finger that moves sideways over a photograph scrolls the strip. One that moves up pulls the person out.
public sealed partial class MenuCharacterElement : IBeginDragHandler, IDragHandler, IEndDragHandler
{
    private const int PULL_DISTANCE = 15; // pixels of the screen that the finger must move up

    /// <summary>
    /// Is asked when a finger begins to move over the photograph. A listener that answers no keeps the person from being pulled out.
    /// </summary>
    public Interogation<MenuCharacterElement> CanInteractInterogation = new();

    private ScrollView? _scrollRect;
    private bool _canBePulledOut; // by the finger that moves over the photograph
    private Vector2 _dragStart; // in pixels of the screen

    /// <summary>Returns whether the person may be pulled out.</summary>
    public bool CanInteract() => CanInteractInterogation.AllTrue(this);

    public void OnBeginDrag(PointerEvent pointer)
    {
        _scrollRect?.OnBeginDrag(pointer);
        _canBePulledOut = CanInteract();
        _dragStart = pointer.Position;
    }

    public void OnDrag(PointerEvent pointer)
    {
        _scrollRect?.OnDrag(pointer);
        bool isPulledUp = pointer.Position.Y - _dragStart.Y > PULL_DISTANCE;
        if (_canBePulledOut && isPulledUp) PullOut(pointer);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        _scrollRect?.OnEndDrag(pointer);
        _canBePulledOut = false;
    }

    /// <summary>Brings the person into the room, into the finger's hold.</summary>
    private void PullOut(PointerEvent pointer)
    {
        OnEndDrag(pointer); // from now on, the finger doesn't scroll the strip
        if (character == null || character.GetComponent<Draggable>() is not { IsInHand: false } draggable) return;
        if (ManagerRunner.Find<RoomManager>()?.CurrentRoom is not { IsLoaded: true } room) return;

        Stop(); // the person may be posing for this photograph, far away
        Vector2 finger = Camera.Main!.ScreenToWorld(pointer.Position);
        Fetching.BringInto(room, character, finger); // now, and not when they are put down, because the room may be saved before that
        PutIntoFinger(draggable, finger, pointer.PointerId);
        new FlightToFinger(character, handler).Begin(from: captureImage.Transform.Position);

        Hide(animate: true, fade: false);
        OnElementRemoved?.Invoke(this);
    }

    private static void PutIntoFinger(Draggable draggable, Vector2 finger, int pointerId)
    {
        const float NUDGE = 0.01f; // units

        ManagerRunner.Find<InputManager>()?.AddExplicitInput(draggable, finger, pointerId, pointerIndex: 0);

        // A thing is picked up only when the finger moves. This finger may rest from now on, and the person would fall out of the room. So
        // a small movement is made up.
        draggable.PointerDrag(finger, pointerId, pointerIndex: 0, Vector2.UnitY * NUDGE);
        draggable.skipNextTap = true; // a child who lets go at once has not tapped the person
    }
}
