using System.Collections.Concurrent;

namespace Framework.Core;

/// <summary>
/// Receives the error message of a call to another game's <see cref="FileService"/>, and throws it here as an exception. Trackers are used
/// again and again: <see cref="Get"/> takes one, and disposing of it puts it back. After that, it may serve another call.
/// </summary>
public sealed class ExceptionTracker : IHandleException, IDisposable
{
    private static readonly ConcurrentBag<ExceptionTracker> _idleTrackers = []; // several threads may use it at the same time

    /// <summary>Empty if the call has succeeded.</summary>
    public string ExceptionMessage { get; private set; } = "";

    /// <summary>Takes a tracker for one call. The caller must dispose of it after the call.</summary>
    public static ExceptionTracker Get() => _idleTrackers.TryTake(out ExceptionTracker? idle) ? idle : new ExceptionTracker();

    /// <inheritdoc/>
    public void Exeption(string message) => ExceptionMessage = message;

    /// <exception cref="IOException">The call has failed.</exception>
    public void ThrowIfException()
    {
        if (ExceptionMessage != "") throw new IOException(ExceptionMessage);
    }

    public void Dispose()
    {
        ExceptionMessage = "";
        _idleTrackers.Add(this);
    }
}
