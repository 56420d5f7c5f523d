namespace Framework.Core;

/// <summary>
/// Unpacks the skins that a truck has brought into the street: new looks for the furniture of one room. The child is taken to that room, a
/// box opens over the screen, and the furniture there gets the new looks.
/// </summary>
/// <remarks>
/// A parcel is unpacked in four steps: GoToRoomAndCollectSkins, the room is loaded, PlayUnboxAnimation, and SaveAllSkins once the animation
/// is over. If the child leaves the room before the last step, nothing counts as delivered, and the truck comes again.
/// </remarks>
[NotSaved]
public class SkinsUnboxAnimationHandler(SkinsManager skinsManager, SaveManager saveManager, RoomManager roomManager)
{
    private SkinTruckBoxInfo? _parcel; // null unless one is on its way to its room, or is being unpacked there
    private DailyGiftUnbox? _box; // the one that opened last

    /// <summary>
    /// Whether a parcel is being unpacked in the current room. This is also true if the child left the room before the end, and has come
    /// back.
    /// </summary>
    public bool HasDelivery => Delivery is not null;

    /// <summary>The parcel, or null while the child isn't in its room.</summary>
    private SkinTruckBoxInfo? Delivery
    {
        get
        {
            if (_parcel is not { unboxTruckSkinID.Length: > 0 }) return null;
            if (roomManager.CurrentRoom is not { IsLoaded: true } room) return null;
            return room.Name == _parcel.unboxTruckSkinRoom ? _parcel : null;
        }
    }

    /// <summary>Takes the child to the room of a parcel, which is unpacked there.</summary>
    public void GoToRoomAndCollectSkins(SkinTruckBoxInfo info)
    {
        _parcel = info;
        roomManager.OnRoomLoaded -= RoomManager_OnRoomLoaded; // in case an earlier parcel never got to its room
        roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        roomManager.SaveUnloadAndGoToRoom(info.unboxTruckSkinRoom, RoomManager.DEFAULT_LOCATION);
    }

    /// <summary>Opens the box of the parcel over the screen.</summary>
    public void PlayUnboxAnimation()
    {
        if (Delivery is not { } delivery) return;
        if (skinsManager.truckSkinUnbox == null || skinsManager.boughtSkinsUnbox == null)
        {
            Debug.LogError($"{GetType().FullName}: Please associate a DailyGiftUnbox for the {GetType().Name} "
                + "for the truck skin unboxing animation! Check UICanvas!");
            return;
        }
        if (skinsManager.GetManagerRunner().GetUIParent() is not { } parent) return;

        _box = parent.AddCentredCopy(delivery.IsGift ? skinsManager.truckSkinUnbox : skinsManager.boughtSkinsUnbox);
        _box.box?.Sprite = delivery.unboxTruckSkinIcon;
        _box.Fill(delivery.unboxTruckSkinIcons);
        _box.OnAnimationComplete += SaveAllSkins;
    }

    /// <summary>Gives the skins of the box that <see cref="PlayUnboxAnimation"/> has opened to the furniture in the room.</summary>
    public void SaveAllSkins()
    {
        if (Delivery is not { } delivery) return;
        List<Skin> wearers = Skin.AllInCurrentRoom();
        if (delivery.IsGift) SaveGiftSkins(wearers, delivery.unboxTruckSkinID);
        else SaveBoughtSkins(wearers, mostSkins: _box!.icons.Length);
        skinsManager.SaveLastReceivedSkins();
        skinsManager.ActivateAndAnimateNewSkinNotification();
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

    /// <summary>Gives each skin that comes from another game of the family to everything that can wear it.</summary>
    private void SaveGiftSkins(List<Skin> wearers, string giverId)
    {
        foreach (SkinData gift in skinsManager.data.GetSkinDataByGameBundleID(giverId))
        {
            foreach (Skin wearer in wearers.Where(wearer => wearer.HasTag(gift.skinTag)))
            {
                wearer.AddSkin(gift.skinTag, save: true);
                skinsManager.AddAndSaveLastReceivedSkin(gift.skinTag);
            }
        }
        saveManager.AddBundleIdForReceivedGifts(giverId);
    }

    /// <summary>Gives each skin that was bought to one thing.</summary>
    /// <param name="mostSkins">How many skins the box can show. Any more of them are left for another delivery.</param>
    private void SaveBoughtSkins(List<Skin> wearers, int mostSkins)
    {
        int left = mostSkins;
        foreach (SkinBoughtInfo bought in saveManager.BoughtSkins)
        {
            if (left == 0) return;
            if (skinsManager.data.GetSkinByTag(bought.skinTag) is not { } skin) continue;
            if (!TryToGive(skin.skinTag, wearers)) continue;
            skinsManager.AddAndSaveLastReceivedSkin(skin.skinTag);
            left--;
        }
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        roomManager.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        PlayUnboxAnimation();
    }
}
