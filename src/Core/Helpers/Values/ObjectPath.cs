using System.Diagnostics.CodeAnalysis;

namespace Framework.Utility;

/// <summary>The path of an asset. Unlike a reference to the asset, it doesn't make the game load the asset before it is needed.</summary>
[Saved]
public class ObjectPath
{
    private const string FOLDER = "Resources"; // only assets in such a folder can be loaded by their paths

    [Saved] private string _objectPath = "";

    public ObjectPath() { }

    public ObjectPath(string path) => _objectPath = path;

    /// <summary>The path with folders and ending, or an empty text if no asset is named.</summary>
    public string Path => _objectPath;

    public bool IsAssigned => !string.IsNullOrEmpty(_objectPath);

    /// <summary>Makes the path of an asset that lies directly in the resources folder.</summary>
    public static ObjectPath To(Asset asset) => new($"{FOLDER}/{asset.Path}.asset");

    /// <summary>Finds the name by which the asset is loaded. In spite of the given name, this is no path.</summary>
    /// <param name="name">The name of the file without folders and ending, or null if the asset can't be loaded.</param>
    /// <returns>Whether the path contains the name of the resources folder.</returns>
    public bool TryGetPathInResources([NotNullWhen(true)] out string? name)
    {
        bool isInResources = IsAssigned && _objectPath.Contains(FOLDER, StringComparison.Ordinal);
        name = isInResources ? System.IO.Path.GetFileNameWithoutExtension(_objectPath) : null;
        return isInResources;
    }

    /// <summary>Loads the asset. If it is not in a resources folder, this logs an error and returns null.</summary>
    public T? LoadFromResources<T>() where T : Object
    {
        if (TryGetPathInResources(out string? name)) return Resources.Load<T>(name);
        if (IsAssigned) Debug.LogError($"{typeof(T).Name} is not in resources folder!");
        return null;
    }
}
