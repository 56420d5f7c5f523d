namespace Content.Ways;

/// <summary>Doorways with stairs between two floors of a house. The arrow above them leads to the other floor.</summary>
public static class Stairways
{
    private const float STAIRWELL_DEPTH = 100; // pixels from the floor line to the front edge of stairs that lead down

    // Pixels from the floor line to the arrow.
    private const float ARROW_HEIGHT_UP = 374;
    private const float ARROW_HEIGHT_DOWN = 410; // above the frame that stands in front of the stairs

    /// <summary>Makes a doorway with stairs that lead up.</summary>
    public static Doorway Up(PlaceDefinition to, float x, Picture back, Picture front) =>
        new(to, x, Board.FLOOR_Y, stairs => stairs.Layers(back, front)) { ArrowHeight = ARROW_HEIGHT_UP, ArrowTurn = -90 };

    /// <summary>Makes a doorway with stairs that lead down through an opening in the floor.</summary>
    public static Doorway Down(PlaceDefinition to, float x, Picture back, Picture front) =>
        new(to, x, Board.FLOOR_Y + STAIRWELL_DEPTH, stairs => stairs.Layers(back, front))
        {
            LookHeight = STAIRWELL_DEPTH,
            ShadowRadius = Board.Pixels(front.DrawnArea.Width / 2) + 6,
            ArrowHeight = STAIRWELL_DEPTH + ARROW_HEIGHT_DOWN,
            ArrowTurn = 90,
        };
}
