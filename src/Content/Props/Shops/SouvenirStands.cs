using static Content.Pictures.Pool;

namespace Content.Shops;

/// <summary>A table of souvenirs, and a shelf of more on the wall above it.</summary>
public static class SouvenirStands
{
    public static (Surface Table, Surface Shelf) AddSouvenirStand(this Stage room, float x, float y, float shelfY)
    {
        Piece table = room.Stand("Souvenir table", x, y, shadow: 160);
        Piece shelf = room.Thing("Souvenir shelf", x, shelfY);
        table.Put(SouvenirTable).Answers(Sounds.Tap.Wood);
        shelf.Put(SouvenirShelf).Answers(Sounds.Tap.Wood);
        return (table.Shelf(-140, 140, -116), shelf.Shelf(-120, 120, -8));
    }
}
