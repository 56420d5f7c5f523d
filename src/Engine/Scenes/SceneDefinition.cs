namespace Engine;

/// <summary>An authored scene: its path, and the code that builds its objects each time that it is loaded.</summary>
public sealed record SceneDefinition(string Path, Action Build)
{
    /// <summary>The last part of the path.</summary>
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];
}
