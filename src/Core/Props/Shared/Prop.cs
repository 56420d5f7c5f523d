namespace Framework.Core;

/// <summary>
/// A thing with a mind of its own. Its <c>Start</c> says what it answers to; when it goes, it stops listening by itself.
/// </summary>
/// <remarks>
/// Each word gives back what ends it earlier, and these add up: <c>_forgetPan = WhenReceived(pan, Cook) + WhenRemoved(pan,
/// Cool)</c>, and when the pan is taken away <c>_forgetPan()</c>.
/// </remarks>
public abstract partial class Prop : Behaviour
{
    private Action? _partings;

    /// <summary>It was switched off, alone or with what it is in, and is back: its routines have ended meanwhile.</summary>
    internal event Action? Returned;

    protected override void WhenEnabled() => Returned?.Invoke();

    protected sealed override void WhenDestroyed() => _partings?.Invoke();

    /// <summary>For what has no word here: say it beside what it undoes.</summary>
    protected Action WhenGone(Action letGo)
    {
        _partings += letGo;
        return () =>
        {
            _partings -= letGo;
            letGo();
        };
    }

    /// <summary>
    /// For what is half way, and would be saved so. If anything is set off by that, it is told again. After a pause of the game,
    /// the room plays on.
    /// </summary>
    protected internal Action BeforeSave(Action comeToRest)
    {
        void ComeToRest(Room room) => comeToRest();
        RoomManager? rooms = ManagerRunner.Find<RoomManager>();
        rooms?.OnRoomBeforeSave += ComeToRest;
        return WhenGone(() => rooms?.OnRoomBeforeSave -= ComeToRest);
    }

    /// <summary>The room plays on after a save: a pause is over, or the room could not be left.</summary>
    protected Action AfterPause(Action answer)
    {
        RoomManager? rooms = ManagerRunner.Find<RoomManager>();
        rooms?.OnSimpleUnfocusFocus += answer;
        return WhenGone(() => rooms?.OnSimpleUnfocusFocus -= answer);
    }

    /// <summary>The room is complete, and what was sent there has arrived. What is hidden hears it when it is shown.</summary>
    protected Action WhenLoaded(Action answer)
    {
        void Answer(Room room) => answer();
        RoomManager? rooms = ManagerRunner.Find<RoomManager>();
        rooms?.OnRoomLoaded += Answer;
        if (rooms is { IsLoadingRoom: false, CurrentRoom: not null }) answer();
        return WhenGone(() => rooms?.OnRoomLoaded -= Answer);
    }
}
