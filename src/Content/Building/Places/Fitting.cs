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

    /// <summary>
    /// Fills the marked object at each visit that finds it empty: what places share is still on its way there, or was lost.
    /// </summary>
    public static Fitting Spare(string mark, Action<Piece> fill) => new(mark, props =>
    {
        GameObject place = props.Find<Transform>(mark).GameObject;
        if (place.Transform.ChildCount > 0) return;
        place.IsActiveSelf = false; // or a seat would wake before it has its zone, and never take anybody
        fill(Piece.Of(place));
        place.IsActiveSelf = true;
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
