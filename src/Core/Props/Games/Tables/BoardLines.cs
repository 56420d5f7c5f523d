namespace Framework.Custom;

/// <summary>Where the cells of a square board lie, and the lines that a move can complete.</summary>
internal static class BoardLines
{
    /// <summary>The row and the column of a cell, counted along the rows.</summary>
    public static (int Row, int Column) PlaceOf(int cell, int rowCount) => (cell / rowCount, cell % rowCount);

    /// <summary>The straight line across and the one down through a cell.</summary>
    public static IEnumerable<T[]> Straight<T>(T[] cells, int row, int column, int rowCount)
    {
        yield return Select(cells, rowCount, place => place.Row == row);
        yield return Select(cells, rowCount, place => place.Column == column);
    }

    /// <summary>None, one or both of the lines from corner to corner: those that the cell lies on.</summary>
    public static IEnumerable<T[]> Diagonal<T>(T[] cells, int row, int column, int rowCount)
    {
        if (row == column) yield return Select(cells, rowCount, place => place.Row == place.Column);
        if (row + column + 1 == rowCount) yield return Select(cells, rowCount, place => place.Row + place.Column + 1 == rowCount);
    }

    private static T[] Select<T>(T[] cells, int rowCount, Func<(int Row, int Column), bool> isOnLine) =>
        [.. cells.Where((_, cell) => isOnLine(PlaceOf(cell, rowCount)))];
}
