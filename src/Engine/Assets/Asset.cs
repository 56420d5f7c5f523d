using System.Reflection;

namespace Engine;

/// <summary>
/// Defines a stored asset, such as a picture, a sound or a template: its path, and the code that creates it when it is first needed.
/// Content declares each one in a static readonly field. Its state in the running game is a <see cref="StoredAsset"/>.
/// </summary>
public abstract class Asset
{
    private protected Asset(string path) => Path = path;

    /// <summary>The unique name of the asset. It must never change, because saves refer to the asset by a hash of it.</summary>
    public string Path { get; }

    public abstract Type Type { get; }

    /// <summary>Returns all assets that an assembly declares in static readonly fields, alone or as part of something else.</summary>
    public static IReadOnlyList<Asset> AllIn(Assembly assembly)
    {
        IEnumerable<Asset> declaredAlone = DeclaredObjects.FindAll<Asset>(assembly);
        IEnumerable<Asset> partsOfOthers = DeclaredObjects.FindAll<IHasAssets>(assembly).SelectMany(owner => owner.Assets);
        return [.. declaredAlone.Union(partsOfOthers)];
    }

    public override string ToString() => Path;

    /// <summary>Creates the asset. Only <see cref="StoredAsset"/> calls this.</summary>
    internal abstract Object Make();
}

/// <summary>A stored asset of a known type. It can be used wherever an object of that type is expected.</summary>
/// <param name="make">
/// Creates the asset and everything that belongs to it. It must create the same objects in the same order each time, because they get their
/// ids in this order. Game objects that it creates form a template: they lie in no scene, and their components aren't called.
/// </param>
public class Asset<T>(string path, Func<T> make) : Asset(path) where T : Object
{
    public override Type Type => typeof(T);

    /// <summary>The asset itself, which is loaded if necessary. All code gets the same object.</summary>
    public T Value => (T)Resources.GetStored(this).Load();

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(asset))]
    public static implicit operator T?(Asset<T>? asset) => asset?.Value;

    internal override Object Make() => make();
}
