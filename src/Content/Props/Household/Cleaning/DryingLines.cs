using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A line with coloured pegs, to hang washing on.</summary>
public static class DryingLines
{
    private const int PEGS = 5;
    private const float PEG_EVERY = 104;
    private const float LINE_REACH = 280;
    private const float LINE_SAG = 28;

    /// <returns>Its pegs.</returns>
    public static Holder[] AddDryingLine(this Stage room, float x, float y)
    {
        Piece line = room.Thing("Drying line", x, y).Layers(DryingLine).Answers(Sounds.Tap.Spring);
        return [.. Palette.Rainbow.Take(PEGS).Select((colour, index) => line.AddPeg(index, colour))];
    }

    private static Holder AddPeg(this Piece line, int index, Color colour)
    {
        float x = (index - (PEGS - 1) / 2f) * PEG_EVERY;
        float y = Board.Droop(x, LINE_REACH, LINE_SAG);
        Holder hook = line.Hook(x, y + 12);
        line.Put(Peg, x, y).Tinted(colour);
        return hook;
    }
}
