namespace Engine;

/// <summary>What a <see cref="Scene"/> handle points at.</summary>
internal sealed class SceneState(string name, string path = "", int buildIndex = -1)
{
    public string Name => name;

    public string Path => path;

    public int BuildIndex => buildIndex;

    public List<Transform> Roots { get; } = [];

    /// <summary>Its objects are being destroyed: nothing in it starts to run any more.</summary>
    public bool IsUnloading { get; set; }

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
