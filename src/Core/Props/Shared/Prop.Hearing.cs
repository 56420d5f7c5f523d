namespace Framework.Core;

// Whoever is named may be none: then nothing is ever heard of it.
public partial class Prop
{
    protected Action WhenPressed(Clickable? button, Action answer) => WhenPressed(button, _ => answer());

    /// <summary>Told where the finger is.</summary>
    protected Action WhenPressed(Clickable? button, Action<Vector2> answer)
    {
        void Answer(DownInputData press) => answer(press.worldPosition);
        button?.onPointerDown += Answer;
        return WhenGone(() => button?.onPointerDown -= Answer);
    }

    /// <summary>A quick press has ended.</summary>
    protected Action WhenTapped(Clickable? button, Action answer)
    {
        void Answer(UpInputData tap) => answer();
        button?.onPointerTap += Answer;
        return WhenGone(() => button?.onPointerTap -= Answer);
    }

    /// <summary>The same of a thing to carry.</summary>
    protected Action WhenTapped(Draggable? thing, Action answer)
    {
        void Answer(UpInputData tap) => answer();
        thing?.onPointerTap += Answer;
        return WhenGone(() => thing?.onPointerTap -= Answer);
    }

    /// <summary>In each frame in which a finger stays on it. Told where the finger is.</summary>
    protected Action WhenHeld(Clickable? button, Action<Vector2> answer)
    {
        void Answer(HoldInputData hold) => answer(hold.worldPosition);
        button?.onPointerHold += Answer;
        return WhenGone(() => button?.onPointerHold -= Answer);
    }

    /// <summary>Told where the finger was.</summary>
    protected Action WhenReleased(Clickable? button, Action<Vector2> answer)
    {
        void Answer(UpInputData release) => answer(release.worldPosition);
        button?.onPointerUp += Answer;
        return WhenGone(() => button?.onPointerUp -= Answer);
    }

    /// <summary>Told where each finger is, from its press on, and which it is; then which one has left.</summary>
    protected Action WhenRubbed(Clickable? surface, Action<Vector2, int> rub, Action<int> end)
    {
        void Begin(DownInputData press) => rub(press.worldPosition, press.pointerIndex);
        void GoOn(HoldInputData hold) => rub(hold.worldPosition, hold.pointerIndex);
        void End(UpInputData release) => end(release.pointerIndex);
        surface?.onPointerDown += Begin;
        surface?.onPointerHold += GoOn;
        surface?.onPointerUp += End;
        return WhenGone(() =>
        {
            surface?.onPointerDown -= Begin;
            surface?.onPointerHold -= GoOn;
            surface?.onPointerUp -= End;
        });
    }

    /// <summary>Something has come to rest in it.</summary>
    protected Action WhenReceived(SocketBase? holder, Action<SocketHandlerBase> answer)
    {
        void Answer(SocketBase socket, SocketHandlerBase item) => answer(item);
        holder?.onReceivedHandlerBase += Answer;
        return WhenGone(() => holder?.onReceivedHandlerBase -= Answer);
    }

    protected Action WhenRemoved(SocketBase? holder, Action<SocketHandlerBase> answer)
    {
        void Answer(SocketBase socket, SocketHandlerBase item) => answer(item);
        holder?.onRemovedHandlerBase += Answer;
        return WhenGone(() => holder?.onRemovedHandlerBase -= Answer);
    }

    /// <summary>Whatever it takes, it takes only while that is so.</summary>
    protected Action TakesOnlyWhile(SocketBase? holder, Func<bool> condition)
    {
        bool MayComeIn(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? carried) => condition();
        holder?.shouldReceiveSocketHandler += MayComeIn;
        return WhenGone(() => holder?.shouldReceiveSocketHandler -= MayComeIn);
    }

    /// <summary>Something is carried into it.</summary>
    protected Action WhenEntered(Zone? zone, Action<Draggable> answer)
    {
        void Answer(ZoneEventData over, DraggableEventData carried) => answer(carried.draggable);
        zone?.onDraggableEnter += Answer;
        return WhenGone(() => zone?.onDraggableEnter -= Answer);
    }

    /// <summary>In each frame in which something is moved over it.</summary>
    protected Action WhenCarriedOver(Zone? zone, Action<Draggable> answer)
    {
        void Answer(ZoneEventData over, DraggableEventData carried) => answer(carried.draggable);
        zone?.onDraggableDrag += Answer;
        return WhenGone(() => zone?.onDraggableDrag -= Answer);
    }

    protected Action WhenLeft(Zone? zone, Action<Draggable> answer)
    {
        void Answer(ZoneEventData over, DraggableEventData carried) => answer(carried.draggable);
        zone?.onDraggableExit += Answer;
        return WhenGone(() => zone?.onDraggableExit -= Answer);
    }

    /// <summary>Something is let go over it.</summary>
    protected Action WhenDropped(Zone? zone, Action<Draggable> answer)
    {
        void Answer(ZoneEventData over, DraggableEventData dropped) => answer(dropped.draggable);
        zone?.onDraggableDrop += Answer;
        return WhenGone(() => zone?.onDraggableDrop -= Answer);
    }
}
