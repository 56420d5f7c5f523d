namespace Framework.Core;

/// <summary>A truck with the toys that the child has ordered in the pretend shop. All of them are in its first parcel.</summary>
public class DraggablesTruck : StreetTruck
{
    public DraggablesTruckLoad[] load = []; // the parcels; in this game there is only one

    public override StreetTruckLoad[] TruckLoads => load;

    /// <summary>
    /// Lets the next truck bring a toy, once for each parcel that can contain it. Call this on the template of the truck, because the next
    /// truck doesn't exist yet.
    /// </summary>
    /// <param name="ordered">The template of the toy.</param>
    public void AddGiftToDeliver(GameObject ordered)
    {
        streetTrucksManager = streetTrucksManager.OrNone() ?? ManagerRunner.Find<StreetTrucksManager>();
        foreach (GameObject toy in load.SelectMany(parcel => parcel.gameObjects))
        {
            if (DraggablesTruckLoad.TagOf(toy) == DraggablesTruckLoad.TagOf(ordered)) streetTrucksManager?.AddItemToDeliverList(ordered);
        }
    }

    /// <summary>Puts the parcels on the truck, and all waiting toys into the first one.</summary>
    public override void IntstantiateTruckLoads()
    {
        base.IntstantiateTruckLoads();
        if (Array.Find(load, parcel => parcel.box is DraggablesTruckBox) is not { } first) return;

        var box = (DraggablesTruckBox)first.box!;
        List<GameObject> waitingToys = streetTrucksManager!.GetItemsToDeliver();
        Debug.Log($"## Starting draggables truck from {first.gameId} Draggables: {waitingToys.Count}");
        foreach (GameObject toy in waitingToys) box.AddItemToInstatiateList(toy);
        streetTrucksManager.ResetItemToDeliverList();
    }

    public override void Unload()
    {
        foreach (DraggablesTruckLoad parcel in load.Where(parcel => parcel.type == StreetTruckLoad.LoadType.Unlocked))
            parcel.box.OrNone()?.DropBoxFromTruck(new DraggablesTruckBoxInfo(parcel.gameId, parcel.type));
        LeaveSoon();
    }
}
