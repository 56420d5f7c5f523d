using static Content.Pictures.Pool;

namespace Content.Shops;

/// <summary>A table for souvenirs, and a shelf for more of them on the wall above it.</summary>
public static class SouvenirStands
{
    /// <param name="shelfY">The height of the shelf on the wall.</param>
    /// <returns>The tops of the table and the shelf, on which a place puts its souvenirs.</returns>
    public static (Surface Table, Surface Shelf) AddSouvenirStand(this Stage room, float x, float y, float shelfY)
    {
        Piece table = room.AddFurniture("Souvenir table", x, y, shadowRadius: 160);
        Piece shelf = room.AddGroup("Souvenir shelf", x, shelfY);
        table.Put(SouvenirTable).WobblesWhenPressed(Sounds.Tap.Wood);
        shelf.Put(SouvenirShelf).WobblesWhenPressed(Sounds.Tap.Wood);
        return (table.AddShelf(left: -140, right: 140, y: -116), shelf.AddShelf(left: -120, right: 120, y: -8));
    }
}
