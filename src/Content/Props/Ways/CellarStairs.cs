using static Content.Pictures.Doors;

namespace Content.Ways;

/// <summary>Stairs that lead down through the floor, with room for somebody on them.</summary>
public static class CellarStairs
{
    private const float DEPTH = 84, LIP = 16; // pixels below the ground line

    public static void AddCellarStairs(this Stage room, float x)
    {
        Piece stairs = room.Stand("Cellar stairs", x, Board.FLOOR_LINE + DEPTH + LIP);
        room.Ground.KeepClearBehind(stairs, Board.Units(134));
        Piece opening = stairs.Thing("Opening", 0, -DEPTH - LIP).Layers(CellarStairsBack);
        opening.Footing(0, 40);
        opening.Layers(CellarStairsFront);
    }
}
