namespace Framework.Core;

/// <summary>Takes the child to the room that a truck's skins are for, unpacks them there and hands them out.</summary>
[NotSaved]
public class SkinsUnboxAnimationHandler(SkinsManager skinsManager, SaveManager saveManager, RoomManager roomManager)
{
    private readonly SkinsManager _skinsManager = skinsManager;
    private readonly SaveManager _saveManager = saveManager;
    private readonly RoomManager _roomManager = roomManager;
    private SkinTruckBoxInfo? _skinTruckBoxInfo;
    private DailyGiftUnbox? unboxingUI;

    /// <summary>A parcel is unpacked in this room.</summary>
    public bool HasDelivery => Delivery is not null;

    /// <summary>What is to be unpacked, while the child is in the room that it is for.</summary>
    private SkinTruckBoxInfo? Delivery =>
        _skinTruckBoxInfo is { unboxTruckSkinID.Length: > 0 } box
        && _roomManager.CurrentRoom is { IsLoaded: true } room && room.Name == box.unboxTruckSkinRoom
            ? box
            : null;

    public void GoToRoomAndCollectSkins(SkinTruckBoxInfo info)
    {
        _skinTruckBoxInfo = info;
        _roomManager.OnRoomLoaded -= RoomManager_OnRoomLoaded;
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

        unboxingUI = parent.AddCentredCopy(delivery.IsGift ? _skinsManager.truckSkinUnbox : _skinsManager.boughtSkinsUnbox);
        unboxingUI.box?.Sprite = delivery.unboxTruckSkinIcon;
        unboxingUI.Fill(delivery.unboxTruckSkinIcons);
        unboxingUI.OnAnimationComplete += UnboxingUI_UnboxSkinAnimationComplete;
    }

    /// <summary>If the room was left meanwhile, nothing counts as delivered and the truck comes again.</summary>
    public void SaveAllSkins()
    {
        if (Delivery is not { } delivery) return;
        List<Skin> wearers = Skin.AllInCurrentRoom();
        if (delivery.IsGift) SaveGiftSkins(wearers, _skinsManager.data.GetSkinDataByGameBundleID(delivery.unboxTruckSkinID));
        else SaveBoughtSkins(wearers);
        _skinsManager.SaveLastReceivedSkins();
        _skinsManager.ActivateAndAnimateNewSkinNotification();
        _skinTruckBoxInfo = null;
    }

    /// <summary>A gift is for all that can wear it.</summary>
    private void SaveGiftSkins(List<Skin> wearers, SkinData[] gifts)
    {
        foreach (SkinData gift in gifts)
        {
            foreach (Skin wearer in wearers.Where(wearer => wearer.HasTag(gift.skinTag)))
            {
                wearer.AddSkin(gift.skinTag, save: true);
                _skinsManager.AddAndSaveLastReceivedSkin(gift.skinTag);
            }
        }
        _saveManager.AddBundleIdForReceivedGifts(_skinTruckBoxInfo!.unboxTruckSkinID);
    }

    /// <summary>A bought skin is for one thing, and a box holds as many as it shows.</summary>
    private void SaveBoughtSkins(List<Skin> wearers)
    {
        int left = unboxingUI!.icons.Length;
        foreach (SkinBoughtInfo bought in _saveManager.BoughtSkins)
        {
            if (left == 0) return;
            if (_skinsManager.data.GetSkinByTag(bought.skinTag) is not { } skin) continue;
            if (!wearers.Exists(wearer => wearer.AddSkin(skin.skinTag, save: true))) continue;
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
