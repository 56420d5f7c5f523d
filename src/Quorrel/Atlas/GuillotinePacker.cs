namespace Quorrel;

/// <summary>Which of the free rectangles that fit is taken.</summary>
public enum FreeRectChoiceHeuristic : byte
{
    RectBestAreaFit, RectBestShortSideFit, RectBestLongSideFit, RectWorstAreaFit, RectWorstShortSideFit, RectWorstLongSideFit,
}

/// <summary>Which way the rest of a free rectangle is cut in two.</summary>
public enum GuillotineSplitHeuristic
{
    SplitShorterLeftoverAxis, SplitLongerLeftoverAxis, SplitMinimizeArea, SplitMaximizeArea, SplitShorterAxis, SplitLongerAxis,
}

/// <summary>Finds places for rectangles on a page: each goes into the corner of a free one, whose rest is cut in two.</summary>
public sealed class GuillotinePacker(int width, int height)
{
    public List<IntRect> FreeRectangles { get; } = new(64) { new IntRect(0, 0, width, height) };

    /// <summary>How well a request suits a free rectangle; lower is better.</summary>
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

    /// <summary>Gives the request its place; one of height 0 when nothing fits.</summary>
    public IntRect Insert(int width, int height, FreeRectChoiceHeuristic rectChoice, GuillotineSplitHeuristic splitMethod)
    {
        int index = FindPositionForNewNode(width, height, rectChoice);
        if (index < 0 || height == 0) return default;

        IntRect free = FreeRectangles[index];
        var placed = new IntRect(free.X, free.Y, width, height);
        SplitFreeRectByHeuristic(free, placed, splitMethod);
        FreeRectangles.RemoveAt(index);
        return placed;
    }

    private int FindPositionForNewNode(int width, int height, FreeRectChoiceHeuristic rectChoice)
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

    private void SplitFreeRectByHeuristic(IntRect free, IntRect placed, GuillotineSplitHeuristic method)
    {
        int leftoverWidth = free.Width - placed.Width;
        int leftoverHeight = free.Height - placed.Height;
        SplitFreeRectAlongAxis(free, placed, horizontally: method switch
        {
            GuillotineSplitHeuristic.SplitShorterLeftoverAxis => leftoverWidth <= leftoverHeight,
            GuillotineSplitHeuristic.SplitLongerLeftoverAxis => leftoverWidth > leftoverHeight,
            GuillotineSplitHeuristic.SplitMinimizeArea => placed.Width * leftoverHeight > leftoverWidth * placed.Height,
            GuillotineSplitHeuristic.SplitMaximizeArea => placed.Width * leftoverHeight <= leftoverWidth * placed.Height,
            GuillotineSplitHeuristic.SplitShorterAxis => free.Width <= free.Height,
            GuillotineSplitHeuristic.SplitLongerAxis => free.Width > free.Height,
            _ => true,
        });
    }

    private void SplitFreeRectAlongAxis(IntRect free, IntRect placed, bool horizontally)
    {
        AddFree(free.X, free.Y + placed.Height, horizontally ? free.Width : placed.Width, free.Height - placed.Height);
        AddFree(free.X + placed.Width, free.Y, free.Width - placed.Width, horizontally ? placed.Height : free.Height);
    }

    private void AddFree(int x, int y, int width, int height)
    {
        if (width > 0 && height > 0) FreeRectangles.Add(new IntRect(x, y, width, height));
    }
}
