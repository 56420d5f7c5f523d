using System.Collections.Concurrent;
using System.Reflection;

namespace Quorrel;

/// <summary>Gives types the ids by which save files name them, and answers what the save library asks about types.</summary>
public static partial class TypeExtensions
{
    private const float SLOTS_PER_TYPE = 1.75f; // a table grows when three quarters of its slots are used, so these tables never do

    private static readonly ConcurrentDictionary<Type, int> _runtimeKeys = new(); // see GetRuntimeKey
    private static int _lastRuntimeKey;
    private static Lazy<IdTables> _tables = new(BuildTables);

    /// <summary>
    /// Returns a number that stands for the type while the program runs, because the tables of this library need numbers as keys. It is
    /// never 0 and never saved.
    /// </summary>
    public static int GetRuntimeKey(this Type type) =>
        _runtimeKeys.GetOrAdd(type, _ => Interlocked.Increment(ref _lastRuntimeKey));

    /// <summary>
    /// Returns the id by which save files name the type: a hash of its assembly's name and its own full name. It is 0 if the type is not
    /// public, or if it is an array or a generic type with arguments.
    /// </summary>
    public static long GetTypeID(this Type type) =>
        _tables.Value.TypeToId.TryGetValue(type.GetRuntimeKey(), out long id) ? id : 0;

    /// <summary>
    /// Returns the type with this id, or null. The id may come from a damaged or forged file, and name any public type. So check the type
    /// before you create an object of it.
    /// </summary>
    public static Type? GetTypeFromID(long typeID) => _tables.Value.IdToType.TryGetValue(typeID, out Type? type) ? type : null;

    /// <summary>Builds the tables of ids, unless they are there already. Otherwise, the first look-up builds them.</summary>
    public static void Initialize() => _ = _tables.Value;

    /// <summary>Lets the next look-up build the tables of ids again, because further assemblies have been loaded.</summary>
    public static void ResetCaches() => _tables = new Lazy<IdTables>(BuildTables);

    /// <summary>Returns all public types of all loaded assemblies.</summary>
    public static IReadOnlyList<Type> GetAllTypes() => [.. ProcessAssemblies.Loaded().SelectMany(ExportedTypesOf)];

    /// <summary>Returns all public types of all loaded assemblies with their ids.</summary>
    public static IReadOnlyList<(Type Type, long Id)> GetTypeAndHashes()
    {
        var pairs = new List<(Type, long)>();
        foreach (Assembly assembly in ProcessAssemblies.Loaded())
        {
            // The ids in existing saves were made without these characters, so they must stay away.
            string assemblyName = assembly.GetName().Name!.Replace(".", "").Replace("\\", "");
            foreach (Type type in ExportedTypesOf(assembly)) pairs.Add((type, (assemblyName + type.FullName).GetInt64Hash()));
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
            // The assembly needs another one that is not installed. None of the game's assemblies does, so no saved type is missed.
            return [];
        }
    }

    private static IdTables BuildTables()
    {
        IReadOnlyList<(Type Type, long Id)> pairs = GetTypeAndHashes();
        int capacity = (int)(pairs.Count * SLOTS_PER_TYPE);
        var tables = new IdTables(new NonZeroIntLongMap(capacity), new NonZeroLongMap<Type>(capacity));
        foreach ((Type type, long id) in pairs)
        {
            tables.TypeToId.Insert(type.GetRuntimeKey(), id);
            tables.IdToType.Insert(id, type); // if two types had the same id, the first would count
        }
        return tables;
    }

    private sealed record IdTables(NonZeroIntLongMap TypeToId, NonZeroLongMap<Type> IdToType);
}
