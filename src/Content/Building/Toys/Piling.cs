namespace Content;

/// <summary>Lets toys such as plates lie on each other in piles.</summary>
public static class Piling
{
    private static readonly Color _topOfPile = new(0.65f, 1, 0.65f, 1);

    /// <summary>Lets the toy lie on a pile of its kind. The top of a pile glows green while the toy is held over it.</summary>
    /// <param name="layerHeight">Pixels from one toy of a pile to the next.</param>
    /// <param name="limit">How many toys a pile has at most.</param>
    public static Toy Piles(this Toy toy, KeyTag kind, float layerHeight, int limit = DraggableStackableBase.UNLIMITED)
    {
        toy.OfKind(kind).Root.Add<Zone>();
        DraggableStackable pile = toy.Root.Add<DraggableStackable>();
        pile.KeyTag = kind;
        pile.stackHeightOffset = Board.Units(layerHeight);
        pile.stackLimit = limit;
        pile.addTint = true;
        pile.stackTopColor = _topOfPile;
        pile.stackingSound = Sounds.Handling.Stack;
        pile.stack = toy.Look.AddGroup("Stack").GameObject; // in front of the toy's pictures
        return toy;
    }

    /// <summary>Adds a pile of toys, each of which was made to <see cref="Piles">pile</see>.</summary>
    /// <param name="make">Makes the toy at this index, from the bottom up.</param>
    /// <returns>The lowest toy.</returns>
    public static Toy AddPile(this ToyHolder holder, int count, Func<int, Toy> make, float x = 0, float y = 0)
    {
        var pile = new List<Toy>();
        for (int i = 0; i < count; i++)
        {
            Toy toy = make(i);
            if (i > 0) toy.Shadowless();
            pile.Add(holder.AddToy(toy, x, y));
        }
        DraggableStackable lowest = pile[0].GameObject.GetRequiredComponent<DraggableStackable>();
        lowest.editorStack = [.. pile.Select(toy => toy.GameObject.GetRequiredComponent<DraggableStackable>())];
        return pile[0];
    }
}
