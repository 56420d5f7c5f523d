namespace Framework.Core;

/// <summary>Loads and unloads the scenes of rooms, and knows whether any is still being loaded or unloaded.</summary>
public static class SceneLoadUtils
{
    private static readonly List<Operation> _operations = []; // those that may still be running

    /// <summary>Whether any scene is still being loaded or unloaded.</summary>
    public static bool IsDoingWork => _operations.Exists(static operation => !operation.IsDone);

    /// <param name="additive">Whether the scenes that are loaded already stay.</param>
    public static Operation LoadSceneAsync(string sceneName, bool additive) => Track(Scenes.LoadSceneAsync(sceneName, additive));

    public static Operation UnloadSceneAsync(Scene scene) => Track(Scenes.UnloadSceneAsync(scene));

    /// <summary>Loads a scene beside those that are loaded, and waits until its objects have started.</summary>
    /// <exception cref="InvalidOperationException">The scene could not be built.</exception>
    internal static IEnumerator Open(RuntimeSceneReference scene)
    {
        Operation loading = LoadSceneAsync(scene.GetScenePath, additive: true);
        yield return loading;
        if (loading.Failure is { } failure) throw new InvalidOperationException($"{scene.GetScenePath} was not built.", failure);
        yield return Wait.NextFrame;
    }

    /// <summary>Begins to unload a scene, even one that is still being loaded. Does nothing if the reference leads to no scene.</summary>
    internal static void Close(RuntimeSceneReference scene)
    {
        if (scene.IsAssigned) Track(Scenes.UnloadSceneAsync(scene.GetScenePath));
    }

    private static Operation Track(Operation operation)
    {
        _operations.RemoveAll(static earlier => earlier.IsDone);
        _operations.Add(operation);
        return operation;
    }

    [WhenGameEnds]
    private static void Reset() => _operations.Clear();
}
