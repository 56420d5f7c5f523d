using Content;

namespace Play;

/// <summary>The folder that <c>scripts/write-host</c> writes: what it names must be there, and the game must take it.</summary>
public class ExampleHostTests : PlayTest
{
    private const int BAKERY_ID = 2003;
    private const int SPACE_ID = 2009;

    internal static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "example-host");

    private static GamesData Family => GamesData.Instance!;

    [Fact]
    public void The_game_knows_its_family_without_a_host_and_hears_of_news_as_soon_as_there_is_one()
    {
        Tick();
        int[] ids = IdsOf(Family.GameInfos);
        GameInfo builtIn = Family.FindAppById(SPACE_ID)!;
        Assert.False(Family.IsAppPublished(BAKERY_ID)); // nobody could say where to get it

        Device.Web = new WebTransport(Folder);
        Device.Reachability = Reachability.Local;
        Finish(MainThread.Until(() => Family.FindAppById(SPACE_ID) != builtIn));
        Assert.Equal(ids, IdsOf(Family.GameInfos));
        Assert.Equal((true, false), (Family.IsAppPublished(BAKERY_ID), Family.IsAppPublished(SPACE_ID)));
    }

    [Fact]
    public void It_has_an_icon_for_each_game_and_whoever_asks_for_a_second_gets_only_that()
    {
        GameInfo builtIn = Family.FindAppById(SPACE_ID)!;
        Device.Web = new WebTransport(Folder);
        Device.Reachability = Reachability.Local;
        Finish(MainThread.Until(() => Family.FindAppById(SPACE_ID) != builtIn));

        var icons = new AppIconLoader();
        Task<Sprite?> first = icons.LoadIconAsync(SPACE_ID);
        Task<Sprite?> second = icons.LoadIconAsync(App.SEA_GAME_ID);
        Assert.Equal($"{App.SEA_GAME_ID}", Finish(second)?.Name);
        Assert.Null(Finish(first));
    }

    [Fact]
    public void All_that_its_documents_name_is_there_under_its_true_hash()
    {
        var client = new DirectoryFileClient { BasePath = Folder };
        DataHostingConfig hosting = Finish(client.LoadObjectFromJsonAsync<DataHostingConfig>("hosting.json"))!;
        string[] files = [.. Directory.GetFiles(Folder, "*", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(Folder, path).Replace('\\', '/')).Where(key => key != "hosting.json")];
        Assert.Equal(files.Order(), hosting.FileInfos.Select(file => file.Key).Order());
        Assert.All(hosting.FileInfos, file =>
            Assert.Equal(ContentHash.Of(File.ReadAllBytes($"{Folder}/{file.Key}")), file.Hash));

        var catalogue = new FileClientWrapper(client, "AppStatus/");
        Assert.All(GamesIn(catalogue, "android/Configs/talloway_street_data.json"), game =>
            AssertIsPicture(catalogue, Assert.Single(game.AssetOptions).Value));
        var promotion = new FileClientWrapper(client, "CrossPromo/");
        foreach (string app in new string[] { App.HOME, App.SEA })
            Assert.All(GamesIn(promotion, $"Configs/{app}.json"), game => Assert.All(
                game.ABAssetOptions.SelectMany(option => option.Values), entry => AssertIsPicture(promotion, entry.Value)));
    }

    private static int[] IdsOf(IEnumerable<GameInfo> games) =>
        [.. games.Select(game => int.Parse(game.StringOptions.Find(option => option.Key == "id")!.Value!))];

    private IEnumerable<GameInfo> GamesIn(IFileClient client, string configuration)
    {
        var document = Finish(client.LoadObjectFromJsonAsync<CrossPromoConfiguration>(configuration))!;
        var references = document.Groups.SelectMany(group => group.Items).DistinctBy(game => game.GameInfoKey);
        return Finish(references.LoadInfosAsync(client)).Select(game => game.Info);
    }

    private void AssertIsPicture(IFileClient client, string? key) =>
        Assert.True(Finish(client.CreateTextureFromKeyAsync(key!, nonReadable: true))?.Width >= 300, key);
}
