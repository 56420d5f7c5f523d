namespace Engine;

/// <summary>Limits how long a request waits until the next piece of its answer arrives. The whole answer may take longer.</summary>
public readonly record struct WebTimeout(TimeSpan Limit)
{
    /// <summary>Does one step of a request, such as reading the next piece, and gives up when the time is over.</summary>
    /// <param name="work">The step. The token that it gets is cancelled when the time is over, or with the caller's own token.</param>
    /// <param name="cancellation">The caller's own token.</param>
    /// <exception cref="IOException">The time is over.</exception>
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
