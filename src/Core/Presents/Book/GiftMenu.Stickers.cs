namespace Framework.Core;

// Gives the child a new sticker on each day.
public partial class GiftMenu
{
    /// <summary>The preference that holds the day of the last sticker.</summary>
    public const string KEY_GIFT_TIMER = "gifttimer";

    private const float SECONDS_BETWEEN_TRIES = 5; // while the child is busy
    private const float SECONDS_FROM_PAGE_TO_STICKER = 0.1f; // the book turns to the right page so long before the sticker lands

    /// <summary>The preference that holds the index of the last sticker. Each game of the family has its own.</summary>
    private string LastStickerKey => $"gift_{gameName}";

    private bool IsChildAtPlay => _managerRunner!.RunningMiniGames <= 0 && _roomManager.CurrentRoom is { IsForFreePlay: true };

    /// <summary>
    /// Whether a new sticker has to wait. It fills the screen for a moment. So it must not come while a finger holds something or a prop is
    /// at work, nor while an advert, a game of the phone or the window of daily gifts would hide it.
    /// </summary>
    private bool MustStickerWait => _managerRunner!.GetManager<InputManager>() is { IsChildBusy: true }
        || _managerRunner.GetManager<DailyGiftManager>() is { IsPaused: true }
        || (!isOpen && InputManager.IsRoomCovered);

    /// <summary>
    /// Gives today's sticker, if this is a good moment. If it isn't, the method soon calls itself again. Once the sticker is given, the
    /// next call comes tomorrow.
    /// </summary>
    public void StartGiftTimer()
    {
        if (OwnSet is null) return;
        CancelCalls(nameof(StartGiftTimer));
        RepairLastDay();
        bool mustTryAgain = IsStickerDue() && !TryToGiveSticker();
        CallLater(nameof(StartGiftTimer), mustTryAgain ? SECONDS_BETWEEN_TRIES : SecondsUntilTomorrow());
    }

    /// <summary>Saves which sticker was the last, and that it came today.</summary>
    public virtual void Save()
    {
        if (OwnSet is not { } set) return;
        Preferences.SetText(KEY_GIFT_TIMER, GiftCalendar.TodayAsText);
        Preferences.SetInt(LastStickerKey, set.current);
    }

    /// <summary>Reads which sticker was the last.</summary>
    public virtual void Load() => OwnSet?.current = Math.Max(Preferences.GetInt(LastStickerKey, ItemSet.NONE), ItemSet.NONE);

    /// <summary>Takes all stickers of the running game away.</summary>
    public virtual void Clear()
    {
        OwnSet?.current = ItemSet.NONE;
        Preferences.Delete(KEY_GIFT_TIMER);
        Preferences.Delete(LastStickerKey);
        if (isOpen) Refresh();
    }

    /// <summary>
    /// Gives the next sticker, unless the page is full. It flies into the open book, or to the closed book's button. If another sticker is
    /// still flying, this one gets into the book without a flight.
    /// </summary>
    public virtual void Add()
    {
        if (OwnSet is not { } set || set.current >= set.items.Count - 1) return;
        set.current++;
        Save();

        if (!showoff!.isPlaying) LetFly(set.currentItem);
        if (!isOpen) return;
        CallLater(nameof(AutoFlipPageToGame), showoff.showoffTime - SECONDS_FROM_PAGE_TO_STICKER);
        CallLater(nameof(RefreshAfterAdd), showoff.showoffTime); // when the sticker lands
    }

    /// <summary>Takes the last sticker away.</summary>
    public virtual void Remove()
    {
        if (OwnSet is not { current: > ItemSet.NONE } set) return;
        set.current--;
        Save();
        Refresh();
    }

    /// <summary>Shows the sticker that has just landed in its place.</summary>
    public virtual void RefreshAfterAdd()
    {
        Play(bookStick);
        Refresh();
    }

    /// <summary>Turns to the page of the running game.</summary>
    public void AutoFlipPageToGame()
    {
        Play(butAudio);
        PageChanged(_gameIndex);
    }

    private static float SecondsUntilTomorrow()
    {
        TimeSpan restOfToday = GiftCalendar.Today.AddDays(1) - Time.LocalNow;
        return (float)restOfToday.TotalSeconds + 1; // a second after midnight, so that no rounding makes it today
    }

    /// <summary>Puts today in the place of a saved day that can't be read. The next sticker then comes tomorrow.</summary>
    private void RepairLastDay()
    {
        if (Preferences.Has(KEY_GIFT_TIMER) && DaysSinceLastSticker() is null) Save();
    }

    /// <summary>Returns whether the child hasn't got a sticker today.</summary>
    private static bool IsStickerDue()
    {
        bool isFirst = !Preferences.Has(KEY_GIFT_TIMER);
        return isFirst || DaysSinceLastSticker() > 0;
    }

    /// <returns>Null if the saved day can't be read.</returns>
    private static int? DaysSinceLastSticker() => GiftCalendar.DaysSince(Preferences.GetText(KEY_GIFT_TIMER));

    /// <returns>Whether this was a good moment for a sticker.</returns>
    private bool TryToGiveSticker()
    {
        bool isFirst = !Preferences.Has(KEY_GIFT_TIMER); // may come in the main menu too
        if (MustStickerWait || !(isFirst || IsChildAtPlay)) return false;
        Add();
        Save(); // even if the page is full and nothing was added, this is done for today
        return true;
    }

    /// <summary>Shows a copy of a sticker to the child, and lets it fly into the open book or to the closed book's button.</summary>
    private void LetFly(GiftItem sticker)
    {
        GiftItem flying = Clone(sticker);
        flying.SetActive(true);
        Transform goal = isOpen ? sticker.Transform : _bookButton;
        showoff!.Play(flying.Transform, goal.Position, flying.Transform.LocalScale.X, doEffect: true, landsByOwnPivot: isOpen);
    }
}
