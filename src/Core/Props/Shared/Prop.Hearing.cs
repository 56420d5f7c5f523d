using Framework.Actions;
using Framework.Extensions;
using Framework.UI;

namespace Framework.Core;

// The events that a prop can subscribe to. Each method takes the object that raises the event. That may be null, and then the answer is
// never called. Each method returns an action that unsubscribes. "While" stands for answers in each frame.
public partial class Prop
{
    // Fingers on buttons and other fixed parts.

    /// <summary>Calls an answer when a finger presses a button.</summary>
    protected Action WhenPressed(Clickable? button, Action answer) => WhenPressed(button, _ => answer());

    /// <summary>Calls an answer when a finger presses a button.</summary>
    /// <param name="answer">Is given the finger's position in the world.</param>
    protected Action WhenPressed(Clickable? button, Action<Vector2> answer) => Subscribe<Clickable.DownInputDelegate>(
        press => answer(press.worldPosition),
        handler => button?.onPointerDown += handler,
        handler => button?.onPointerDown -= handler);

    /// <summary>Calls an answer when a finger has tapped a button, that is, pressed and quickly released it.</summary>
    protected Action WhenTapped(Clickable? button, Action answer) => Subscribe<Clickable.UpInputDelegate>(
        _ => answer(),
        handler => button?.onPointerTap += handler,
        handler => button?.onPointerTap -= handler);

    /// <summary>Calls an answer in each frame in which a finger holds a button.</summary>
    /// <param name="answer">Is given the finger's position in the world.</param>
    protected Action WhileHeld(Clickable? button, Action<Vector2> answer) => Subscribe<Clickable.HoldInputDelegate>(
        hold => answer(hold.worldPosition),
        handler => button?.onPointerHold += handler,
        handler => button?.onPointerHold -= handler);

    /// <summary>Calls an answer when a finger releases a button, also after a tap.</summary>
    /// <param name="answer">Is given the finger's last position in the world.</param>
    protected Action WhenReleased(Clickable? button, Action<Vector2> answer) => Subscribe<Clickable.UpInputDelegate>(
        release => answer(release.worldPosition),
        handler => button?.onPointerUp += handler,
        handler => button?.onPointerUp -= handler);

    /// <summary>Follows each finger that touches a surface, of which there may be several at a time.</summary>
    /// <param name="rub">
    /// Is called when a finger touches the surface, and in each frame in which it stays there. It is given the finger's position in the
    /// world and the finger's number.
    /// </param>
    /// <param name="end">Is called when a finger has left, with the finger's number.</param>
    protected Action WhenRubbed(Clickable? surface, Action<Vector2, int> rub, Action<int> end)
    {
        Action leavePresses = Subscribe<Clickable.DownInputDelegate>(
            press => rub(press.worldPosition, press.pointerIndex),
            handler => surface?.onPointerDown += handler,
            handler => surface?.onPointerDown -= handler);
        Action leaveHolds = Subscribe<Clickable.HoldInputDelegate>(
            hold => rub(hold.worldPosition, hold.pointerIndex),
            handler => surface?.onPointerHold += handler,
            handler => surface?.onPointerHold -= handler);
        Action leaveReleases = Subscribe<Clickable.UpInputDelegate>(
            release => end(release.pointerIndex),
            handler => surface?.onPointerUp += handler,
            handler => surface?.onPointerUp -= handler);
        return leavePresses + leaveHolds + leaveReleases;
    }

    // Fingers on things that can be carried.

    /// <summary>Calls an answer when a finger presses a thing that can be carried.</summary>
    protected Action WhenPressed(Draggable? thing, Action answer) => Subscribe<DraggableBase.DownInputDelegate>(
        _ => answer(),
        handler => thing?.onPointerDown += handler,
        handler => thing?.onPointerDown -= handler);

    /// <summary>Calls an answer when a finger has tapped a thing that can be carried.</summary>
    protected Action WhenTapped(Draggable? thing, Action answer) => Subscribe<DraggableBase.UpInputDelegate>(
        _ => answer(),
        handler => thing?.onPointerTap += handler,
        handler => thing?.onPointerTap -= handler);

    /// <summary>Calls an answer in each frame in which a finger holds a thing that can be carried.</summary>
    protected Action WhileHeld(Draggable? thing, Action answer) => Subscribe<DraggableBase.HoldInputDelegate>(
        _ => answer(),
        handler => thing?.onPointerHold += handler,
        handler => thing?.onPointerHold -= handler);

    /// <summary>Calls an answer when a finger lets go of a thing, whether it has carried the thing or not.</summary>
    protected Action WhenReleased(Draggable? thing, Action answer) => Subscribe<DraggableBase.UpInputDelegate>(
        _ => answer(),
        handler => thing?.onPointerUp += handler,
        handler => thing?.onPointerUp -= handler);

    /// <summary>Calls an answer when a finger begins to carry a thing.</summary>
    protected Action WhenPickedUp(Draggable? thing, Action answer) => Subscribe<DraggableBase.DragInputDelegate>(
        _ => answer(),
        handler => thing?.onPointerMoved += handler,
        handler => thing?.onPointerMoved -= handler);

    /// <summary>Calls an answer in each frame in which a finger moves the thing that it carries.</summary>
    protected Action WhileCarried(Draggable? thing, Action answer) => Subscribe<DraggableBase.DragInputDelegate>(
        _ => answer(),
        handler => thing?.onPointerDrag += handler,
        handler => thing?.onPointerDrag -= handler);

    /// <summary>
    /// Calls an answer when a thing is thrown away, eaten or used up. The thing may come back later to where it belongs.
    /// </summary>
    protected Action WhenThrownAway(Draggable? thing, Action answer) => Subscribe<DraggableBase.LifeCycleDelegate>(
        _ => answer(),
        handler => thing?.onDestroyed += handler,
        handler => thing?.onDestroyed -= handler);

    // Sockets.

    /// <summary>
    /// Calls an answer when a socket has taken a certain thing, whichever socket that is. For whatever a certain socket takes, there is
    /// <see cref="WhenReceived"/>.
    /// </summary>
    /// <param name="answer">Is given the socket.</param>
    protected Action WhenPutAway(SocketHandlerBase? item, Action<Socket> answer) => Subscribe<SocketHandlerBase.SocketDelegate>(
        answer.Invoke,
        handler => item?.onReceivedBySocket += handler,
        handler => item?.onReceivedBySocket -= handler);

    /// <summary>Calls an answer when a certain thing has left the socket that held it.</summary>
    /// <param name="answer">Is given the socket.</param>
    protected Action WhenTakenOut(SocketHandlerBase? item, Action<Socket> answer) => Subscribe<SocketHandlerBase.SocketDelegate>(
        answer.Invoke,
        handler => item?.onRemovedFromSocket += handler,
        handler => item?.onRemovedFromSocket -= handler);

    /// <summary>Calls an answer when a socket has taken a thing.</summary>
    /// <param name="answer">Is given the thing.</param>
    protected Action WhenReceived(SocketBase? holder, Action<SocketHandlerBase> answer) => Subscribe<SocketBase.SocketHandlerBaseDelegate>(
        (_, item) => answer(item),
        handler => holder?.onReceivedHandlerBase += handler,
        handler => holder?.onReceivedHandlerBase -= handler);

    /// <summary>Calls an answer when a thing has left a socket.</summary>
    /// <param name="answer">Is given the thing.</param>
    protected Action WhenRemoved(SocketBase? holder, Action<SocketHandlerBase> answer) => Subscribe<SocketBase.SocketHandlerBaseDelegate>(
        (_, item) => answer(item),
        handler => holder?.onRemovedHandlerBase += handler,
        handler => holder?.onRemovedHandlerBase -= handler);

    /// <summary>Calls an answer when a finger carries a thing over a socket that would take it.</summary>
    /// <param name="answer">Is given the thing.</param>
    protected Action WhenOffered(SocketBase? holder, Action<SocketHandlerBase> answer) =>
        Subscribe<SocketBase.SocketHandlerFullEventDelegate>(
            (_, item, _, _) => answer(item),
            handler => holder?.onEnteringOverSocket += handler,
            handler => holder?.onEnteringOverSocket -= handler);

    /// <summary>
    /// Calls an answer when a thing is no longer held over a socket that would take it: it was let go there, or carried on.
    /// </summary>
    /// <param name="answer">Is given the thing.</param>
    protected Action WhenOfferEnds(SocketBase? holder, Action<SocketHandlerBase> answer) =>
        Subscribe<SocketBase.SocketHandlerFullEventDelegate>(
            (_, item, _, _) => answer(item),
            handler => holder?.onExitingFromSocket += handler,
            handler => holder?.onExitingFromSocket -= handler);

    /// <summary>Makes a socket refuse all things that don't meet a condition.</summary>
    protected Action TakesOnly(SocketBase? holder, Func<SocketHandlerBase, bool> condition)
    {
        bool MayComeIn(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? carried) => condition(item);
        holder?.shouldReceiveSocketHandler += MayComeIn;
        return WhenGone(() => holder?.shouldReceiveSocketHandler -= MayComeIn);
    }

    /// <summary>Makes a socket refuse everything while a condition isn't met.</summary>
    protected Action TakesOnlyWhile(SocketBase? holder, Func<bool> condition) => TakesOnly(holder, _ => condition());

    // Zones.

    /// <summary>Calls an answer when a finger carries a thing into a zone.</summary>
    protected Action WhenEntered(Zone? zone, Action<Draggable> answer) => Subscribe<Zone.DraggableEventDataDelegate>(
        (_, carried) => answer(carried.draggable),
        handler => zone?.onDraggableEnter += handler,
        handler => zone?.onDraggableEnter -= handler);

    /// <summary>Calls an answer in each frame in which a finger moves a thing within a zone.</summary>
    protected Action WhileCarriedOver(Zone? zone, Action<Draggable> answer) => Subscribe<Zone.DraggableEventDataDelegate>(
        (_, carried) => answer(carried.draggable),
        handler => zone?.onDraggableDrag += handler,
        handler => zone?.onDraggableDrag -= handler);

    /// <summary>Calls an answer when a finger carries a thing out of a zone.</summary>
    protected Action WhenLeft(Zone? zone, Action<Draggable> answer) => Subscribe<Zone.DraggableEventDataDelegate>(
        (_, carried) => answer(carried.draggable),
        handler => zone?.onDraggableExit += handler,
        handler => zone?.onDraggableExit -= handler);

    /// <summary>Calls an answer when a finger lets go of a thing in a zone.</summary>
    protected Action WhenDropped(Zone? zone, Action<Draggable> answer) => Subscribe<Zone.DraggableEventDataDelegate>(
        (_, dropped) => answer(dropped.draggable),
        handler => zone?.onDraggableDrop += handler,
        handler => zone?.onDraggableDrop -= handler);

    // Movements.

    /// <summary>Calls an answer when a movement has run to its end.</summary>
    protected Action WhenExecuted(ActionModule? movement, Action answer) => Subscribe(
        answer,
        handler => movement?.OnExecuteEnd += handler,
        handler => movement?.OnExecuteEnd -= handler);

    /// <summary>Calls an answer when a movement has run backwards to its beginning.</summary>
    protected Action WhenReverted(ActionModule? movement, Action answer) => Subscribe(
        answer,
        handler => movement?.OnRevertEnd += handler,
        handler => movement?.OnRevertEnd -= handler);

    // People and things that come and go.

    /// <summary>
    /// Calls an answer when a thing from another room appears at a spawn point. Subscribe in <c>WhenCreated</c>: most things arrive before
    /// <c>Start</c>.
    /// </summary>
    protected Action WhenArrived(RoomSpawnPoint? spawnPoint, Action<Draggable> answer) => Subscribe(
        answer,
        handler => spawnPoint?.OnItemSpawned += handler,
        handler => spawnPoint?.OnItemSpawned -= handler);

    /// <summary>
    /// Calls an answer when the strip of people opens. This is the menu at the lower edge of the screen, from which a child pulls people.
    /// It covers part of the room.
    /// </summary>
    protected Action WhenStripOpens(Action answer)
    {
        MenuCharacter? strip = Strip;
        return Subscribe<Action<int>>(
            _ => answer(),
            handler => strip?.OnOpened += handler,
            handler => strip?.OnOpened -= handler);
    }

    /// <summary>Calls an answer when somebody is pulled out of the strip of people into the room.</summary>
    protected Action WhenPulledFromStrip(Action<CharacterController> answer)
    {
        MenuCharacter? strip = Strip;
        return Subscribe(
            answer,
            handler => strip?.OnCharacterRemoved += handler,
            handler => strip?.OnCharacterRemoved -= handler);
    }

    /// <summary>Calls an answer when somebody is put from the room into the strip of people.</summary>
    protected Action WhenPutIntoStrip(Action<CharacterController> answer)
    {
        MenuCharacter? strip = Strip;
        return Subscribe(
            answer,
            handler => strip?.OnCharacterAdded += handler,
            handler => strip?.OnCharacterAdded -= handler);
    }

    /// <summary>
    /// Calls an action before somebody is taken away from wherever they are, by the strip of people or by another prop. A prop that has
    /// changed them, such as their size, has to undo that now.
    /// </summary>
    protected Action BeforeFetching(Action<CharacterController> letGo) => Subscribe(
        letGo,
        static handler => Fetching.Leaving += handler,
        static handler => Fetching.Leaving -= handler);

    private static MenuCharacter? Strip => ManagerRunner.Find<MenuManager>()?.menuCharacter;

    // C# can't pass an event as an argument, so this takes two actions that add a handler to the event and remove it.
    private Action Subscribe<T>(T handler, Action<T> add, Action<T> remove)
    {
        add(handler);
        return WhenGone(() => remove(handler));
    }
}
