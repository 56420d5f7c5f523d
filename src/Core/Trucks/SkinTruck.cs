namespace Framework.Core;

/// <summary>Brings the skin that another app of the family gives.</summary>
public class SkinTruck : StreetTruck
{
    public SkinTruckLoad[] load = [];
    [NotSaved] public SkinData[] ids = [];

    public override StreetTruckLoad[] TruckLoads => load;

    protected override void Start()
    {
        if (ids.Length > 0) base.Start();
        else Destroy(GameObject);
    }

    public override void Unload()
    {
        foreach (SkinData skin in ids.Take(MOST_SKINS))
        {
            foreach (SkinTruckLoad gift in load.Where(each => each.gameId == skin.gameBundleID))
                gift.box.OrNone()?.DropBoxFromTruck(
                    new SkinTruckBoxInfo(gift.gameId, gift.room.Name, null, gift.icons, gift.type));
        }
        LeaveSoon();
    }
}
