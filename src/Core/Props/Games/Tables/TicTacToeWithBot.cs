namespace Framework.Custom;

/// <summary>
/// Noughts and crosses against somebody who marks any free cell. He opens the first game of each visit, and the child all others.
/// </summary>
[Saved]
public class TicTacToeWithBot : Prop
{
    public const float ClearDelay = 1; // seconds after the end of a game

    private const int LONG_DIAGONAL = 3;

    public TicTacToeWithBotPiece[] pieces = []; // row by row
    public int rowCount = 3; // and as many columns
    public Clickable blockerClickable = null!; // shown, it keeps fingers off the cells
    public bool nextIsX;
    public FrameworkEvent Match = new();
    public FrameworkEvent Failed = new();

    [NotSaved] public List<TicTacToeWithBotPiece> remainingPieces = []; // no game outlasts a visit

    public event Action? OnMatch;
    public event Action? OnFailed;

    protected override void Start()
    {
        ClearPieces();
        foreach ((int index, TicTacToeWithBotPiece piece) in pieces.Index())
        {
            (piece.rowIndex, piece.columnIndex) = BoardLines.PlaceOf(index, rowCount);
            piece.OnChanged += Piece_OnChanged;
            WhenGone(() => piece.OnChanged -= Piece_OnChanged);
        }
        Mark(pieces[Chance.Range(0, pieces.Length)]);
    }

    /// <summary>Begins a new game, with the child's cross.</summary>
    public void ClearPieces()
    {
        CancelCalls(nameof(ClearPieces)); // a second line may have been completed meanwhile: the next game is not to end for that
        nextIsX = true;
        remainingPieces = [.. pieces];
        foreach (TicTacToeWithBotPiece piece in pieces) piece.Clear();
        ShowBlocker(false);
    }

    public void PiecesMatch()
    {
        Match.Invoke();
        OnMatch?.Invoke();
    }

    public void GameFailed()
    {
        Failed.Invoke();
        OnFailed?.Invoke();
    }

    private void Piece_OnChanged(TicTacToeWithBotPiece marked)
    {
        ShowBlocker(true);
        TakeTurn(marked);
        if (HasEnded(marked) || remainingPieces.Count == 0) return;

        ShowBlocker(false);
        TicTacToeWithBotPiece answer = remainingPieces[Chance.Range(0, remainingPieces.Count)];
        Mark(answer);
        answer.AppearLater();
        HasEnded(answer);
    }

    private void Mark(TicTacToeWithBotPiece free)
    {
        free.ChangeValue();
        TakeTurn(free);
    }

    private void TakeTurn(TicTacToeWithBotPiece marked)
    {
        remainingPieces.Remove(marked);
        nextIsX = !nextIsX;
    }

    private bool HasEnded(TicTacToeWithBotPiece marked)
    {
        int row = marked.rowIndex;
        int column = marked.columnIndex;
        if (BoardLines.Straight(pieces, row, column, rowCount).Any(line => line.All(piece => piece.alreadyUsed) && IsOfOneKind(line)) ||
            BoardLines.Diagonal(pieces, row, column, rowCount).Any(IsCompleteDiagonal)) PiecesMatch();
        else if (remainingPieces.Count == 0) GameFailed();
        else return false;

        CallLater(nameof(ClearPieces), ClearDelay);
        return true;
    }

    private static bool IsCompleteDiagonal(TicTacToeWithBotPiece[] line)
    {
        TicTacToeWithBotPiece[] marked = Array.FindAll(line, piece => piece.alreadyUsed);
        return marked.Length == LONG_DIAGONAL && IsOfOneKind(marked);
    }

    private static bool IsOfOneKind(TicTacToeWithBotPiece[] line) => line.All(piece => piece.value == line[0].value);

    private void ShowBlocker(bool isShown) => blockerClickable.GameObject.IsActiveSelf = isShown;
}
