namespace Framework.Core;

/// <summary>Unpacks a daily gift that is a skin, and gives it to all in the room that can wear it.</summary>
[NotSaved]
public class DailyGiftSkinUnboxAnimationHandler(DailyGiftUnbox? dailyGiftUnbox)
{
    private readonly DailyGiftUnbox? _dailyGiftUnbox = dailyGiftUnbox;
    private readonly ManagerRunner _managerRunner = ManagerRunner.FindManagerRunner()!;
    private readonly DailyGiftManager _dailyGiftManager = ManagerRunner.Find<DailyGiftManager>()!;
    private readonly SkinsManager _skinsManager = ManagerRunner.Find<SkinsManager>()!;
    private DailyGiftSkin? _currentSkin;
    private DailyGiftUnbox? _dailyGiftUnboxInstance;

    /// <summary>In the gift's room. A gift that is no skin comes without a box.</summary>
    public void CreateAndPlayUIAnimation()
    {
        if (_dailyGiftUnboxInstance != null) return; // it is opening already
        if (_dailyGiftUnbox == null)
        {
            Debug.LogError($"{GetType().FullName}Please associate a DailyGiftUnbox for the {GetType().Name} "
                + "for the daily gift unboxing animation! Check UICanvas!");
            _dailyGiftManager.GiveUpCollecting();
            return;
        }

        DailyGiftBase? gift = _dailyGiftManager.data.GetDailyGiftBase(_dailyGiftManager.GiftIndex + 1);
        _currentSkin = gift as DailyGiftSkin;
        if (_currentSkin is null)
        {
            _dailyGiftManager.ResumeDailyGifts();
            if (gift is not null) _dailyGiftManager.Collect(moveCamera: true);
            return;
        }
        if (_managerRunner.GetUIParent() is not { } parent) return;

        _dailyGiftUnboxInstance = parent.AddCentredCopy(_dailyGiftUnbox);
        _dailyGiftUnboxInstance.icon?.Sprite = _skinsManager.data.GetIcon(_currentSkin.skinTag);
        _dailyGiftUnboxInstance.OnAnimationComplete += UnboxingAnimationEnd;
    }

    private void UnboxingAnimationEnd()
    {
        _dailyGiftUnboxInstance!.OnAnimationComplete -= UnboxingAnimationEnd;
        _dailyGiftUnboxInstance = null;
        if (_currentSkin == null) // its room was left meanwhile
        {
            _dailyGiftManager.GiveUpCollecting();
            return;
        }

        _dailyGiftManager.ResumeDailyGifts(); // first, for during a pause no skin is written down
        SkinTag tag = _currentSkin.skinTag;
        _skinsManager.AddAndSaveLastReceivedSkin(tag);
        foreach (Skin wearer in Skin.AllInCurrentRoom()) wearer.AddSkin(tag, save: true);
        _skinsManager.ActivateAndAnimateNewSkinNotification();
        _dailyGiftManager.Collect(moveCamera: true);
    }
}
