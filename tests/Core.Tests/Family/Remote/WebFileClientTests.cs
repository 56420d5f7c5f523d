/*
 * Runs a real client against a local web server whose answers can be broken or delayed. Publish
 * puts content on the server, enters its hash into _hashes and rewrites the file list; the client
 * learns of a change only when it reads that list again, which a forced InitializeAsync brings
 * about. Tests then fetch through Get and judge by the text, the logged errors and the number of
 * requests. StartClientAnew stands for a restart of the game: the client is new, but the folder
 * with the copies is the same.
 */
using System.Text;
using static Support.WebServer;

namespace Core.Tests;

/// <summary>
/// A <see cref="WebFileClient"/> fetches files from a web host and keeps copies of them. The host publishes a list of its files with a hash
/// of each, so that only files that have changed are fetched again.
/// </summary>
public sealed class WebFileClientTests : GameTest
{
    private const string FILE_LIST = "hosting.json";
    private const string VIEW_KEY = "page.zip";
    private const string KEY = "pictures/bear.txt";
    private const string OLD_TEXT = "old";
    private const string NEW_TEXT = "a newer one";

    private readonly WebServer _server = new();
    /// <summary>
    /// What the host claims to have, by key. It can differ from _server.Files on purpose, which is
    /// how tests offer content that does not match its hash.
    /// </summary>
    private readonly Dictionary<string, string> _hashes = [];
    private WebFileClient _client = null!;

    // The folder of the copies.
    private string Cache => $"{Device.Folders.PersistentData}/CacheFilesV2";

    /// <summary>
    /// The device is online before the first client exists; tests that need it offline change this
    /// later.
    /// </summary>
    public WebFileClientTests()
    {
        Device.Reachability = Reachability.Local;
        StartClientAnew();
    }

    /// <summary>
    /// The client goes first, while the server and the game it works with are still there.
    /// </summary>
    public override void Dispose()
    {
        _client.Dispose();
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_file_is_fetched_when_it_changes_and_never_else()
    {
        Publish(KEY, OLD_TEXT);
        Assert.Equal(OLD_TEXT, Get());
        Assert.Equal(OLD_TEXT, Get());
        Assert.Equal(1, CountRequests());

        Publish(KEY, NEW_TEXT);
        // The client already has a list, so without force it would not have to look for the new
        // hash.
        Finish(_client.InitializeAsync(force: true, default));
        Assert.Equal(FileState.RequireUpdate, Finish(_client.GetFileState(KEY, default)));
        Assert.Equal(NEW_TEXT, Get());
        Assert.Equal((FileState.Ready, 2), (Finish(_client.GetFileState(KEY, default)), CountRequests()));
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
        Publish(KEY, OLD_TEXT);
        Get();

        Publish(KEY, NEW_TEXT);
        // This comes after Publish, which would clear the fault again.
        BreakAnswer(KEY, fault);
        // Replaces the content behind the back of the list. The answer arrives whole, but its hash
        // is not the one that was published, so the client must refuse it.
        if (sent is not null) _server.Files[KEY] = Encoding.UTF8.GetBytes(sent);

        Finish(_client.InitializeAsync(force: true, default));
        Assert.Equal(OLD_TEXT, Get());
        ExpectError("Exception");

        // The text and its hash are the same as before, so this only ends the fault. The client
        // needs no new list to try again.
        Publish(KEY, NEW_TEXT);
        Assert.Equal(NEW_TEXT, Get());
    }

    [Fact]
    public void A_disk_that_is_nearly_full_is_left_to_the_saves()
    {
        Publish(KEY, OLD_TEXT);
        // The limit lies between the two values: 200 leaves no room for a download, 300 does.
        Device.FreeMegabytes = 200;
        Assert.Null(Get());
        ExpectError("no space left");

        Device.FreeMegabytes = 300;
        Assert.Equal(OLD_TEXT, Get());
    }

    [Theory]
    [InlineData(Answer.Silence)]
    [InlineData(Answer.Half)]
    public void A_host_that_does_not_say_what_it_has_holds_up_no_file_that_is_here(Answer fault)
    {
        Publish(KEY, OLD_TEXT);
        Get();

        BreakAnswer(FILE_LIST, fault);
        // A new client knows the copies but not yet the list, so it has to decide without the
        // host.
        StartClientAnew();
        Assert.Equal(OLD_TEXT, Get());
        // Waits until reading the list has failed, so that the error is logged before it is
        // expected.
        Finish(_client.InitializeAsync(force: false, default));
        ExpectError("Failed to get hosting config");

        Publish(KEY, NEW_TEXT);
        // No force is needed here, because a failed start is tried again.
        Finish(_client.InitializeAsync(force: false, default));
        Assert.Equal(NEW_TEXT, Get());
    }

    [Fact]
    public void Offline_it_offers_what_it_has()
    {
        Publish(KEY, OLD_TEXT);
        Get();

        Device.Reachability = Reachability.None;
        StartClientAnew();
        Assert.Equal(OLD_TEXT, Get());
        // With no copy and no connection there is nothing to offer, and this is reported by an
        // exception and not by null.
        Assert.Throws<InternetNotReachableException>(() => Get("other"));
        Assert.Equal(1, CountRequests());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_start_clears_away_what_the_index_does_not_name_and_outlives_a_damaged_index(bool isDamaged)
    {
        Publish(KEY, OLD_TEXT);
        Get();

        // The client must let go of its folder before the test tampers with it.
        _client.Dispose();
        string lost = $"{Cache}/{Guid.NewGuid()}-unpacked";
        File.WriteAllText(lost, "cut sh");
        if (isDamaged) File.WriteAllText($"{Cache}/CacheFile.json", """{ "Entries": [{ "Ke""");

        // With a sound index, the copy must do without the host. With a damaged one, the client no
        // longer knows its copies and has to fetch the file again.
        Device.Reachability = isDamaged ? Reachability.Local : Reachability.None;
        StartClientAnew();
        Assert.Equal(OLD_TEXT, Get());
        // A damaged index names nothing, so nothing is cleared away and the stray file stays; the
        // second request is the new fetch. A sound index leads to the opposite: the file is gone
        // and one request was enough.
        Assert.Equal((isDamaged, isDamaged ? 2 : 1), (File.Exists(lost), CountRequests()));
        if (isDamaged) ExpectError("Exception while reading cache file");
    }

    [Fact]
    public void A_damaged_document_is_none_and_is_fetched_again()
    {
        // Set by hand and not computed, so the list stays the same while the content changes
        // below.
        _hashes[KEY] = "any";
        PublishFileList();
        // The first is cut short, the second has the same key twice.
        foreach (string damaged in new string[] { "{ \"Key\": ", "{ \"Key\": null, \"Key\": \"\" }" })
        {
            _server.Files[KEY] = Encoding.UTF8.GetBytes(damaged);
            Assert.Null(Finish(_client.LoadObjectFromJsonAsync<DataHostingConfig.FileInfo>(KEY)));
            ExpectError($"Failed to parse json at location:{KEY}");
        }

        // A comma at the end and a null are no damage.
        _server.Files[KEY] = Encoding.UTF8.GetBytes("""{ "Key": "sound", "Hash": null, }""");
        Assert.Equal("sound", Finish(_client.LoadObjectFromJsonAsync<DataHostingConfig.FileInfo>(KEY))?.Key);
    }

    [Fact]
    public void A_document_that_is_damaged_on_the_host_is_fetched_once()
    {
        // Here the hash fits the damaged text, so the copy is exactly what the host has, and
        // fetching it again would bring nothing new.
        Publish(KEY, "{ \"Key\": ");
        for (int i = 0; i < 2; i++) Assert.Null(Finish(_client.LoadObjectFromJsonAsync<DataHostingConfig.FileInfo>(KEY)));
        Assert.Equal(1, CountRequests());
        ExpectError("Failed to parse json");
    }

    [Fact]
    public void A_view_that_the_host_takes_back_is_gone_for_good()
    {
        PublishView();
        Assert.True(IsFromHost());

        _hashes.Clear();
        PublishFileList();
        Finish(_client.InitializeAsync(force: true, default));
        Assert.False(IsFromHost());
        // Offline and with a new client, the view could only come from a copy that was left
        // behind.
        Device.Reachability = Reachability.None;
        StartClientAnew();
        Assert.False(IsFromHost());
        // One error for each of the two loads that found no view.
        Assert.Equal(2, ExpectError("Could not load the game's own"));
    }

    [Fact]
    public void A_view_that_comes_too_late_is_there_the_next_time()
    {
        PublishView();
        _server.Delay = TimeSpan.FromMilliseconds(50);
        PrefabProvider page = NewPage();
        page.LoadPrefabAsync(_client, default).Forget();
        // Unloading any earlier could come before the request, and then there would be no download
        // to outlive the page.
        AwaitThreads(() => _server.Requests.Contains(VIEW_KEY));
        page.Unload();
        // From here on only the kept copy can supply the view.
        Device.Reachability = Reachability.None;
        Assert.True(IsFromHost());
    }

    [Fact]
    public void Four_files_come_at_once_and_each_only_once()
    {
        string[] keys = ["a", "b", "c", "d", "e", "f"];
        foreach (string key in keys) Publish(key, key);
        // Reads the list beforehand, so that it is not among the downloads that are measured.
        Finish(_client.InitializeAsync(force: false, default));
        // Holds the answers back long enough for downloads to overlap.
        _server.Delay = TimeSpan.FromMilliseconds(50);

        Finish(Task.WhenAll(keys.Concat(keys).Select(key => _client.GetFileAsync(new GetFileParameters(key), default))));
        // Twelve calls for six keys make six requests, and the list adds one: 7.
        Assert.Equal((WebFileClient.MaxDownloads, keys.Length + 1), (_server.MostAtOnce, _server.Requests.Count));
    }

    [Fact]
    public void A_fetched_file_is_preprocessed_once_and_is_not_there_if_that_fails()
    {
        Publish(KEY, OLD_TEXT);
        Assert.Null(Finish(_client.GetFileAsync(new GetFileParameters(KEY) { Preprocess = Fail }, default)));
        ExpectError("No.");

        for (int i = 0; i < 2; i++)
        {
            var parameters = new GetFileParameters(KEY) { Preprocess = Exclaim };
            // If the step ran on its own result, the second round would give "old!!".
            Assert.Equal(OLD_TEXT + "!", Read(Finish(_client.GetFileAsync(parameters, default))));
        }

        static Task<string> Fail(string path, CancellationToken cancellation) => throw new InvalidOperationException("No.");
    }

    [Fact]
    public void Keys_that_lead_elsewhere_are_passed_over_and_a_key_listed_twice_is_a_fault()
    {
        Publish(KEY, OLD_TEXT);
        _hashes["../" + KEY] = "1";
        PublishFileList();
        Assert.Equal(OLD_TEXT, Get());
        Assert.Null(Get("../" + KEY));

        // Written as text, because _hashes cannot hold a key twice.
        _server.Files[FILE_LIST] = Encoding.UTF8.GetBytes("""{"FileInfos": [{"Key": "a"}, {"Key": "a"}]}""");
        Finish(_client.InitializeAsync(force: true, default));
        Assert.Equal(InitializationState.Failed, _client.InitState);
        ExpectError("twice");
        Assert.Equal(OLD_TEXT, Get()); // the client reads the faulty list again, but logs the error only once
    }

    // A step that adds an exclamation mark to a fetched file.
    private static Task<string> Exclaim(string path, CancellationToken cancellation)
    {
        // The result goes into a file beside the fetched one, and the returned path tells the
        // client which of them to hand out.
        File.WriteAllText(path + ".done", File.ReadAllText(path) + "!");
        return Task.FromResult(path + ".done");
    }

    private static PrefabProvider NewPage() =>
        new() { FallbackSetup = new() { BundleFileKey = VIEW_KEY, NameInBundle = "page", ResourcesKey = "the game's own" } };

    private static string? Read(string? path) => path is null ? null : File.ReadAllText(path);

    // Replaces the client with a new one, which finds the copies of the last.
    private void StartClientAnew()
    {
        // There is no client yet when the constructor calls this. Later, the old one must be
        // closed before another uses the same folder.
        _client?.Dispose();
        _client = new WebFileClient($"{_server.Address}/{FILE_LIST}", Device.Folders.PersistentData)
        {
            PatienceWithCopy = TimeSpan.FromMilliseconds(100),
        };
    }

    /// <summary>
    /// Null means that the client has no file to give. The client reads the list by itself if it
    /// has not done so.
    /// </summary>
    private string? Get(string key = KEY) => Read(Finish(_client.GetFileAsync(new GetFileParameters(key), default)));

    // Lets the host answer requests for a path in a faulty way, until something is published again.
    private void BreakAnswer(string path, Answer fault)
    {
        _server.Faults[path] = fault;
        // A silent host would hold up the test for the usual timeout, so this one is short.
        // Publish puts a plain transport back.
        if (fault == Answer.Silence) Device.Web = new WebTransport { ResponseTimeout = new(TimeSpan.FromMilliseconds(300)) };
    }

    /// <summary>
    /// Counts requests for KEY alone, so reading the list does not disturb the numbers.
    /// </summary>
    private int CountRequests() => _server.Requests.Count(path => path == KEY);

    // Loads the view, and returns whether there is one: only the host has it, for the game has none of its own here.
    private bool IsFromHost()
    {
        // Takes a new provider each time, so no view from an earlier load can be mistaken for a
        // new one.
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
        Publish(VIEW_KEY, bundle.ToArray());
    }

    private void Publish(string key, string content) => Publish(key, Encoding.UTF8.GetBytes(content));

    private void Publish(string key, byte[] content)
    {
        // Publishing also repairs the host: faults on all paths end, not just the one for this
        // key.
        _server.Faults.Clear();
        Device.Web = new WebTransport();
        _server.Files[key] = content;
        _hashes[key] = ContentHash.Of(_server.Files[key]);
        PublishFileList();
    }

    private void PublishFileList()
    {
        var config = new DataHostingConfig { BaseUrl = _server.Address };
        // The list is always written as a whole, so a key that was removed from _hashes is taken
        // back from the host.
        foreach (var (key, hash) in _hashes) config.FileInfos.Add(new() { Key = key, Hash = hash });
        _server.Files[FILE_LIST] = Encoding.UTF8.GetBytes(Json.Write(config));
    }
}
