namespace Framework.Ads;

/// <summary>Loads the assets that contain settings for adverts.</summary>
internal static class AdSettings
{
    /// <param name="name">The name of the asset among the game's resources.</param>
    /// <exception cref="InvalidOperationException">There is no such asset.</exception>
    public static async Task<T> LoadAsync<T>(string name) where T : DataAsset
    {
        AssetOperation<T> loading = Resources.LoadAsync<T>(name);
        await loading;
        return loading.Asset.OrNone() ?? throw new InvalidOperationException(
            $"Failed to load {typeof(T).Name} make sure its in resources with name {name} !");
    }
}
