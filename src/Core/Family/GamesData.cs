namespace Framework.Core;

/// <summary>The catalogue of the family's apps, as far as it is built into this one.</summary>
public class GamesData : BaseManager<GamesData>
{
    /// <summary>Each app's identifier, by its game id.</summary>
    [NotSaved] public Dictionary<int, string> Games = [];

    public static bool IsActiveGame(string identifier) => identifier == Platform.Current.AppIdentifier;

    /// <summary>Empty for an app that is not listed, and while there is no catalogue.</summary>
    public static string GetIdentifierFromGameId(int gameId) => Instance?.Games.GetValueOrDefault(gameId) ?? "";
}
