using System.Text;
using static Support.WebServer;

namespace Core.Tests;

public sealed class WebFileClientTests : GameTest
{
    private const string HOSTING = "hosting.json";
    private const string VIEW = "page.zip";
    private const string KEY = "pictures/bear.txt";
    private const string OLD = "old";
    private const string NEW = "a newer one";

    private readonly WebServer _server = new();
    private readonly Dictionary<string, string> _hashes = [];
    private WebFileClient _client = null!;

    private string Cache => $"{Device.Folders.PersistentData}/CacheFilesV2";

    public WebFileClientTests()
    {
        Device.Reachability = Reachability.Local;
        StartAnew();
    }

    public override void Dispose()
    {
        _client.Dispose();
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_file_is_fetched_when_it_changes_and_never_else()
    {
        Publish(KEY, OLD);
        Assert.Equal(OLD, Get());
        Assert.Equal(OLD, Get());
        Assert.Equal(1, TimesAsked());

        Publish(KEY, NEW);
        Finish(_client.InitializeAsync(force: true, default));
        Assert.Equal(FileState.RequireUpdate, Finish(_client.GetFileState(KEY, default)));
        Assert.Equal(NEW, Get());
        Assert.Equal((FileState.Ready, 2), (Finish(_client.GetFileState(KEY, default)), TimesAsked()));
    }

    [Theory]
    [InlineData(Answer.Error)]
    [InlineData(Answer.Half)]
    [InlineData(Answer.Endless)]
    [InlineData(Answer.Silence)]
    [InlineData(Answer.Whole, "something else")]
    [InlineData(Answer.Whole, "")]
    public void Whatever_goes_wrong_with_a_download_the_old_file_stays_until_the_new_one_is_whole(
        Answer fault, string? sent = null)
    {
        Publish(KEY, OLD);
        Get();
        Publish(KEY, NEW);
        Break(KEY, fault);
        if (sent is not null) _server.Files[KEY] = Encoding.UTF8.GetBytes(sent);

        Finish(_client.InitializeAsync(force: true, default));
        Assert.Equal(OLD, Get());
        ExpectError("Exception");

        Publish(KEY, NEW);
        Assert.Equal(NEW, Get());
    }

    [Fact]
    public void A_disk_that_is_nearly_full_is_left_to_the_saves()
    {
        Publish(KEY, OLD);
        Device.FreeMegabytes = 200;
        Assert.Null(Get());
        ExpectError("no space left");

        Device.FreeMegabytes = 300;
        Assert.Equal(OLD, Get());
    }

    [Theory]
    [InlineData(Answer.Silence)]
    [InlineData(Answer.Half)]
    public void A_host_that_does_not_say_what_it_has_holds_up_no_file_that_is_here(Answer fault)
    {
        Publish(KEY, OLD);
        Get();

        Break(HOSTING, fault);
        StartAnew();
        Assert.Equal(OLD, Get());
        Finish(_client.InitializeAsync(force: false, default));
        ExpectError("Failed to get hosting config");

        Publish(KEY, NEW);
        Finish(_client.InitializeAsync(force: false, default));
        Assert.Equal(NEW, Get());
    }

    [Fact]
    public void Offline_it_offers_what_it_has()
    {
        Publish(KEY, OLD);
        Get();

        Device.Reachability = Reachability.None;
        StartAnew();
        Assert.Equal(OLD, Get());
        Assert.Throws<InternetNotReachableException>(() => Get("other"));
        Assert.Equal(1, TimesAsked());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_start_clears_away_what_the_index_does_not_name_and_outlives_a_damaged_index(bool isDamaged)
    {
        Publish(KEY, OLD);
        Get();
        _client.Dispose();
        string lost = $"{Cache}/{Guid.NewGuid()}-unpacked";
        File.WriteAllText(lost, "cut sh");
        if (isDamaged) File.WriteAllText($"{Cache}/CacheFile.json", """{ "Entries": [{ "Ke""");

        Device.Reachability = isDamaged ? Reachability.Local : Reachability.None;
        StartAnew();
        Assert.Equal(OLD, Get());
        Assert.Equal((isDamaged, isDamaged ? 2 : 1), (File.Exists(lost), TimesAsked()));
        if (isDamaged) ExpectError("Exception while reading cache file");
    }

    [Fact]
    public void A_damaged_document_is_none_and_is_fetched_again()
    {
        _hashes[KEY] = "any";
        PublishHashes();
        foreach (string damaged in new string[] { "{ \"Key\": ", "{ \"Key\": null, \"Key\": \"\" }" })
        {
            _server.Files[KEY] = Encoding.UTF8.GetBytes(damaged);
            Assert.Null(Finish(_client.LoadObjectFromJsonAsync<DataHostingConfig.FileInfo>(KEY)));
            ExpectError($"Failed to parse json at location:{KEY}");
        }

        _server.Files[KEY] = Encoding.UTF8.GetBytes("""{ "Key": "sound", "Hash": null, }""");
        Assert.Equal("sound", Finish(_client.LoadObjectFromJsonAsync<DataHostingConfig.FileInfo>(KEY))?.Key);
    }

    [Fact]
    public void A_document_that_is_damaged_on_the_host_is_fetched_once()
    {
        Publish(KEY, "{ \"Key\": ");
        for (int i = 0; i < 2; i++) Assert.Null(Finish(_client.LoadObjectFromJsonAsync<DataHostingConfig.FileInfo>(KEY)));
        Assert.Equal(1, TimesAsked());
        ExpectError("Failed to parse json");
    }

    [Fact]
    public void A_view_that_the_host_takes_back_is_gone_for_good()
    {
        PublishView();
        Assert.True(IsFromHost());

        _hashes.Clear();
        PublishHashes();
        Finish(_client.InitializeAsync(force: true, default));
        Assert.False(IsFromHost());
        Device.Reachability = Reachability.None;
        StartAnew();
        Assert.False(IsFromHost());
        Assert.Equal(2, ExpectError("Could not load the game's own"));
    }

    [Fact]
    public void A_view_that_comes_too_late_is_there_the_next_time()
    {
        PublishView();
        _server.Delay = TimeSpan.FromMilliseconds(50);
        PrefabProvider page = NewPage();
        page.LoadPrefabAsync(_client, default).Forget();
        AwaitThreads(() => _server.Requests.Contains(VIEW));
        page.Unload();
        Device.Reachability = Reachability.None;
        Assert.True(IsFromHost());
    }

    [Fact]
    public void Four_files_come_at_once_and_each_only_once()
    {
        string[] keys = ["a", "b", "c", "d", "e", "f"];
        foreach (string key in keys) Publish(key, key);
        Finish(_client.InitializeAsync(force: false, default));
        _server.Delay = TimeSpan.FromMilliseconds(50);

        Finish(Task.WhenAll(keys.Concat(keys).Select(key => _client.GetFileAsync(new GetFileParameters(key), default))));
        Assert.Equal((WebFileClient.MaxDownloads, keys.Length + 1), (_server.MostAtOnce, _server.Requests.Count));
    }

    [Fact]
    public void A_step_works_on_a_fresh_file_once_and_if_it_fails_the_file_is_none()
    {
        Publish(KEY, OLD);
        Assert.Null(Finish(_client.GetFileAsync(new GetFileParameters(KEY) { Preprocess = Fail }, default)));
        ExpectError("No.");

        for (int i = 0; i < 2; i++)
        {
            var parameters = new GetFileParameters(KEY) { Preprocess = Exclaim };
            Assert.Equal(OLD + "!", Read(Finish(_client.GetFileAsync(parameters, default))));
        }

        static Task<string> Fail(string path, CancellationToken cancellation) => throw new InvalidOperationException("No.");
    }

    [Fact]
    public void Keys_that_lead_elsewhere_are_passed_over_and_a_key_listed_twice_is_a_fault()
    {
        Publish(KEY, OLD);
        _hashes["../" + KEY] = "1";
        PublishHashes();
        Assert.Equal(OLD, Get());
        Assert.Null(Get("../" + KEY));

        _server.Files[HOSTING] = Encoding.UTF8.GetBytes("""{"FileInfos": [{"Key": "a"}, {"Key": "a"}]}""");
        Finish(_client.InitializeAsync(force: true, default));
        Assert.Equal(InitializationState.Failed, _client.InitState);
        ExpectError("twice");
        Assert.Equal(OLD, Get()); // asks again, but does not complain again
    }

    private static Task<string> Exclaim(string path, CancellationToken cancellation)
    {
        File.WriteAllText(path + ".done", File.ReadAllText(path) + "!");
        return Task.FromResult(path + ".done");
    }

    private static PrefabProvider NewPage() =>
        new() { FallbackSetup = new() { BundleFileKey = VIEW, NameInBundle = "page", ResourcesKey = "the game's own" } };

    private static string? Read(string? path) => path is null ? null : File.ReadAllText(path);

    private void StartAnew()
    {
        _client?.Dispose();
        _client = new WebFileClient($"{_server.Address}/{HOSTING}", Device.Folders.PersistentData)
        {
            PatienceWithCopy = TimeSpan.FromMilliseconds(100),
        };
    }

    private string? Get(string key = KEY) => Read(Finish(_client.GetFileAsync(new GetFileParameters(key), default)));

    private void Break(string path, Answer fault)
    {
        _server.Faults[path] = fault;
        if (fault == Answer.Silence) Device.Web = new WebTransport { ResponseTimeout = new(TimeSpan.FromMilliseconds(300)) };
    }

    private int TimesAsked() => _server.Requests.Count(path => path == KEY);

    private bool IsFromHost()
    {
        PrefabProvider page = NewPage();
        Task<GameObject?> load = page.LoadPrefabAsync(_client, default);
        AwaitThreads(() => load.IsCompleted);
        page.Unload();
        return load.Result is not null;
    }

    private void PublishView()
    {
        using var bundle = new MemoryStream();
        AssetBundle.Write(bundle, new Dictionary<string, GameObject> { ["page"] = new("Page") });
        Publish(VIEW, bundle.ToArray());
    }

    private void Publish(string key, string content) => Publish(key, Encoding.UTF8.GetBytes(content));

    private void Publish(string key, byte[] content)
    {
        _server.Faults.Clear();
        Device.Web = new WebTransport();
        _server.Files[key] = content;
        _hashes[key] = ContentHash.Of(_server.Files[key]);
        PublishHashes();
    }

    private void PublishHashes()
    {
        var config = new DataHostingConfig { BaseUrl = _server.Address };
        foreach (var (key, hash) in _hashes) config.FileInfos.Add(new() { Key = key, Hash = hash });
        _server.Files[HOSTING] = Encoding.UTF8.GetBytes(Json.Write(config));
    }
}
