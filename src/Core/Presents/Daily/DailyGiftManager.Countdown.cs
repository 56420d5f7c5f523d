namespace Framework.Core.Managers;

// The while that the child plays before the popup comes.
public partial class DailyGiftManager
{
    private const int REMAINING_TIME_DEFAULT_VALUE = -100; // not started yet

    private float _remainingTime = REMAINING_TIME_DEFAULT_VALUE;
    private Routine? _dayCheckCoroutine;
    private DateTime? _dayWithoutGift; // spares reading the shared file until that day is over

    /// <summary>The next gift may be offered where the child is.</summary>
    public bool IsOfferedHere => IsOfferedIn(_roomManager.CurrentRoom);

    /// <summary>The wait before the first popup begins anew, and is as long as <see cref="data"/> now says.</summary>
    public void RestartCountdown()
    {
        _remainingTime = REMAINING_TIME_DEFAULT_VALUE;
        CheckRoomTriggeringStatus(_roomManager.CurrentRoom);
    }

    private void CheckRoomTriggeringStatus(Room? room)
    {
        if (data == null || room == null || _shouldCollectGiftLater) return;
        StopCountdown();
        if (_isReceivingGift || !IsOfferedIn(room)) return;
        if (_remainingTime == REMAINING_TIME_DEFAULT_VALUE) _remainingTime = data.primalDelay;
        _dayCheckCoroutine = managerRunner.StartRoutine(IE_CheckIfShouldReceiveGift());
    }

    private bool IsOfferedIn(Room? room) =>
        data.triggerInAllRooms ? room is { IsForFreePlay: true } : data.GetDailyGift(_giftIndex + 1)?.IsIn(room) == true;

    private void StopCountdown()
    {
        managerRunner.StopRoutine(_dayCheckCoroutine);
        _dayWithoutGift = null;
    }

    private IEnumerator IE_CheckIfShouldReceiveGift()
    {
        if (!enableDailyGifts) yield break;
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
