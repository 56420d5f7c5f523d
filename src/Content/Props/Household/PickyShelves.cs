using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>Shelves that don't take everything.</summary>
public static class PickyShelves
{
    /// <summary>Adds a shelf that carries three things, by the middle of its front edge. The fourth slides off.</summary>
    public static Surface AddShelfForThree(this Stage room, float x, float y)
    {
        Piece shelf = room.Thing("Shelf for three", x, y).Layers(ShelfForThree).Answers(Sounds.Tap.Wood);
        Surface top = shelf.Shelf(-140, 140, -6);
        top.Add<MaxItemColliderSuport>();
        return top;
    }

    /// <summary>Adds a short one, onto which things are pushed that stick out at a side. What is too wide falls off.</summary>
    public static Surface AddNarrowShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.Thing("Narrow shelf", x, y);
        shelf.Put(ShelfForThree).Scaled(0.5f, 0.8f);
        shelf.Answers(Sounds.Tap.Wood);
        Surface top = shelf.Shelf(-68, 68, -6);
        top.Add<DraggableFitOnCollider>();
        return top;
    }
}
