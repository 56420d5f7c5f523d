namespace Framework.Core.Managers;

// Saves which gift the child got last, and on which day. The index of that gift is -1 before the first one, and 6 after the last one. Only
// a tester who calls AddDailyGift gets beyond this, and such an index isn't saved.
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

    /// <summary>Counts the next gift as given, for testers.</summary>
    public void AddDailyGift() => IncreasedDailyGiftIndex();

    /// <summary>Notes that the child has got the next gift.</summary>
    public void IncreasedDailyGiftIndex()
    {
        _giftIndex = Math.Max(_giftIndex, NO_GIFT_YET) + 1;
        _isGiftMissing = false;
        _shouldReceiveGift = false;
        if (_giftIndex <= LAST_DAY) SaveDailyGiftIndex();
    }

    /// <summary>Takes the last gift back, for testers: the child can get it once more.</summary>
    public void RemoveDailyGift()
    {
        if (_giftIndex < 0) return;
        _giftIndex = Math.Min(_giftIndex - 1, LAST_DAY); // any index beyond the week becomes that of the last gift
        SaveDailyGiftIndex();
    }

    /// <summary>
    /// Starts again with the first gift, for testers. The index is not saved, so the next start of the game goes on with the old one.
    /// </summary>
    public void ResetDailyGift()
    {
        Preferences.Delete(KEY_GIFT_TIMER);
        _saveManager.DailyGiftTimer = "";
        _giftIndex = NO_GIFT_YET;
        _dayFoundWithoutGift = null;
        OnInternalReset?.Invoke();
    }

    /// <summary>
    /// Finds whether the child may get a gift today. This loads the shared save anew, as another game of the family may have changed it.
    /// If the save has no day of the last gift that can be read, it gets one.
    /// </summary>
    /// <returns>Whether the last gift was given on an earlier day, or there was none yet.</returns>
    private bool FindInSaveWhetherGiftIsDue()
    {
        bool hadAGift = _saveManager.DailyGiftIndex >= 0; // reading this loads the save, which must come before all else
        MoveOldTimerToSave();

        string dayOfLastGift = _saveManager.DailyGiftTimer;
        if (dayOfLastGift == "" && !hadAGift) return true;
        if (GiftCalendar.DaysSince(dayOfLastGift) is { } days) return days > 0;

        // The saved day can't be read. With today in its place, the next gift comes tomorrow.
        _saveManager.AutoSetDailyGiftTimer();
        return false;
    }

    // An earlier version of the game has saved the day of the last gift as a preference.
    private void MoveOldTimerToSave()
    {
        if (!Preferences.Has(KEY_GIFT_TIMER)) return;
        _saveManager.DailyGiftTimer = Preferences.GetText(KEY_GIFT_TIMER);
        Preferences.Delete(KEY_GIFT_TIMER);
    }
}
