using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>Shelves on which only some things stay: only three at a time, or only narrow ones. Everything else slides off.</summary>
public static class PickyShelves
{
    /// <summary>Adds a shelf that carries three things. The position is the middle of its front edge.</summary>
    public static Surface AddShelfForThree(this Stage room, float x, float y)
    {
        Piece shelf = room.AddGroup("Shelf for three", x, y).Layers(ShelfForThree).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = shelf.AddShelf(left: -140, right: 140, y: -6);
        top.Add<MaxItemColliderSuport>();
        return top;
    }

    /// <summary>
    /// Adds a short shelf. A thing that would stick out at a side is pushed onto it, and one that is too wide falls off. The position is
    /// the middle of the shelf's front edge.
    /// </summary>
    public static Surface AddNarrowShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.AddGroup("Narrow shelf", x, y);
        shelf.Put(ShelfForThree).Scaled(0.5f, 0.8f);
        shelf.WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = shelf.AddShelf(left: -68, right: 68, y: -6);
        top.Add<DraggableFitOnCollider>();
        return top;
    }
}
