using static Content.Games.PoolRun;

namespace Content.Games;

/// <summary>
/// Tells where things on a pool table are on the screen. <see cref="PoolRun"/> sees the table from above, and the child sees it from the
/// front.
/// </summary>
/// <remarks>Positions on the screen are pixels from the foot of the table.</remarks>
internal static class PoolScreen
{
    /// <summary>Where the pockets are on the screen, in the order of <see cref="Fall.Pocket"/>.</summary>
    public static readonly Vector2[] Pockets =
        [new(-173, -248), new(173, -248), new(0, -252), new(-193, -117), new(193, -117), new(0, -113)];

    /// <summary>Turns a position on the table seen from above into one on the screen, where the far edge of the table is shorter.</summary>
    public static Vector2 PositionOf(Vector2 onTable)
    {
        const float FAR_Y = -228;
        const float NEAR_Y = -136;
        const float FAR_HALF_WIDTH = 158;
        const float NEAR_HALF_WIDTH = 174;

        float nearness = onTable.Y / HEIGHT; // 0 at the far edge, 1 at the near one
        float side = onTable.X / WIDTH * 2 - 1; // -1 at the left edge, 1 at the right one
        return new Vector2(side * float.Lerp(FAR_HALF_WIDTH, NEAR_HALF_WIDTH, nearness), float.Lerp(FAR_Y, NEAR_Y, nearness));
    }

    /// <summary>Returns the sorting order of a ball at a position on the table: nearer balls are drawn in front.</summary>
    public static int OrderOf(Vector2 onTable) => Math.Max((int)(onTable.Y / BALL_RADIUS), 0);
}
