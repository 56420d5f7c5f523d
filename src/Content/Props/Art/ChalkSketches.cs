namespace Content.Art;

/// <summary>What the teacher has begun on the blackboard: the flower lacks petals, and the cat half of its face.</summary>
internal static class ChalkSketches
{
    private const int WHITE = 0xffffff;
    private const int YELLOW = 0xffe07a;
    private const int PINK = 0xff9fb8;
    private const int BLUE = 0x86c6f4;
    private const int GREEN = 0x97dba0;

    /// <summary>In pixels from the board's upper left corner.</summary>
    public static IEnumerable<(int Color, Vector2[] Line)> Begun =>
    [
        .. Sun(62, 56),
        .. Corners(WHITE, (128, 106), (130, 198), (220, 197), (218, 108)),
        .. Corners(PINK, (112, 112), (172, 58), (234, 114)),
        .. Corners(WHITE, (160, 197), (161, 154), (188, 153), (188, 196)),
        (GREEN, [new(290, 200), new(286, 176), new(290, 152), new(288, 128)]),
        (GREEN, [new(289, 178), new(304, 166), new(318, 166), new(308, 178), new(291, 182)]),
        (YELLOW, Arc(288, 108, 10)),
        .. new[] { 0, 60, 120, 180 }.Select(turn => (PINK, Arc(288 + 21 * Cos(turn), 108 - 21 * Sin(turn), 10))),
        (BLUE, Arc(396, 142, 42, from: 130, to: 330)),
        .. Corners(BLUE, (369, 110), (362, 78), (388, 99)),
        .. Corners(BLUE, (404, 99), (426, 78), (428, 100)),
        (BLUE, Arc(381, 136, 5)),
        (WHITE, [new(368, 154), new(336, 148)]),
        (WHITE, [new(368, 163), new(338, 169)]),
    ];

    private static IEnumerable<(int Color, Vector2[] Line)> Sun(float x, float y)
    {
        yield return (YELLOW, Arc(x, y, 20));
        for (int turn = 0; turn < 360; turn += 45)
            yield return (YELLOW, [new(x + 29 * Cos(turn), y - 29 * Sin(turn)), new(x + 41 * Cos(turn), y - 41 * Sin(turn))]);
    }

    // A line that went on from the last one would bend: each begins a little before its corner, as by hand.
    private static IEnumerable<(int Color, Vector2[] Line)> Corners(int color, params (float X, float Y)[] corners) =>
        corners.Zip(corners.Skip(1), (from, to) =>
        {
            Vector2 start = new(from.X, from.Y);
            Vector2 end = new(to.X, to.Y);
            return (color, new Vector2[] { start - Vector2.Normalize(end - start) * 2, end });
        });

    private static Vector2[] Arc(float x, float y, float radius, int from = 0, int to = 360) =>
    [
        .. Enumerable.Range(0, 13).Select(i => from + (to - from) * i / 12f)
            .Select(turn => new Vector2(x + radius * Cos(turn), y - radius * Sin(turn))),
    ];

    private static float Cos(float degrees) => MathF.Cos(float.DegreesToRadians(degrees));

    private static float Sin(float degrees) => MathF.Sin(float.DegreesToRadians(degrees));
}
