using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Desktop;

/// <summary>
/// Turns Ctrl-C, SIGTERM, a closed terminal and the end of a Windows session into a wish to quit, so that the game is saved first.
/// Dispose it when that is done.
/// </summary>
internal sealed class QuitSignals : IDisposable
{
    private static readonly TimeSpan _patienceOfWindows = TimeSpan.FromSeconds(4.5);

    private readonly ManualResetEventSlim _isSaved = new();
    private readonly PosixSignalRegistration[] _registrations;
    private readonly Action _quit;

    public QuitSignals(Action quit)
    {
        _quit = quit;
        _registrations = [Catch(PosixSignal.SIGINT), Catch(PosixSignal.SIGTERM), Catch(PosixSignal.SIGHUP)];

        // Windows sends a program with a window none of these when the computer is shut down.
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnded += (_, _) => Quit();
    }

    public void Dispose()
    {
        _isSaved.Set(); // first: Windows lets no handler go that is still at work
        foreach (PosixSignalRegistration registration in _registrations) registration.Dispose();
    }

    private PosixSignalRegistration Catch(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        Quit();
    });

    private void Quit()
    {
        _quit();
        if (OperatingSystem.IsWindows()) _isSaved.Wait(_patienceOfWindows); // it ends the program as soon as this returns
    }
}
