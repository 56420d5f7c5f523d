namespace Engine;

/// <summary>A handle to a scene. The default one is invalid; one whose scene was unloaded answers as an empty one.</summary>
[NotSaved]
public readonly record struct Scene
{
    internal Scene(SceneState? state) => State = state;

    public string Name => State?.Name ?? "";

    /// <summary>Empty for a scene made at run time.</summary>
    public string Path => State?.Path ?? "";

    /// <summary>Its place among the game's authored scenes, or −1.</summary>
    public int BuildIndex => State?.BuildIndex ?? -1;

    public bool IsValid => State is { IsGone: false };

    /// <summary>No longer while its objects are being destroyed, when it still is valid.</summary>
    public bool IsLoaded => IsValid && !State!.IsUnloading;

    public int RootCount => State?.Roots.Count ?? 0;

    internal SceneState? State { get; }

    /// <summary>Its top-most objects in order, in the given list, which is emptied first.</summary>
    public List<GameObject> GetRoots(List<GameObject>? results = null)
    {
        results = ComponentSearch.ClearOrCreate(results);
        for (int i = 0; i < RootCount; i++) results.Add(State!.Roots[i].GameObject);
        return results;
    }

    /// <summary>The first component of the type: roots in order, depth-first.</summary>
    public T? GetComponent<T>(bool includeInactive = false) where T : class
    {
        for (int i = 0; i < RootCount; i++)
        {
            if (State!.Roots[i].GetComponentBelow<T>(includeInactive) is { } found) return found;
        }
        return null;
    }

    /// <summary>All components of the type, in the given list, which is emptied first.</summary>
    public List<T> GetComponents<T>(List<T>? results = null, bool includeInactive = false) where T : class
    {
        results = ComponentSearch.ClearOrCreate(results);
        State?.AddComponents(results, includeInactive);
        return results;
    }

    public override string ToString() => IsValid ? Name : "no scene";
}
