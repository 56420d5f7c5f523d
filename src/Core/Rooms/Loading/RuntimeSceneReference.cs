namespace Framework.Core;

/// <summary>
/// Refers to a scene that content defines, whether the scene is loaded or not. A <see cref="Room"/> consists of two such scenes.
/// </summary>
[Saved]
public class RuntimeSceneReference
{
    // Both are empty if the reference leads to no scene.
    [Saved] private string _sceneName = "";
    [Saved] private string _scenePath = "";

    public string GetSceneName => _sceneName;

    public string GetScenePath => _scenePath;

    /// <summary>Whether the reference leads to a scene.</summary>
    public bool IsAssigned => !string.IsNullOrEmpty(_sceneName);

    public static implicit operator RuntimeSceneReference(SceneDefinition scene) =>
        new() { _sceneName = scene.Name, _scenePath = scene.Path };

    /// <summary>Returns the scene if it is loaded, and an invalid one if not.</summary>
    public Scene Find()
    {
        if (!string.IsNullOrEmpty(_scenePath)) return Scenes.Loaded.FirstOrDefault(scene => scene.Path == _scenePath);
        Debug.Log("Scene was not assigned!!");
        return default;
    }
}
