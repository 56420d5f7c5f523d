namespace Framework.Custom;

/// <summary>A cell of a <see cref="TicTacToeWithBot"/> board: free, or marked by one of the players.</summary>
[Saved]
public class TicTacToeWithBotPiece : Prop
{
    private const float COMES_AFTER = 0.45f; // seconds
    private const float GROWS_FOR = 0.25f; // seconds

    // Its board sets them.
    public int rowIndex;
    public int columnIndex;
    public bool value; // it shows the cross
    public Clickable? clickable; // by default its own
    public GameObject xPiece = null!;
    public GameObject oPiece = null!;
    public FrameworkEvent Changed = new();
    public bool alreadyUsed;
    public TicTacToeWithBot? ticTacToe; // by default the one that it is on

    private Tween? _growth;

    public event Action<TicTacToeWithBotPiece>? OnChanged;

    protected override void WhenCreated()
    {
        ticTacToe = ticTacToe.OrNone() ?? GetComponentAbove<TicTacToeWithBot>(includeInactive: true);
        clickable = clickable.OrNone() ?? GetComponent<Clickable>();
        WhenPressed(clickable, Answer); // no tap: small hands press for longer
    }

    /// <summary>Marks it for the player whose turn it is.</summary>
    public virtual void ChangeValue()
    {
        alreadyUsed = true;
        clickable!.IsEnabled = false;
        if (ticTacToe!.nextIsX) ChangeToX();
        else ChangeToO();
    }

    public void ChangeToX() => Show(cross: true);

    public void ChangeToO() => Show(cross: false);

    public void Clear()
    {
        _growth?.Kill();
        xPiece.Transform.LocalScale = oPiece.Transform.LocalScale = Vector3.One;
        xPiece.IsActiveSelf = oPiece.IsActiveSelf = alreadyUsed = false;
        clickable!.IsEnabled = true;
    }

    /// <summary>Its mark is seen a moment later, so that a child can tell the answer from the question.</summary>
    internal void AppearLater()
    {
        Transform mark = (value ? xPiece : oPiece).Transform;
        mark.LocalScale = Vector3.Zero;
        _growth = mark.TweenScale(Vector3.One, GROWS_FOR, COMES_AFTER).Eased(Ease.OutBack);
    }

    private void Answer()
    {
        if (alreadyUsed) return;
        ChangeValue();
        OnChanged?.Invoke(this);
        Changed.Invoke();
    }

    private void Show(bool cross)
    {
        value = cross;
        xPiece.IsActiveSelf = cross;
        oPiece.IsActiveSelf = !cross;
    }
}
