namespace Quorrel;

/// <summary>Writes the fields of an object into its record.</summary>
public delegate void ObjectSerializeDelegate(Object instance, SerializationTree objectTree);

/// <summary>Reads the fields of an object from its record, which ends at the position <paramref name="end"/>.</summary>
public delegate void ObjectDeserializeDelegate(Object instance, DeserializationTree objectTree, int end);

/// <summary>
/// The registry of all types that can be saved: how their objects are written, created and read. It is filled once, on a worker thread,
/// while the game starts.
/// </summary>
public static class SerializationMappings
{
    private const int EXPECTED_TYPES = 512;

    // These three have the same entries, by different keys: a number that is valid only in this run, the id in files, and an address.

    /// <summary>How types are saved, by their <see cref="TypeExtensions.GetRuntimeKey"/>.</summary>
    internal static readonly NonZeroIntMap<SerializationData> TypeRuntimeHashToData = new(EXPECTED_TYPES);

    /// <summary>How types are saved, by the ids by which files name them (<see cref="TypeExtensions.GetTypeID"/>).</summary>
    internal static readonly NonZeroLongMap<SerializationData> TypeStaticHashToData = new(EXPECTED_TYPES);

    // The address of a type's handle is the fastest key to get. Every object that is saved needs one.
    private static readonly NonZeroLongMap<SerializationData> _byTypeHandle = new(EXPECTED_TYPES);

    private static readonly List<Type> _registered = [];
    private static readonly Lazy<Task> _initializeTask = new(StartFilling);
    private static List<InstanceProvider>? _instanceProviders; // null before and after the registration of types

    /// <summary>All registered types, in the order of their registration.</summary>
    public static IReadOnlyList<Type> RegisteredTypes => _registered;

    /// <summary>Begins to fill the registry while the first scene loads.</summary>
    [BeforeFirstScene]
    public static void AutoInitialize() => InitializeAsync();

    /// <summary>Begins to fill the registry, unless this has begun already.</summary>
    /// <returns>A task that ends when the registry is complete. Saves and loads wait for it.</returns>
    public static Task InitializeAsync() => _initializeTask.Value;

    /// <summary>
    /// Registers a type. Only the methods that a <see cref="SerializerClassAttribute"/> names may call this, because the registry takes no
    /// types before and after it calls them. If a type is registered twice, the first time counts.
    /// </summary>
    public static void RegisterObjectSerializeDeserializeMethods(
        ObjectSerializeDelegate? serializeDelegate, ObjectDeserializeDelegate? deserializeDelegate, Type type)
    {
        if (_instanceProviders is null)
        {
            Debug.LogInfo("Cannot register serialize method now, make it in InitializeCacheMethod!");
            return;
        }

        InstanceProvider provider = GetProvider(type, _instanceProviders);
        var data = new SerializationData(serializeDelegate, deserializeDelegate, provider, type.GetTypeID(), type);
        if (TypeRuntimeHashToData.Insert(type.GetRuntimeKey(), data)) _registered.Add(type);
        TypeStaticHashToData.Insert(data.TypeId, data); // does nothing for a type that isn't public: it has no id, so files can't name it
        _byTypeHandle.Insert(type.TypeHandle.Value, data);
    }

    /// <summary>Registers a type whose records have no fields, only the header that the type's provider writes.</summary>
    public static void RegisterProviderOnlyType(Type type) => RegisterObjectSerializeDeserializeMethods(null, null, type);

    /// <summary>Returns the first provider that can serve a type.</summary>
    /// <exception cref="InvalidOperationException">There is none.</exception>
    public static InstanceProvider GetProvider(Type type, List<InstanceProvider> providers) =>
        providers.Find(provider => provider.CanProvide(type))
        ?? throw new InvalidOperationException("No provider found for " + type);

    /// <summary>Finds a registered type by its <see cref="TypeExtensions.GetRuntimeKey"/>.</summary>
    public static SerializationData? GetObjectSerializer(int runtimeKey) =>
        TypeRuntimeHashToData.TryGetValue(runtimeKey, out SerializationData? data) ? data : null;

    /// <summary>Returns how objects of exactly this type are saved, or null if the type is not registered.</summary>
    public static SerializationData? GetObjectSerializer(Type type) =>
        _byTypeHandle.TryGetValue(type.TypeHandle.Value, out SerializationData? data) ? data : null;

    /// <summary>Waits until the registry is complete. Throws if it could not be filled.</summary>
    internal static void WaitUntilComplete() => InitializeAsync().GetAwaiter().GetResult();

    private static Task StartFilling() => Task.Run(() =>
    {
        Type[] candidates = SerializerScan.FindCandidates();
        _instanceProviders = SerializerScan.CreateProviders(candidates);
        SerializerScan.Register(candidates);
        _instanceProviders = null;
    });

    /// <summary>How the objects of one type are saved.</summary>
    /// <param name="InstanceProvider">Finds or creates the objects on a load.</param>
    /// <param name="TypeId">The number by which save files name the type.</param>
    public sealed record SerializationData(
        ObjectSerializeDelegate? SerializeDelegate,
        ObjectDeserializeDelegate? DeserializeDelegate,
        InstanceProvider InstanceProvider,
        long TypeId,
        Type Type);
}
