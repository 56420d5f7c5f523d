namespace Content.Art;

/// <summary>
/// The unfinished drawing on the blackboard, which a child can finish: a sun, a house, a flower that lacks petals, and a cat that lacks
/// half of its face. Positions are pixels from the board's upper left corner.
/// </summary>
internal static class ChalkSketches
{
    private const int WHITE = 0xffffff;
    private const int YELLOW = 0xffe07a;
    private const int PINK = 0xff9fb8;
    private const int BLUE = 0x86c6f4;
    private const int GREEN = 0x97dba0;

    private const int POINTS_OF_ARC = 13;
    private const float CORNER_OVERLAP = 2; // pixels

    public static IEnumerable<(int Color, Vector2[] Points)> Lines => [.. Sun(62, 56), .. House, .. Flower, .. Cat];

    private static IEnumerable<(int Color, Vector2[] Points)> House =>
    [
        .. Corners(WHITE, (128, 106), (130, 198), (220, 197), (218, 108)), // walls
        .. Corners(PINK, (112, 112), (172, 58), (234, 114)), // roof
        .. Corners(WHITE, (160, 197), (161, 154), (188, 153), (188, 196)), // door
    ];

    private static IEnumerable<(int Color, Vector2[] Points)> Flower =>
    [
        (GREEN, [new(290, 200), new(286, 176), new(290, 152), new(288, 128)]), // stalk
        (GREEN, [new(289, 178), new(304, 166), new(318, 166), new(308, 178), new(291, 182)]), // leaf
        (YELLOW, Arc(288, 108, radius: 10)),
        Petal(angle: 0), Petal(angle: 60), Petal(angle: 120), Petal(angle: 180),
    ];

    private static IEnumerable<(int Color, Vector2[] Points)> Cat =>
    [
        (BLUE, Arc(396, 142, radius: 42, from: 130, to: 330)), // head
        .. Corners(BLUE, (369, 110), (362, 78), (388, 99)), // ears
        .. Corners(BLUE, (404, 99), (426, 78), (428, 100)),
        (BLUE, Arc(381, 136, radius: 5)), // eye
        (WHITE, [new(368, 154), new(336, 148)]), // whiskers
        (WHITE, [new(368, 163), new(338, 169)]),
    ];

    private static IEnumerable<(int Color, Vector2[] Points)> Sun(float x, float y)
    {
        yield return (YELLOW, Arc(x, y, radius: 20));
        for (int angle = 0; angle < 360; angle += 45)
            yield return (YELLOW, [PointOnCircle(x, y, radius: 29, angle), PointOnCircle(x, y, radius: 41, angle)]);
    }

    private static (int Color, Vector2[] Points) Petal(float angle)
    {
        Vector2 middle = PointOnCircle(288, 108, radius: 21, angle);
        return (PINK, Arc(middle.X, middle.Y, radius: 10));
    }

    /// <summary>
    /// Makes a straight line from each corner to the next. A line that began exactly where the last one ended would be drawn as a curve. So
    /// each begins a little before its corner.
    /// </summary>
    private static IEnumerable<(int Color, Vector2[] Points)> Corners(int color, params (float X, float Y)[] corners)
    {
        for (int i = 1; i < corners.Length; i++)
        {
            var start = new Vector2(corners[i - 1].X, corners[i - 1].Y);
            var end = new Vector2(corners[i].X, corners[i].Y);
            Vector2 direction = Vector2.Normalize(end - start);
            yield return (color, [start - direction * CORNER_OVERLAP, end]);
        }
    }

    /// <param name="from">Degrees, counter-clockwise from the right.</param>
    private static Vector2[] Arc(float x, float y, float radius, int from = 0, int to = 360)
    {
        var points = new Vector2[POINTS_OF_ARC];
        for (int i = 0; i < points.Length; i++)
        {
            float angle = from + (to - from) * i / (POINTS_OF_ARC - 1f);
            points[i] = PointOnCircle(x, y, radius, angle);
        }
        return points;
    }

    /// <param name="angle">Degrees, counter-clockwise from the right.</param>
    private static Vector2 PointOnCircle(float x, float y, float radius, float angle)
    {
        float radians = float.DegreesToRadians(angle);
        return new Vector2(x + radius * MathF.Cos(radians), y - radius * MathF.Sin(radians));
    }
}
