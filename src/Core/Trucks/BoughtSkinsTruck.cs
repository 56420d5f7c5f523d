namespace Framework.Core;

/// <summary>
/// A truck with new looks (skins) that were bought for the furniture of one room. All are in one parcel, even if they were bought in
/// several games of the family.
/// </summary>
public class BoughtSkinsTruck : StreetTruck
{
    public BoughtSkinsTruckLoad[] load = []; // a parcel for each game; only one is left once the truck is loaded
    [NotSaved] public SkinData[] ids = []; // the skins to deliver

    public override StreetTruckLoad[] TruckLoads => load;

    public override void IntstantiateTruckLoads()
    {
        BoughtSkinsTruckLoad? parcel = ids.Take(MOST_SKINS).Select(FindParcel).FirstOrDefault(found => found is not null);
        load = parcel is null ? [] : [parcel];
        base.IntstantiateTruckLoads();
    }

    public override void Unload()
    {
        LeaveSoon();
        Sprite?[] icons = [.. ids.Select(skin => skin.previewIcon)];
        foreach (SkinData skin in ids.Take(MOST_SKINS))
        {
            if (!roomManager!.RoomExists(skin.originalRoomName)) continue;
            if (FindParcel(skin) is not { } parcel || parcel.box == null) continue;
            parcel.box.DropBoxFromTruck(
                new SkinTruckBoxInfo(parcel.gameId, skin.originalRoomName, unboxTruckSkinIcon: null, icons, parcel.type));
            return;
        }
    }

    /// <summary>Finds the parcel of the game in which a skin was bought.</summary>
    private BoughtSkinsTruckLoad? FindParcel(SkinData skin) => Array.Find(load, parcel => parcel.gameId == skin.gameBundleID);
}
