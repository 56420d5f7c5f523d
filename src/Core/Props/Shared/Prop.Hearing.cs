using Framework.Actions;
using Framework.Extensions;
using Framework.UI;

namespace Framework.Core;

// Whoever is named may be none: then nothing is ever heard of it.
public partial class Prop
{
    protected Action WhenPressed(Clickable? button, Action answer) => WhenPressed(button, _ => answer());

    /// <summary>Told where the finger is.</summary>
    protected Action WhenPressed(Clickable? button, Action<Vector2> answer) => Hear<Clickable.DownInputDelegate>(
        press => answer(press.worldPosition), ear => button?.onPointerDown += ear, ear => button?.onPointerDown -= ear);

    /// <summary>A quick press has ended.</summary>
    protected Action WhenTapped(Clickable? button, Action answer) => Hear<Clickable.UpInputDelegate>(
        _ => answer(), ear => button?.onPointerTap += ear, ear => button?.onPointerTap -= ear);

    /// <summary>In each frame in which a finger stays on it. Told where the finger is.</summary>
    protected Action WhenHeld(Clickable? button, Action<Vector2> answer) => Hear<Clickable.HoldInputDelegate>(
        hold => answer(hold.worldPosition), ear => button?.onPointerHold += ear, ear => button?.onPointerHold -= ear);

    /// <summary>Told where the finger was.</summary>
    protected Action WhenReleased(Clickable? button, Action<Vector2> answer) => Hear<Clickable.UpInputDelegate>(
        release => answer(release.worldPosition), ear => button?.onPointerUp += ear, ear => button?.onPointerUp -= ear);

    /// <summary>Told where each finger is, from its press on, and which it is; then which one has left.</summary>
    protected Action WhenRubbed(Clickable? surface, Action<Vector2, int> rub, Action<int> end) =>
        Hear<Clickable.DownInputDelegate>(press => rub(press.worldPosition, press.pointerIndex),
            ear => surface?.onPointerDown += ear, ear => surface?.onPointerDown -= ear) +
        Hear<Clickable.HoldInputDelegate>(hold => rub(hold.worldPosition, hold.pointerIndex),
            ear => surface?.onPointerHold += ear, ear => surface?.onPointerHold -= ear) +
        Hear<Clickable.UpInputDelegate>(release => end(release.pointerIndex),
            ear => surface?.onPointerUp += ear, ear => surface?.onPointerUp -= ear);

    /// <summary>The same of a thing to carry.</summary>
    protected Action WhenPressed(Draggable? thing, Action answer) => Hear<DraggableBase.DownInputDelegate>(
        _ => answer(), ear => thing?.onPointerDown += ear, ear => thing?.onPointerDown -= ear);

    /// <inheritdoc cref="WhenPressed(Draggable?, Action)"/>
    protected Action WhenTapped(Draggable? thing, Action answer) => Hear<DraggableBase.UpInputDelegate>(
        _ => answer(), ear => thing?.onPointerTap += ear, ear => thing?.onPointerTap -= ear);

    /// <inheritdoc cref="WhenPressed(Draggable?, Action)"/>
    protected Action WhenHeld(Draggable? thing, Action answer) => Hear<DraggableBase.HoldInputDelegate>(
        _ => answer(), ear => thing?.onPointerHold += ear, ear => thing?.onPointerHold -= ear);

    /// <inheritdoc cref="WhenPressed(Draggable?, Action)"/>
    protected Action WhenReleased(Draggable? thing, Action answer) => Hear<DraggableBase.UpInputDelegate>(
        _ => answer(), ear => thing?.onPointerUp += ear, ear => thing?.onPointerUp -= ear);

    /// <summary>A finger begins to carry it.</summary>
    protected Action WhenMoved(Draggable? thing, Action answer) => Hear<DraggableBase.DragInputDelegate>(
        _ => answer(), ear => thing?.onPointerMoved += ear, ear => thing?.onPointerMoved -= ear);

    /// <summary>In each frame in which a finger carries it on.</summary>
    protected Action WhenCarried(Draggable? thing, Action answer) => Hear<DraggableBase.DragInputDelegate>(
        _ => answer(), ear => thing?.onPointerDrag += ear, ear => thing?.onPointerDrag -= ear);

    /// <summary>It is gone, perhaps to come back later where it belongs.</summary>
    protected Action WhenThrownAway(Draggable? thing, Action answer) => Hear<DraggableBase.LifeCycleDelegate>(
        _ => answer(), ear => thing?.onDestroyed += ear, ear => thing?.onDestroyed -= ear);

    /// <summary>It has come to rest in something that holds it.</summary>
    protected Action WhenPutAway(SocketHandlerBase? item, Action<Socket> answer) => Hear<SocketHandlerBase.SocketDelegate>(
        answer.Invoke, ear => item?.onReceivedBySocket += ear, ear => item?.onReceivedBySocket -= ear);

    /// <summary>It has left what held it.</summary>
    protected Action WhenTakenOut(SocketHandlerBase? item, Action<Socket> answer) => Hear<SocketHandlerBase.SocketDelegate>(
        answer.Invoke, ear => item?.onRemovedFromSocket += ear, ear => item?.onRemovedFromSocket -= ear);

    /// <summary>Something has come to rest in it.</summary>
    protected Action WhenReceived(SocketBase? holder, Action<SocketHandlerBase> answer) =>
        Hear<SocketBase.SocketHandlerBaseDelegate>((_, item) => answer(item),
            ear => holder?.onReceivedHandlerBase += ear, ear => holder?.onReceivedHandlerBase -= ear);

    protected Action WhenRemoved(SocketBase? holder, Action<SocketHandlerBase> answer) =>
        Hear<SocketBase.SocketHandlerBaseDelegate>((_, item) => answer(item),
            ear => holder?.onRemovedHandlerBase += ear, ear => holder?.onRemovedHandlerBase -= ear);

    /// <summary>Something that it would take is carried over it.</summary>
    protected Action WhenOffered(SocketBase? holder, Action<SocketHandlerBase> answer) =>
        Hear<SocketBase.SocketHandlerFullEventDelegate>((_, item, _, _) => answer(item),
            ear => holder?.onEnteringOverSocket += ear, ear => holder?.onEnteringOverSocket -= ear);

    /// <summary>What was offered is over it no longer: let go there, or carried on.</summary>
    protected Action WhenOfferEnds(SocketBase? holder, Action<SocketHandlerBase> answer) =>
        Hear<SocketBase.SocketHandlerFullEventDelegate>((_, item, _, _) => answer(item),
            ear => holder?.onExitingFromSocket += ear, ear => holder?.onExitingFromSocket -= ear);

    /// <summary>It takes nothing else.</summary>
    protected Action TakesOnly(SocketBase? holder, Func<SocketHandlerBase, bool> condition)
    {
        bool MayComeIn(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? carried) => condition(item);
        holder?.shouldReceiveSocketHandler += MayComeIn;
        return WhenGone(() => holder?.shouldReceiveSocketHandler -= MayComeIn);
    }

    /// <summary>Whatever it takes, it takes only while that is so.</summary>
    protected Action TakesOnlyWhile(SocketBase? holder, Func<bool> condition) => TakesOnly(holder, _ => condition());

    /// <summary>Something is carried into it.</summary>
    protected Action WhenEntered(Zone? zone, Action<Draggable> answer) => Hear<Zone.DraggableEventDataDelegate>(
        (_, carried) => answer(carried.draggable), ear => zone?.onDraggableEnter += ear, ear => zone?.onDraggableEnter -= ear);

    /// <summary>In each frame in which something is moved over it.</summary>
    protected Action WhenCarriedOver(Zone? zone, Action<Draggable> answer) => Hear<Zone.DraggableEventDataDelegate>(
        (_, carried) => answer(carried.draggable), ear => zone?.onDraggableDrag += ear, ear => zone?.onDraggableDrag -= ear);

    protected Action WhenLeft(Zone? zone, Action<Draggable> answer) => Hear<Zone.DraggableEventDataDelegate>(
        (_, carried) => answer(carried.draggable), ear => zone?.onDraggableExit += ear, ear => zone?.onDraggableExit -= ear);

    /// <summary>Something is let go over it.</summary>
    protected Action WhenDropped(Zone? zone, Action<Draggable> answer) => Hear<Zone.DraggableEventDataDelegate>(
        (_, dropped) => answer(dropped.draggable), ear => zone?.onDraggableDrop += ear, ear => zone?.onDraggableDrop -= ear);

    /// <summary>It has run to its end.</summary>
    protected Action WhenExecuted(ActionModule? movement, Action answer) =>
        Hear(answer, ear => movement?.OnExecuteEnd += ear, ear => movement?.OnExecuteEnd -= ear);

    /// <summary>It is back where it began.</summary>
    protected Action WhenReverted(ActionModule? movement, Action answer) =>
        Hear(answer, ear => movement?.OnRevertEnd += ear, ear => movement?.OnRevertEnd -= ear);

    /// <summary>What is carried or sent here from another room appears there. Most of it comes before the start.</summary>
    protected Action WhenArrived(RoomSpawnPoint? place, Action<Draggable> answer) =>
        Hear(answer, ear => place?.OnItemSpawned += ear, ear => place?.OnItemSpawned -= ear);

    /// <summary>The strip of people opens, and hides what is behind it.</summary>
    protected Action WhenStripOpens(Action answer)
    {
        MenuCharacter? strip = Strip;
        return Hear<Action<int>>(_ => answer(), ear => strip?.OnOpened += ear, ear => strip?.OnOpened -= ear);
    }

    /// <summary>Out of the strip of people.</summary>
    protected Action WhenSomebodyComes(Action<CharacterController> answer)
    {
        MenuCharacter? strip = Strip;
        return Hear(answer, ear => strip?.OnCharacterRemoved += ear, ear => strip?.OnCharacterRemoved -= ear);
    }

    /// <summary>Into the strip of people.</summary>
    protected Action WhenSomebodyLeaves(Action<CharacterController> answer)
    {
        MenuCharacter? strip = Strip;
        return Hear(answer, ear => strip?.OnCharacterAdded += ear, ear => strip?.OnCharacterAdded -= ear);
    }

    /// <summary>Somebody is about to be fetched from wherever they are, out of the strip of people or by a prop.</summary>
    protected Action BeforeFetching(Action<CharacterController> letGo) =>
        Hear(letGo, static ear => Fetching.Leaving += ear, static ear => Fetching.Leaving -= ear);

    private static MenuCharacter? Strip => ManagerRunner.Find<MenuManager>()?.menuCharacter;

    // An event itself can't be handed over: only what begins and what ends listening to it.
    private Action Hear<T>(T ear, Action<T> begin, Action<T> end)
    {
        begin(ear);
        return WhenGone(() => end(ear));
    }
}
