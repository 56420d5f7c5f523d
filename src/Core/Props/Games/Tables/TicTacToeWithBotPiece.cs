namespace Framework.Custom;

/// <summary>A cell of a <see cref="TicTacToeWithBot"/> board. It is free until the child or the robot marks it.</summary>
[Saved]
public class TicTacToeWithBotPiece : Prop
{
    /// <summary>How long after the child's mark the robot's own one begins to grow.</summary>
    public const float SECONDS_UNTIL_ANSWER = 0.45f;

    private const float SECONDS_TO_GROW = 0.25f;

    public int rowIndex; // set by the board
    public int columnIndex; // set by the board
    public bool value; // true for a cross, false for a nought; counts only once the cell is marked
    public Clickable? clickable; // found on the same object if it is null
    public GameObject xPiece = null!; // the picture of the cross
    public GameObject oPiece = null!; // the picture of the nought
    public FrameworkEvent Changed = new(); // the child has marked this cell; for content
    public bool alreadyUsed; // whether the cell is marked
    public TicTacToeWithBot? ticTacToe; // the board; found above this object if it is null

    private Tween? _growth;

    /// <summary>The child has marked this cell. The board listens to this.</summary>
    public event Action<TicTacToeWithBotPiece>? OnChanged;

    protected override void WhenCreated()
    {
        ticTacToe = ticTacToe.OrNone() ?? GetComponentAbove<TicTacToeWithBot>(includeInactive: true);
        clickable = clickable.OrNone() ?? GetComponent<Clickable>();
        WhenPressed(clickable, TakeMarkOfChild); // not WhenTapped, since small children leave the finger on the cell
    }

    /// <summary>Marks the cell for the player whose turn it is.</summary>
    public virtual void ChangeValue()
    {
        alreadyUsed = true;
        clickable!.IsEnabled = false;
        if (ticTacToe!.nextIsX) ChangeToX();
        else ChangeToO();
    }

    public void ChangeToX() => Show(isCross: true);

    public void ChangeToO() => Show(isCross: false);

    /// <summary>Makes the cell free again.</summary>
    public void Clear()
    {
        _growth?.Kill(); // or it would go on to scale the mark
        xPiece.Transform.LocalScale = Vector3.One;
        oPiece.Transform.LocalScale = Vector3.One;
        alreadyUsed = false;
        oPiece.IsActiveSelf = false;
        xPiece.IsActiveSelf = false;
        clickable!.IsEnabled = true;
    }

    /// <summary>
    /// Hides the mark that the robot has just made, and lets it grow a moment later. So the child can tell it from their own.
    /// </summary>
    internal void DelayMark()
    {
        Transform mark = (value ? xPiece : oPiece).Transform;
        mark.LocalScale = Vector3.Zero;
        _growth = mark.TweenScale(Vector3.One, SECONDS_TO_GROW, SECONDS_UNTIL_ANSWER).Eased(Ease.OutBack);
    }

    private void TakeMarkOfChild()
    {
        if (alreadyUsed) return;
        ChangeValue();
        OnChanged?.Invoke(this);
        Changed.Invoke();
    }

    private void Show(bool isCross)
    {
        value = isCross;
        xPiece.IsActiveSelf = isCross;
        oPiece.IsActiveSelf = !isCross;
    }
}
