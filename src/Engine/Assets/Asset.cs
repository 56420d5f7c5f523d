using System.Reflection;

namespace Engine;

/// <summary>The definition of a stored asset: its one path, and how it is made when it is first needed.</summary>
public abstract class Asset
{
    private protected Asset(string path) => Path = path;

    /// <summary>Saves name the asset by a hash of this: it never changes.</summary>
    public string Path { get; }

    public abstract Type Type { get; }

    /// <summary>Every asset that is <see cref="DeclaredObjects"/> in the assembly, or comes with something that is.</summary>
    public static IReadOnlyList<Asset> AllIn(Assembly assembly) =>
        [.. DeclaredObjects.FindAll<Asset>(assembly).Union(DeclaredObjects.FindAll<IHasAssets>(assembly).SelectMany(bringer => bringer.Assets))];

    public override string ToString() => Path;

    internal abstract Object Make();
}

/// <summary>
/// A stored asset of a known type, usable wherever that type is wanted. All that <paramref name="make"/> creates
/// belongs to it; objects made there form a template, which lies in no scene and runs no hook.
/// </summary>
public class Asset<T>(string path, Func<T> make) : Asset(path) where T : Object
{
    public override Type Type => typeof(T);

    /// <summary>The asset itself: the same object for everybody, until the game ends.</summary>
    public T Value => (T)Resources.GetStored(this).Load();

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(asset))]
    public static implicit operator T?(Asset<T>? asset) => asset?.Value;

    internal override Object Make() => make();
}
