namespace Framework.Core.Managers;

// What the child has bought in the pretend shop, or was given: skins, which are looks for things; things to play with; and daily gifts.
public partial class SaveManager
{
    internal const int NO_GIFT_YET = -1;

    /// <summary>The skins that were delivered, for each thing that can wear any.</summary>
    public SkinStateInfo[] SkinStateInfos
    {
        get => ReloadedCommon.skinStateInfos;
        set => ChangeCommon(ref commonJson.skinStateInfos, value);
    }

    /// <summary>The skins that were bought, whether they are delivered or not.</summary>
    public SkinBoughtInfo[] BoughtSkins
    {
        get => commonJson.boughtSkins;
        set => ChangeCommon(ref commonJson.boughtSkins, value);
    }

    /// <summary>The things that were bought, whether they are delivered or not.</summary>
    public List<UnlockedDraggableStatus> DraggableGifts => commonJson.unlockedDraggablesStatus;

    /// <summary>The last daily gift that this game gave; −1 before the first.</summary>
    public int DailyGiftIndex
    {
        get
        {
            Guarded.Call(LoadCommon, this);
            return EnsureDailyGift().currentIndex;
        }
        set
        {
            EnsureDailyGift();
            foreach (DailyGiftInfo gift in commonJson.dailyGiftIndexes.Where(IsOfThisApp)) gift.currentIndex = value;
            SaveCommon();
        }
    }

    /// <summary>The day of the last gift. Setting it does nothing before <see cref="DailyGiftIndex"/> was first read or set.</summary>
    public string DailyGiftTimer
    {
        get => DailyGift?.giftTimer ?? "";
        set
        {
            if (DailyGift is { } gift) ChangeCommon(ref gift.giftTimer, value);
        }
    }

    /// <summary>The last daily gift that a game of the family gave; −1 before the first.</summary>
    public int DailyGiftIndexOf(string bundleId) =>
        ReloadedCommon.dailyGiftIndexes.Find(gift => gift.bundleId == bundleId)?.currentIndex ?? NO_GIFT_YET;

    private DailyGiftInfo? DailyGift => commonJson.dailyGiftIndexes.Find(IsOfThisApp);

    /// <summary>Records that the last gift was given today.</summary>
    public void AutoSetDailyGiftTimer() => DailyGiftTimer = GiftCalendar.TodayAsText;

    public void BuySkin(SkinBoughtInfo skin)
    {
        if (!IsSkinBought(skin)) BoughtSkins = [.. BoughtSkins, skin];
    }

    public bool IsSkinBought(SkinBoughtInfo skin) => IsSkinBought(skin.skinTag);

    public bool IsSkinBought(SkinTag skinTag) => IsSkinBought(skinTag.Name);

    public bool IsSkinDelivered(SkinTag skinTag) => IsSkinDelivered(skinTag.Name);

    public void DeleteJsonSkin(SkinBoughtInfo skin) => DeleteJsonSkin(skin.skinTag);

    public void DeleteJsonSkin(SkinTag skinTag) => DeleteJsonSkin(skinTag.Name);

    public void ResetBoughtSkins()
    {
        commonJson.gotSkinsFromGames.Clear();
        BoughtSkins = [];
    }

    /// <summary>Whether a game has given its skins.</summary>
    public bool ReceivedSkinsFromGame(string bundleId) => commonJson.gotSkinsFromGames.Contains(bundleId);

    /// <summary>Whether skins were delivered to a room.</summary>
    public bool ReceivedSkinsInRoom(string roomName) => commonJson.roomsWithSkins.Contains(roomName);

    public void AddBundleIdForReceivedGifts(string bundleId)
    {
        if (!ReceivedSkinsFromGame(bundleId)) commonJson.gotSkinsFromGames.Add(bundleId);
        SaveCommon();
    }

    public void AddRoomNameForReceivedSkins(string roomName)
    {
        if (!ReceivedSkinsInRoom(roomName)) commonJson.roomsWithSkins.Add(roomName);
        SaveCommon();
    }

    /// <summary>
    /// Forgets that a game has given its skins, and returns whether it had. This is written to the disk later, with another change.
    /// </summary>
    public bool RemoveBundleIdForReceivedGifts(string bundleId) => commonJson.gotSkinsFromGames.Remove(bundleId);

    public void UnlockDraggable(KeyTag keyTag)
    {
        DraggableGifts.Add(new UnlockedDraggableStatus(AppIdentifier, keyTag.Name, delivered: false));
        SaveCommon();
    }

    public void SetDeliveredStatus(KeyTag keyTag, bool delivered)
    {
        foreach (UnlockedDraggableStatus purchase in PurchasesOf(keyTag)) purchase.delivered = delivered;
        SaveCommon();
    }

    public bool IsDraggableBought(KeyTag keyTag) => PurchasesOf(keyTag).Any();

    public bool IsDraggableDelivered(KeyTag keyTag) => PurchasesOf(keyTag).FirstOrDefault()?.delivered ?? false;

    public void ResetUnlockedDraggables()
    {
        DraggableGifts.Clear();
        SaveCommon();
    }

    private static bool IsOfThisApp(DailyGiftInfo gift) => gift.bundleId == AppIdentifier;

    // Returns what is recorded about the gifts of this game. Begins the record if there is none.
    private DailyGiftInfo EnsureDailyGift()
    {
        if (DailyGift is null) commonJson.dailyGiftIndexes.Add(new DailyGiftInfo(AppIdentifier, NO_GIFT_YET, ""));
        return DailyGift!;
    }

    private bool IsSkinDelivered(string tag) => SkinStateInfos.Any(state => state.HasTag(tag));

    private bool IsSkinBought(string tag) => IsSkinDelivered(tag) || BoughtSkins.Any(skin => skin.skinTag == tag);

    private void DeleteJsonSkin(string tag) => BoughtSkins = Array.FindAll(BoughtSkins, skin => skin.skinTag != tag);

    private IEnumerable<UnlockedDraggableStatus> PurchasesOf(KeyTag keyTag) =>
        DraggableGifts.Where(purchase => purchase.keyTag == keyTag.Name);
}
