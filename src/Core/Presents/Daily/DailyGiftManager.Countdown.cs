namespace Framework.Core.Managers;

// The while that the child plays before the popup comes.
public partial class DailyGiftManager
{
    private const int REMAINING_TIME_DEFAULT_VALUE = -100; // not started yet

    private bool _isTriggeringRoom;
    private float _remainingTime = REMAINING_TIME_DEFAULT_VALUE;
    private Routine? _dayCheckCoroutine;
    private DateTime? _dayWithoutGift; // spares reading the shared file until that day is over

    /// <summary>The wait before the first popup begins anew, and is as long as <see cref="data"/> now says.</summary>
    public void RestartCountdown()
    {
        _remainingTime = REMAINING_TIME_DEFAULT_VALUE;
        CheckRoomTriggeringStatus(_roomManager.CurrentRoom);
    }

    private void CheckRoomTriggeringStatus(Room? room)
    {
        if (data == null || room == null || _shouldCollectGiftLater) return;
        _isTriggeringRoom = data.triggerInAllRooms
            ? room.IsForFreePlay && !_isReceivingGift
            : data.roomsWithGifts!.Contains(room);

        StopCountdown();
        if (!_isTriggeringRoom) return;
        if (_remainingTime == REMAINING_TIME_DEFAULT_VALUE) _remainingTime = data.primalDelay;
        _dayCheckCoroutine = managerRunner.StartRoutine(IE_CheckIfShouldReceiveGift());
    }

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
