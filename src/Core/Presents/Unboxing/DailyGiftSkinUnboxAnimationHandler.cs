namespace Framework.Core;

/// <summary>
/// Unpacks a daily gift that is a skin, which is a new look for some furniture. A box opens over the screen, and then all furniture in the
/// room that can have this look gets it. Other gifts are paused until then.
/// </summary>
/// <param name="dailyGiftUnbox">The template of the box.</param>
[NotSaved]
public class DailyGiftSkinUnboxAnimationHandler(DailyGiftUnbox? dailyGiftUnbox)
{
    private readonly DailyGiftUnbox? _boxTemplate = dailyGiftUnbox;
    private readonly ManagerRunner _managerRunner = ManagerRunner.FindManagerRunner()!;
    private readonly DailyGiftManager _dailyGiftManager = ManagerRunner.Find<DailyGiftManager>()!;
    private readonly SkinsManager _skinsManager = ManagerRunner.Find<SkinsManager>()!;
    private DailyGiftSkin? _gift; // the object in the room; it is gone if the child has left the room
    private DailyGiftUnbox? _box; // null unless one is opening

    /// <summary>Opens the box of the next daily gift, whose room must be loaded. A gift that isn't a skin is given without a box.</summary>
    public void CreateAndPlayUIAnimation()
    {
        if (_box != null) return;
        if (_boxTemplate == null)
        {
            Debug.LogError($"{GetType().FullName}Please associate a DailyGiftUnbox for the {GetType().Name} "
                + "for the daily gift unboxing animation! Check UICanvas!");
            _dailyGiftManager.GiveUpCollecting();
            return;
        }

        int lastCollectedDay = _dailyGiftManager.GiftIndex;
        DailyGiftBase? gift = _dailyGiftManager.data.GetDailyGiftBase(lastCollectedDay + 1);
        _gift = gift as DailyGiftSkin;
        if (_gift is null)
        {
            _dailyGiftManager.ResumeDailyGifts();
            if (gift is not null) _dailyGiftManager.Collect(moveCamera: true);
            return;
        }
        if (_managerRunner.GetUIParent() is not { } parent) return;

        _box = parent.AddCentredCopy(_boxTemplate);
        _box.icon?.Sprite = _skinsManager.data.GetIcon(_gift.skinTag);
        _box.OnAnimationComplete += UnboxingAnimationEnd;
    }

    private void UnboxingAnimationEnd()
    {
        _box!.OnAnimationComplete -= UnboxingAnimationEnd;
        _box = null;
        bool hasChildLeftRoom = _gift == null;
        if (hasChildLeftRoom)
        {
            _dailyGiftManager.GiveUpCollecting();
            return;
        }

        _dailyGiftManager.ResumeDailyGifts(); // first, because skins aren't saved while gifts are paused
        SkinTag tag = _gift!.skinTag;
        _skinsManager.AddAndSaveLastReceivedSkin(tag);
        foreach (Skin wearer in Skin.AllInCurrentRoom()) wearer.AddSkin(tag, save: true);
        _skinsManager.ActivateAndAnimateNewSkinNotification();
        _dailyGiftManager.Collect(moveCamera: true);
    }
}
