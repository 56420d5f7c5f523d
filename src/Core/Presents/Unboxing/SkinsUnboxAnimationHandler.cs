namespace Framework.Core;

/// <summary>
/// Unpacks the skins that a truck has brought into the street: new looks for the furniture of one room. The child is taken to that room, a
/// box opens over the screen, and the furniture there gets the new looks.
/// </summary>
[NotSaved]
public class SkinsUnboxAnimationHandler(SkinsManager skinsManager, SaveManager saveManager, RoomManager roomManager)
{
    private readonly SkinsManager _skinsManager = skinsManager;
    private readonly SaveManager _saveManager = saveManager;
    private readonly RoomManager _roomManager = roomManager;
    private SkinTruckBoxInfo? _parcel; // null unless one is on its way to its room, or is being unpacked there
    private DailyGiftUnbox? _box; // the one that opened last

    /// <summary>Whether a parcel is being unpacked in the current room.</summary>
    public bool HasDelivery => Delivery is not null;

    /// <summary>The parcel, or null while the child isn't in its room.</summary>
    private SkinTruckBoxInfo? Delivery
    {
        get
        {
            if (_parcel is not { unboxTruckSkinID.Length: > 0 }) return null;
            if (_roomManager.CurrentRoom is not { IsLoaded: true } room) return null;
            return room.Name == _parcel.unboxTruckSkinRoom ? _parcel : null;
        }
    }

    public void GoToRoomAndCollectSkins(SkinTruckBoxInfo info)
    {
        _parcel = info;
        _roomManager.OnRoomLoaded -= RoomManager_OnRoomLoaded; // in case an earlier parcel never got to its room
        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _roomManager.SaveUnloadAndGoToRoom(info.unboxTruckSkinRoom, RoomManager.DEFAULT_LOCATION);
    }

    public void PlayUnboxAnimation()
    {
        if (Delivery is not { } delivery) return;
        if (_skinsManager.truckSkinUnbox == null || _skinsManager.boughtSkinsUnbox == null)
        {
            Debug.LogError($"{GetType().FullName}: Please associate a DailyGiftUnbox for the {GetType().Name} "
                + "for the truck skin unboxing animation! Check UICanvas!");
            return;
        }
        if (_skinsManager.GetManagerRunner().GetUIParent() is not { } parent) return;

        _box = parent.AddCentredCopy(delivery.IsGift ? _skinsManager.truckSkinUnbox : _skinsManager.boughtSkinsUnbox);
        _box.box?.Sprite = delivery.unboxTruckSkinIcon;
        _box.Fill(delivery.unboxTruckSkinIcons);
        _box.OnAnimationComplete += UnboxingUI_UnboxSkinAnimationComplete;
    }

    /// <summary>
    /// Gives the skins to the furniture in the room. If the child has left the room meanwhile, nothing counts as delivered, and the truck
    /// comes again.
    /// </summary>
    public void SaveAllSkins()
    {
        if (Delivery is not { } delivery) return;
        List<Skin> wearers = Skin.AllInCurrentRoom();
        if (delivery.IsGift) SaveGiftSkins(wearers, delivery.unboxTruckSkinID);
        else SaveBoughtSkins(wearers);
        _skinsManager.SaveLastReceivedSkins();
        _skinsManager.ActivateAndAnimateNewSkinNotification();
        _parcel = null;
    }

    /// <summary>Gives a skin to the first thing that can wear it and doesn't have it yet.</summary>
    /// <returns>False if there is no such thing.</returns>
    private static bool TryToGive(SkinTag skin, List<Skin> wearers)
    {
        foreach (Skin wearer in wearers)
        {
            if (wearer.AddSkin(skin, save: true)) return true;
        }
        return false;
    }

    /// <summary>Gives the skins that another game of the family has given to all things that can wear them.</summary>
    private void SaveGiftSkins(List<Skin> wearers, string giverId)
    {
        foreach (SkinData gift in _skinsManager.data.GetSkinDataByGameBundleID(giverId))
        {
            foreach (Skin wearer in wearers.Where(wearer => wearer.HasTag(gift.skinTag)))
            {
                wearer.AddSkin(gift.skinTag, save: true);
                _skinsManager.AddAndSaveLastReceivedSkin(gift.skinTag);
            }
        }
        _saveManager.AddBundleIdForReceivedGifts(giverId);
    }

    /// <summary>Gives each skin that was bought to one thing, and at most as many skins as the box can show.</summary>
    private void SaveBoughtSkins(List<Skin> wearers)
    {
        int left = _box!.icons.Length;
        foreach (SkinBoughtInfo bought in _saveManager.BoughtSkins)
        {
            if (left == 0) return;
            if (_skinsManager.data.GetSkinByTag(bought.skinTag) is not { } skin) continue;
            if (!TryToGive(skin.skinTag, wearers)) continue;
            _skinsManager.AddAndSaveLastReceivedSkin(skin.skinTag);
            left--;
        }
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        _roomManager.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        PlayUnboxAnimation();
    }

    private void UnboxingUI_UnboxSkinAnimationComplete() => SaveAllSkins();
}
