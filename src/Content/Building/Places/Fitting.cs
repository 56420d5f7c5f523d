namespace Content;

/// <summary>
/// Completes a prop at every visit with the components that are never saved. It only has to be declared in a static readonly field: the
/// game finds it there, and applies it in every place that has the prop.
/// </summary>
/// <param name="Name">The name that the prop was given with <see cref="Piece.FindableAs"/>.</param>
/// <param name="Fit">Finds the parts of the prop by their names, and adds the components to them.</param>
public sealed record Fitting(string Name, Action<Fittings> Fit)
{
    private static readonly Lazy<Fitting[]> _all = new(() => [.. DeclaredObjects.FindAll<Fitting>(typeof(Fitting).Assembly)]);

    /// <summary>Makes a fitting that adds one component to the object with this name.</summary>
    /// <param name="setUp">Sets the fields of the new component.</param>
    public static Fitting AtEachVisit<T>(string mark, Action<T, Fittings> setUp) where T : Component =>
        new(mark, props => props.Add<T>(mark, component => setUp(component, props)));

    /// <summary>
    /// Makes a fitting that fills the object with this name whenever a visit finds it empty. This is for parts that move from place to
    /// place, such as the seats of a metro: they may not have arrived yet, or be lost.
    /// </summary>
    public static Fitting FillWhenEmpty(string mark, Action<Piece> fill) => new(mark, props =>
    {
        GameObject holder = props.Find<Transform>(mark).GameObject;
        if (holder.Transform.ChildCount > 0) return;
        holder.IsActiveSelf = false; // so that no seat wakes before it has its zone, or it would never take anybody
        fill(Piece.Wrap(holder));
        holder.IsActiveSelf = true;
    });

    internal static void FitAll(Fittings props)
    {
        props.MindHeadroom();
        foreach (Fitting fitting in _all.Value)
        {
            if (props.Has(fitting.Name)) fitting.Fit(props);
        }
    }
}
