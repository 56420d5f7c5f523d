namespace Quorrel;

/// <summary>Finds a saved texture again: the game's own, or else the copy that another game has put into the shared asset file.</summary>
public sealed class Texture2DProvider() : AssetProvider(order: 10, typeof(Texture2D))
{
    protected override Object? FindAsset(DeserializationTree tree, int runtimeIdentifier) =>
        FindAssetOrCopy(tree.AssetDatabase, runtimeIdentifier);
}
