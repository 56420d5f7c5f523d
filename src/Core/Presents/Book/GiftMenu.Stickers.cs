namespace Framework.Core;

// Gives the child a new sticker on each day.
public partial class GiftMenu
{
    /// <summary>The preference that holds the day of the last sticker.</summary>
    public const string KEY_GIFT_TIMER = "gifttimer";

    private const float SECONDS_BETWEEN_TRIES = 5; // while the child is busy
    private const float SECONDS_FROM_PAGE_TO_STICKER = 0.1f; // the book turns to the right page so long before the sticker lands

    /// <summary>The preference that holds the index of the last sticker.</summary>
    private string KEY_ITEM_CURRENT => $"gift_{gameName}";

    private bool IsChildAtPlay => _managerRunner!.RunningMiniGames <= 0 && _roomManager.CurrentRoom is { IsForFreePlay: true };

    /// <summary>
    /// Whether a new sticker has to wait. It fills the screen for a moment. So it must not come while a finger holds something or a prop is
    /// at work, nor while an advert, a game of the phone or the window of daily gifts would hide it.
    /// </summary>
    private bool IsChildBusy => _managerRunner!.GetManager<InputManager>() is { IsChildBusy: true }
        || _managerRunner.GetManager<DailyGiftManager>() is { IsPaused: true }
        || (!isOpen && InputManager.IsRoomCovered);

    /// <summary>Gives today's sticker as soon as possible, and then one on each day.</summary>
    public void StartGiftTimer()
    {
        if (OwnSet is null) return;
        bool isFirst = !Preferences.Has(KEY_GIFT_TIMER);
        int? daysSinceLast = GiftCalendar.DaysSince(Preferences.GetText(KEY_GIFT_TIMER));
        bool isDue = isFirst || daysSinceLast > 0;
        bool isGoodMoment = (isFirst || IsChildAtPlay) && !IsChildBusy; // the first sticker may come in the main menu too
        bool isGivenNow = isDue && isGoodMoment;
        if (isGivenNow) Add();

        bool isLastDayUnreadable = !isFirst && daysSinceLast is null;
        if (isGivenNow || isLastDayUnreadable) Save();

        float secondsUntilTomorrow = (float)(GiftCalendar.Today.AddDays(1) - Time.LocalNow).TotalSeconds + 1;
        bool hasToTryAgain = isDue && !isGivenNow;
        CancelCalls(nameof(StartGiftTimer));
        CallLater(nameof(StartGiftTimer), hasToTryAgain ? SECONDS_BETWEEN_TRIES : secondsUntilTomorrow);
    }

    /// <summary>Saves which sticker was the last, and that it came today.</summary>
    public virtual void Save()
    {
        if (OwnSet is not { } set) return;
        Preferences.SetText(KEY_GIFT_TIMER, GiftCalendar.TodayAsText);
        Preferences.SetInt(KEY_ITEM_CURRENT, set.current);
    }

    public virtual void Load() => OwnSet?.current = Math.Max(Preferences.GetInt(KEY_ITEM_CURRENT, ItemSet.NONE), ItemSet.NONE);

    /// <summary>Takes all stickers of the running game away.</summary>
    public virtual void Clear()
    {
        OwnSet?.current = ItemSet.NONE;
        Preferences.Delete(KEY_GIFT_TIMER);
        Preferences.Delete(KEY_ITEM_CURRENT);
        if (isOpen) Refresh();
    }

    /// <summary>Gives the next sticker, unless the page is full. It flies into the open book, or to the closed book's button.</summary>
    public virtual void Add()
    {
        if (OwnSet is not { } set || set.current >= set.items.Count - 1) return;
        set.current++;
        Save();

        if (!showoff!.isPlaying)
        {
            GiftItem flying = Clone(set.currentItem);
            flying.SetActive(true);
            Transform goal = isOpen ? set.currentItem.Transform : _bookButton;
            showoff.Play(
                flying.Transform, goal.Position, flying.Transform.LocalScale.X, doEffect: true, resetPivotAndAnchor: isOpen);
        }
        if (!isOpen) return;
        CallLater(nameof(AutoFlipPageToGame), showoff.showoffTime - SECONDS_FROM_PAGE_TO_STICKER);
        CallLater(nameof(RefreshAfterAdd), showoff.showoffTime);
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
}
