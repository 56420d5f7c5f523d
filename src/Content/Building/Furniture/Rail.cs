namespace Content;

/// <summary>
/// A row of hooks of which only a few are seen at a time, as on a clothes rail. Two arrows slide the row, and after the last hook comes the
/// first.
/// </summary>
public sealed class Rail
{
    private readonly Piece _row;

    /// <summary>Adds an empty row. The position is that of the first hook that is seen.</summary>
    /// <param name="inView">How many hooks are seen.</param>
    /// <param name="spacing">Pixels from one hook to the next.</param>
    public Rail(Piece furniture, float x, float y, int inView, float spacing)
    {
        _row = furniture.AddGroup("Row", x, y);
        Scrollable = _row.Add<Scrollable>();
        Scrollable.items = inView;
        Scrollable.spacing = Board.Units(spacing);
        Scrollable.loop = true;
        Scrollable.scrollStart = Sounds.Handling.Sliding;
        Scrollable.scrollVolume = 1;
        Scrollable.duration = 0.35f;
    }

    public Scrollable Scrollable { get; }

    /// <summary>Adds the next hook. It stays in the row while it is empty, so that things can be hung back.</summary>
    public Holder AddHook() => _row.AddHook(0, 0);

    /// <summary>Lets touches on two parts of the furniture slide the row.</summary>
    public Rail MovedByArrows(Piece previous, Piece next)
    {
        previous.Pressed().Wobbles().Sounds(Sounds.Switch.Button).Does(Scrollable.PreviousPage);
        next.Pressed().Wobbles().Sounds(Sounds.Switch.Button).Does(Scrollable.NextPage);
        return this;
    }
}
