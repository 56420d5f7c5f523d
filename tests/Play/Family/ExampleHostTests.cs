using Content;

namespace Play;

/// <summary>
/// Tests the example host: a folder that stands for the web server which lists the family's games. <c>scripts/write-host</c> writes it. All
/// files that its lists name must be there, and the game must understand them.
/// </summary>
public class ExampleHostTests : PlayTest
{
    private const int BAKERY_ID = 2003; // a published game
    private const int SPACE_ID = 2009; // a game that isn't published yet

    internal static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "example-host");

    private static GamesData Family => GamesData.Instance!;

    [Fact]
    public void The_game_knows_its_family_without_a_host_and_hears_of_news_as_soon_as_there_is_one()
    {
        Tick();
        int[] ids = IdsOf(Family.GameInfos);
        GameInfo builtIn = Family.FindAppById(SPACE_ID)!;
        Assert.False(Family.IsAppPublished(BAKERY_ID)); // only the host knows the page to install it from

        ConnectToHost(builtIn);
        Assert.Equal(ids, IdsOf(Family.GameInfos));
        Assert.True(Family.IsAppPublished(BAKERY_ID));
        Assert.False(Family.IsAppPublished(SPACE_ID));
    }

    [Fact]
    public void It_has_an_icon_for_each_game_and_whoever_asks_for_a_second_gets_only_that()
    {
        ConnectToHost(Family.FindAppById(SPACE_ID)!);

        var icons = new AppIconLoader();
        Task<Sprite?> first = icons.LoadIconAsync(SPACE_ID);
        Task<Sprite?> second = icons.LoadIconAsync(App.SEA_GAME_ID);
        Assert.Equal($"{App.SEA_GAME_ID}", Finish(second)?.Name);
        Assert.Null(Finish(first)); // the second request has cancelled the first one
    }

    [Fact]
    public void All_that_its_documents_name_is_there_under_its_true_hash()
    {
        // hosting.json lists all other files.
        var client = new DirectoryFileClient { BasePath = Folder };
        DataHostingConfig hosting = Finish(client.LoadObjectFromJsonAsync<DataHostingConfig>("hosting.json"))!;
        string[] files = [.. Directory.GetFiles(Folder, "*", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(Folder, path).Replace('\\', '/')).Where(key => key != "hosting.json")];
        Assert.Equal(files.Order(), hosting.FileInfos.Select(file => file.Key).Order());
        Assert.All(hosting.FileInfos, file =>
            Assert.Equal(ContentHash.Of(File.ReadAllBytes($"{Folder}/{file.Key}")), file.Hash));

        // The catalogue of all games has one icon for each.
        var catalogue = new FileClientWrapper(client, "AppStatus/");
        foreach (GameInfo game in GamesIn(catalogue, "android/Configs/talloway_street_data.json"))
            AssertIsPicture(catalogue, Assert.Single(game.AssetOptions).Value);

        // Each of the two games has a list of the games that it advertises, with several pictures for each.
        var promotion = new FileClientWrapper(client, "CrossPromo/");
        foreach (string app in new string[] { App.HOME, App.SEA })
        {
            foreach (GameInfo game in GamesIn(promotion, $"Configs/{app}.json"))
                Assert.All(game.ABAssetOptions.SelectMany(option => option.Values), entry => AssertIsPicture(promotion, entry.Value));
        }
    }

    private static int[] IdsOf(IEnumerable<GameInfo> games) =>
        [.. games.Select(game => int.Parse(game.StringOptions.Find(option => option.Key == "id")!.Value!))];

    /// <summary>Connects the device to the host, and waits until the host's list of games has replaced the built-in one.</summary>
    /// <param name="builtIn">The space game of the built-in list.</param>
    private void ConnectToHost(GameInfo builtIn)
    {
        Device.Web = new WebTransport(Folder);
        Device.Reachability = Reachability.Local;
        Finish(MainThread.Until(() => Family.FindAppById(SPACE_ID) != builtIn));
    }

    /// <summary>Loads the games that a list of the host names.</summary>
    private IEnumerable<GameInfo> GamesIn(IFileClient client, string configuration)
    {
        var document = Finish(client.LoadObjectFromJsonAsync<CrossPromoConfiguration>(configuration))!;
        var references = document.Groups.SelectMany(group => group.Items).DistinctBy(game => game.GameInfoKey);
        return Finish(references.LoadInfosAsync(client)).Select(game => game.Info);
    }

    private void AssertIsPicture(IFileClient client, string? key)
    {
        const int SMALLEST_WIDTH = 300; // pixels
        Assert.True(Finish(client.CreateTextureFromKeyAsync(key!, nonReadable: true))?.Width >= SMALLEST_WIDTH, key);
    }
}
