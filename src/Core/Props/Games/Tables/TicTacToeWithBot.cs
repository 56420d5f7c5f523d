namespace Framework.Custom;

/// <summary>
/// Noughts and crosses between a child and a robot. The robot marks any free cell, by chance. It makes the first move of the first game of
/// each visit. In all later games, the child does.
/// </summary>
[Saved]
public class TicTacToeWithBot : Prop
{
    public const float ClearDelay = 1; // seconds from the end of a game to the next one

    private const int MARKS_ON_DIAGONAL = 3; // so many of one kind win, also on a larger board

    public TicTacToeWithBotPiece[] pieces = []; // row by row
    public int rowCount = 3; // there are as many columns
    public Clickable blockerClickable = null!; // covers the cells while no finger may mark them
    public bool nextIsX; // the next mark is a cross
    public FrameworkEvent Match = new(); // somebody has won
    public FrameworkEvent Failed = new(); // nobody has won

    [NotSaved] public List<TicTacToeWithBotPiece> remainingPieces = []; // the free cells; each visit begins with a new game

    public event Action? OnMatch;
    public event Action? OnFailed;

    protected override void Start()
    {
        ClearPieces();
        foreach ((int index, TicTacToeWithBotPiece piece) in pieces.Index())
        {
            (piece.rowIndex, piece.columnIndex) = BoardLines.PositionOf(index, rowCount);
            piece.OnChanged += AnswerMark;
            WhenGone(() => piece.OnChanged -= AnswerMark);
        }
        Mark(pieces[Chance.Range(0, pieces.Length)]);
    }

    /// <summary>Begins a new game. Whoever marks the first cell has the crosses.</summary>
    public void ClearPieces()
    {
        // After the robot has won, the child may still complete a line, which calls this once more. That must not end the new game.
        CancelCalls(nameof(ClearPieces));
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

    /// <summary>Lets the robot mark a cell after the child has marked one.</summary>
    private void AnswerMark(TicTacToeWithBotPiece marked)
    {
        ShowBlocker(true);
        EndTurn(marked);
        if (TryToEndGame(marked)) return;

        ShowBlocker(false);
        TicTacToeWithBotPiece answer = remainingPieces[Chance.Range(0, remainingPieces.Count)];
        Mark(answer);
        answer.AppearLater();
        TryToEndGame(answer);
    }

    private void Mark(TicTacToeWithBotPiece freeCell)
    {
        freeCell.ChangeValue();
        EndTurn(freeCell);
    }

    private void EndTurn(TicTacToeWithBotPiece marked)
    {
        remainingPieces.Remove(marked);
        nextIsX = !nextIsX;
    }

    /// <summary>Ends the game if the newest mark completes a line, or if no cell is free any more.</summary>
    /// <returns>Whether the game has ended.</returns>
    private bool TryToEndGame(TicTacToeWithBotPiece marked)
    {
        if (CompletesLine(marked)) PiecesMatch();
        else if (remainingPieces.Count == 0) GameFailed();
        else return false;

        CallLater(nameof(ClearPieces), ClearDelay);
        return true;
    }

    private bool CompletesLine(TicTacToeWithBotPiece marked)
    {
        int row = marked.rowIndex;
        int column = marked.columnIndex;
        return BoardLines.Straight(pieces, row, column, rowCount).Any(IsStraightComplete)
            || BoardLines.Diagonal(pieces, row, column, rowCount).Any(IsDiagonalComplete);
    }

    private static bool IsStraightComplete(TicTacToeWithBotPiece[] line) =>
        line.All(piece => piece.alreadyUsed) && AreOfOneKind(line);

    private static bool IsDiagonalComplete(TicTacToeWithBotPiece[] line)
    {
        TicTacToeWithBotPiece[] marked = Array.FindAll(line, piece => piece.alreadyUsed);
        return marked.Length == MARKS_ON_DIAGONAL && AreOfOneKind(marked);
    }

    private static bool AreOfOneKind(TicTacToeWithBotPiece[] marked) => marked.All(piece => piece.value == marked[0].value);

    private void ShowBlocker(bool isShown) => blockerClickable.GameObject.IsActiveSelf = isShown;
}
