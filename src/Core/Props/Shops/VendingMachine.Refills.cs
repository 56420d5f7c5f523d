namespace Framework.Custom;

// What was bought is there again after a while, or at once if the room is saved: no file knows of a snack to come.
public partial class VendingMachine
{
    private const float waitForInstantiate = 10; // seconds

    private readonly List<VendingMachineInstantiatedItems> itemsToInstantiate = [];

    private void PlanRefill()
    {
        VendingMachineInstantiatedItems refill = new()
        {
            machineIndex = machineItemIndex,
            defaultPosition = itemDefaultPosition,
        };
        itemsToInstantiate.Add(refill);
        StartRoutine(IE_RefillLater(refill));
    }

    private IEnumerator IE_RefillLater(VendingMachineInstantiatedItems refill)
    {
        yield return Wait.Seconds(waitForInstantiate);
        if (itemsToInstantiate.Contains(refill)) InstantiateBoughtItem(refill); // a save may have come first
    }

    private void MakeRefills()
    {
        foreach (VendingMachineInstantiatedItems refill in itemsToInstantiate.ToArray())
        {
            Debug.Log("Before instantiate ");
            InstantiateBoughtItem(refill);
            Debug.Log("After instantiate ");
        }
    }

    private void InstantiateBoughtItem(VendingMachineInstantiatedItems refill)
    {
        Debug.Log("In instantiate ");
        MachineItems row = machineItems[refill.machineIndex];
        Vector3 place = refill.defaultPosition.WithZ(0);
        Transform item = Clone(row.itemPrefab, place, Quaternion.Identity, row.socket.Transform).Transform;
        row.items.Insert(PlaceInRow(row, refill.defaultPosition), item);
        row.socket.TryToReceive(item.GameObject, null, null, ReceivingSetting.DisableTweens);
        row.socket.DisableAllElements();
        item.Position = place;
        itemsToInstantiate.Remove(refill);
    }

    // The first to go is the one nearest to the drop: nothing is pushed through another.
    private int PlaceInRow(MachineItems row, Vector2 place)
    {
        int behind = row.items.FindIndex(item => WayToDrop(item.PositionXY) > WayToDrop(place));
        return behind < 0 ? row.items.Count : behind;
    }

    private float WayToDrop(Vector2 place) => MathF.Abs(itemFallEndPosition.X - place.X);
}

/// <summary>A snack that will be there again.</summary>
public class VendingMachineInstantiatedItems
{
    public int machineIndex; // its row
    public Vector2 defaultPosition; // where it stands
}
