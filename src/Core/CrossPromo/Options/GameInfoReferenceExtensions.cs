namespace Framework.Core;

/// <summary>Loads the descriptions of the games in a group, and tells whether a game is new.</summary>
public static class GameInfoReferenceExtensions
{
    /// <summary>Whether a game is marked as new. If the group doesn't say so or deny it, the game's own description decides.</summary>
    /// <param name="propertyKey">The key of the option that marks new games.</param>
    public static bool IsNew(this ResolvedGameInfo game, string propertyKey)
    {
        if (game.Reference.TryGetProperty(propertyKey, out BooleanDynamicProperty? inGroup)) return inGroup.Value;
        return game.Info.TryGetProperty(propertyKey, out BooleanDynamicProperty? inDescription) && inDescription.Value;
    }

    /// <summary>Loads the descriptions of several games at the same time.</summary>
    /// <param name="trySync">Whether files that are on the device may be read at once, on the calling thread.</param>
    /// <returns>The games in the order of <paramref name="references"/>.</returns>
    /// <exception cref="InvalidOperationException">A description is missing or damaged.</exception>
    public static async Task<ResolvedGameInfo[]> LoadInfosAsync(
        this IEnumerable<GameInfoReference> references, IFileClient fileClient, CancellationToken cancellation = default,
        bool trySync = false)
    {
        GameInfoReference[] games = [.. references];
        Task<GameInfo?>[] loads = Array.ConvertAll(
            games, game => fileClient.LoadObjectFromJsonAsync<GameInfo>(game.GameInfoKey ?? "", cancellation, trySync));
        var resolved = new ResolvedGameInfo[games.Length];
        for (int i = 0; i < games.Length; i++)
        {
            GameInfo? info = await loads[i];
            if (info is null) throw new InvalidOperationException($"Could not get game info! {games[i].GameInfoKey}");
            resolved[i] = new ResolvedGameInfo(games[i], info);
        }
        return resolved;
    }
}
