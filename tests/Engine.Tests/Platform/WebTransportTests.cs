/*
 * Fetches addresses through a WebTransport and compares status and content, with a temporary
 * folder or a local WebServer as the game's host. Ask makes a new transport for each question, so
 * nothing carries over between them.
 */
using System.Text;

namespace Engine.Tests;

/// <summary>Tests how files are fetched from web addresses and from the game's own host, which may be a folder.</summary>
public sealed class WebTransportTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly WebServer _server = new();

    public void Dispose()
    {
        _server.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData("host:/a/b.txt", 200, "hello")]
    [InlineData("host:/missing", 404, "")]
    [InlineData("host:/../secret", 404, "")]
    [InlineData("host://etc/passwd", 404, "")]
    public async Task A_folder_is_a_host_and_nothing_beside_it_is(string url, int status, string content)
    {
        Directory.CreateDirectory($"{_folder.Path}/host/a");
        File.WriteAllText($"{_folder.Path}/host/a/b.txt", "hello");
        // Lies beside the host folder and really exists, so the 404 for "host:/../secret" shows
        // that the path was refused, not that the file was missing.
        File.WriteAllText($"{_folder.Path}/secret", "secret");

        Assert.Equal((status, content), await Ask($"{_folder.Path}/host", url));
    }

    [Fact]
    public async Task The_game_s_own_host_may_be_on_the_web_and_other_kinds_of_addresses_are_refused()
    {
        // The server knows the file by its escaped name but is asked for "a b.txt", so the
        // transport has to escape the space.
        _server.Files["family/a%20b.txt"] = Encoding.UTF8.GetBytes("hello");
        Assert.Equal((200, "hello"), await Ask($"{_server.Address}/family/", "host:/a b.txt"));

        foreach (string url in new string[] { "file:///etc/passwd", "ftp://localhost/a", "a.txt" })
            await Assert.ThrowsAsync<IOException>(() => Ask(_server.Address, url));
        await Assert.ThrowsAsync<IOException>(() => Ask(null, "host:/a.txt"));
    }

    /// <param name="host">The folder or the web address of the game's host, or null if it has none.</param>
    private static async Task<(int Status, string Content)> Ask(string? host, string url)
    {
        using var web = new WebTransport(host);
        using WebResponse response = await web.GetAsync(url);
        // One read is enough for these short texts. An empty body gives 0 bytes and so "".
        var piece = new byte[100];
        return (response.Status, Encoding.UTF8.GetString(piece, 0, await response.ReadAsync(piece)));
    }
}
