namespace Framework.Custom;

/// <summary>A board of blocks to turn. Each touch that leaves a line of equal ones is cheered; there is no end of the game.</summary>
[Saved]
public class TicTacToe : Prop
{
    public TicTacToePiece[] pieces = []; // row by row
    public int rowCount = 3; // and as many columns
    public FrameworkEvent Match = new();

    public event Action? OnMatch;

    protected override void Start()
    {
        foreach ((int index, TicTacToePiece piece) in pieces.Index())
        {
            (piece.rowIndex, piece.columnIndex) = BoardLines.PlaceOf(index, rowCount);
            piece.OnChanged += Piece_OnChanged;
            WhenGone(() => piece.OnChanged -= Piece_OnChanged);
        }
    }

    public void PiecesMatch()
    {
        Match.Invoke();
        OnMatch?.Invoke();
    }

    private void Piece_OnChanged(TicTacToePiece turned)
    {
        int row = turned.rowIndex;
        int column = turned.columnIndex;
        if (BoardLines.Straight(pieces, row, column, rowCount).Any(IsComplete) ||
            BoardLines.Diagonal(pieces, row, column, rowCount).Any(IsComplete)) PiecesMatch();
    }

    private static bool IsComplete(TicTacToePiece[] line) => line.All(piece => piece.value == line[0].value);
}
