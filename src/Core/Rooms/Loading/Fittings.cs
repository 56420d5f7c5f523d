namespace Framework.Core;

/// <summary>
/// Adds components that have no saved form to the saved objects of a room, anew at every visit. An example is the see-saw: the board is
/// saved, with whoever sits on it, but not the component that makes it swing. Objects are found by the names with which content has
/// marked them.
/// </summary>
public sealed class Fittings
{
    private readonly Dictionary<Guid, GameObject> _marked = [];
    private readonly Scene _scene;

    /// <param name="scene">Has all its objects already, but none of them is awake.</param>
    public Fittings(Scene scene)
    {
        _scene = scene;
        ForEach<CrossSceneIdentifier>(mark => _marked.TryAdd(mark.Guid, mark.GameObject));
    }

    /// <summary>Gives an object a name by which it is found at every later visit.</summary>
    /// <param name="name">Is unique in the room, and never changes, for it is saved.</param>
    public static void Mark(SceneObject saved, string name) =>
        saved.Transform.GameObject.AddComponent<CrossSceneIdentifier>().Guid = CrossSceneIdentifier.IdentityOf(name);

    /// <summary>Makes a reference to a marked object, by which saved events and components find it at every visit.</summary>
    public static CrossSceneReference ReferenceTo(string name) => new(CrossSceneIdentifier.IdentityOf(name));

    /// <summary>
    /// Adds a component to a marked object, and sets it up. A room that was saved before it had that object, or one that the component
    /// needs, gets no component.
    /// </summary>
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

    /// <summary>Changes every component of a type, on marked objects and all others.</summary>
    public void ForEach<T>(Action<T> fit) where T : Component => _scene.DoForeachOfType(fit, includeInactive: true);

    /// <summary>Whether the room has a marked object of that name. One that was saved before content had the object has none.</summary>
    public bool Has(string name) => _marked.ContainsKey(CrossSceneIdentifier.IdentityOf(name));

    /// <summary>Finds a component of a marked object, for use while another component is set up by <see cref="Add{T}"/>.</summary>
    /// <exception cref="KeyNotFoundException">The room has no such object. <see cref="Add{T}"/> expects this.</exception>
    public T Find<T>(string name) where T : Component =>
        _marked.GetValueOrDefault(CrossSceneIdentifier.IdentityOf(name))?.GetComponent<T>()
        ?? throw new KeyNotFoundException($"no {typeof(T).Name} in this room is marked '{name}'.");
}
