namespace Quorrel;

/// <summary>Serves assets of exactly these types, whose records hold no fields: they are found again, not rebuilt.</summary>
public abstract class AssetProvider(int order, params Type[] types) : InstanceProvider
{
    public sealed override int Order => order;

    public sealed override bool CanProvide(Type type) => types.Contains(type);

    public sealed override bool SetupInstance(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot)
    {
        WriteHeader(obj, runtimeIdentifier, tree);
        return false;
    }

    public sealed override Object? GetInstance(
        DeserializationTree tree, Type type, int runtimeIdentifier, DeserializeLoadFlags flags, out bool shouldDeserialize)
    {
        shouldDeserialize = false;
        return Find(tree, runtimeIdentifier);
    }

    /// <summary>The app's own asset, or else the copy that another app of the family left in the shared file.</summary>
    protected static Object? LocalOrCopy(RuntimeAssetDatabase database, int identifier) =>
        database.GetLocalAsset(identifier) ?? database.GetCachedDiskAsset(identifier);

    protected virtual void WriteHeader(Object obj, int runtimeIdentifier, SerializationTree tree)
    {
    }

    protected virtual Object? Find(DeserializationTree tree, int runtimeIdentifier) =>
        tree.AssetDatabase.GetLocalAsset(runtimeIdentifier);
}
