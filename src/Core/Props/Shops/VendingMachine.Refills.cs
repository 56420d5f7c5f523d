namespace Framework.Custom;

// Puts a new snack into the place of each one that was bought. This happens after a while, or at once when the room is saved, because
// planned refills are not saved.
public partial class VendingMachine
{
    private const float REFILL_DELAY = 10; // seconds

    private readonly List<VendingMachineInstantiatedItems> _plannedRefills = [];

    /// <param name="row">The index of the row.</param>
    /// <param name="position">Where the new snack will stand, in the world.</param>
    private void PlanRefill(int row, Vector2 position)
    {
        VendingMachineInstantiatedItems refill = new() { machineIndex = row, defaultPosition = position };
        _plannedRefills.Add(refill);
        StartRoutine(IE_RefillLater(refill));
    }

    private IEnumerator IE_RefillLater(VendingMachineInstantiatedItems refill)
    {
        yield return Wait.Seconds(REFILL_DELAY);
        bool isStillPlanned = _plannedRefills.Contains(refill); // a save may have made it earlier
        if (isStillPlanned) MakeRefill(refill);
    }

    /// <summary>Makes all planned refills at once, before a save.</summary>
    private void MakeRefills()
    {
        foreach (VendingMachineInstantiatedItems refill in _plannedRefills.ToArray())
        {
            Debug.Log("Before instantiate ");
            MakeRefill(refill);
            Debug.Log("After instantiate ");
        }
    }

    private void MakeRefill(VendingMachineInstantiatedItems refill)
    {
        Debug.Log("In instantiate ");
        MachineItems row = machineItems[refill.machineIndex];
        Vector3 position = refill.defaultPosition.WithZ(0);
        Transform snack = Clone(row.itemPrefab, position, Quaternion.Identity, row.socket.Transform).Transform;
        row.items.Insert(FindIndexInRow(row, refill.defaultPosition), snack);
        row.socket.TryToReceive(snack.GameObject, null, null, ReceivingSetting.DisableTweens);
        row.socket.DisableAllElements(); // fingers can't take snacks out of the machine
        snack.Position = position; // the socket has moved the snack to its middle, away from its place in the row
        _plannedRefills.Remove(refill);
    }

    /// <summary>Finds the index of a new snack in a row. The list begins with the snack that is nearest to the front.</summary>
    private int FindIndexInRow(MachineItems row, Vector2 position)
    {
        int nextBehind = row.items.FindIndex(snack => DistanceToFront(snack.PositionXY) > DistanceToFront(position));
        return nextBehind < 0 ? row.items.Count : nextBehind;
    }

    private float DistanceToFront(Vector2 position) => MathF.Abs(itemFallEndPosition.X - position.X);
}

/// <summary>A new snack that a <see cref="VendingMachine"/> is going to get.</summary>
public class VendingMachineInstantiatedItems
{
    public int machineIndex; // the index of its row
    public Vector2 defaultPosition; // where it will stand, in the world
}
