namespace Framework.Core;

/// <summary>
/// Gives saved objects the components that have no saved form, anew at every visit. A see-saw is saved with whoever sits on
/// it, while what makes it swing starts from its authored settings. Objects are found by the names that they were marked with.
/// </summary>
public sealed class Fittings
{
    private readonly Dictionary<Guid, GameObject> _marked = [];
    private readonly Scene _scene;

    /// <summary>For a scene whose objects are all there, and none awake.</summary>
    public Fittings(Scene scene)
    {
        _scene = scene;
        ForEach<CrossSceneIdentifier>(mark => _marked.TryAdd(mark.Guid, mark.GameObject));
    }

    /// <summary>Lets an object be found at every later visit. The name is unique in its room, and never changes.</summary>
    public static void Mark(SceneObject saved, string name) =>
        saved.Transform.GameObject.AddComponent<CrossSceneIdentifier>().Guid = CrossSceneIdentifier.IdentityOf(name);

    /// <summary>For a <c>DynamicGetReference</c>, the only way for a saved event to reach a fitted component.</summary>
    public static CrossSceneReference ReferenceTo(string name) => new(CrossSceneIdentifier.IdentityOf(name));

    /// <summary>Adds the component and sets it up. A room saved without that prop, or a part of it, goes without.</summary>
    public void Add<T>(string name, Action<T> setUp) where T : Component
    {
        T? fitted = null;
        try
        {
            fitted = Find<Transform>(name).GameObject.AddComponent<T>();
            fitted.HideFlags = Object.NEVER_SAVE;
            setUp(fitted);
        }
        catch (KeyNotFoundException missing)
        {
            Debug.LogWarning($"'{name}' gets no {typeof(T).Name}: {missing.Message}");
            Object.DestroyNow(fitted);
        }
    }

    /// <summary>For what all components of a type get, marked or not.</summary>
    public void ForEach<T>(Action<T> fit) where T : Component => _scene.DoForeachOfType(fit, includeInactive: true);

    /// <summary>False in a room that was saved before it had that prop.</summary>
    public bool Has(string name) => _marked.ContainsKey(CrossSceneIdentifier.IdentityOf(name));

    /// <summary>For use while a component is set up.</summary>
    public T Find<T>(string name) where T : Component =>
        _marked.GetValueOrDefault(CrossSceneIdentifier.IdentityOf(name))?.GetComponent<T>()
        ?? throw new KeyNotFoundException($"no {typeof(T).Name} in this room is marked '{name}'.");
}
