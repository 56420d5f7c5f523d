using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Turns Ctrl-C, SIGTERM and a closed terminal into a wish to quit, so that the game is saved first.</summary>
internal sealed class QuitSignals(Action quit) : IDisposable
{
    private readonly PosixSignalRegistration[] _registrations =
        [Catch(PosixSignal.SIGINT, quit), Catch(PosixSignal.SIGTERM, quit), Catch(PosixSignal.SIGHUP, quit)];

    public void Dispose()
    {
        foreach (PosixSignalRegistration registration in _registrations) registration.Dispose();
    }

    private static PosixSignalRegistration Catch(PosixSignal signal, Action quit) =>
        PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = true;
            quit();
        });
}
