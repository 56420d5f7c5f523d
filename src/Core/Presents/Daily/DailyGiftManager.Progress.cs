namespace Framework.Core.Managers;

// Saves which gift the child got last, and on which day.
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

        // An earlier version of the game has saved the index as a preference.
        _giftIndex = Preferences.GetInt(KEY_GIFT_INDEX);
        SaveDailyGiftIndex();
        Preferences.Delete(KEY_GIFT_INDEX);
    }

    public void AddDailyGift() => IncreasedDailyGiftIndex();

    /// <summary>Notes that the child has got the next gift.</summary>
    public void IncreasedDailyGiftIndex()
    {
        _giftIndex = Math.Max(_giftIndex, NO_GIFT_YET) + 1;
        _isReceivingGift = _shouldReceiveGift = false;
        if (_giftIndex <= MAX_GIFTS_INDEX) SaveDailyGiftIndex();
    }

    /// <summary>Notes that the child hasn't got the last gift.</summary>
    public void RemoveDailyGift()
    {
        if (_giftIndex < 0) return;
        _giftIndex = Math.Min(_giftIndex, MAX_GIFTS_INDEX + 1) - 1;
        SaveDailyGiftIndex();
    }

    /// <summary>Starts again with the first gift. The index is not saved, so the next start of the game goes on with the old one.</summary>
    public void ResetDailyGift()
    {
        Preferences.Delete(KEY_GIFT_TIMER);
        _saveManager.DailyGiftTimer = "";
        _giftIndex = NO_GIFT_YET;
        _dayWithoutGift = null;
        OnInternalReset?.Invoke();
    }

    /// <summary>Returns whether the last gift was given on an earlier day. If its day can't be read, today is saved instead.</summary>
    private bool CheckPassedDay()
    {
        // This also loads the shared save anew, which DailyGiftTimer does not. Another game of the family may have changed it.
        bool hadAGift = _saveManager.DailyGiftIndex >= 0;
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
