namespace Quorrel;

/// <summary>
/// Serves assets of exactly these types. Saves don't contain the fields of such assets: on a load, the game's own asset is found again by
/// its identifier.
/// </summary>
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
        return FindAsset(tree, runtimeIdentifier);
    }

    /// <summary>
    /// Returns the game's own asset. If it has none, returns the copy that another game has put into the shared asset file.
    /// </summary>
    protected static Object? FindAssetOrCopy(RuntimeAssetDatabase database, int identifier) =>
        database.GetLocalAsset(identifier) ?? database.GetCachedDiskAsset(identifier);

    /// <summary>Writes what <see cref="FindAsset"/> needs besides the identifier. By default, this is nothing.</summary>
    protected virtual void WriteHeader(Object obj, int runtimeIdentifier, SerializationTree tree)
    {
    }

    /// <summary>Reads what <see cref="WriteHeader"/> has written, and finds the asset.</summary>
    protected virtual Object? FindAsset(DeserializationTree tree, int runtimeIdentifier) =>
        tree.AssetDatabase.GetLocalAsset(runtimeIdentifier);
}
