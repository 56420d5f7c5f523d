namespace Engine;

/// <summary>How long to wait for a sign of life from the other end.</summary>
public readonly record struct WebPatience(TimeSpan Time)
{
    /// <exception cref="IOException">Its time ran out.</exception>
    internal async Task<T> For<T>(Func<CancellationToken, Task<T>> work, CancellationToken cancellation)
    {
        using var limited = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        limited.CancelAfter(Time);
        try
        {
            return await work(limited.Token).ConfigureAwait(false);
        }
        catch (OperationCanceledException) when (!cancellation.IsCancellationRequested)
        {
            throw new IOException($"Nothing came for {Time.TotalSeconds} s.");
        }
    }
}
