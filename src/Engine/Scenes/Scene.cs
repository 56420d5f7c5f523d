namespace Engine;

/// <summary>
/// Refers to a scene: a tree of objects that is loaded and unloaded as a whole. A reference to an unloaded scene, and the default
/// one, are not valid and act like an empty scene.
/// </summary>
[NotSaved]
public readonly record struct Scene
{
    internal Scene(SceneState? state) => State = state;

    public string Name => State?.Name ?? "";

    /// <summary>The path of the scene's definition; empty if the scene was created by code.</summary>
    public string Path => State?.Path ?? "";

    /// <summary>The index of the scene's definition among those of the game, or −1 if the scene was created by code.</summary>
    public int BuildIndex => State?.BuildIndex ?? -1;

    /// <summary>Whether the scene exists. It still does while its objects are being destroyed.</summary>
    public bool IsValid => State is { IsGone: false };

    /// <summary>Whether the scene exists and is not being unloaded.</summary>
    public bool IsLoaded => IsValid && !State!.IsUnloading;

    public int RootCount => State?.Roots.Count ?? 0;

    internal SceneState? State { get; }

    /// <summary>Returns the objects without a parent, in order.</summary>
    /// <param name="results">The list to empty, fill and return; null for a new one.</param>
    public List<GameObject> GetRoots(List<GameObject>? results = null)
    {
        results = ComponentSearch.ClearOrCreate(results);
        for (int i = 0; i < RootCount; i++) results.Add(State!.Roots[i].GameObject);
        return results;
    }

    /// <summary>Returns the first component of the type in the order of the tree, or null.</summary>
    public T? GetComponent<T>(bool includeInactive = false) where T : class
    {
        for (int i = 0; i < RootCount; i++)
        {
            if (State!.Roots[i].GetComponentBelow<T>(includeInactive) is { } found) return found;
        }
        return null;
    }

    /// <summary>Returns all components of the type in the order of the tree.</summary>
    /// <param name="results">The list to empty, fill and return; null for a new one.</param>
    public List<T> GetComponents<T>(List<T>? results = null, bool includeInactive = false) where T : class
    {
        results = ComponentSearch.ClearOrCreate(results);
        State?.AddComponents(results, includeInactive);
        return results;
    }

    public override string ToString() => IsValid ? Name : "no scene";
}
