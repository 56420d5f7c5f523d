namespace Framework.Core;

/// <summary>A truck with a gift from another game of the family: new looks (skins) for furniture.</summary>
public class SkinTruck : StreetTruck
{
    public SkinTruckLoad[] load = []; // a parcel for each game that gives something
    [NotSaved] public SkinData[] ids = []; // the skins to deliver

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
            foreach (SkinTruckLoad gift in load.Where(gift => gift.gameId == skin.gameBundleID))
            {
                gift.box.OrNone()?.DropBoxFromTruck(
                    new SkinTruckBoxInfo(gift.gameId, gift.room.Name, unboxTruckSkinIcon: null, gift.icons, gift.type));
            }
        }
        LeaveSoon();
    }
}
