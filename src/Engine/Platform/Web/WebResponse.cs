namespace Engine;

/// <summary>The answer to a web request. Its content arrives while it is read.</summary>
/// <param name="status">The status of HTTP, such as <see cref="OK"/>.</param>
/// <param name="length">The bytes of the content, if the server has told; otherwise null.</param>
/// <param name="timeout">Limits the time between two pieces of the content.</param>
/// <param name="connection">Is disposed of together with the response.</param>
public sealed class WebResponse(int status, long? length, Stream content, WebTimeout timeout, IDisposable? connection = null)
    : IDisposable
{
    public const int OK = 200;
    public const int NOT_FOUND = 404;

    public int Status => status;

    public bool IsSuccess => status is >= 200 and < 300;

    public long? Length => length;

    /// <summary>Reads the next piece of the content.</summary>
    /// <returns>How many bytes were read: as many as have arrived and fit into the buffer, or 0 at the end.</returns>
    /// <exception cref="IOException">The connection has broken, or nothing has arrived for a long time.</exception>
    public Task<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellation = default) =>
        timeout.RunAsync(async limited => await content.ReadAsync(buffer, limited), cancellation);

    public void Dispose()
    {
        content.Dispose();
        connection?.Dispose();
    }
}
