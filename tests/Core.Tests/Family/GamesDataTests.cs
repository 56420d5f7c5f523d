namespace Core.Tests;

/// <summary>
/// <see cref="GamesData"/> is the list of the family's apps. One list is built into the game, and a web host can publish a newer one. Here
/// the host is a folder.
/// </summary>
public sealed class GamesDataTests : GameTest
{
    // The numbers of the apps. The home app is running, and the sea app is installed too.
    private const int HOME = 1;
    private const int SEA = 2;
    private const int UNKNOWN = 9;
    private const string HOME_APP = LocalPlatform.DEFAULT_APP;
    private const string SEA_APP = "talloway.sea";
    private const string CONFIGURATION = "android/Configs/talloway_street_data.json"; // the host's list, which names a file for each app

    private static readonly Asset<ScriptableWebFileClient> _client =
        new("Client", () => new ScriptableWebFileClient { ConfigFileUrl = "host:/hosting.json" });

    private static readonly Asset[] _assets =
    [
        new Asset<TextAsset>("StreetData/data", () => new TextAsset($$"""
            [{ "id": {{HOME}}, "identifier": "{{HOME_APP}}", "is_published": true }, { "id": {{SEA}}, "identifier": "{{SEA_APP}}" }]
            """)),
        new Asset<AppSettings>(AppSettings.RESOURCE_NAME, () => new AppSettings { AppGroup = "family", ReleaseFileClient = _client }),
    ];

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
        Assert.Equal(HOME, Family.GetGameIdFromIdentifier(HOME_APP));
        Assert.Equal(0, Family.GetGameIdFromIdentifier("nobody"));
        Assert.Equal(SEA_APP, Family.GetIdentifierFromGameId(SEA));
        Assert.Equal("", Family.GetIdentifierFromGameId(UNKNOWN));

        AssertState(HOME, isRunning: true, isPublished: true, isInstalled: true);
        AssertState(SEA, isRunning: false, isPublished: false, isInstalled: true);
        AssertState(UNKNOWN, isRunning: false, isPublished: false, isInstalled: false);

        Assert.True(Family.OpenApp(SEA));
        Assert.False(Family.OpenApp(UNKNOWN));
        Assert.Equal([SEA_APP], Device.OpenedApps);

        static void AssertState(int app, bool isRunning, bool isPublished, bool isInstalled)
        {
            Assert.Equal(isRunning, Family.IsActiveGame(app));
            Assert.Equal(isPublished, Family.IsAppPublished(app));
            Assert.Equal(isInstalled, Family.IsAppInstalled(app));
        }
    }

    // The people of an app that is missing on the device are deleted from the world. So a mistake on the host must not make an app look
    // missing: here the host gives the sea app a wrong identifier.
    [Fact]
    public void A_host_replaces_the_list_but_never_says_whose_people_may_be_deleted()
    {
        // The list of the host may have gaps.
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
        AwaitSea("first");

        Device.Reachability = Reachability.None;
        RestartGame();
        AwaitSea("first"); // from the files that were kept

        PublishSea("second");
        GoOnline();
        AwaitSea("second");

        void AwaitSea(string app) => Finish(MainThread.Until(() => Family.GetIdentifierFromGameId(SEA) == app));

        // Publishes a list with the sea app alone, under another identifier each time.
        void PublishSea(string app)
        {
            _hostedFiles.FileInfos.Clear();
            Publish(CONFIGURATION, """{ "Groups": [{ "GroupKey": "family", "Items": [{ "GameInfoKey": "sea" }] }] }""", app);
            Publish("sea", $$"""{ "BundleIdentifier": "{{app}}", "StringOptions": [{ "Key": "id", "Value": "{{SEA}}" }] }""", app);
        }
    }

    [Theory]
    [InlineData("""{ "Groups": 7 }""", "{}", "Failed to parse")] // a number in place of a list
    [InlineData("{ \"Groups\": [{ \"GroupKey\": \"family\"", "{}", "Failed to parse")] // cut short

    // The list is sound, but the file of the app has an empty list in place of the app, or lies outside the folder of the apps.
    [InlineData("""{ "Groups": [{ "GroupKey": "family", "Items": [{ "GameInfoKey": "sea" }] }] }""", "[]", "Failed to parse")]
    [InlineData("""{ "Groups": [{ "GroupKey": "family", "Items": [{ "GameInfoKey": "../a" }] }] }""", "{}", "Could not get")]
    public void A_damaged_catalogue_changes_nothing(string configuration, string game, string error)
    {
        Publish(CONFIGURATION, configuration);
        Publish("sea", game);

        GoOnline();
        Finish(MainThread.Until(() => Logged.Any(line => line.IsFailure && line.Message.Contains(error))));
        WaitSeconds(1);

        Assert.Equal(2, Family.GameInfos.Count); // both apps of the built-in list
        ExpectError(error);

        // Some kinds of damage cause more errors than that one.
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
