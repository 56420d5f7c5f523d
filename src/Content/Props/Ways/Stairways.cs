namespace Content.Ways;

/// <summary>Doorways with stairs from one floor of a house to another. An arrow at their head leads on.</summary>
public static class Stairways
{
    private const float DEPTH = 100; // pixels from the ground line to the lip of those that lead down
    // Above it: clear of the frame that stands before those that lead down.
    private const float ARROW_UP = 374;
    private const float ARROW_DOWN = 410;

    public static Doorway Up(PlaceDefinition to, float x, Picture back, Picture front) =>
        new(to, x, Board.FLOOR_Y, stairs => stairs.Layers(back, front)) { ArrowHeight = ARROW_UP, ArrowTurn = -90 };

    /// <summary>They lead down through the floor.</summary>
    public static Doorway Down(PlaceDefinition to, float x, Picture back, Picture front) =>
        new(to, x, Board.FLOOR_Y + DEPTH, stairs => stairs.Layers(back, front))
        {
            Raised = DEPTH,
            Shadow = Board.Pixels(front.DrawnArea.Width / 2) + 6,
            ArrowHeight = DEPTH + ARROW_DOWN,
            ArrowTurn = 90,
        };
}
