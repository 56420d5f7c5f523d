namespace Framework.Custom;

/// <summary>A cell of a <see cref="TicTacToeWithBot"/> board. It is free until the child or the robot marks it.</summary>
[Saved]
public class TicTacToeWithBotPiece : Prop
{
    private const float SECONDS_UNTIL_ANSWER = 0.45f;
    private const float SECONDS_TO_GROW = 0.25f;

    public int rowIndex; // set by the board
    public int columnIndex; // set by the board
    public bool value; // true for a cross, false for a nought
    public Clickable? clickable; // found on the same object if it is null
    public GameObject xPiece = null!; // the picture of the cross
    public GameObject oPiece = null!; // the picture of the nought
    public FrameworkEvent Changed = new(); // the child has marked this cell
    public bool alreadyUsed; // false while the cell is free
    public TicTacToeWithBot? ticTacToe; // the board; found above this object if it is null

    private Tween? _growth;

    /// <summary>The child has marked this cell.</summary>
    public event Action<TicTacToeWithBotPiece>? OnChanged;

    protected override void WhenCreated()
    {
        ticTacToe = ticTacToe.OrNone() ?? GetComponentAbove<TicTacToeWithBot>(includeInactive: true);
        clickable = clickable.OrNone() ?? GetComponent<Clickable>();
        WhenPressed(clickable, TakeMarkOfChild); // not WhenTapped, since small children leave the finger there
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
        _growth?.Kill();
        xPiece.Transform.LocalScale = Vector3.One;
        oPiece.Transform.LocalScale = Vector3.One;
        alreadyUsed = false;
        oPiece.IsActiveSelf = false;
        xPiece.IsActiveSelf = false;
        clickable!.IsEnabled = true;
    }

    /// <summary>Shows the robot's mark a moment after the child's, so that the child can tell which of the two is the answer.</summary>
    internal void AppearLater()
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
