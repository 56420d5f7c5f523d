namespace Engine;

/// <summary>A scene of the game that can be loaded.</summary>
/// <param name="Path">Names in folders, such as "Scenes/Kitchen".</param>
/// <param name="Build">Creates the scene's objects. It is called at each load.</param>
public sealed record SceneDefinition(string Path, Action Build)
{
    /// <summary>The last part of the path.</summary>
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];
}
