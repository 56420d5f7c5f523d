namespace Framework.Core.Managers;

// What the child has bought in the pretend shop, or was given: skins, which are looks for furniture; things to play with; and daily gifts.
//
// All games of the family share this state. SkinStateInfos and the numbers of the daily gifts are read from the disk each time, because
// another game may have changed them. That brings all the rest up to date as well, and undoes what was not written. So methods write each
// change to the disk at once, unless their summary says that they don't.
public partial class SaveManager
{
    internal const int NO_GIFT_YET = -1;

    /// <summary>The skins that were delivered, for each piece of furniture that has any.</summary>
    public SkinStateInfo[] SkinStateInfos
    {
        get => ReloadCommon().skinStateInfos;
        set => ChangeCommon(ref _commonData.skinStateInfos, value);
    }

    /// <summary>The skins that were bought, whether they are delivered or not.</summary>
    public SkinBoughtInfo[] BoughtSkins
    {
        get => _commonData.boughtSkins;
        set => ChangeCommon(ref _commonData.boughtSkins, value);
    }

    /// <summary>
    /// The things that were bought, whether they are delivered or not. To change one, use <see cref="UnlockDraggable"/> and
    /// <see cref="SetDeliveredStatus"/>, which write the change to the disk.
    /// </summary>
    public List<UnlockedDraggableStatus> DraggableGifts => _commonData.unlockedDraggablesStatus;

    /// <summary>The number of the last daily gift that this game gave, from 0 up; −1 before the first.</summary>
    public int DailyGiftIndex
    {
        get
        {
            ReloadCommon();
            return EnsureDailyGift().currentIndex;
        }
        set
        {
            EnsureDailyGift();
            foreach (DailyGiftInfo gift in _commonData.dailyGiftIndexes.Where(IsOfThisApp)) gift.currentIndex = value;
            SaveCommon();
        }
    }

    /// <summary>
    /// The day of the last daily gift, as <see cref="GiftCalendar.TodayAsText"/> writes it. Setting it does nothing if this game has no
    /// record of gifts yet. To begin one, read <see cref="DailyGiftIndex"/> just before.
    /// </summary>
    public string DailyGiftTimer
    {
        get => DailyGift?.giftTimer ?? "";
        set
        {
            if (DailyGift is { } gift) ChangeCommon(ref gift.giftTimer, value);
        }
    }

    /// <summary>Returns the number of the last daily gift that a game of the family gave; −1 before the first.</summary>
    public int DailyGiftIndexOf(string bundleId) =>
        ReloadCommon().dailyGiftIndexes.Find(gift => gift.bundleId == bundleId)?.currentIndex ?? NO_GIFT_YET;

    // What is recorded about the daily gifts of this game. Null until DailyGiftIndex begins the record.
    private DailyGiftInfo? DailyGift => _commonData.dailyGiftIndexes.Find(IsOfThisApp);

    /// <summary>Records that the last daily gift was given today.</summary>
    public void AutoSetDailyGiftTimer() => DailyGiftTimer = GiftCalendar.TodayAsText;

    /// <summary>Records that a skin was bought, unless it was bought or delivered before.</summary>
    public void BuySkin(SkinBoughtInfo skin)
    {
        if (!IsSkinBought(skin)) BoughtSkins = [.. BoughtSkins, skin];
    }

    /// <summary>Whether a skin was bought or delivered.</summary>
    public bool IsSkinBought(SkinBoughtInfo skin) => IsSkinBought(skin.skinTag);

    /// <inheritdoc cref="IsSkinBought(SkinBoughtInfo)"/>
    public bool IsSkinBought(SkinTag skinTag) => IsSkinBought(skinTag.Name);

    public bool IsSkinDelivered(SkinTag skinTag) => IsSkinDelivered(skinTag.Name);

    /// <summary>Forgets that a skin was bought. If it was delivered, the furniture keeps it.</summary>
    public void DeleteJsonSkin(SkinBoughtInfo skin) => DeleteJsonSkin(skin.skinTag);

    /// <inheritdoc cref="DeleteJsonSkin(SkinBoughtInfo)"/>
    public void DeleteJsonSkin(SkinTag skinTag) => DeleteJsonSkin(skinTag.Name);

    /// <summary>Forgets which skins were bought, and which games have given theirs.</summary>
    public void ResetBoughtSkins()
    {
        _commonData.gotSkinsFromGames.Clear();
        BoughtSkins = []; // also writes the file
    }

    /// <summary>Whether a game of the family has given its skins.</summary>
    public bool ReceivedSkinsFromGame(string bundleId) => _commonData.gotSkinsFromGames.Contains(bundleId);

    /// <summary>Whether skins were delivered to a room.</summary>
    public bool ReceivedSkinsInRoom(string roomName) => _commonData.roomsWithSkins.Contains(roomName);

    /// <summary>Records that a game of the family has given its skins.</summary>
    public void AddBundleIdForReceivedGifts(string bundleId)
    {
        if (!ReceivedSkinsFromGame(bundleId)) _commonData.gotSkinsFromGames.Add(bundleId);
        SaveCommon();
    }

    /// <summary>Records that skins were delivered to a room.</summary>
    public void AddRoomNameForReceivedSkins(string roomName)
    {
        if (!ReceivedSkinsInRoom(roomName)) _commonData.roomsWithSkins.Add(roomName);
        SaveCommon();
    }

    /// <summary>
    /// Forgets that a game has given its skins, and returns whether it had. This is not written to the disk before the next change, and is
    /// undone if the file is read before that.
    /// </summary>
    public bool RemoveBundleIdForReceivedGifts(string bundleId) => _commonData.gotSkinsFromGames.Remove(bundleId);

    /// <summary>Records that a thing was bought. It may be bought several times.</summary>
    public void UnlockDraggable(KeyTag keyTag)
    {
        DraggableGifts.Add(new UnlockedDraggableStatus(AppIdentifier, keyTag.Name, delivered: false));
        SaveCommon();
    }

    /// <summary>Records whether a thing that was bought is delivered. If it was bought several times, this holds for all of them.</summary>
    public void SetDeliveredStatus(KeyTag keyTag, bool delivered)
    {
        foreach (UnlockedDraggableStatus purchase in PurchasesOf(keyTag)) purchase.delivered = delivered;
        SaveCommon();
    }

    public bool IsDraggableBought(KeyTag keyTag) => PurchasesOf(keyTag).Any();

    /// <summary>Whether a thing that was bought is delivered. If it was bought several times, the first time counts.</summary>
    public bool IsDraggableDelivered(KeyTag keyTag) => PurchasesOf(keyTag).FirstOrDefault()?.delivered ?? false;

    /// <summary>Forgets all things that were bought.</summary>
    public void ResetUnlockedDraggables()
    {
        DraggableGifts.Clear();
        SaveCommon();
    }

    private static bool IsOfThisApp(DailyGiftInfo gift) => gift.bundleId == AppIdentifier;

    // Returns what is recorded about the daily gifts of this game. Begins the record if there is none.
    private DailyGiftInfo EnsureDailyGift()
    {
        if (DailyGift is null) _commonData.dailyGiftIndexes.Add(new DailyGiftInfo(AppIdentifier, NO_GIFT_YET, ""));
        return DailyGift!;
    }

    private bool IsSkinDelivered(string tag) => SkinStateInfos.Any(state => state.HasTag(tag));

    private bool IsSkinBought(string tag) => IsSkinDelivered(tag) || BoughtSkins.Any(skin => skin.skinTag == tag);

    private void DeleteJsonSkin(string tag) => BoughtSkins = Array.FindAll(BoughtSkins, skin => skin.skinTag != tag);

    private IEnumerable<UnlockedDraggableStatus> PurchasesOf(KeyTag keyTag) =>
        DraggableGifts.Where(purchase => purchase.keyTag == keyTag.Name);
}
