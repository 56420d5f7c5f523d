namespace Content;

/// <summary>
/// What is never saved of a prop, and is added to its saved objects at every visit, in whichever places have that prop. For a
/// static readonly field beside it.
/// </summary>
/// <param name="Mark">The prop is <see cref="Piece.Marked"/> with it.</param>
public sealed record Fitting(string Mark, Action<Fittings> Fit)
{
    private static readonly Lazy<Fitting[]> _all = new(() => [.. Declared.In<Fitting>(typeof(Fitting).Assembly)]);

    /// <summary>Adds a component that has no saved form to the marked object.</summary>
    public static Fitting Of<T>(string mark, Action<T, Fittings> setUp) where T : Component =>
        new(mark, props => props.Add<T>(mark, component => setUp(component, props)));

    internal static void FitAll(Fittings props)
    {
        props.MindHeadroom();
        foreach (Fitting fitting in _all.Value)
        {
            if (props.Has(fitting.Mark)) fitting.Fit(props);
        }
    }
}
