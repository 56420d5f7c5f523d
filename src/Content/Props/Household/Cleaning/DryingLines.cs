using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A line with coloured pegs, on which a child hangs washing.</summary>
public static class DryingLines
{
    private const int PEG_COUNT = 5;
    private const float PEG_SPACING = 104; // pixels
    private const float LINE_REACH = 280; // pixels from the line's middle to either end
    private const float LINE_SAG = 28; // pixels by which the line hangs down in its middle

    /// <summary>Adds the line. The position is the middle between its two ends.</summary>
    /// <returns>A holder for each peg, from left to right.</returns>
    public static Holder[] AddDryingLine(this Stage room, float x, float y)
    {
        Piece line = room.AddGroup("Drying line", x, y).Layers(DryingLine).WobblesWhenPressed(Sounds.Tap.Spring);
        var pegs = new Holder[PEG_COUNT];
        for (int i = 0; i < PEG_COUNT; i++) pegs[i] = line.AddPeg(i, Palette.Rainbow[i]);
        return pegs;
    }

    private static Holder AddPeg(this Piece line, int index, Color colour)
    {
        float x = (index - (PEG_COUNT - 1) / 2f) * PEG_SPACING;
        float y = Board.SagAt(x, LINE_REACH, LINE_SAG);
        Holder hook = line.AddHook(x, y + 12);
        line.Put(Peg, x, y).Tinted(colour);
        return hook;
    }
}
