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
        if (load is not [var parcel] || parcel.box == null) return;
        string room = ids[0].originalRoomName;
        if (!roomManager!.RoomExists(room)) return; // the parcel would lead nowhere

        Sprite?[] skinIcons = [.. ids.Select(skin => skin.previewIcon)];
        parcel.box.DropBoxFromTruck(new SkinTruckBoxInfo(parcel.gameId, room, unboxTruckSkinIcon: null, skinIcons, parcel.type));
    }

    /// <summary>Finds the parcel of the game in which a skin was bought.</summary>
    private BoughtSkinsTruckLoad? FindParcel(SkinData skin) => Array.Find(load, parcel => parcel.gameId == skin.gameBundleID);
}
