namespace Framework.Custom;

/// <summary>A block of a <see cref="TicTacToe"/> board. Each touch turns it from nought to cross, or back.</summary>
[Saved]
public class TicTacToePiece : Prop
{
    public int rowIndex; // set by the board
    public int columnIndex; // set by the board
    public bool value; // true for a cross, false for a nought
    public Clickable? clickable; // found on the same object if it is null
    public GameObject xPiece = null!; // the picture of the cross
    public GameObject oPiece = null!; // the picture of the nought
    public FrameworkEvent Changed = new(); // a finger has turned this block; for content

    /// <summary>A finger has turned this block. The board listens to this.</summary>
    public event Action<TicTacToePiece>? OnChanged;

    protected override void Start()
    {
        clickable = clickable.OrNone() ?? GetComponent<Clickable>();
        WhenPressed(clickable, Turn); // not WhenTapped, since small children leave the finger on the block
        ShowValue();
    }

    // These two change only the picture. The next touch goes by the value.

    public void ChangeToX() => Show(isCross: true);

    public void ChangeToO() => Show(isCross: false);

    private void Turn()
    {
        value = !value;
        ShowValue();
        OnChanged?.Invoke(this);
        Changed.Invoke();
    }

    private void ShowValue() => Show(value);

    private void Show(bool isCross)
    {
        xPiece.IsActiveSelf = isCross;
        oPiece.IsActiveSelf = !isCross;
    }
}
