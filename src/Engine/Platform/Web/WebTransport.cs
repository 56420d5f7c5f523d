using System.Net;

namespace Engine;

/// <summary>The web over HTTP, and a host of the game's own, which may be a folder of this computer.</summary>
/// <param name="host">What URLs that begin with <see cref="HOST"/> lead to: a URL or a folder, if any.</param>
public sealed class WebTransport(string? host = null) : IWebTransport, IDisposable
{
    /// <summary>So documents can name their neighbours without knowing where they lie: <c>host:/pictures/bakery.png</c>.</summary>
    public const string HOST = "host:";

    private const int MAX_REDIRECTIONS = 5;

    private readonly Lazy<HttpClient> _http = new(() =>
    {
        var handler = new SocketsHttpHandler { MaxAutomaticRedirections = MAX_REDIRECTIONS, UseCookies = false };
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    });

    public WebTimeout ResponseTimeout { get; init; } = new(TimeSpan.FromSeconds(10));

    public static bool IsWebAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri)
        && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    public Task<WebResponse> GetAsync(string url, CancellationToken cancellation = default)
    {
        if (url.StartsWith(HOST, StringComparison.Ordinal))
        {
            if (host is null) throw new IOException($"There is no host for {url}.");
            string place = url[HOST.Length..].TrimStart('/');
            if (!IsWebAddress(host)) return Task.FromResult(ReadFile(host, place));
            url = $"{host.TrimEnd('/')}/{place}";
        }
        return IsWebAddress(url) ? AskAsync(url, cancellation) : throw new IOException($"{url} is no web address.");
    }

    public void Dispose()
    {
        if (_http.IsValueCreated) _http.Value.Dispose();
    }

    private async Task<WebResponse> AskAsync(string url, CancellationToken cancellation)
    {
        try
        {
            HttpResponseMessage answer = await ResponseTimeout.RunAsync(
                limited => _http.Value.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, limited), cancellation);
            Stream content = await answer.Content.ReadAsStreamAsync(cancellation);
            return new WebResponse((int)answer.StatusCode, answer.Content.Headers.ContentLength, content, ResponseTimeout, answer);
        }
        catch (HttpRequestException failure)
        {
            throw new IOException($"{url} does not answer: {failure.Message}", failure);
        }
    }

    private WebResponse ReadFile(string folder, string place)
    {
        string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, place));
        if (!path.StartsWith(root, StringComparison.Ordinal) || !File.Exists(path))
            return new WebResponse((int)HttpStatusCode.NotFound, 0, Stream.Null, ResponseTimeout);
        FileStream file = File.OpenRead(path);
        return new WebResponse((int)HttpStatusCode.OK, file.Length, file, ResponseTimeout);
    }
}
