using System.Globalization;
using System.Text.Json;

namespace Framework.Core;

/// <summary>The catalogue of the family's apps: the list that is built into this one, until the host publishes another.</summary>
[Saved]
public partial class GamesData : BaseManager<GamesData>
{
    private const string ID = "id";
    private const string IS_PUBLISHED = "is_published";
    private const string ICON = "game_icon";

    private AppSettings _settings = null!;
    private GameInfo[] _gameInfos = [];
    private GameInfo[] _builtInInfos = [];

    public IReadOnlyList<GameInfo> GameInfos => _gameInfos;

    /// <summary>The folder of the assets that this app has of its own.</summary>
    public static string LocalDataPath => Platform.Current.AppIdentifier switch
    {
        { } app when app.Contains("talloway") => "StreetData",
        { } app when app.Contains("lumaret") => "BookData",
        _ => "",
    };

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Instance != this) return;
        Initialize();
        LoadLocalData();
    }

    public override void Initialize()
    {
        base.Initialize();
        _settings = Resources.Load<AppSettings>(AppSettings.RESOURCE_NAME) ?? new AppSettings();
        IsInitialized = true;
    }

    /// <summary>None for an app that is not listed.</summary>
    public GameInfo? FindAppById(int gameId) => Find(_gameInfos, gameId);

    public GameInfo? FindAppByIdentifier(string identifier) =>
        Array.Find(_gameInfos, game => game.BundleIdentifier == identifier);

    public bool IsAppInstalled(int gameId) => FindAppById(gameId)?.IsAppInstalled() == true;

    /// <summary>False, and nothing happens, if the app is not installed.</summary>
    public bool OpenApp(int gameId) => FindAppById(gameId)?.TryOpenApp() == true;

    /// <summary>Whether it can be had. Where is for the host to say: until it has, only what is here already counts.</summary>
    public bool IsAppPublished(int gameId) =>
        (FileClient is null || GamesGroup is not null || IsAppInstalled(gameId))
        && FindAppById(gameId)?.TryGetProperty(IS_PUBLISHED, out BooleanDynamicProperty? published) == true && published.Value;

    /// <summary>Empty for an app that is not listed.</summary>
    public string GetIdentifierFromGameId(int gameId) => FindAppById(gameId)?.BundleIdentifier ?? "";

    /// <summary>0 for an app that is not listed.</summary>
    public int GetGameIdFromIdentifier(string identifier) => FindAppByIdentifier(identifier) is { } game ? IdOf(game) ?? 0 : 0;

    public bool IsActiveGame(int gameId) => FindAppById(gameId)?.BundleIdentifier is { } identifier && IsActiveGame(identifier);

    public static bool IsActiveGame(string identifier) => identifier == Platform.Current.AppIdentifier;

    /// <summary>
    /// Whether the app is surely not on this device. Only the built-in list can tell: whoever runs the host, or errs there, must
    /// not be able to have an app's people deleted.
    /// </summary>
    public bool IsAppKnownToBeMissing(int gameId) =>
        Find(_builtInInfos, gameId)?.BundleIdentifier is { } identifier && !IsActiveGame(identifier)
        && Platform.Current.IsAppInstalled(identifier) == false;

    private static GameInfo? Find(GameInfo[] games, int gameId) => Array.Find(games, game => IdOf(game) == gameId);

    private static int? IdOf(GameInfo game) =>
        game.TryGetProperty(ID, out StringDynamicProperty? id)
        && int.TryParse(id.Value, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : null;

    private void LoadLocalData()
    {
        string path = $"{LocalDataPath}/data";
        try
        {
            if (Resources.Load<TextAsset>(path) is not { } list) throw new JsonException("There is no such asset.");
            _gameInfos = _builtInInfos = Array.ConvertAll(JsonHelper.GetJsonArray<MinimalGameData>(list.Text), ToGameInfo);
        }
        catch (JsonException damage)
        {
            Log.Error($"The built-in list of the family's apps, '{path}', cannot be read: {damage.Message}");
        }
    }

    private GameInfo ToGameInfo(MinimalGameData game) => new()
    {
        BundleIdentifier = game.identifier,
        PublicName = game.name,
        StringOptions =
        [
            new() { Key = ID, Value = game.id.ToString(CultureInfo.InvariantCulture) },
            new() { Key = _settings.UrlSchemeKey, Value = game.url_scheme },
            new() { Key = "{IOS_APP_ID}", Value = game.app_ids.appstore },
            new() { Key = "{AMAZON_ID}", Value = game.app_ids.amazon },
        ],
        BooleanOptions = [new() { Key = IS_PUBLISHED, Value = game.is_published }],
        AssetOptions = [new() { Key = ICON, Value = "" }],
    };

    /// <summary>An app as the built-in list has it.</summary>
    public class MinimalGameData
    {
        public int id;
        public string name = "";
        public string identifier = "";
        public bool is_published;
        public string url_scheme = "";
        public AppIdHolder app_ids = new();

        public class AppIdHolder
        {
            public string appstore = "";
            public string amazon = "";
        }
    }
}
