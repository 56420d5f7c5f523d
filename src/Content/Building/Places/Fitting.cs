namespace Content;

/// <summary>
/// Completes a prop at every visit with the components that are never saved. A fitting that is declared in a static readonly field works
/// in every place that has the prop.
/// </summary>
/// <param name="Mark">The name with which the prop is <see cref="Piece.Marked"/>.</param>
/// <param name="Fit">Finds the marked objects of the room, and adds the components to them.</param>
public sealed record Fitting(string Mark, Action<Fittings> Fit)
{
    private static readonly Lazy<Fitting[]> _all = new(() => [.. Declared.In<Fitting>(typeof(Fitting).Assembly)]);

    /// <summary>Makes a fitting that adds one component to the marked object.</summary>
    public static Fitting Of<T>(string mark, Action<T, Fittings> setUp) where T : Component =>
        new(mark, props => props.Add<T>(mark, component => setUp(component, props)));

    /// <summary>
    /// Makes a fitting that fills the marked object at each visit that finds it empty. Places share what belongs in there, such as the
    /// seats of a metro, and it may not have arrived yet, or be lost.
    /// </summary>
    public static Fitting Spare(string mark, Action<Piece> fill) => new(mark, props =>
    {
        GameObject holder = props.Find<Transform>(mark).GameObject;
        if (holder.Transform.ChildCount > 0) return;
        holder.IsActiveSelf = false; // a seat that wakes before it has its zone would never take anybody
        fill(Piece.Wrap(holder));
        holder.IsActiveSelf = true;
    });

    internal static void FitAll(Fittings props)
    {
        props.MindHeadroom();
        foreach (Fitting fitting in _all.Value)
        {
            if (props.Has(fitting.Mark)) fitting.Fit(props);
        }
    }
}
