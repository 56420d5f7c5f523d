namespace Engine;

/// <summary>The loaded scenes, and the loading and unloading of them.</summary>
public static class Scenes
{
    private static SceneState? _active;
    private static SceneState? _persistent;
    private static List<SceneDefinition> _authored = [];

    /// <summary>All scenes in the order of their loading, the persistent one among them.</summary>
    public static IReadOnlyList<Scene> Loaded => [.. States.Select(state => new Scene(state))];

    /// <summary>Where new objects are made. Setting it to a scene that is not loaded changes nothing.</summary>
    public static Scene Active
    {
        get => _active is null ? Persistent : new Scene(_active);
        set => _active = value.IsLoaded ? value.State : _active;
    }

    /// <summary>The scene that no load replaces.</summary>
    public static Scene Persistent => new(_persistent ??= Add(new SceneState("Persistent")));

    internal static List<SceneState> States { get; } = [];

    /// <summary>The loaded scene with that path or name, or an invalid one.</summary>
    public static Scene Find(string pathOrName) =>
        new(pathOrName.Length == 0 ? null : States.Find(state => state.Path == pathOrName || state.Name == pathOrName));

    /// <summary>Whether the game has an authored scene with that path or name.</summary>
    public static bool CanLoad(string pathOrName) => IndexOf(pathOrName) >= 0;

    /// <summary>A new, empty scene, loaded at once.</summary>
    public static Scene CreateScene(string name) => new(Add(new SceneState(name)));

    /// <summary>At the end of this frame, replaces every scene but the persistent one by the authored scene.</summary>
    public static void LoadScene(int buildIndex) => Operations.AtEndOfFrame(() => Load(buildIndex, additive: false));

    /// <summary>Loads an authored scene at the end of the next frame; done when all in it is created and enabled.</summary>
    public static Operation LoadSceneAsync(string pathOrName, bool additive) => Operations.Begin(new Operation(), () =>
    {
        if (CanLoad(pathOrName)) Load(IndexOf(pathOrName), additive);
        else throw new ArgumentException($"There is no scene '{pathOrName}'. List it among the game's scenes.");
    });

    /// <summary>Unloads it at the end of the next frame; until then its objects are alive and can be found.</summary>
    public static Operation UnloadSceneAsync(Scene scene) => Operations.Begin(new Operation(), () => Unload(scene.State));

    /// <summary>The same for a scene that may still be loading, or not be there at all.</summary>
    public static Operation UnloadSceneAsync(string pathOrName) =>
        Operations.Begin(new Operation(), () => Unload(Find(pathOrName).State));

    /// <summary>Makes a root the last root of another scene. An object that has a parent stays where it is.</summary>
    public static void Move(GameObject root, Scene scene)
    {
        bool canMove = root is { Transform.Parent: null, IsBeingRemoved: false, Scene.IsValid: true };
        if (!canMove || root.Scene == scene || scene.State is not { IsUnloading: false } target) return;
        root.Transform.Detach();
        target.AddRoot(root);
    }

    /// <summary>The first component of the type in any scene: scenes in load order, roots in order, depth-first.</summary>
    public static T? FindComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (SceneState state in States)
        {
            if (new Scene(state).GetComponent<T>(includeInactive) is { } found) return found;
        }
        return null;
    }

    /// <summary>All components of the type in all scenes, in the given list, which is emptied first.</summary>
    public static List<T> FindComponents<T>(List<T>? results = null, bool includeInactive = false) where T : class
    {
        results = ComponentSearch.ClearOrCreate(results);
        foreach (SceneState state in States) state.AddComponents(results, includeInactive);
        return results;
    }

    /// <summary>The first active object with exactly that name, or none.</summary>
    public static GameObject? FindObject(string name) => FindComponents<Transform>().Find(it => it.Name == name)?.GameObject;

    internal static void SetAuthored(IReadOnlyList<SceneDefinition> authored) => _authored = [.. authored];

    internal static void LoadFirst()
    {
        if (_authored.Count > 0) Load(0, additive: false);
        else Active = CreateScene("Empty");
    }

    /// <summary>The latest first and the persistent one last, so that each still finds what it was built on.</summary>
    internal static void UnloadAll()
    {
        while (States.Count > 0) Unload(States.FindLast(state => state != _persistent) ?? _persistent);
    }

    private static int IndexOf(string pathOrName) =>
        _authored.FindIndex(scene => scene.Path == pathOrName || scene.Name == pathOrName);

    private static SceneState Add(SceneState state)
    {
        States.Add(state);
        return state;
    }

    private static void Load(int buildIndex, bool additive)
    {
        SceneDefinition definition = _authored[buildIndex];
        while (!additive && States.FindLast(state => state != _persistent) is { } replaced) Unload(replaced);

        var scene = new Scene(Add(new SceneState(definition.Name, definition.Path, buildIndex)));
        if (!additive) Active = scene;
        Authoring.Build(scene, definition.Build);
    }

    private static void Unload(SceneState? scene)
    {
        if (scene is not { IsUnloading: false }) return;
        scene.IsUnloading = true;
        // A destruction hook may make new objects here; they never run, and go in the next round.
        while (scene.Roots.Count > 0) Destruction.Dismantle([.. scene.Roots.Select(root => root.GameObject)]);
        scene.IsGone = true;
        States.Remove(scene);
        if (_persistent == scene) _persistent = null;
        if (_active == scene) _active = States.Find(state => state != _persistent);
    }
}
