namespace Framework.Core.Managers;

// Waits until the child has played for a while, and then opens the window with the gifts.
public partial class DailyGiftManager
{
    private const int NOT_STARTED = -100;

    private float _remainingTime = NOT_STARTED; // seconds of play until the window opens
    private Routine? _countdown;
    private DateTime? _dayWithoutGift; // a day that has no gift any more, so that its gift isn't looked up in each frame

    /// <summary>Whether the window with the next gift may open in the current room.</summary>
    public bool IsOfferedHere => IsOfferedIn(_roomManager.CurrentRoom);

    /// <summary>Starts the first wait since the game was started anew, for as long as <see cref="data"/> says now.</summary>
    public void RestartCountdown()
    {
        _remainingTime = NOT_STARTED;
        CheckRoomTriggeringStatus(_roomManager.CurrentRoom);
    }

    /// <summary>Starts or continues the countdown if the window may open in a room.</summary>
    private void CheckRoomTriggeringStatus(Room? room)
    {
        if (data == null || room == null || _shouldCollectGiftLater) return;
        StopCountdown();
        if (_isReceivingGift || !IsOfferedIn(room)) return;
        if (_remainingTime == NOT_STARTED) _remainingTime = data.primalDelay;
        _countdown = managerRunner.StartRoutine(IE_CheckIfShouldReceiveGift());
    }

    private bool IsOfferedIn(Room? room) =>
        data.triggerInAllRooms ? room is { IsForFreePlay: true } : data.GetDailyGift(_giftIndex + 1)?.IsIn(room) == true;

    private void StopCountdown()
    {
        managerRunner.StopRoutine(_countdown);
        _dayWithoutGift = null;
    }

    private IEnumerator IE_CheckIfShouldReceiveGift()
    {
        if (!enableDailyGifts) yield break;

        // This may take until tomorrow.
        while (_giftIndex >= MAX_GIFTS_INDEX || _shouldReceiveGift || !IsGiftDue()) yield return Wait.NextFrame;

        while (_remainingTime > 0 || HasToWait)
        {
            yield return Wait.NextFrame;
            if (enableDailyGifts) _remainingTime -= Time.Delta;
        }
        _remainingTime = data.secondaryDelay;
        ShowCurrentDayGiftWindow();
    }

    private bool IsGiftDue()
    {
        if (_dayWithoutGift == GiftCalendar.Today) return false;
        if (CheckPassedDay()) return true;
        _dayWithoutGift = GiftCalendar.Today;
        return false;
    }
}
