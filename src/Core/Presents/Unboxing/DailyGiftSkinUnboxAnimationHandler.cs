namespace Framework.Core;

/// <summary>
/// Unpacks a daily gift that is a skin, which is a new look for some furniture. A box opens over the screen, and then all furniture in the
/// room that can have this look gets it.
/// </summary>
/// <remarks>
/// The <see cref="SkinsManager"/> has paused all gifts before, unless they are offered in all rooms. Whatever happens, they have to go on
/// in the end: <c>GiveUpCollecting</c> also offers this gift once more, and <c>ResumeDailyGifts</c> doesn't.
/// </remarks>
[NotSaved]
public class DailyGiftSkinUnboxAnimationHandler(DailyGiftUnbox? boxTemplate)
{
    private readonly ManagerRunner _managerRunner = ManagerRunner.FindManagerRunner()!;
    private readonly DailyGiftManager _dailyGiftManager = ManagerRunner.Find<DailyGiftManager>()!;
    private readonly SkinsManager _skinsManager = ManagerRunner.Find<SkinsManager>()!;
    private DailyGiftUnbox? _box; // null unless one is opening
    private DailyGiftSkin? _gift; // what is in the box: an object of the room, which is destroyed when the child leaves the room

    /// <summary>Opens the box of the next daily gift, whose room must be loaded. A gift that isn't a skin is given without a box.</summary>
    public void CreateAndPlayUIAnimation()
    {
        if (_box != null) return;
        if (boxTemplate == null)
        {
            Debug.LogError($"{GetType().FullName}Please associate a DailyGiftUnbox for the {GetType().Name} "
                + "for the daily gift unboxing animation! Check UICanvas!");
            _dailyGiftManager.GiveUpCollecting();
            return;
        }

        int nextDay = _dailyGiftManager.GiftIndex + 1;
        DailyGiftBase? gift = _dailyGiftManager.data.GetDailyGiftBase(nextDay);
        if (gift is DailyGiftSkin skin)
        {
            OpenBox(boxTemplate, skin);
            return;
        }
        _dailyGiftManager.ResumeDailyGifts();
        if (gift is not null) _dailyGiftManager.Collect(moveCamera: true);
    }

    private void OpenBox(DailyGiftUnbox template, DailyGiftSkin gift)
    {
        if (_managerRunner.GetUIParent() is not { } parent)
        {
            _dailyGiftManager.GiveUpCollecting();
            return;
        }
        _gift = gift;
        _box = parent.AddCentredCopy(template);
        _box.icon?.Sprite = _skinsManager.data.GetIcon(gift.skinTag);
        _box.OnAnimationComplete += UnboxingAnimationEnd;
    }

    private void UnboxingAnimationEnd()
    {
        _box!.OnAnimationComplete -= UnboxingAnimationEnd;
        _box = null;
        if (_gift.OrNone() is not { } gift) // the child has left the room
        {
            _dailyGiftManager.GiveUpCollecting();
            return;
        }

        _dailyGiftManager.ResumeDailyGifts(); // first, because skins aren't saved while gifts are paused
        SkinTag tag = gift.skinTag;
        _skinsManager.AddAndSaveLastReceivedSkin(tag);
        foreach (Skin wearer in Skin.AllInCurrentRoom()) wearer.AddSkin(tag, save: true);
        _skinsManager.ActivateAndAnimateNewSkinNotification();
        _dailyGiftManager.Collect(moveCamera: true);
    }
}
