namespace Engine;

/// <summary>The loaded scenes. Loads, unloads and searches them.</summary>
public static class Scenes
{
    private static SceneState? _active;
    private static SceneState? _persistent;
    private static List<SceneDefinition> _authored = []; // all scenes of the game that can be loaded

    /// <summary>All scenes in the order in which they were loaded, including the persistent one.</summary>
    public static IReadOnlyList<Scene> Loaded => [.. States.Select(state => new Scene(state))];

    /// <summary>The scene in which new objects are created. Setting it to a scene that is not loaded has no effect.</summary>
    public static Scene Active
    {
        get => _active is null ? Persistent : new Scene(_active);
        set
        {
            if (value.IsLoaded) _active = value.State;
        }
    }

    /// <summary>The scene for objects that stay when another scene is loaded.</summary>
    public static Scene Persistent => new(_persistent ??= Add(new SceneState("Persistent")));

    internal static List<SceneState> States { get; } = [];

    /// <summary>Returns the loaded scene with that path or name, or an invalid one.</summary>
    public static Scene Find(string pathOrName)
    {
        if (pathOrName.Length == 0) return default;
        return new Scene(States.Find(state => state.Path == pathOrName || state.Name == pathOrName));
    }

    /// <summary>Returns whether the game has a scene with that path or name.</summary>
    public static bool CanLoad(string pathOrName) => IndexOf(pathOrName) >= 0;

    /// <summary>Creates an empty scene, which counts as loaded at once.</summary>
    public static Scene CreateScene(string name) => new(Add(new SceneState(name)));

    /// <summary>At the end of this frame, loads a scene and unloads all others except the persistent one.</summary>
    public static void LoadScene(int buildIndex) => Operations.RunAtEndOfFrame(() => Load(buildIndex, additive: false));

    /// <summary>Loads a scene at the end of the next frame.</summary>
    /// <param name="additive">Whether the scenes that are loaded now stay. Otherwise only the persistent one does.</param>
    /// <returns>An operation that is done when all objects of the scene have been created and enabled.</returns>
    public static Operation LoadSceneAsync(string pathOrName, bool additive) => Operations.Begin(new Operation(), () =>
    {
        if (CanLoad(pathOrName)) Load(IndexOf(pathOrName), additive);
        else throw new ArgumentException($"There is no scene '{pathOrName}'. List it among the game's scenes.");
    });

    /// <summary>Unloads a scene at the end of the next frame. Until then, its objects are alive and can be found.</summary>
    public static Operation UnloadSceneAsync(Scene scene) => Operations.Begin(new Operation(), () => Unload(scene.State));

    /// <summary>Unloads the scene that has this path or name at the end of the next frame, if there is one by then.</summary>
    public static Operation UnloadSceneAsync(string pathOrName) =>
        Operations.Begin(new Operation(), () => Unload(Find(pathOrName).State));

    /// <summary>Moves an object without a parent into another scene, as its last one. Objects with a parent stay where they are.</summary>
    public static void Move(GameObject root, Scene scene)
    {
        bool canMove = root is { Transform.Parent: null, IsBeingRemoved: false, Scene.IsValid: true };
        if (!canMove || root.Scene == scene || scene.State is not { IsUnloading: false } target) return;
        root.Transform.Detach();
        target.AddRoot(root);
    }

    /// <summary>Returns the first component of the type in any scene, in the order of the hierarchy, or null.</summary>
    public static T? FindComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (SceneState state in States)
        {
            if (new Scene(state).GetComponent<T>(includeInactive) is { } found) return found;
        }
        return null;
    }

    /// <summary>Returns all components of the type in all scenes, in the order of the hierarchy.</summary>
    /// <param name="results">The list to empty, fill and return; null for a new one.</param>
    public static List<T> FindComponents<T>(List<T>? results = null, bool includeInactive = false) where T : class
    {
        results = ComponentSearch.ClearOrCreate(results);
        foreach (SceneState state in States) state.AddComponents(results, includeInactive);
        return results;
    }

    /// <summary>Returns the first active object with exactly that name, or null.</summary>
    public static GameObject? FindObject(string name) =>
        FindComponents<Transform>().Find(transform => transform.Name == name)?.GameObject;

    /// <summary>Sets which scenes the game has.</summary>
    internal static void SetAuthored(IReadOnlyList<SceneDefinition> authored) => _authored = [.. authored];

    /// <summary>Loads the first scene of the game, or an empty one if it has none.</summary>
    internal static void LoadFirst()
    {
        if (_authored.Count > 0) Load(buildIndex: 0, additive: false);
        else Active = CreateScene("Empty");
    }

    /// <summary>
    /// Unloads the latest scene first and the persistent one last, because the objects of a scene may need those of earlier ones until
    /// they are destroyed.
    /// </summary>
    internal static void UnloadAll()
    {
        while (States.Count > 0) Unload(LastReplaceable() ?? _persistent);
    }

    private static int IndexOf(string pathOrName) =>
        _authored.FindIndex(scene => scene.Path == pathOrName || scene.Name == pathOrName);

    /// <summary>Returns the scene that was loaded last, except the persistent one, or null.</summary>
    private static SceneState? LastReplaceable() => States.FindLast(state => state != _persistent);

    private static SceneState Add(SceneState state)
    {
        States.Add(state);
        return state;
    }

    private static void Load(int buildIndex, bool additive)
    {
        SceneDefinition definition = _authored[buildIndex];
        if (!additive)
        {
            while (LastReplaceable() is { } replaced) Unload(replaced);
        }

        var scene = new Scene(Add(new SceneState(definition.Name, definition.Path, buildIndex)));
        if (!additive) Active = scene;
        Authoring.Build(scene, definition.Build);
    }

    private static void Unload(SceneState? scene)
    {
        if (scene is not { IsUnloading: false }) return;
        scene.IsUnloading = true;

        // While objects are destroyed, their hooks may create new ones in this scene. Those are destroyed in the next round.
        while (scene.Roots.Count > 0) Destruction.Dismantle([.. scene.Roots.Select(root => root.GameObject)]);
        scene.IsGone = true;
        States.Remove(scene);
        if (_persistent == scene) _persistent = null;
        if (_active == scene) _active = States.Find(state => state != _persistent);
    }
}
