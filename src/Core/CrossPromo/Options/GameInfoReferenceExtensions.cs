namespace Framework.Core;

public static class GameInfoReferenceExtensions
{
    /// <summary>What the group says of the game counts more than what the game says of itself.</summary>
    public static bool IsNew(this ResolvedGameInfo game, string propertyKey) =>
        game.Reference.TryGetProperty(propertyKey, out BooleanDynamicProperty? option)
        || game.Info.TryGetProperty(propertyKey, out option) ? option.Value : false;

    /// <summary>Loads the documents of all those apps side by side, and gives them in the same order.</summary>
    /// <exception cref="InvalidOperationException">One of them is missing or damaged.</exception>
    public static async Task<ResolvedGameInfo[]> LoadInfosAsync(
        this IEnumerable<GameInfoReference> references, IFileClient fileClient, CancellationToken cancellation = default,
        bool trySync = false)
    {
        GameInfoReference[] all = [.. references];
        Task<GameInfo?>[] loads = Array.ConvertAll(
            all, each => fileClient.LoadObjectFromJsonAsync<GameInfo>(each.GameInfoKey ?? "", cancellation, trySync));
        var resolved = new ResolvedGameInfo[all.Length];
        for (var i = 0; i < all.Length; i++)
        {
            resolved[i] = new ResolvedGameInfo(all[i], await loads[i]
                ?? throw new InvalidOperationException($"Could not get game info! {all[i].GameInfoKey}"));
        }
        return resolved;
    }
}
