namespace Core.Tests;

/// <summary>
/// <see cref="GamesData"/> is the list of the family's apps. One list is built into the game, and a web host can publish a newer one. Here
/// the host is a folder.
/// </summary>
public sealed class GamesDataTests : GameTest
{
    // The numbers of the apps.
    private const int HOME = 1;
    private const int SEA = 2;
    private const int UNKNOWN = 9;
    private const string HOME_APP = LocalPlatform.DEFAULT_APP;
    private const string SEA_APP = "talloway.sea";
    private const string CONFIGURATION = "android/Configs/talloway_street_data.json";

    private static readonly Asset[] _assets =
    [
        new Asset<TextAsset>("StreetData/data", () => new TextAsset($$"""
            [{ "id": {{HOME}}, "identifier": "{{HOME_APP}}", "is_published": true }, { "id": {{SEA}}, "identifier": "{{SEA_APP}}" }]
            """)),
        new Asset<AppSettings>(AppSettings.RESOURCE_NAME, () => new AppSettings { AppGroup = "family", ReleaseFileClient = _client }),
    ];

    private static readonly Asset<ScriptableWebFileClient> _client =
        new("Client", () => new ScriptableWebFileClient { ConfigFileUrl = "host:/hosting.json" });

    private readonly TemporaryFolder _host = new();
    private readonly DataHostingConfig _hostedFiles = new() { BaseUrl = "host:" };

    public GamesDataTests() : base(new GameSetup { Assemblies = [typeof(GamesData).Assembly], Assets = _assets })
    {
        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [HOME_APP, SEA_APP];
        Device.Web = new WebTransport(_host.Path);
    }

    private static GamesData Family => GamesData.Instance!;

    public override void Dispose()
    {
        base.Dispose();
        _host.Dispose();
    }

    [Fact]
    public void The_built_in_list_answers_for_what_it_lists_and_for_nothing_else()
    {
        Assert.Equal((HOME, 0), (Family.GetGameIdFromIdentifier(HOME_APP), Family.GetGameIdFromIdentifier("nobody")));
        Assert.Equal((SEA_APP, ""), (Family.GetIdentifierFromGameId(SEA), Family.GetIdentifierFromGameId(UNKNOWN)));
        Assert.Equal([true, false, false], Array.ConvertAll([HOME, SEA, UNKNOWN], Family.IsActiveGame));
        Assert.Equal([true, false, false], Array.ConvertAll([HOME, SEA, UNKNOWN], Family.IsAppPublished));
        Assert.Equal([true, true, false], Array.ConvertAll([HOME, SEA, UNKNOWN], Family.IsAppInstalled));
        Assert.True(Family.OpenApp(SEA) && !Family.OpenApp(UNKNOWN));
        Assert.Equal([SEA_APP], Device.OpenedApps);
    }

    [Fact]
    public void A_host_replaces_the_list_but_never_says_whose_people_may_be_deleted()
    {
        Publish(CONFIGURATION, """
            { "New": [{}], "Groups": [null, { "GroupKey": "family", "Items": [{ "GameInfoKey": "sea" }, null] }] }
            """);
        Publish("sea", $$"""{ "BundleIdentifier": "mistaken", "StringOptions": [{ "Key": "id", "Value": "{{SEA}}" }] }""");
        GoOnline();
        Finish(MainThread.Until(() => Family.GameInfos.Count == 1));

        Assert.Equal("mistaken", Family.GetIdentifierFromGameId(SEA));
        Assert.False(Family.IsAppKnownToBeMissing(SEA));
        Device.InstalledApps!.Remove(SEA_APP);
        Assert.True(Family.IsAppKnownToBeMissing(SEA));
    }

    [Fact]
    public void A_list_that_was_kept_from_before_is_renewed_once_the_host_is_back()
    {
        PublishSea("first");
        GoOnline();
        Await("first");

        Device.Reachability = Reachability.None;
        RestartGame();
        Await("first");
        PublishSea("second");
        GoOnline();
        Await("second");

        void Await(string app) => Finish(MainThread.Until(() => Family.GetIdentifierFromGameId(SEA) == app));

        void PublishSea(string app)
        {
            _hostedFiles.FileInfos.Clear();
            Publish(CONFIGURATION, """{ "Groups": [{ "GroupKey": "family", "Items": [{ "GameInfoKey": "sea" }] }] }""", app);
            Publish("sea", $$"""{ "BundleIdentifier": "{{app}}", "StringOptions": [{ "Key": "id", "Value": "{{SEA}}" }] }""", app);
        }
    }

    [Theory]
    [InlineData("{ \"Groups\": 7 }", "{}", "Failed to parse")]
    [InlineData("{ \"Groups\": [{ \"GroupKey\": \"family\"", "{}", "Failed to parse")]
    [InlineData("{ \"Groups\": [{ \"GroupKey\": \"family\", \"Items\": [{ \"GameInfoKey\": \"sea\" }] }] }", "[]", "Failed to parse")]
    [InlineData("{ \"Groups\": [{ \"GroupKey\": \"family\", \"Items\": [{ \"GameInfoKey\": \"../a\" }] }] }", "{}", "Could not get")]
    public void A_damaged_catalogue_changes_nothing(string configuration, string game, string error)
    {
        Publish(CONFIGURATION, configuration);
        Publish("sea", game);

        GoOnline();
        Finish(MainThread.Until(() => Logged.Any(line => line.IsFailure && line.Message.Contains(error))));
        WaitSeconds(1);

        Assert.Equal(2, Family.GameInfos.Count);
        ExpectError(error);
        AllowErrors("Failed to get app config");
        AllowErrors("Could not get game info!");
    }

    // Puts a file onto the host. With another hash, it counts as a newer version.
    private void Publish(string key, string content, string hash = "1")
    {
        string file = $"{_host.Path}/AppStatus/{key}";
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, content);
        _hostedFiles.FileInfos.Add(new() { Key = $"AppStatus/{key}", Hash = hash });
    }

    private void GoOnline()
    {
        Tick();
        File.WriteAllText($"{_host.Path}/hosting.json", Json.Write(_hostedFiles));
        Device.Reachability = Reachability.Local;
    }
}
