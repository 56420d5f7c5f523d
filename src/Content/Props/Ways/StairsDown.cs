namespace Content.Ways;

/// <summary>Stairs that lead down through the floor, with room for somebody on them. The way itself is a doorway.</summary>
public static class StairsDown
{
    private const float DEPTH = 84, LIP = 16; // pixels below the ground line

    public static void AddStairsDown(this Stage room, string name, float x, Picture back, Picture front)
    {
        Piece stairs = room.Stand(name, x, Board.FLOOR_LINE + DEPTH + LIP);
        room.Ground.KeepClearBehind(stairs, front.DrawnArea.Width / 2);
        Piece opening = stairs.Thing("Opening", 0, -DEPTH - LIP).Layers(back);
        opening.Footing(0, 40);
        opening.Layers(front);
    }
}
