using System.Reflection;

namespace Engine;

/// <summary>The definition of a stored asset: its one path, and how it is made when it is first needed.</summary>
public abstract class Asset
{
    private protected Asset(string path) => Path = path;

    /// <summary>Saves name the asset by a hash of this: it never changes.</summary>
    public string Path { get; }

    public abstract Type Type { get; }

    /// <summary>Every asset that a static field of the assembly defines, alone or in a collection.</summary>
    public static IReadOnlyList<Asset> AllIn(Assembly assembly) =>
    [
        .. assembly.GetTypes()
            .Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(field => field.IsInitOnly)
            .SelectMany(DefinedBy)
            .Distinct(),
    ];

    public override string ToString() => Path;

    internal abstract Object Make();

    private static IEnumerable<Asset> DefinedBy(FieldInfo field)
    {
        if (field.FieldType.IsAssignableTo(typeof(Asset))) return [(Asset)field.GetValue(null)!];
        // Empty only in the field that this very search is filling.
        return field.FieldType.IsAssignableTo(typeof(IEnumerable<Asset>)) ? (IEnumerable<Asset>?)field.GetValue(null) ?? [] : [];
    }
}

/// <summary>
/// A stored asset of a known type, usable wherever that type is wanted. All that <paramref name="make"/> creates
/// belongs to it; objects made there form a template, which lies in no scene and runs no hook.
/// </summary>
public class Asset<T>(string path, Func<T> make) : Asset(path) where T : Object
{
    public override Type Type => typeof(T);

    /// <summary>The asset itself: the same object for everybody, until the game ends.</summary>
    public T Value => (T)Resources.Stored(this).Load();

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(asset))]
    public static implicit operator T?(Asset<T>? asset) => asset?.Value;

    internal override Object Make() => make();
}
