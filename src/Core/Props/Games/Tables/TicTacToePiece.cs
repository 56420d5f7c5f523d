namespace Framework.Custom;

/// <summary>A block of a <see cref="TicTacToe"/> board, which a touch turns from cross to nought and back.</summary>
[Saved]
public class TicTacToePiece : Prop
{
    // Its board sets them.
    public int rowIndex;
    public int columnIndex;
    public bool value; // it shows the cross
    public Clickable? clickable; // by default its own
    public GameObject xPiece = null!;
    public GameObject oPiece = null!;
    public FrameworkEvent Changed = new();

    public event Action<TicTacToePiece>? OnChanged;

    protected override void Start()
    {
        clickable = clickable.OrNone() ?? GetComponent<Clickable>();
        WhenPressed(clickable, Turn); // no tap: small hands press for longer
        ShowValue();
    }

    public void ChangeToX() => Show(cross: true);

    public void ChangeToO() => Show(cross: false);

    private void Turn()
    {
        value = !value;
        ShowValue();
        OnChanged?.Invoke(this);
        Changed.Invoke();
    }

    private void ShowValue()
    {
        if (value) ChangeToX();
        else ChangeToO();
    }

    private void Show(bool cross)
    {
        xPiece.IsActiveSelf = cross;
        oPiece.IsActiveSelf = !cross;
    }
}
