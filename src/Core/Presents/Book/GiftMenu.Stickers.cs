namespace Framework.Core;

// A new sticker on each day.
public partial class GiftMenu
{
    public const string KEY_GIFT_TIMER = "gifttimer";

    private const float RETRIES_AFTER = 5; // seconds
    private const float TURNS_AHEAD_OF_LANDING = 0.1f; // seconds

    private string KEY_ITEM_CURRENT => $"gift_{gameName}";

    private bool IsChildAtPlay => managerRunner!.RunningMiniGames <= 0 && roomManager.CurrentRoom is { IsForFreePlay: true };

    // Its entrance darkens the screen, which must not happen in the middle of a deed, nor unseen behind an advert or a phone game,
    // nor over the window with the gifts.
    private bool IsChildBusy => managerRunner!.GetManager<InputManager>() is { IsChildBusy: true }
        || managerRunner.GetManager<DailyGiftManager>() is { IsPaused: true }
        || (!isOpen && InputManager.IsRoomCovered);

    /// <summary>Gives today's sticker, or comes back when there is one to give.</summary>
    public void StartGiftTimer()
    {
        if (OwnSet is null) return;
        bool isFirst = !Preferences.Has(KEY_GIFT_TIMER);
        int? days = GiftCalendar.DaysSince(Preferences.GetText(KEY_GIFT_TIMER));
        bool isDue = isFirst || days > 0;
        bool gives = (isFirst || (isDue && IsChildAtPlay)) && !IsChildBusy;
        if (gives) Add();
        if (gives || (days is null && !isFirst)) Save();

        float untilTomorrow = (float)(GiftCalendar.Today.AddDays(1) - Time.LocalNow).TotalSeconds + 1;
        CancelCalls(nameof(StartGiftTimer));
        CallLater(nameof(StartGiftTimer), isDue && !gives ? RETRIES_AFTER : untilTomorrow);
    }

    public virtual void Save()
    {
        if (OwnSet is not { } set) return;
        Preferences.SetText(KEY_GIFT_TIMER, GiftCalendar.TodayAsText);
        Preferences.SetInt(KEY_ITEM_CURRENT, set.current);
    }

    public virtual void Load() => OwnSet?.current = Math.Max(Preferences.GetInt(KEY_ITEM_CURRENT, ItemSet.NONE), ItemSet.NONE);

    public virtual void Clear()
    {
        OwnSet?.current = ItemSet.NONE;
        Preferences.Delete(KEY_GIFT_TIMER);
        Preferences.Delete(KEY_ITEM_CURRENT);
        if (isOpen) Refresh();
    }

    /// <summary>The next sticker flies to its place, or to the book's button while the book is closed.</summary>
    public virtual void Add()
    {
        if (OwnSet is not { } set || set.current >= set.items.Count - 1) return;
        set.current++;
        Save();

        if (!showoff!.isPlaying)
        {
            GiftItem flying = Clone(set.currentItem);
            flying.SetActive(true);
            Transform goal = isOpen ? set.currentItem.Transform : giftButtonTransform;
            showoff.Play(
                flying.Transform, goal.Position, flying.Transform.LocalScale.X, doEffect: true, resetPivotAndAnchor: isOpen);
        }
        if (!isOpen) return;
        CallLater(nameof(AutoFlipPageToGame), showoff.showoffTime - TURNS_AHEAD_OF_LANDING);
        CallLater(nameof(RefreshAfterAdd), showoff.showoffTime);
    }

    public virtual void Remove()
    {
        if (OwnSet is not { current: > ItemSet.NONE } set) return;
        set.current--;
        Save();
        Refresh();
    }

    public virtual void RefreshAfterAdd()
    {
        Play(bookStick);
        Refresh();
    }

    public void AutoFlipPageToGame()
    {
        Play(butAudio);
        PageChanged(gameIndex);
    }
}
