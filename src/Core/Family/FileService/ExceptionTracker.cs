using System.Collections.Concurrent;

namespace Framework.Core;

/// <summary>Turns what another app reports back into an exception. Disposing makes it ready for the next call.</summary>
public sealed class ExceptionTracker : IHandleException, IDisposable
{
    private static readonly ConcurrentBag<ExceptionTracker> _items = []; // workers save several files at once

    public string ExceptionMessage { get; private set; } = "";

    public static ExceptionTracker Get() => _items.TryTake(out ExceptionTracker? idle) ? idle : new ExceptionTracker();

    public void Exeption(string message) => ExceptionMessage = message;

    public void ThrowIfException()
    {
        if (ExceptionMessage != "") throw new IOException(ExceptionMessage);
    }

    public void Dispose()
    {
        ExceptionMessage = "";
        _items.Add(this);
    }
}
