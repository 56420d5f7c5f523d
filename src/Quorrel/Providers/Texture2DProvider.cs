namespace Quorrel;

/// <summary>A texture comes back as the app's own, or from its copy in the shared file.</summary>
public sealed class Texture2DProvider() : AssetProvider(order: 10, typeof(Texture2D))
{
    protected override Object? Find(DeserializationTree tree, int runtimeIdentifier) =>
        LocalOrCopy(tree.AssetDatabase, runtimeIdentifier);
}
