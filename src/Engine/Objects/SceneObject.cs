namespace Engine;

/// <summary>
/// The base of <see cref="Engine.GameObject"/> and <see cref="Component"/>. Both have a place in the tree of objects, from which they find
/// components: on the object itself, <i>below</i> it (on itself first, then on its children, each with all that is below them), or
/// <i>above</i> it (on itself first, then on its parent, and so on). The wanted type may also be a base class or an interface. If a list
/// is given, it is emptied, filled and returned.
/// </summary>
public abstract class SceneObject : Object
{
    private protected SceneObject() { }

    /// <summary>The object itself, or the object on which the component is.</summary>
    internal GameObject Owner { get; set; } = null!;

    public Transform Transform => Owner.OwnTransform;

    public T? GetComponent<T>() where T : class => ComponentSearch.On<T>(Owner);

    public Component? GetComponent(Type type) => ComponentSearch.On<Component>(Owner, type);

    /// <summary>Returns a component that the object must have, and throws an exception if it has none.</summary>
    public T GetRequiredComponent<T>() where T : class =>
        GetComponent<T>() ?? throw new InvalidOperationException($"{Transform.Path}: has no {typeof(T).Name}. Add one.");

    public T? GetComponentBelow<T>(bool includeInactive = false) where T : class =>
        ComponentSearch.Below<T>(Owner, includeInactive);

    public Component? GetComponentBelow(Type type, bool includeInactive = false) =>
        ComponentSearch.Below<Component>(Owner, includeInactive, type);

    public T? GetComponentAbove<T>(bool includeInactive = false) where T : class =>
        ComponentSearch.Above<T>(Owner, includeInactive);

    public Component? GetComponentAbove(Type type, bool includeInactive = false) =>
        ComponentSearch.Above<Component>(Owner, includeInactive, type);

    public List<T> GetComponents<T>(List<T>? results = null) where T : class =>
        ComponentSearch.AddOn(Owner, ComponentSearch.ClearOrCreate(results));

    public List<Component> GetComponents(Type type, List<Component>? results = null) =>
        ComponentSearch.AddOn(Owner, ComponentSearch.ClearOrCreate(results), type);

    public List<T> GetComponentsBelow<T>(List<T>? results = null, bool includeInactive = false) where T : class =>
        ComponentSearch.AddBelow(Owner, ComponentSearch.ClearOrCreate(results), includeInactive);

    public List<Component> GetComponentsBelow(Type type, List<Component>? results = null, bool includeInactive = false) =>
        ComponentSearch.AddBelow(Owner, ComponentSearch.ClearOrCreate(results), includeInactive, type);

    public List<T> GetComponentsAbove<T>(List<T>? results = null, bool includeInactive = false) where T : class =>
        ComponentSearch.AddAbove(Owner, ComponentSearch.ClearOrCreate(results), includeInactive);

    public List<Component> GetComponentsAbove(Type type, List<Component>? results = null, bool includeInactive = false) =>
        ComponentSearch.AddAbove(Owner, ComponentSearch.ClearOrCreate(results), includeInactive, type);
}
