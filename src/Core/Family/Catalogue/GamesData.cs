using System.Globalization;
using System.Text.Json;

namespace Framework.Core;

/// <summary>
/// The list of the family's games. It knows which of them are installed or can be installed, and opens them. At first, this is a list that
/// is built into the game. If the web host publishes a newer one, that replaces it: see the file <c>GamesData.Updates</c>.
/// </summary>
[Saved]
public partial class GamesData : BaseManager<GamesData>
{
    // Names of the properties that each game in the list has.
    private const string ID = "id";
    private const string IS_PUBLISHED = "is_published";
    private const string ICON = "game_icon";

    private AppSettings _settings = null!;
    private GameInfo[] _gameInfos = []; // the built-in list, or the one of the host
    private GameInfo[] _builtInInfos = [];

    /// <summary>All games that are known now.</summary>
    public IReadOnlyList<GameInfo> GameInfos => _gameInfos;

    /// <summary>The folder of the assets that belong to the running game alone, such as its built-in list.</summary>
    public static string LocalDataPath => Platform.Current.AppIdentifier switch
    {
        { } app when app.Contains("talloway") => "StreetData",
        { } app when app.Contains("lumaret") => "BookData",
        _ => "",
    };

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Instance != this) return; // only the first list of games counts
        Initialize();
        LoadLocalData();
    }

    public override void Initialize()
    {
        base.Initialize();
        _settings = Resources.Load<AppSettings>(AppSettings.RESOURCE_NAME) ?? new AppSettings();
        IsInitialized = true;
    }

    /// <summary>Returns the game with an id, or null if it isn't listed.</summary>
    public GameInfo? FindAppById(int gameId) => Find(_gameInfos, gameId);

    /// <summary>Returns the game that the device knows by an identifier, or null if it isn't listed.</summary>
    public GameInfo? FindAppByIdentifier(string identifier) =>
        Array.Find(_gameInfos, game => game.BundleIdentifier == identifier);

    /// <summary>Whether a game is listed and installed on this device.</summary>
    public bool IsAppInstalled(int gameId) => FindAppById(gameId)?.IsAppInstalled() == true;

    /// <summary>Opens a game, which then takes the place of the running one.</summary>
    /// <returns>False if the game isn't installed.</returns>
    public bool OpenApp(int gameId) => FindAppById(gameId)?.TryOpenApp() == true;

    /// <summary>
    /// Whether a game has been published, so that it can be installed. The web host knows the page to install it from. So while the host
    /// hasn't answered, this is true only for published games that are installed already.
    /// </summary>
    public bool IsAppPublished(int gameId)
    {
        bool isWaitingForHost = FileClient is not null && GamesGroup is null;
        if (isWaitingForHost && !IsAppInstalled(gameId)) return false;
        return FindAppById(gameId) is { } game
            && game.TryGetProperty(IS_PUBLISHED, out BooleanDynamicProperty? published)
            && published.Value;
    }

    /// <summary>Returns the identifier by which the device knows a game. It is empty if the game isn't listed.</summary>
    public string GetIdentifierFromGameId(int gameId) => FindAppById(gameId)?.BundleIdentifier ?? "";

    /// <summary>Returns the id of a game. It is 0 if the game isn't listed.</summary>
    public int GetGameIdFromIdentifier(string identifier)
    {
        if (FindAppByIdentifier(identifier) is not { } game) return 0;
        return IdOf(game) ?? 0;
    }

    /// <summary>Whether this is the game that is running.</summary>
    public bool IsActiveGame(int gameId) => FindAppById(gameId)?.BundleIdentifier is { } identifier && IsActiveGame(identifier);

    /// <inheritdoc cref="IsActiveGame(int)"/>
    public static bool IsActiveGame(string identifier) => identifier == Platform.Current.AppIdentifier;

    /// <summary>
    /// Whether it is certain that a game isn't installed. The people who belong to a missing game are deleted from the world, and a mistake
    /// on the web host must not cause that. So this uses only the built-in list.
    /// </summary>
    public bool IsAppKnownToBeMissing(int gameId)
    {
        if (Find(_builtInInfos, gameId)?.BundleIdentifier is not { } identifier) return false;
        if (IsActiveGame(identifier)) return false;
        bool? isInstalled = Platform.Current.IsAppInstalled(identifier); // null if the device doesn't tell
        return isInstalled == false;
    }

    private static GameInfo? Find(GameInfo[] games, int gameId) => Array.Find(games, game => IdOf(game) == gameId);

    /// <summary>Returns null if the id is missing or isn't a number.</summary>
    private static int? IdOf(GameInfo game)
    {
        if (!game.TryGetProperty(ID, out StringDynamicProperty? id)) return null;
        return int.TryParse(id.Value, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : null;
    }

    private void LoadLocalData()
    {
        string path = $"{LocalDataPath}/data";
        try
        {
            if (Resources.Load<TextAsset>(path) is not { } list) throw new JsonException("There is no such asset.");
            MinimalGameData[] games = JsonHelper.GetJsonArray<MinimalGameData>(list.Text);
            _builtInInfos = Array.ConvertAll(games, ToGameInfo);
            _gameInfos = _builtInInfos;
        }
        catch (JsonException damage)
        {
            Log.Error($"The built-in list of the family's apps, '{path}', cannot be read: {damage.Message}");
        }
    }

    /// <summary>Turns an entry of the built-in list into the form that games have in the host's list.</summary>
    private GameInfo ToGameInfo(MinimalGameData game) => new()
    {
        BundleIdentifier = game.identifier,
        PublicName = game.name,
        StringOptions =
        [
            new() { Key = ID, Value = game.id.ToString(CultureInfo.InvariantCulture) },
            new() { Key = _settings.UrlSchemeKey, Value = game.url_scheme },

            // Links to the game's page contain these keys, braces included, as placeholders for the values.
            new() { Key = "{IOS_APP_ID}", Value = game.app_ids.appstore },
            new() { Key = "{AMAZON_ID}", Value = game.app_ids.amazon },
        ],
        BooleanOptions = [new() { Key = IS_PUBLISHED, Value = game.is_published }],
        AssetOptions = [new() { Key = ICON, Value = "" }], // only the host has icons
    };

    /// <summary>A game in the built-in list, which is a JSON file. The names of the fields are those in the file.</summary>
    public class MinimalGameData
    {
        public int id; // by which the games of the family know this one
        public string name = "";
        public string identifier = ""; // by which the device knows the game
        public bool is_published; // whether the game can be installed
        public string url_scheme = ""; // of links that open the game
        public AppIdHolder app_ids = new();

        /// <summary>The numbers of the game in some app stores.</summary>
        public class AppIdHolder
        {
            public string appstore = "";
            public string amazon = "";
        }
    }
}
