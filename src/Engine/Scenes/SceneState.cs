namespace Engine;

/// <summary>A scene itself. Game code holds <see cref="Scene"/> handles, which stay valid to ask after the scene was unloaded.</summary>
internal sealed class SceneState(string name, string path = "", int buildIndex = -1)
{
    public string Name => name;

    /// <summary>The path of the scene's definition; empty if the scene was created by code.</summary>
    public string Path => path;

    /// <summary>The index of the scene's definition, or −1 if the scene was created by code.</summary>
    public int BuildIndex => buildIndex;

    /// <summary>The objects without a parent, in order.</summary>
    public List<Transform> Roots { get; } = [];

    /// <summary>Whether the scene's objects are being destroyed. New objects in it never run.</summary>
    public bool IsUnloading { get; set; }

    /// <summary>Whether the scene was unloaded.</summary>
    public bool IsGone { get; set; }

    public void AddRoot(GameObject root)
    {
        Roots.Add(root.Transform);
        root.Transform.EnterScene(this);
        Hierarchy.Changed();
    }

    public void AddComponents<T>(List<T> results, bool includeInactive) where T : class
    {
        foreach (Transform root in Roots) ComponentSearch.AddBelow(root.GameObject, results, includeInactive);
    }
}
