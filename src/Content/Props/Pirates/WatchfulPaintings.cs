using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>Three portraits whose eyes follow whatever is carried past.</summary>
public static class WatchfulPaintings
{
    // Pixels: from one to the next, and of one part of what they see.
    private const float APART = 186;
    private const float VIEW = 250;
    private const float SIZE = 0.86f; // as they are drawn
    private const float SIDEWAYS = 5;
    private const float DOWN = 3;
    private const int PARTS = 5;

    /// <summary>Adds them by the middle one's middle.</summary>
    public static void AddWatchfulPaintings(this Stage room, float x, float y)
    {
        (float Middle, Transform Eyes)[] watchers =
        [
            (x - APART, room.AddPainting(PaintingCaptain, PaintingCaptainLids, x - APART, y + 4, eyes: 13)),
            (x, room.AddPainting(PaintingLady, PaintingLadyLids, x, y - 2, eyes: 13)),
            (x + APART, room.AddPainting(PaintingCat, PaintingCatLids, x + APART, y + 4, eyes: 5)),
        ];
        for (int part = 0; part < PARTS; part++)
        {
            float middle = x + (part - PARTS / 2) * VIEW;
            Zone seen = Holder.AddZone<Zone>(room.Thing("Before the paintings", middle, Board.HEIGHT / 2), Board.Box(0, 0, VIEW, 700));
            foreach ((float watcher, Transform eyes) in watchers)
            {
                float side = Math.Clamp((middle - watcher) / VIEW, -1, 1);
                Vector2 look = eyes.LocalXY + Board.Offset(SIDEWAYS * side, DOWN);
                seen.draggableEnter.WireSet(() => eyes.LocalXY, look);
            }
        }
    }

    private static Transform AddPainting(this Stage room, Picture portrait, Picture lids, float x, float y, float eyes)
    {
        Piece painting = room.Thing("Painting", x, y).Scaled(SIZE).Layers(portrait);
        Piece pupils = painting.Put(PaintingPupils, 0, eyes);
        painting.Pressed().Swings(degrees: 4).Sounds(Sounds.Ghost.Giggle).Flashes(painting.Put(lids), 0.5f);
        return pupils.Transform;
    }
}
