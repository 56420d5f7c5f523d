namespace Framework.Custom;

/// <summary>
/// A board of blocks that a touch turns from nought to cross and back. A touch that completes a line of equal blocks is cheered. The game
/// never ends.
/// </summary>
[Saved]
public class TicTacToe : Prop
{
    public TicTacToePiece[] pieces = []; // row by row
    public int rowCount = 3; // there are as many columns
    public FrameworkEvent Match = new(); // a line is complete

    public event Action? OnMatch;

    protected override void Start()
    {
        foreach ((int index, TicTacToePiece piece) in pieces.Index())
        {
            (piece.rowIndex, piece.columnIndex) = BoardLines.PositionOf(index, rowCount);
            piece.OnChanged += CheerCompleteLine;
            WhenGone(() => piece.OnChanged -= CheerCompleteLine);
        }
    }

    public void PiecesMatch()
    {
        Match.Invoke();
        OnMatch?.Invoke();
    }

    private void CheerCompleteLine(TicTacToePiece turned)
    {
        int row = turned.rowIndex;
        int column = turned.columnIndex;
        bool isStraightComplete = BoardLines.Straight(pieces, row, column, rowCount).Any(IsComplete);
        bool isDiagonalComplete = BoardLines.Diagonal(pieces, row, column, rowCount).Any(IsComplete);
        if (isStraightComplete || isDiagonalComplete) PiecesMatch();
    }

    private static bool IsComplete(TicTacToePiece[] line) => line.All(piece => piece.value == line[0].value);
}
