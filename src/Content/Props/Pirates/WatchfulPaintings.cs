using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>
/// Three portraits whose eyes follow whatever a finger carries past. When nothing moves, they keep looking where the last thing was.
/// </summary>
public static class WatchfulPaintings
{
    private const float PAINTING_SPACING = 186; // pixels
    private const float PAINTING_SCALE = 0.86f;
    private const float PEOPLE_EYES_Y = 13; // pixels below the middle of the painting
    private const float CAT_EYES_Y = 5; // pixels below the middle of the painting

    // The room before the paintings is divided into zones. The eyes look at the zone that a carried thing has entered.
    private const int ZONES = 5;
    private const float ZONE_WIDTH = 250; // pixels
    private const float ZONE_HEIGHT = 700; // pixels

    // How far the pupils move at most, in pixels.
    private const float MAX_LOOK_ASIDE = 5;
    private const float LOOK_DOWN = 3;

    /// <summary>Adds the portraits in a row. The position is the middle of the one in the middle.</summary>
    public static void AddWatchfulPaintings(this Stage room, float x, float y)
    {
        float leftX = x - PAINTING_SPACING;
        float rightX = x + PAINTING_SPACING;

        // The painting in the middle hangs a little higher than the others.
        (float X, Transform Pupils)[] watchers =
        [
            (leftX, room.AddPainting(PaintingCaptain, PaintingCaptainLids, leftX, y + 4, PEOPLE_EYES_Y)),
            (x, room.AddPainting(PaintingLady, PaintingLadyLids, x, y - 2, PEOPLE_EYES_Y)),
            (rightX, room.AddPainting(PaintingCat, PaintingCatLids, rightX, y + 4, CAT_EYES_Y)),
        ];
        for (int i = 0; i < ZONES; i++)
        {
            float zoneX = x + (i - ZONES / 2) * ZONE_WIDTH;
            Piece area = room.AddGroup("Before the paintings", zoneX, Board.HEIGHT / 2);
            Zone zone = Holder.AddZone<Zone>(area, Board.Box(0, 0, ZONE_WIDTH, ZONE_HEIGHT));
            foreach ((float watcherX, Transform pupils) in watchers)
            {
                // Where the pupils go is worked out here, once. Later, a thing that enters the zone only moves them there.
                float side = Math.Clamp((zoneX - watcherX) / ZONE_WIDTH, -1, 1); // -1 to the left of the painting, 1 to the right
                Vector2 lookingThere = pupils.LocalXY + Board.Offset(MAX_LOOK_ASIDE * side, LOOK_DOWN);
                zone.draggableEnter.WireSet(() => pupils.LocalXY, lookingThere);
            }
        }
    }

    /// <param name="lids">The shut eyes, which are shown for a moment at a touch.</param>
    /// <param name="eyesY">The height of the eyes, in pixels below the middle of the painting.</param>
    /// <returns>The pupils.</returns>
    private static Transform AddPainting(this Stage room, Picture portrait, Picture lids, float x, float y, float eyesY)
    {
        Piece painting = room.AddGroup("Painting", x, y).Scaled(PAINTING_SCALE).Layers(portrait);
        Piece pupils = painting.Put(PaintingPupils, 0, eyesY);
        painting.Pressed().Swings(degrees: 4).Sounds(Sounds.Ghost.Giggle).ShowsBriefly(painting.Put(lids), seconds: 0.5f);
        return pupils.Transform;
    }
}
