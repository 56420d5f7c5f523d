namespace Framework.Core.Managers;

// Waits until the child has played for a while, and then opens the window with the gifts.
public partial class DailyGiftManager
{
    private float? _remainingSeconds; // of play until the window opens; null before the first countdown
    private Routine? _countdown;
    private DateTime? _dayFoundWithoutGift; // when this countdown found no gift in the save; it looks again only on another day

    /// <summary>Whether the window with the next gift may open in the current room.</summary>
    public bool IsOfferedHere => IsOfferedIn(_roomManager.CurrentRoom);

    /// <summary>Starts the countdown anew, with the length that it has after the start of the game.</summary>
    public void RestartCountdown()
    {
        _remainingSeconds = null;
        StartCountdownIn(_roomManager.CurrentRoom);
    }

    /// <summary>Starts or continues the countdown, if the window may open in a room.</summary>
    private void StartCountdownIn(Room? room)
    {
        if (data == null || room == null || _shouldCollectGiftLater) return;
        StopCountdown();
        if (_isGiftMissing || !IsOfferedIn(room)) return;
        _remainingSeconds ??= data.primalDelay;
        _countdown = managerRunner.StartRoutine(IE_CountDown());
    }

    private bool IsOfferedIn(Room? room) =>
        data.triggerInAllRooms ? room is { IsForFreePlay: true } : IsNextGiftIn(room);

    private void StopCountdown()
    {
        managerRunner.StopRoutine(_countdown);
        _dayFoundWithoutGift = null;
    }

    private IEnumerator IE_CountDown()
    {
        if (!enableDailyGifts) yield break; // the next room, or the next return to the game, starts a new countdown
        while (!HasGiftToOffer()) yield return Wait.NextFrame; // until midnight, if the child has got today's gift

        while (_remainingSeconds > 0 || HasToWait)
        {
            yield return Wait.NextFrame;
            if (enableDailyGifts) _remainingSeconds -= Time.Delta; // gifts may be paused meanwhile
        }
        _remainingSeconds = data.secondaryDelay;
        ShowCurrentDayGiftWindow();
    }

    private bool HasGiftToOffer()
    {
        bool isWeekOver = _giftIndex >= LAST_DAY;
        bool isOnTheWay = _shouldReceiveGift;
        return !isWeekOver && !isOnTheWay && HasGiftToday();
    }

    /// <summary>Returns whether there is a gift today that the child hasn't got yet.</summary>
    private bool HasGiftToday()
    {
        if (_dayFoundWithoutGift == GiftCalendar.Today) return false;
        if (FindInSaveWhetherGiftIsDue()) return true;
        _dayFoundWithoutGift = GiftCalendar.Today;
        return false;
    }
}
