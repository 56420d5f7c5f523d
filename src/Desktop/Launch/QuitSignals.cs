using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Desktop;

/// <summary>
/// Has the game quit, and so save, when the system ends the program: by Ctrl-C, by SIGTERM, because the terminal is closed, or because the
/// computer is shut down. Dispose this object after the game has been saved.
/// </summary>
internal sealed class QuitSignals : IDisposable
{
    private static readonly TimeSpan _longestSave = TimeSpan.FromSeconds(4.5); // Windows ends a program that takes five seconds

    private readonly ManualResetEventSlim _isSaved = new();
    private readonly PosixSignalRegistration[] _registrations;
    private readonly Action _quit;

    public QuitSignals(Action quit)
    {
        _quit = quit;
        _registrations = [Catch(PosixSignal.SIGINT), Catch(PosixSignal.SIGTERM), Catch(PosixSignal.SIGHUP)];

        // When Windows shuts down, it sends none of these signals to a program that has a window.
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnded += (_, _) => Quit();
    }

    public void Dispose()
    {
        _isSaved.Set(); // must come first: on Windows, a handler that still waits in Quit can't be removed
        foreach (PosixSignalRegistration registration in _registrations) registration.Dispose();
    }

    private PosixSignalRegistration Catch(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true; // the program is not ended at once
        Quit();
    });

    private void Quit()
    {
        _quit();
        if (OperatingSystem.IsWindows()) _isSaved.Wait(_longestSave); // Windows ends the program as soon as this method returns
    }
}
