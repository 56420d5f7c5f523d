using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// The thread on which the sound card asks for samples. Once Linux's sound server has died, it sleeps in the library of that server
/// for good, and whoever closes the card waits for it. A signal wakes it.
/// </summary>
internal static unsafe class CardThread
{
    private const int SIGWINCH = 28; // it tells that a terminal has another size, and does nothing here

    // None on other systems, whose cards wake by themselves.
    private static readonly delegate* unmanaged[Cdecl]<int> _idOfThis = (delegate* unmanaged[Cdecl]<int>)CLibrary.Function("gettid");
    private static readonly delegate* unmanaged[Cdecl]<int, int, int, int> _send =
        (delegate* unmanaged[Cdecl]<int, int, int, int>)CLibrary.Function("tgkill");

    // A signal that nobody handles wakes nobody.
    private static readonly PosixSignalRegistration? _handler =
        _send is null ? null : PosixSignalRegistration.Create((PosixSignal)SIGWINCH, static _ => { });

    private static volatile int _id;

    /// <summary>To be called on it.</summary>
    public static void Remember()
    {
        if (_idOfThis is not null) _id = _idOfThis();
    }

    public static void Wake()
    {
        if (_handler is not null && _id != 0) _send(Environment.ProcessId, _id, SIGWINCH);
    }
}
