namespace Framework.Core;

/// <summary>
/// Finds the saved objects of a room by names that content has given them with <see cref="MakeFindable"/>. At every visit, before anything
/// in the room wakes, content adds the components to them that are never saved. An example is the see-saw: the board is saved with the
/// people who sit on it, but not the component that makes it swing.
/// </summary>
public sealed class FindableObjects
{
    private readonly Dictionary<Guid, GameObject> _findable = [];
    private readonly Scene _scene;

    /// <param name="scene">The room's saved objects, all loaded and none awake.</param>
    public FindableObjects(Scene scene)
    {
        _scene = scene;
        ForEach<CrossSceneIdentifier>(identifier => _findable.TryAdd(identifier.Guid, identifier.GameObject));
    }

    /// <summary>Gives an object a name by which it is found at every later visit.</summary>
    /// <param name="name">A name that no other object of the room has. It must never change, because it is saved.</param>
    public static void MakeFindable(SceneObject saved, string name) =>
        saved.Transform.GameObject.AddComponent<CrossSceneIdentifier>().Guid = CrossSceneIdentifier.IdentityOf(name);

    /// <summary>Makes a reference to a findable object, by which saved events and components find it at every visit.</summary>
    public static CrossSceneReference ReferenceTo(string name) => new(CrossSceneIdentifier.IdentityOf(name));

    /// <summary>
    /// Adds a component to the object with this name, and sets it up. Nothing is added if the room was saved before it had that object, or
    /// another one that the component needs.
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

    /// <summary>Changes every component of a type, whether its object has a findable name or not.</summary>
    public void ForEach<T>(Action<T> fit) where T : Component => _scene.DoForeachOfType(fit, includeInactive: true);

    /// <summary>Whether the room has an object with this name. A room that was saved before content had the object lacks it.</summary>
    public bool Has(string name) => _findable.ContainsKey(CrossSceneIdentifier.IdentityOf(name));

    /// <summary>Finds a component of the object with this name, for use while <see cref="Add{T}"/> sets up another component.</summary>
    /// <exception cref="KeyNotFoundException">The room has no such object. <see cref="Add{T}"/> expects this.</exception>
    public T Find<T>(string name) where T : Component =>
        _findable.GetValueOrDefault(CrossSceneIdentifier.IdentityOf(name))?.GetComponent<T>()
        ?? throw new KeyNotFoundException($"no {typeof(T).Name} in this room is findable as '{name}'.");
}
