namespace Quorrel;

/// <summary>
/// Chooses a free rectangle for a new one: that which leaves the least or the most room, as an area or beside one of its sides.
/// </summary>
public enum FreeRectChoiceHeuristic : byte
{
    RectBestAreaFit, RectBestShortSideFit, RectBestLongSideFit, RectWorstAreaFit, RectWorstShortSideFit, RectWorstLongSideFit,
}

/// <summary>Decides whether the rest of a free rectangle is cut in two horizontally or vertically.</summary>
public enum GuillotineSplitHeuristic
{
    SplitShorterLeftoverAxis, SplitLongerLeftoverAxis, SplitMinimizeArea, SplitMaximizeArea, SplitShorterAxis, SplitLongerAxis,
}

/// <summary>
/// Finds places for rectangles on an atlas page, so that none overlap. It keeps a list of free rectangles. A new rectangle is put into the
/// corner of a free one, and what is left of that is cut into two smaller free ones.
/// </summary>
public sealed class GuillotinePacker(int width, int height)
{
    public List<IntRect> FreeRectangles { get; } = new(64) { new IntRect(0, 0, width, height) };

    /// <summary>Returns how well a rectangle of this size suits a free one. The lowest score wins.</summary>
    public static int ScoreByHeuristic(int width, int height, IntRect free, FreeRectChoiceHeuristic choice) => choice switch
    {
        FreeRectChoiceHeuristic.RectBestAreaFit => ScoreBestAreaFit(width, height, free),
        FreeRectChoiceHeuristic.RectBestShortSideFit => ScoreBestShortSideFit(width, height, free),
        FreeRectChoiceHeuristic.RectBestLongSideFit => ScoreBestLongSideFit(width, height, free),
        FreeRectChoiceHeuristic.RectWorstAreaFit => ScoreWorstAreaFit(width, height, free),
        FreeRectChoiceHeuristic.RectWorstShortSideFit => ScoreWorstShortSideFit(width, height, free),
        FreeRectChoiceHeuristic.RectWorstLongSideFit => ScoreWorstLongSideFit(width, height, free),
        _ => int.MaxValue,
    };

    public static int ScoreBestAreaFit(int width, int height, IntRect free) => free.Width * free.Height - width * height;

    public static int ScoreBestShortSideFit(int width, int height, IntRect free) =>
        Math.Min(Math.Abs(free.Width - width), Math.Abs(free.Height - height));

    public static int ScoreBestLongSideFit(int width, int height, IntRect free) =>
        Math.Max(Math.Abs(free.Width - width), Math.Abs(free.Height - height));

    public static int ScoreWorstAreaFit(int width, int height, IntRect free) => -ScoreBestAreaFit(width, height, free);

    public static int ScoreWorstShortSideFit(int width, int height, IntRect free) => -ScoreBestShortSideFit(width, height, free);

    public static int ScoreWorstLongSideFit(int width, int height, IntRect free) => -ScoreBestLongSideFit(width, height, free);

    /// <summary>Finds a place for a rectangle of this size. The place has a height of 0 if there is none.</summary>
    public IntRect Insert(int width, int height, FreeRectChoiceHeuristic rectChoice, GuillotineSplitHeuristic splitMethod)
    {
        int index = FindFreeRectangle(width, height, rectChoice);
        if (index < 0 || height == 0) return default;

        IntRect free = FreeRectangles[index];
        var placed = new IntRect(free.X, free.Y, width, height);
        SplitFreeRectangle(free, placed, splitMethod);
        FreeRectangles.RemoveAt(index);
        return placed;
    }

    private int FindFreeRectangle(int width, int height, FreeRectChoiceHeuristic rectChoice)
    {
        int bestIndex = -1;
        int bestScore = int.MaxValue;
        for (int i = 0; i < FreeRectangles.Count; i++)
        {
            IntRect free = FreeRectangles[i];
            if (free.Width == width && free.Height == height) return i;
            if (free.Width < width || free.Height < height) continue;

            int score = ScoreByHeuristic(width, height, free, rectChoice);
            if (score < bestScore)
            {
                bestIndex = i;
                bestScore = score;
            }
        }
        return bestIndex;
    }

    private void SplitFreeRectangle(IntRect free, IntRect placed, GuillotineSplitHeuristic method)
    {
        int leftoverWidth = free.Width - placed.Width;
        int leftoverHeight = free.Height - placed.Height;
        bool isCutHorizontally = method switch
        {
            GuillotineSplitHeuristic.SplitShorterLeftoverAxis => leftoverWidth <= leftoverHeight,
            GuillotineSplitHeuristic.SplitLongerLeftoverAxis => leftoverWidth > leftoverHeight,
            GuillotineSplitHeuristic.SplitMinimizeArea => placed.Width * leftoverHeight > leftoverWidth * placed.Height,
            GuillotineSplitHeuristic.SplitMaximizeArea => placed.Width * leftoverHeight <= leftoverWidth * placed.Height,
            GuillotineSplitHeuristic.SplitShorterAxis => free.Width <= free.Height,
            GuillotineSplitHeuristic.SplitLongerAxis => free.Width > free.Height,
            _ => true,
        };

        // The corner beyond both sides of the placed rectangle goes to one of the two parts.
        int widthAbove = isCutHorizontally ? free.Width : placed.Width;
        int heightBeside = isCutHorizontally ? placed.Height : free.Height;
        AddFree(free.X, free.Y + placed.Height, widthAbove, leftoverHeight);
        AddFree(free.X + placed.Width, free.Y, leftoverWidth, heightBeside);
    }

    private void AddFree(int x, int y, int width, int height)
    {
        if (width > 0 && height > 0) FreeRectangles.Add(new IntRect(x, y, width, height));
    }
}
