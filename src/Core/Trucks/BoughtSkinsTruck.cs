namespace Framework.Core;

/// <summary>Brings the skins that were bought for one room, all in one box.</summary>
public class BoughtSkinsTruck : StreetTruck
{
    public BoughtSkinsTruckLoad[] load = [];
    [NotSaved] public SkinData[] ids = [];

    public override StreetTruckLoad[] TruckLoads => load;

    // One box holds them all, also if they were bought in several apps.
    public override void IntstantiateTruckLoads()
    {
        load = [.. ids.Take(MOST_SKINS).SelectMany(skin => load.Where(each => each.gameId == skin.gameBundleID)).Take(1)];
        base.IntstantiateTruckLoads();
    }

    public override void Unload()
    {
        LeaveSoon();
        Sprite?[] icons = [.. ids.Select(skin => skin.previewIcon)];
        foreach (SkinData skin in ids.Take(MOST_SKINS).Where(skin => roomManager!.RoomExists(skin.originalRoomName)))
        {
            if (Array.Find(load, each => each.gameId == skin.gameBundleID && each.box != null) is not { } bought) continue;
            bought.box!.DropBoxFromTruck(new SkinTruckBoxInfo(bought.gameId, skin.originalRoomName, null, icons, bought.type));
            return;
        }
    }
}
