namespace Content.Shops;

/// <summary>
/// Marks toys as goods of a shop that are not paid for yet. A till takes the payment for such goods (<see cref="CashRegister"/>), and the
/// gate at the shop's exit gives an alarm until then (<see cref="ShopliftingAlarm"/>).
/// </summary>
public static class Wares
{
    /// <summary>The tag of all goods.</summary>
    public static readonly Asset<KeyTag> Kind = Tags.DefineKind("Shop goods");

    /// <summary>Puts a toy on sale.</summary>
    public static Toy ForSale(this Toy toy)
    {
        PutOnSale(toy.Draggable);
        return toy;
    }

    /// <summary>Puts everything on sale that stands on, lies in or hangs from certain furniture.</summary>
    /// <param name="furniture">The names of the furniture.</param>
    public static void Sells(this Stage room, params string[] furniture)
    {
        foreach (Transform piece in room.Transform.Children.Where(piece => furniture.Contains(piece.Name)))
            piece.GetComponentsBelow<Draggable>(includeInactive: true).ForEach(PutOnSale);
    }

    private static void PutOnSale(Draggable thing)
    {
        // A thing with tags is on sale already, or its tags say something else about it. A second list of tags would not be found.
        bool hasTags = thing.GetComponent<DataHolderKeyTag>() is not null;
        if (hasTags) return;
        thing.GameObject.AddComponent<DataHolderKeyTag>().values = [Kind.Value];

        // The till sets this value to true, and the gate at the exit reads it.
        DataHolderBool isPaid = thing.GameObject.AddComponent<DataHolderBool>();
        isPaid.values = [false];

        // A thing that was eaten or binned comes back to the shop as a new one, which has to be paid for again.
        thing.GetComponent<DraggableEvents>()?.destroyed.WireCall(() => isPaid.SetValue(false, index: 0, add: false));
    }
}
