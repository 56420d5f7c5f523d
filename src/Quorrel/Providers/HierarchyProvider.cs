namespace Quorrel;

/// <summary>Serves what lives in a hierarchy: saved in full below a root, found again in a template, else left out.</summary>
public abstract class HierarchyProvider : InstanceProvider
{
    private const byte FULL_RECORD = 0;
    private const byte LOCAL_ASSET = 1;
    private const byte NOT_SAVED = 2;

    protected HierarchyProvider() => ShouldWrite = ShouldWriteObject;

    public static bool ShouldWriteObject(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot) =>
        isRoot || tree.GetAssetDatabase().IsLocalAsset(runtimeIdentifier);

    public sealed override bool SetupInstance(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot)
    {
        byte kind = tree.GetAssetDatabase().IsLocalAsset(runtimeIdentifier) ? LOCAL_ASSET : isRoot ? FULL_RECORD : NOT_SAVED;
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
            _ => tree.AssetDatabase.GetLocalAsset(runtimeIdentifier),
        };
    }

    protected abstract void WriteHeader(Object obj, SerializationTree tree);

    protected abstract Object? Create(DeserializationTree tree, Type type, DeserializeLoadFlags flags);
}
