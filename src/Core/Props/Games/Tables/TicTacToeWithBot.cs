namespace Framework.Custom;

/// <summary>
/// Noughts and crosses between a child and a robot, which marks random cells. The robot makes the first move of the first game of each
/// visit. In all later games, the child does.
/// </summary>
[Saved]
public class TicTacToeWithBot : Prop
{
    public const float ClearDelay = 1; // seconds from the end of a game to the next one

    // A diagonal is complete when exactly so many of its cells are marked, all in the same way. On a longer diagonal, the other cells have
    // to be free.
    private const int MARKS_ON_DIAGONAL = 3;

    public TicTacToeWithBotPiece[] pieces = []; // the cells, row by row
    public int rowCount = 3; // there are as many columns
    public Clickable blockerClickable = null!; // covers the cells while no finger may mark them
    public bool nextIsX; // the next mark is a cross
    public FrameworkEvent Match = new(); // somebody has won; for content
    public FrameworkEvent Failed = new(); // nobody has won; for content

    [NotSaved] public List<TicTacToeWithBotPiece> remainingPieces = []; // the free cells; each visit begins with a new game

    /// <summary>Somebody has won.</summary>
    public event Action? OnMatch;

    /// <summary>Nobody has won.</summary>
    public event Action? OnFailed;

    protected override void Start()
    {
        ClearPieces();
        foreach ((int index, TicTacToeWithBotPiece cell) in pieces.Index())
        {
            (cell.rowIndex, cell.columnIndex) = BoardLines.PositionOf(index, rowCount);
            cell.OnChanged += AnswerChild;
            WhenGone(() => cell.OnChanged -= AnswerChild);
        }
        MarkForRobot(pieces[Chance.Range(0, pieces.Length)]);
    }

    /// <summary>Begins a new game. Whoever marks the first cell has the crosses.</summary>
    public void ClearPieces()
    {
        // After the robot has won, the child can mark cells until this is called. If that completes another line, a second call is pending,
        // which would end the new game.
        CancelCalls(nameof(ClearPieces));
        nextIsX = true;
        remainingPieces = [.. pieces];
        foreach (TicTacToeWithBotPiece cell in pieces) cell.Clear();
        ShowBlocker(false);
    }

    /// <summary>Tells everybody that somebody has won.</summary>
    public void PiecesMatch()
    {
        Match.Invoke();
        OnMatch?.Invoke();
    }

    /// <summary>Tells everybody that nobody has won.</summary>
    public void GameFailed()
    {
        Failed.Invoke();
        OnFailed?.Invoke();
    }

    /// <summary>Ends the child's turn. If the game isn't over, the robot marks a cell at once.</summary>
    /// <param name="marked">The cell that the child has marked.</param>
    private void AnswerChild(TicTacToeWithBotPiece marked)
    {
        EndTurn(marked);
        bool hasEnded = TryToEndGame(marked);
        if (hasEnded)
        {
            ShowBlocker(true);
            return;
        }
        TicTacToeWithBotPiece answer = remainingPieces[Chance.Range(0, remainingPieces.Count)]; // there is one, or the game would be over
        MarkForRobot(answer);
        answer.DelayMark();
        TryToEndGame(answer);
    }

    private void MarkForRobot(TicTacToeWithBotPiece freeCell)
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
        line.All(cell => cell.alreadyUsed) && AreOfOneKind(line);

    private static bool IsDiagonalComplete(TicTacToeWithBotPiece[] line)
    {
        TicTacToeWithBotPiece[] marked = Array.FindAll(line, cell => cell.alreadyUsed);
        return marked.Length == MARKS_ON_DIAGONAL && AreOfOneKind(marked);
    }

    private static bool AreOfOneKind(TicTacToeWithBotPiece[] marked) => marked.All(cell => cell.value == marked[0].value);

    private void ShowBlocker(bool isShown) => blockerClickable.GameObject.IsActiveSelf = isShown;
}
