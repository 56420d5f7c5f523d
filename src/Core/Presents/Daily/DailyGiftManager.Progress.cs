namespace Framework.Core.Managers;

// How far the week has come, as the shared save keeps it.
public partial class DailyGiftManager
{
    public virtual void SaveDailyGiftIndex() => _saveManager.DailyGiftIndex = _giftIndex;

    public virtual void LoadGiftIndex()
    {
        if (!Preferences.Has(KEY_GIFT_INDEX))
        {
            _giftIndex = _saveManager.DailyGiftIndex;
            return;
        }
        _giftIndex = Preferences.GetInt(KEY_GIFT_INDEX);
        SaveDailyGiftIndex();
        Preferences.Delete(KEY_GIFT_INDEX);
    }

    public void AddDailyGift() => IncreasedDailyGiftIndex();

    public void IncreasedDailyGiftIndex()
    {
        _giftIndex = Math.Max(_giftIndex, NO_GIFT_YET) + 1;
        _isReceivingGift = _shouldReceiveGift = false;
        if (_giftIndex <= MAX_GIFTS_INDEX) SaveDailyGiftIndex();
    }

    public void RemoveDailyGift()
    {
        if (_giftIndex < 0) return;
        _giftIndex = Math.Min(_giftIndex, MAX_GIFTS_INDEX + 1) - 1;
        SaveDailyGiftIndex();
    }

    /// <summary>Starts the week anew, until the game is closed.</summary>
    public void ResetDailyGift()
    {
        Preferences.Delete(KEY_GIFT_TIMER);
        _saveManager.DailyGiftTimer = "";
        _giftIndex = NO_GIFT_YET;
        _dayWithoutGift = null;
        OnInternalReset?.Invoke();
    }

    private bool CheckPassedDay()
    {
        bool hadAGift = _saveManager.DailyGiftIndex >= 0; // reads the shared file anew
        if (Preferences.Has(KEY_GIFT_TIMER))
        {
            _saveManager.DailyGiftTimer = Preferences.GetText(KEY_GIFT_TIMER);
            Preferences.Delete(KEY_GIFT_TIMER);
        }

        string lastGift = _saveManager.DailyGiftTimer;
        if (lastGift == "" && !hadAGift) return true;
        if (GiftCalendar.DaysSince(lastGift) is { } days) return days > 0;
        _saveManager.AutoSetDailyGiftTimer();
        return false;
    }
}
