namespace Quorrel;

/// <summary>Finds a saved sound again: the game's own, or else the copy that another game has put into the shared asset file.</summary>
public sealed class AudioClipProvider() : AssetProvider(order: 10, typeof(AudioClip))
{
    protected override void WriteHeader(Object obj, int runtimeIdentifier, SerializationTree tree)
    {
        bool isKnown = tree.GetAssetDatabase().ContainsObject(obj.InstanceId);
        tree.writer.WriteBool(isKnown);
        if (!isKnown) Debug.LogInfo("Clip " + obj + " was not in the asset database and was generated, skipping serialization!");
    }

    protected override Object? FindAsset(DeserializationTree tree, int runtimeIdentifier)
    {
        bool wasKnown = tree.reader.ReadByte() != 0;
        return wasKnown ? FindAssetOrCopy(tree.AssetDatabase, runtimeIdentifier) : null;
    }
}
