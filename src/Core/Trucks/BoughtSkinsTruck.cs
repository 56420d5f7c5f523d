namespace Framework.Core;

/// <summary>
/// A truck with new looks (skins) that were bought for the furniture of one room. All are in one parcel, even if they were bought in
/// several games of the family. It is the parcel of the first skin whose game has one.
/// </summary>
public class BoughtSkinsTruck : StreetTruck
{
    public BoughtSkinsTruckLoad[] load = []; // first a parcel for each game; after IntstantiateTruckLoads, only the one that is delivered
    [NotSaved] public SkinData[] ids = []; // the skins to deliver, all for the same room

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
        Sprite?[] skinIcons = [.. ids.Select(skin => skin.previewIcon)];
        foreach (SkinData skin in ids.Take(MOST_SKINS))
        {
            if (!roomManager!.RoomExists(skin.originalRoomName)) continue;
            if (FindParcel(skin) is not { } parcel || parcel.box == null) continue;
            var info = new SkinTruckBoxInfo(parcel.gameId, skin.originalRoomName, unboxTruckSkinIcon: null, skinIcons, parcel.type);
            parcel.box.DropBoxFromTruck(info);
            return; // the parcel has all skins in it
        }
    }

    /// <summary>Finds the parcel of the game in which a skin was bought.</summary>
    private BoughtSkinsTruckLoad? FindParcel(SkinData skin) => Array.Find(load, parcel => parcel.gameId == skin.gameBundleID);
}
