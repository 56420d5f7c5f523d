namespace Quorrel;

/// <summary>A sound comes back as the app's own, or from its copy in the shared file.</summary>
public sealed class AudioClipProvider() : AssetProvider(order: 10, typeof(AudioClip))
{
    protected override void WriteHeader(Object obj, int runtimeIdentifier, SerializationTree tree)
    {
        bool isKnown = tree.GetAssetDatabase().ContainsObject(obj.InstanceId);
        tree.writer.WriteBool(isKnown);
        if (!isKnown) Debug.LogInfo("Clip " + obj + " was not in the asset database and was generated, skipping serialization!");
    }

    protected override Object? Find(DeserializationTree tree, int runtimeIdentifier) =>
        tree.reader.ReadByte() == 0 ? null : LocalOrCopy(tree.AssetDatabase, runtimeIdentifier);
}
