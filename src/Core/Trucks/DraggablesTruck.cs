namespace Framework.Core;

/// <summary>A truck with the toys that the child has ordered in the pretend shop. All of them are in its first parcel.</summary>
public class DraggablesTruck : StreetTruck
{
    public DraggablesTruckLoad[] load = [];

    public override StreetTruckLoad[] TruckLoads => load;

    /// <summary>
    /// Lets the next truck bring a toy. This is called on the template of the truck. A toy that several loads can bring comes once for
    /// each.
    /// </summary>
    /// <param name="gift">The template of the toy.</param>
    public void AddGiftToDeliver(GameObject gift)
    {
        streetTrucksManager = streetTrucksManager.OrNone() ?? ManagerRunner.Find<StreetTrucksManager>();
        foreach (GameObject toy in load.SelectMany(parcel => parcel.gameObjects))
        {
            if (DraggablesTruckLoad.TagOf(toy) == DraggablesTruckLoad.TagOf(gift)) streetTrucksManager?.AddItemToDeliverList(gift);
        }
    }

    /// <summary>Puts the parcels on the truck. The first one gets all toys, because the list of waiting toys is empty after that.</summary>
    public override void IntstantiateTruckLoads()
    {
        base.IntstantiateTruckLoads();
        foreach (DraggablesTruckLoad parcel in load)
        {
            if (parcel.box is not DraggablesTruckBox box) continue;
            List<GameObject> waiting = streetTrucksManager!.GetItemsToDeliver();
            Debug.Log($"## Starting draggables truck from {parcel.gameId} Draggables: {waiting.Count}");
            foreach (GameObject toy in waiting) box.AddItemToInstatiateList(toy);
            streetTrucksManager.ResetItemToDeliverList();
        }
    }

    public override void Unload()
    {
        foreach (DraggablesTruckLoad parcel in load.Where(parcel => parcel.type == StreetTruckLoad.LoadType.Unlocked))
            parcel.box.OrNone()?.DropBoxFromTruck(new DraggablesTruckBoxInfo(parcel.gameId, parcel.type));
        LeaveSoon();
    }
}
