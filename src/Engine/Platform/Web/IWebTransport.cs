namespace Engine;

/// <summary>Fetches what lies at a URL, on any thread.</summary>
public interface IWebTransport
{
    /// <summary>Ends as soon as the answer's status is known. Its content is then read piece by piece.</summary>
    /// <exception cref="IOException">There is no answer.</exception>
    Task<WebResponse> GetAsync(string url, CancellationToken cancellation = default);
}
