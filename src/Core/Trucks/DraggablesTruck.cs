namespace Framework.Core;

/// <summary>Brings the things that were bought in the pretend shop, all in its first box.</summary>
public class DraggablesTruck : StreetTruck
{
    public DraggablesTruckLoad[] load = [];

    public override StreetTruckLoad[] TruckLoads => load;

    /// <summary>Asked of the template: lists the item for the next truck, once for each place it has in the loads.</summary>
    public void AddGiftToDeliver(GameObject gift)
    {
        streetTrucksManager = streetTrucksManager.OrNone() ?? ManagerRunner.Find<StreetTrucksManager>();
        foreach (GameObject item in load.SelectMany(each => each.gameObjects))
        {
            if (DraggablesTruckLoad.TagOf(item) == DraggablesTruckLoad.TagOf(gift))
                streetTrucksManager?.AddItemToDeliverList(gift);
        }
    }

    public override void IntstantiateTruckLoads()
    {
        base.IntstantiateTruckLoads();
        foreach (DraggablesTruckLoad each in load)
        {
            if (each.box is not DraggablesTruckBox box) continue;
            List<GameObject> waiting = streetTrucksManager!.GetItemsToDeliver();
            Debug.Log($"## Starting draggables truck from {each.gameId} Draggables: {waiting.Count}");
            waiting.ForEach(box.AddItemToInstatiateList);
            streetTrucksManager.ResetItemToDeliverList();
        }
    }

    public override void Unload()
    {
        foreach (DraggablesTruckLoad each in load.Where(each => each.type == StreetTruckLoad.LoadType.Unlocked))
            each.box.OrNone()?.DropBoxFromTruck(new DraggablesTruckBoxInfo(each.gameId, each.type));
        LeaveSoon();
    }
}
