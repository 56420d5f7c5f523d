namespace Content.Shops;

/// <summary>What a shop sells: a till knows it, and the gate at the exit rings until it is paid for.</summary>
public static class Wares
{
    public static readonly Asset<KeyTag> Kind = Tags.DefineKind("Shop goods");

    public static Toy ForSale(this Toy toy)
    {
        PutOnSale(toy.Draggable);
        return toy;
    }

    /// <summary>All that stands on, lies in and hangs from furniture of these names is for sale.</summary>
    public static void Sells(this Stage room, params string[] furniture)
    {
        foreach (Transform piece in room.Transform.Children.Where(piece => furniture.Contains(piece.Name)))
            piece.GetComponentsBelow<Draggable>(includeInactive: true).ForEach(PutOnSale);
    }

    private static void PutOnSale(Draggable thing)
    {
        if (thing.GetComponent<DataHolderKeyTag>() is not null) return;
        thing.GameObject.AddComponent<DataHolderKeyTag>().values = [Kind.Value];
        DataHolderBool paid = thing.GameObject.AddComponent<DataHolderBool>();
        paid.values = [false];
        thing.GetComponent<DraggableEvents>()?.destroyed.WireCall(() => paid.SetValue(false, 0, add: false)); // the next one is another
    }
}
