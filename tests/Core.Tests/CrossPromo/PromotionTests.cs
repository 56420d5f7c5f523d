namespace Core.Tests;

/// <summary>
/// Apps promote each other. What a child sees and taps is reported, and an app that is opened for the first time reports which other app
/// has led to it: that one has left an entry in a file. Reports are texts such as <c>impression game_list=s:2 placement=Menu.Corner</c>.
/// Here "s" is the short name of the sea app, and 2 is the version of the picture that was shown.
/// </summary>
public class PromotionTests() : GameTest(new GameSetup { Assemblies = [typeof(CrossPromoSystem).Assembly], Assets = [_settings] })
{
    private const string HOME = LocalPlatform.DEFAULT_APP;
    private const string SEA = "talloway.sea";
    private const string ENTRY_FOLDER = AndroidFileInterfaceInstallTracker.FolderName;

    private static readonly Asset<CrossPromoSettings> _settings = new(CrossPromoSettings.RESOURCE_NAME, () =>
    {
        var client = new DirectoryFileClient { BasePath = Platform.Current.Folders.TemporaryCache };
        return new CrossPromoSettings
        {
            FileClient = client,
            PromotionScreenProvider = new PrefabProvider(),
            AndroidConfigurationKey = "{0}.json",
            IdentifierShortnerKey = "short.json",
            LocalPathInProvider = "",
        };
    });

    private static CrossPromoSystem Promotion => CrossPromoSystem.Instance;

    [Fact]
    public void A_tap_opens_the_apps_page_and_the_app_finds_out_where_it_came_from()
    {
        StartApp(HOME);

        Promotion.ListenImpression(CornerGroup(), App(SEA), ShownIn("Corner"));
        Promotion.ListenGameClick(CornerGroup(), new ResolvedGameInfo(new(), App(SEA)), ShownIn("Corner"));

        AwaitThreads(() => Device.Events.Count == 2);
        Assert.Equal(["https://example.com/tallowaysea?from=talloway.home&s=Menu.Corner&c=spring"], Device.Pages);
        Assert.Equal(
            ["impression game_list=s:2 placement=Menu.Corner", "click target_game=talloway.sea placement=Menu.Corner ab=2"],
            Device.Events);

        Device.Events.Clear();
        StartApp(SEA);
        AwaitThreads(() => Device.Events.Count == 1);
        Assert.Equal("install sender_game=talloway.home placement=Menu.Corner ab=2", Device.Events[0]);
        Assert.Empty(Directory.GetFiles($"{Device.FoldersOf(HOME).AppFiles}/{ENTRY_FOLDER}"));
    }

    [Theory]
    [InlineData(HOME, SEA, 59, true)]
    [InlineData(HOME, SEA, 61, false)]
    [InlineData("talloway.zoo", SEA, 1, false)] // the entry lies in the folder of another app
    [InlineData(HOME, "talloway.zoo", 1, false)] // the entry is in the file of another app
    [InlineData(null, null, 1, false)] // the file is damaged
    public void An_entry_counts_only_from_the_app_itself_and_for_an_hour(string? sender, string? target, int minutesAgo, bool counts)
    {
        var entry = new InstallTrackEntry
        {
            SenderApplication = sender,
            TargetApplication = target,
            Time = Clock.LocalNow.AddMinutes(-minutesAgo),
        };
        string folder = Directory.CreateDirectory($"{Device.FoldersOf(HOME).AppFiles}/{ENTRY_FOLDER}").FullName;
        bool isDamaged = sender is null;
        File.WriteAllText($"{folder}/{SEA}.json", isDamaged ? "{\"Sender" : Json.Write(entry));

        StartApp(SEA);
        AwaitThreads(() => Device.Events.Count == 1 || IsEntryRefused());
        Assert.Equal(counts, Device.Events.Count == 1);
        Assert.Empty(Directory.GetFiles(folder));

        bool IsEntryRefused() => Logged.Any(line => line.Message == "Null track entry ");
    }

    [Fact]
    public void An_identifier_that_is_a_path_is_written_nowhere_and_the_page_opens_all_the_same()
    {
        StartApp(HOME);
        Promotion.ListenGameClick(CornerGroup(), new ResolvedGameInfo(new(), App("../../talloway")), ShownIn("Corner"));
        AwaitThreads(() => Device.Pages.Count == 1);
        ExpectError("is no app's identifier");
        Assert.DoesNotContain(
            Directory.GetFiles(Device.Folders.Root, "*", SearchOption.AllDirectories), file => file.EndsWith("/talloway.json"));
    }

    [Fact]
    public void What_is_shown_goes_out_in_batches_after_six_seconds_or_at_a_pause()
    {
        StartApp(HOME);
        const int SHOWN_IN_CORNER = 27;
        for (int shown = 0; shown < SHOWN_IN_CORNER; shown++) Promotion.ListenImpression(CornerGroup(), App(SEA), ShownIn("Corner"));
        Promotion.ListenImpression(CornerGroup(), App(SEA), ShownIn("Side"));
        Promotion.ListenImpression(CornerGroup(), App("talloway.unknown"), ShownIn("Side"));
        ExpectError("Could not get short id for: talloway.unknown !");

        WaitSeconds(5.5f);
        Assert.Empty(Device.Events);
        WaitUntil(() => Device.Events.Count > 0, maxSeconds: 1);

        // One report lists no more than 25 games, because its texts are limited to 99 letters.
        Assert.Equal([(25, "Menu.Corner"), (2, "Menu.Corner"), (1, "Menu.Side")], Device.Events.Select(ReadReport));

        Promotion.ListenImpression(CornerGroup(), App(SEA), ShownIn("Side"));
        Game.Pause();
        Assert.Equal(4, Device.Events.Count);

        static (int Games, string Placement) ReadReport(string report)
        {
            int games = report.Count(letter => letter == ':'); // each game has one, as in "s:2"
            string placement = report.Split("placement=")[1];
            return (games, placement);
        }
    }

    // Tells where a game was shown: in a part of the menu. Both have pictures that exist in several versions. A report names the version of
    // only one of them: the one that is marked by isMainAB, in the innermost part that has such a picture.
    private static Customizer ShownIn(string place) => new()
    {
        Name = "Menu",
        Customizations = [new("size", option: "large", optionIndex: 7, isMainAB: true)],
        Children = new Customizer
        {
            Name = place,
            Customizations =
            [
                new("frame", option: "red", optionIndex: 1, isMainAB: false),
                new("icon", option: "b", optionIndex: 2, isMainAB: true), // reported as "ab=2"
            ],
        },
    };

    private static GamesGroup CornerGroup() => new()
    {
        BooleanOptions = [new() { Key = "parental_gate", Value = false }], // opens the page without a question for grown-ups
        StringOptions =
        [
            new()
            {
                Key = "click_url",
                Value = "https://example.com/{TARGET_IDENTIFIER_URL_SAFE}?from={APPLICATION_IDENTIFIER}&s={SENDER}&c={campaign}",
            },
        ],
    };

    private static GameInfo App(string identifier) => new()
    {
        BundleIdentifier = identifier,
        StringOptions = [new() { Key = "{campaign}", Value = "spring" }],
    };

    // Starts one of the apps, with what the web host would send it.
    private void StartApp(string app)
    {
        Device.AppIdentifier = app;
        Device.InstalledApps = app == SEA ? [HOME, SEA] : [HOME];
        string host = Device.Folders.TemporaryCache;
        File.WriteAllText($"{host}/short.json", $$"""{"_entries": [{"ShortIdentifier": "s", "BundleIdentifier": "{{SEA}}"}]}""");
        File.WriteAllText($"{host}/{app}.json", "{}");
        RestartGame();
        new GameObject("Services").AddComponent<ServicesManager>();
        AwaitThreads(() => Promotion.IdentifierShortner is not null);
    }
}
