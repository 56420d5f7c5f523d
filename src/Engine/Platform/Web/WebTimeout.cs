namespace Engine;

/// <summary>How long to wait for a sign of life from the other end.</summary>
public readonly record struct WebTimeout(TimeSpan Limit)
{
    /// <exception cref="IOException">Its time ran out.</exception>
    internal async Task<T> RunAsync<T>(Func<CancellationToken, Task<T>> work, CancellationToken cancellation)
    {
        using var limited = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        limited.CancelAfter(Limit);
        try
        {
            return await work(limited.Token).ConfigureAwait(false);
        }
        catch (OperationCanceledException) when (!cancellation.IsCancellationRequested)
        {
            throw new IOException($"Nothing came for {Limit.TotalSeconds} s.");
        }
    }
}
