namespace Engine;

/// <summary>
/// Fetches files over HTTP. Files of the game's own host can also come from a folder of this computer, so that one can try the game without
/// a server.
/// </summary>
/// <param name="host">The web address or the folder of the game's own host. Null if the game has none.</param>
public sealed class WebTransport(string? host = null) : IWebTransport, IDisposable
{
    /// <summary>
    /// Stands for the address of the game's own host at the start of a URL, as in <c>host:/pictures/bakery.png</c>. With this, documents of
    /// the host can refer to its files without knowing its address.
    /// </summary>
    public const string HOST = "host:";

    private const int MAX_REDIRECTIONS = 5;

    private readonly Lazy<HttpClient> _http = new(() =>
    {
        var handler = new SocketsHttpHandler { MaxAutomaticRedirections = MAX_REDIRECTIONS, UseCookies = false };
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan }; // ResponseTimeout limits the time instead
    });

    public WebTimeout ResponseTimeout { get; init; } = new(TimeSpan.FromSeconds(10));

    /// <summary>Whether the text is a complete address that begins with "http:" or "https:".</summary>
    public static bool IsWebAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri)
        && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    public Task<WebResponse> GetAsync(string url, CancellationToken cancellation = default)
    {
        if (url.StartsWith(HOST, StringComparison.Ordinal))
        {
            if (host is null) throw new IOException($"There is no host for {url}.");
            string pathOnHost = url[HOST.Length..].TrimStart('/');
            if (!IsWebAddress(host)) return Task.FromResult(ReadFile(host, pathOnHost));
            url = $"{host.TrimEnd('/')}/{pathOnHost}";
        }
        return IsWebAddress(url) ? RequestAsync(url, cancellation) : throw new IOException($"{url} is no web address.");
    }

    public void Dispose()
    {
        if (_http.IsValueCreated) _http.Value.Dispose();
    }

    private async Task<WebResponse> RequestAsync(string url, CancellationToken cancellation)
    {
        try
        {
            HttpResponseMessage answer = await ResponseTimeout.RunAsync(
                limited => _http.Value.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, limited), cancellation);
            Stream content = await answer.Content.ReadAsStreamAsync(cancellation);
            return new WebResponse(
                (int)answer.StatusCode, answer.Content.Headers.ContentLength, content, ResponseTimeout, connection: answer);
        }
        catch (HttpRequestException failure)
        {
            throw new IOException($"{url} does not answer: {failure.Message}", failure);
        }
    }

    /// <summary>Answers with a file of the folder that serves as the host.</summary>
    private WebResponse ReadFile(string folder, string relativePath)
    {
        string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, relativePath));
        bool isInFolder = path.StartsWith(root, StringComparison.Ordinal); // a path with ".." could lead out of it
        if (!isInFolder || !File.Exists(path))
            return new WebResponse(WebResponse.NOT_FOUND, length: 0, Stream.Null, ResponseTimeout);

        FileStream file = File.OpenRead(path);
        return new WebResponse(WebResponse.OK, file.Length, file, ResponseTimeout);
    }
}
