namespace Quorrel;

/// <summary>Writes the fields of an object into its record.</summary>
public delegate void ObjectSerializeDelegate(Object instance, SerializationTree objectTree);

/// <summary>Reads fields into an object until the reader stands at <paramref name="end"/>.</summary>
public delegate void ObjectDeserializeDelegate(Object instance, DeserializationTree objectTree, int end);

/// <summary>Knows for each saved type how it is written, made and read. Filled once, on a worker; read-only after that.</summary>
public static class SerializationMappings
{
    private const int EXPECTED_TYPES = 512;

    internal static readonly NonZeroIntMap<SerializationData> TypeRuntimeHashToData = new(EXPECTED_TYPES);
    internal static readonly NonZeroLongMap<SerializationData> TypeStaticHashToData = new(EXPECTED_TYPES);

    private static readonly NonZeroLongMap<SerializationData> _byTypeHandle = new(EXPECTED_TYPES); // asked for every record
    private static readonly List<Type> _registered = [];
    private static readonly Lazy<Task> _initializeTask = new(GetInitializeTask);
    private static List<InstanceProvider>? _instanceProviders; // there only while types may register

    /// <summary>Every type that has an entry, in the order of registration.</summary>
    public static IReadOnlyList<Type> RegisteredTypes => _registered;

    /// <summary>Begins to fill the registry while the first scene loads.</summary>
    [BeforeFirstScene]
    public static void AutoInitialize() => InitializeAsync();

    /// <summary>The one task that fills the registry; nothing is saved or loaded before it has finished.</summary>
    public static Task InitializeAsync() => _initializeTask.Value;

    /// <summary>Gives a type its entry; a second one for the same type is ignored. For registration methods only.</summary>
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
        TypeStaticHashToData.Insert(data.TypeId, data);
        _byTypeHandle.Insert(type.TypeHandle.Value, data);
    }

    /// <summary>Registers a type whose records hold only what its provider writes.</summary>
    public static void RegisterProviderOnlyType(Type type) => RegisterObjectSerializeDeserializeMethods(null, null, type);

    public static InstanceProvider GetProvider(Type type, List<InstanceProvider> providers) =>
        providers.Find(provider => provider.CanProvide(type))
        ?? throw new InvalidOperationException("No provider found for " + type);

    /// <summary>The entry of the type with this run-time key, or null.</summary>
    public static SerializationData? GetObjectSerializer(int hash) =>
        TypeRuntimeHashToData.TryGetValue(hash, out SerializationData? data) ? data : null;

    /// <summary>The entry of exactly this type, or null.</summary>
    public static SerializationData? GetObjectSerializer(Type type) =>
        _byTypeHandle.TryGetValue(type.TypeHandle.Value, out SerializationData? data) ? data : null;

    /// <summary>Blocks until the registry is complete, and passes on the failure if it never will be.</summary>
    internal static void WaitUntilComplete() => InitializeAsync().GetAwaiter().GetResult();

    private static Task GetInitializeTask() => Task.Run(() =>
    {
        Type[] candidates = SerializerScan.Candidates();
        _instanceProviders = SerializerScan.CreateProviders(candidates);
        SerializerScan.Register(candidates);
        _instanceProviders = null;
    });

    /// <summary>The entry of one saved type.</summary>
    public sealed record SerializationData(
        ObjectSerializeDelegate? SerializeDelegate,
        ObjectDeserializeDelegate? DeserializeDelegate,
        InstanceProvider InstanceProvider,
        long TypeId,
        Type Type);
}
