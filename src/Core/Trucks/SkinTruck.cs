namespace Framework.Core;

/// <summary>
/// A truck with a gift from another game of the family: new looks (skins) for furniture. Without skins, the truck removes itself when it
/// starts.
/// </summary>
public class SkinTruck : StreetTruck
{
    public SkinTruckLoad[] load = []; // a parcel for each game that gives something
    [NotSaved] public SkinData[] ids = []; // the skins to deliver; set before the truck starts, and only one in this game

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
            foreach (SkinTruckLoad parcel in load.Where(parcel => parcel.gameId == skin.gameBundleID))
            {
                parcel.box.OrNone()?.DropBoxFromTruck(
                    new SkinTruckBoxInfo(parcel.gameId, parcel.room.Name, unboxTruckSkinIcon: null, parcel.icons, parcel.type));
            }
        }
        LeaveSoon();
    }
}
