namespace Framework.Custom;

/// <summary>Makes smooth random paths for ghosts, fish and fairies, which wander about and come home again.</summary>
internal static class WanderingPath
{
    private const int POINTS_TOWARDS_HOME = 2; // the last points; each is in the rectangle between home and the point before it
    private const int SMOOTHINGS = 3; // how often the corners are cut off

    /// <summary>Creates a path that begins and ends at home.</summary>
    /// <param name="freePoints">How many points of the path may lie anywhere in the allowed area.</param>
    /// <param name="minMaxX">The left and the right end of the allowed area, in units of the world.</param>
    /// <param name="minMaxY">The lower and the upper end of the allowed area, in units of the world.</param>
    public static List<Vector2> Generate(Vector2 home, int freePoints, Vector2 minMaxX, Vector2 minMaxY)
    {
        List<Vector2> path = [];
        List<Vector2> spare = [];
        Generate(ref path, ref spare, home, freePoints, minMaxX, minMaxY);
        return path;
    }

    /// <summary>
    /// Writes a path that begins and ends at home into a list that exists already. This is for whatever gets new paths all the time, since
    /// it allocates no memory.
    /// </summary>
    /// <param name="path">Afterwards, this is the list with the new path. It may have changed places with the spare one.</param>
    /// <param name="spare">A second list, which is needed while the path is made.</param>
    /// <inheritdoc cref="Generate(Vector2, int, Vector2, Vector2)"/>
    public static void Generate(
        ref List<Vector2> path, ref List<Vector2> spare, Vector2 home, int freePoints, Vector2 minMaxX, Vector2 minMaxY)
    {
        var lowerLeft = new Vector2(minMaxX.X, minMaxY.X);
        var upperRight = new Vector2(minMaxX.Y, minMaxY.Y);
        path.Clear();
        path.Add(home);
        for (int i = 0; i < freePoints; i++) path.Add(DrawPoint(lowerLeft, upperRight));
        for (int i = 0; i < POINTS_TOWARDS_HOME; i++) path.Add(DrawPoint(home, path[^1]));
        path.Add(home);
        for (int i = 0; i < SMOOTHINGS; i++)
        {
            Chaikin(path, spare);
            (path, spare) = (spare, path);
        }
    }

    /// <summary>Smooths a path with Chaikin's algorithm, which cuts off each corner. Both ends stay where they are.</summary>
    /// <param name="cut">The list into which the smoother path is written.</param>
    public static void Chaikin(List<Vector2> points, List<Vector2> cut)
    {
        cut.Clear();
        cut.Add(points[0]);
        for (int i = 0; i < points.Count - 2; i++)
        {
            cut.Add(Vector2.Lerp(points[i], points[i + 1], 0.75f));
            cut.Add(Vector2.Lerp(points[i + 1], points[i + 2], 0.25f));
        }
        cut.Add(points[^1]);
    }

    /// <summary>Draws a random point from the rectangle between two corners.</summary>
    private static Vector2 DrawPoint(Vector2 corner, Vector2 oppositeCorner)
    {
        float x = Chance.Range(corner.X, oppositeCorner.X);
        float y = Chance.Range(corner.Y, oppositeCorner.Y);
        return new Vector2(x, y);
    }
}
