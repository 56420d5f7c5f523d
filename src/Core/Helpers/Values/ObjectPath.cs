using System.Diagnostics.CodeAnalysis;

namespace Framework.Utility;

/// <summary>Names an asset without holding it, so that it is loaded only when it is wanted.</summary>
[Saved]
public class ObjectPath
{
    private const string FOLDER = "Resources";

    [Saved] private string _objectPath = "";

    public ObjectPath() { }

    public ObjectPath(string path) => _objectPath = path;

    public string Path => _objectPath;

    public bool IsAssigned => !string.IsNullOrEmpty(_objectPath);

    /// <summary>The path of a stored asset, whose own path must be a bare name.</summary>
    public static ObjectPath To(Asset asset) => new($"{FOLDER}/{asset.Path}.asset");

    /// <summary>The name under which it is loaded: its bare file name, if it lies in a resources folder.</summary>
    public bool TryGetPathInResources([NotNullWhen(true)] out string? pathInResources)
    {
        bool isInResources = IsAssigned && _objectPath.Contains(FOLDER, StringComparison.Ordinal);
        pathInResources = isInResources ? System.IO.Path.GetFileNameWithoutExtension(_objectPath) : null;
        return isInResources;
    }

    public T? LoadFromResources<T>() where T : Object
    {
        if (TryGetPathInResources(out string? name)) return Resources.Load<T>(name);
        if (IsAssigned) Debug.LogError($"{typeof(T).Name} is not in resources folder!");
        return null;
    }
}
