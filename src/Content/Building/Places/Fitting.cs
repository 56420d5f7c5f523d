namespace Content;

/// <summary>
/// Completes a saved prop with the components that are never saved. This happens at every visit, which is each time that a place is built
/// or loaded. A fitting only has to be declared in a static readonly field: the game finds it there, and applies it wherever the prop is.
/// </summary>
/// <param name="Name">The name that the prop was given with <see cref="Piece.FindableAs"/>.</param>
/// <param name="Apply">Finds the parts of the prop by their names, and adds the components to them.</param>
public sealed record Fitting(string Name, Action<FindableObjects> Apply)
{
    // Those of all static fields in the assembly, by reflection.
    private static readonly Lazy<Fitting[]> _all = new(() => [.. DeclaredObjects.FindAll<Fitting>(typeof(Fitting).Assembly)]);

    /// <summary>Makes a fitting that adds one component to the object with this name.</summary>
    /// <param name="setUp">Sets the fields of the new component.</param>
    public static Fitting AtEachVisit<T>(string name, Action<T, FindableObjects> setUp) where T : Component =>
        new(name, props => props.Add<T>(name, component => setUp(component, props)));

    /// <summary>
    /// Makes a fitting that fills the object with this name whenever a visit finds it empty. This is for parts that move from place to
    /// place, such as the seats of a metro: they may not have arrived yet, or be lost.
    /// </summary>
    public static Fitting FillWhenEmpty(string name, Action<Piece> fill) => new(name, props =>
    {
        GameObject holder = props.Find<Transform>(name).GameObject;
        if (holder.Transform.ChildCount > 0) return;

        // A seat looks for its zone only once, when it wakes. So nothing wakes until all parts are there.
        holder.IsActiveSelf = false;
        fill(Piece.Wrap(holder));
        holder.IsActiveSelf = true;
    });

    /// <summary>Completes all props of a room.</summary>
    internal static void ApplyAll(FindableObjects props)
    {
        props.KeepPeopleOffLowShelves();
        foreach (Fitting fitting in _all.Value)
        {
            if (props.Has(fitting.Name)) fitting.Apply(props);
        }
    }
}
