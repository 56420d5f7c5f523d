namespace Quorrel;

/// <summary>
/// Serves GameObjects and components. If they belong to a template, which is an asset of the game, they are found again there. If they are
/// to be saved themselves, and are not only referred to, they are saved in full. Any others get no record, so references to them become
/// null.
/// </summary>
public abstract class HierarchyProvider : InstanceProvider
{
    // The first byte of the header: how the object is found or created on a load.
    private const byte FULL_RECORD = 0;
    private const byte LOCAL_ASSET = 1;
    private const byte NOT_SAVED = 2; // never written, because such an object gets no record; loaded as null

    protected HierarchyProvider() => ShouldWrite = ShouldWriteObject;

    /// <summary>Returns whether an object gets a record: an object that is only referred to gets one if it belongs to a template.</summary>
    public static bool ShouldWriteObject(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot) =>
        KindOf(runtimeIdentifier, tree, isRoot) != NOT_SAVED;

    public sealed override bool SetupInstance(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot)
    {
        byte kind = KindOf(runtimeIdentifier, tree, isRoot);
        tree.writer.WriteByte(kind);
        if (kind == FULL_RECORD) WriteHeader(obj, tree);
        return kind == FULL_RECORD;
    }

    public sealed override Object? GetInstance(
        DeserializationTree tree, Type type, int runtimeIdentifier, DeserializeLoadFlags flags, out bool shouldDeserialize)
    {
        byte kind = tree.reader.ReadByte();
        shouldDeserialize = kind == FULL_RECORD;
        return kind switch
        {
            FULL_RECORD => Create(tree, type, flags),
            NOT_SAVED => null,
            _ => tree.AssetDatabase.GetLocalAsset(runtimeIdentifier), // LOCAL_ASSET
        };
    }

    /// <summary>Writes what <see cref="Create"/> needs to create the object.</summary>
    protected abstract void WriteHeader(Object obj, SerializationTree tree);

    /// <summary>Reads what <see cref="WriteHeader"/> has written, and creates the object.</summary>
    protected abstract Object? Create(DeserializationTree tree, Type type, DeserializeLoadFlags flags);

    private static byte KindOf(int runtimeIdentifier, SerializationTree tree, bool isRoot)
    {
        if (tree.GetAssetDatabase().IsLocalAsset(runtimeIdentifier)) return LOCAL_ASSET;
        return isRoot ? FULL_RECORD : NOT_SAVED;
    }
}
