namespace Content;

/// <summary>A row of hooks of which only a few are in view, and that slides on, round and round, at its arrows.</summary>
public sealed class Rail
{
    private readonly Piece _row;

    /// <param name="x">With y, the first hook in view.</param>
    /// <param name="spacing">Pixels from hook to hook.</param>
    public Rail(Piece furniture, float x, float y, int inView, float spacing)
    {
        _row = furniture.Thing("Row", x, y);
        Scrollable = _row.Add<Scrollable>();
        Scrollable.items = inView;
        Scrollable.spacing = Board.Units(spacing);
        Scrollable.loop = true;
        Scrollable.scrollStart = Sounds.Handle.Sliding;
        Scrollable.scrollVolume = 1;
        Scrollable.duration = 0.35f;
    }

    public Scrollable Scrollable { get; }

    /// <summary>Adds the next hook; an empty one stays in the row, so that things can be hung back.</summary>
    public Holder Hook() => _row.Hook(0, 0);

    /// <summary>These pictures of its furniture slide it back and on.</summary>
    public Rail Arrows(Piece back, Piece on)
    {
        back.Pressed().Wobbles().Sounds(Sounds.Switch.Button).Does(Scrollable.PreviousPage);
        on.Pressed().Wobbles().Sounds(Sounds.Switch.Button).Does(Scrollable.NextPage);
        return this;
    }
}
