namespace Quorrel;

/// <summary>Serves what lives in a hierarchy: saved in full below a root, found again in a template, else left out.</summary>
public abstract class HierarchyProvider : InstanceProvider
{
    private const byte FullRecord = 0, LocalAsset = 1, NotSaved = 2;

    protected HierarchyProvider() => ShouldWrite = ShouldWriteObject;

    public static bool ShouldWriteObject(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot) =>
        isRoot || tree.GetAssetDatabase().IsLocalAsset(runtimeIdentifier);

    public sealed override bool SetupInstance(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot)
    {
        byte kind = tree.GetAssetDatabase().IsLocalAsset(runtimeIdentifier) ? LocalAsset : isRoot ? FullRecord : NotSaved;
        tree.writer.WriteByte(kind);
        if (kind == FullRecord) WriteHeader(obj, tree);
        return kind == FullRecord;
    }

    public sealed override Object? GetInstance(
        DeserializationTree tree, Type type, int runtimeIdentifier, DeserializeLoadFlags flags, out bool shouldDeserialize)
    {
        byte kind = tree.reader.ReadByte();
        shouldDeserialize = kind == FullRecord;
        return kind switch
        {
            FullRecord => Create(tree, type, flags),
            NotSaved => null,
            _ => tree.AssetDatabase.GetLocalAsset(runtimeIdentifier),
        };
    }

    protected abstract void WriteHeader(Object obj, SerializationTree tree);

    protected abstract Object? Create(DeserializationTree tree, Type type, DeserializeLoadFlags flags);
}
