namespace Engine;

/// <summary>Fetches files from the web. It can be used on any thread.</summary>
public interface IWebTransport
{
    /// <summary>Requests a file. The task ends as soon as the answer has begun; its content is then read piece by piece.</summary>
    /// <exception cref="IOException">There is no answer.</exception>
    Task<WebResponse> GetAsync(string url, CancellationToken cancellation = default);
}
