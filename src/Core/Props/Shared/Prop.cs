namespace Framework.Core;

/// <summary>
/// The base of everything in a room that answers to events, such as touches, things that are put into sockets, or saves.
/// </summary>
/// <remarks>
/// A prop subscribes to events in its <c>Start</c>, with methods such as <see cref="WhenTapped(Clickable?, Action)"/>. It unsubscribes from
/// them by itself when it is destroyed. To unsubscribe earlier, call what the method has returned. The returned actions can be added up:
/// <code>
/// _leavePan = WhenReceived(pan, Cook) + WhenRemoved(pan, Cool);
/// ...
/// _leavePan();
/// </code>
/// </remarks>
public abstract partial class Prop : Behaviour
{
    private Action? _cleanUps;

    /// <summary>The prop is on again, after it or something around it was switched off. That has stopped its routines.</summary>
    internal event Action? Returned;

    protected override void WhenEnabled() => Returned?.Invoke();

    protected sealed override void WhenDestroyed() => _cleanUps?.Invoke();

    /// <summary>
    /// Calls an action when this prop is destroyed. Use it to undo what <c>Start</c> has done, such as subscribing to an event for which
    /// there is no method here.
    /// </summary>
    /// <returns>An action that cleans up at once, instead of when the prop is destroyed.</returns>
    protected Action WhenGone(Action cleanUp)
    {
        _cleanUps += cleanUp;
        return () =>
        {
            _cleanUps -= cleanUp;
            cleanUp();
        };
    }

    /// <summary>
    /// Calls an action before the room is saved: when the child leaves it, and in each pause of the game. The action ends whatever is under
    /// way, because a save would keep it half done.
    /// </summary>
    /// <param name="comeToRest">
    /// This is called again if coming to rest has set off something else in the room. After a pause, <see cref="AfterPause"/> can go on
    /// with what was ended.
    /// </param>
    protected internal Action BeforeSave(Action comeToRest)
    {
        void ComeToRest(Room room) => comeToRest();
        RoomManager? rooms = ManagerRunner.Find<RoomManager>();
        rooms?.OnRoomBeforeSave += ComeToRest;
        return WhenGone(() => rooms?.OnRoomBeforeSave -= ComeToRest);
    }

    /// <summary>
    /// Calls an action when the child plays on in a room that was saved: a pause of the game is over, or the room could not be left.
    /// </summary>
    protected Action AfterPause(Action answer)
    {
        RoomManager? rooms = ManagerRunner.Find<RoomManager>();
        rooms?.OnSimpleUnfocusFocus += answer;
        return WhenGone(() => rooms?.OnSimpleUnfocusFocus -= answer);
    }

    /// <summary>
    /// Calls an action when the room is complete, with all that was sent there from other rooms. If the room is complete already, as it is
    /// for a prop that was hidden until now, the action is called at once.
    /// </summary>
    protected Action WhenLoaded(Action answer)
    {
        void Answer(Room room) => answer();
        RoomManager? rooms = ManagerRunner.Find<RoomManager>();
        rooms?.OnRoomLoaded += Answer;
        bool isComplete = rooms is { IsLoadingRoom: false, CurrentRoom: not null };
        if (isComplete) answer();
        return WhenGone(() => rooms?.OnRoomLoaded -= Answer);
    }
}
