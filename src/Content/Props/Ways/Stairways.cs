namespace Content.Ways;

/// <summary>Stairs from one floor of a house to another. An arrow at their head leads on.</summary>
public static class Stairways
{
    private const float DEPTH = 84, LIP = 16, WIDTH = 130; // pixels below the ground line; of the steps
    private const float ARROW_UP = 374, ARROW_DOWN = 410;  // above it: clear of the frame that stands before those that lead down

    /// <summary>A doorway with stairs that lead up.</summary>
    public static Doorway Up(PlaceDefinition to, float x, Picture back, Picture front) =>
        new(to, x, Board.FLOOR_LINE, stairs => stairs.Layers(back, front)) { ArrowHeight = ARROW_UP, ArrowTurn = -90 };

    /// <summary>A doorway for <see cref="AddStairsDown"/>.</summary>
    public static Doorway Down(PlaceDefinition to, float x) =>
        new(to, x, Board.FLOOR_LINE, steps => steps.TouchArea(0, DEPTH / 2, WIDTH, DEPTH))
        {
            ArrowHeight = ARROW_DOWN,
            ArrowTurn = 90,
        };

    /// <summary>Adds stairs that lead down through the floor, with room for somebody on them.</summary>
    public static void AddStairsDown(this Stage room, string name, float x, Picture back, Picture front)
    {
        Piece stairs = room.Stand(name, x, Board.FLOOR_LINE + DEPTH + LIP, shadow: Board.Pixels(front.DrawnArea.Width / 2) + 6);
        Piece opening = stairs.Thing("Opening", 0, -DEPTH - LIP).Layers(back, front);
        opening.Footing(0, 40); // before the frame, which is narrower than much hair
    }
}
