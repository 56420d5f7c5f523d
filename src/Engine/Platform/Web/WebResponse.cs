namespace Engine;

/// <summary>An answer whose content is still to come.</summary>
/// <param name="length">What was announced; null if nothing was.</param>
/// <param name="connection">Is closed with the answer.</param>
public sealed class WebResponse(int status, long? length, Stream content, WebTimeout patience, IDisposable? connection = null)
    : IDisposable
{
    public const int OK = 200;
    public const int NOT_FOUND = 404;

    public int Status => status;

    public bool IsSuccess => status is >= OK and < 300;

    public long? Length => length;

    /// <summary>The next piece, as long as it happens to be; 0 bytes at the end.</summary>
    /// <exception cref="IOException">It was cut short, or nothing came for a long time.</exception>
    public Task<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellation = default) =>
        patience.RunAsync(async limited => await content.ReadAsync(buffer, limited), cancellation);

    public void Dispose()
    {
        content.Dispose();
        connection?.Dispose();
    }
}
