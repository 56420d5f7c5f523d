using System.Collections.Concurrent;
using System.Reflection;

namespace Quorrel;

/// <summary>The 64-bit ids by which saved data names types, and what else the library asks about a type.</summary>
public static partial class TypeExtensions
{
    private static readonly ConcurrentDictionary<Type, int> _runtimeKeys = new();
    private static int _lastRuntimeKey;
    private static Lazy<IdTables> _tables = new(BuildTables);

    /// <summary>A non-zero number that only this type has while the process lives. Never saved.</summary>
    public static int GetRuntimeKey(this Type type) =>
        _runtimeKeys.GetOrAdd(type, _ => Interlocked.Increment(ref _lastRuntimeKey));

    /// <summary>The hash of the type's assembly and full name; 0 for a type that is not public or is a constructed one.</summary>
    public static long GetTypeID(this Type type) =>
        _tables.Value.TypeToId.TryGetValue(type.GetRuntimeKey(), out long id) ? id : 0;

    /// <summary>The type with this id, or null. It may be any public type: check it before making or calling one.</summary>
    public static Type? GetTypeFromID(long typeID) => _tables.Value.IdToType.TryGetValue(typeID, out Type? type) ? type : null;

    /// <summary>Builds the tables, or waits for the thread that is building them.</summary>
    public static void Initialize() => _ = _tables.Value;

    /// <summary>Makes the next look-up build the tables again, with the assemblies that are loaded by then.</summary>
    public static void ResetCaches() => _tables = new Lazy<IdTables>(BuildTables);

    public static IReadOnlyList<Type> GetAllTypes() => [.. ProcessAssemblies.Loaded().SelectMany(ExportedTypesOf)];

    public static IReadOnlyList<(Type Type, long Id)> GetTypeAndHashes()
    {
        var pairs = new List<(Type, long)>();
        foreach (Assembly assembly in ProcessAssemblies.Loaded())
        {
            string module = assembly.GetName().Name!.Replace(".", "").Replace("\\", "");
            foreach (Type type in ExportedTypesOf(assembly)) pairs.Add((type, (module + type.FullName).GetInt64Hash()));
        }
        return pairs;
    }

    private static Type[] ExportedTypesOf(Assembly assembly)
    {
        try
        {
            return assembly.GetExportedTypes();
        }
        catch (Exception error) when (error is IOException or TypeLoadException or ReflectionTypeLoadException)
        {
            return []; // it refers to something that is not installed, and so holds nothing that we save
        }
    }

    private static IdTables BuildTables()
    {
        IReadOnlyList<(Type Type, long Id)> pairs = GetTypeAndHashes();
        int capacity = (int)(pairs.Count * 1.75f);
        var tables = new IdTables(new NonZeroIntLongMap(capacity), new NonZeroLongMap<Type>(capacity));
        foreach ((Type type, long id) in pairs)
        {
            tables.TypeToId.Insert(type.GetRuntimeKey(), id);
            tables.IdToType.Insert(id, type);
        }
        return tables;
    }

    private sealed record IdTables(NonZeroIntLongMap TypeToId, NonZeroLongMap<Type> IdToType);
}
