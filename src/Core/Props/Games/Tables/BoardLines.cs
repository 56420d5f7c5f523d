namespace Framework.Custom;

/// <summary>Finds the lines of a square board for noughts and crosses. Its cells are in one array, row by row.</summary>
internal static class BoardLines
{
    /// <summary>Returns the row and the column of a cell.</summary>
    /// <param name="index">The index of the cell in the array.</param>
    public static (int Row, int Column) PositionOf(int index, int rowCount) => (index / rowCount, index % rowCount);

    /// <summary>Returns a cell's row, and then its column.</summary>
    public static IEnumerable<T[]> Straight<T>(T[] cells, int row, int column, int rowCount)
    {
        yield return Select(cells, rowCount, cell => cell.Row == row);
        yield return Select(cells, rowCount, cell => cell.Column == column);
    }

    /// <summary>Returns the lines from corner to corner that a cell is on: both for the middle one, none for most others.</summary>
    public static IEnumerable<T[]> Diagonal<T>(T[] cells, int row, int column, int rowCount)
    {
        int lastColumn = rowCount - 1;
        bool isOnFalling = row == column;
        bool isOnRising = row + column == lastColumn;
        if (isOnFalling) yield return Select(cells, rowCount, cell => cell.Row == cell.Column);
        if (isOnRising) yield return Select(cells, rowCount, cell => cell.Row + cell.Column == lastColumn);
    }

    private static T[] Select<T>(T[] cells, int rowCount, Func<(int Row, int Column), bool> isOnLine) =>
        [.. cells.Where((_, index) => isOnLine(PositionOf(index, rowCount)))];
}
