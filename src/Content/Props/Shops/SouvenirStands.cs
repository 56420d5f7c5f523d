using static Content.Pictures.Pool;

namespace Content.Shops;

/// <summary>A table for souvenirs, and a shelf for more of them on the wall above it.</summary>
public static class SouvenirStands
{
    /// <param name="shelfY">The height of the shelf on the wall.</param>
    /// <returns>The tops of the table and the shelf, on which a place puts its souvenirs.</returns>
    public static (Surface Table, Surface Shelf) AddSouvenirStand(this Stage room, float x, float y, float shelfY)
    {
        Piece table = room.Stand("Souvenir table", x, y, shadow: 160);
        Piece shelf = room.Thing("Souvenir shelf", x, shelfY);
        table.Put(SouvenirTable).Answers(Sounds.Tap.Wood);
        shelf.Put(SouvenirShelf).Answers(Sounds.Tap.Wood);
        return (table.Shelf(-140, 140, -116), shelf.Shelf(-120, 120, -8));
    }
}
