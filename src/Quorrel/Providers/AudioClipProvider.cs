namespace Quorrel;

/// <summary>
/// Finds a saved sound again: the game's own, or else the copy that another game has put into the shared asset file. A sound that was made
/// while the game ran isn't saved, and references to it become null.
/// </summary>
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
        bool wasKnown = tree.reader.ReadByte() != 0; // the bool that WriteHeader has written
        return wasKnown ? FindAssetOrCopy(tree.AssetDatabase, runtimeIdentifier) : null;
    }
}
