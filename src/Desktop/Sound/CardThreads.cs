using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// The threads that the sound card has started. Once Linux's sound server has died, one sleeps in the library of that server for
/// good, and whoever closes the card waits for it. A signal wakes it.
/// </summary>
internal static unsafe class CardThreads
{
    /// <summary>Of the thread that opens the card: on Linux, those that a thread starts are called like it.</summary>
    public const string NAME = "Sound card";

    private const string ALL = "/proc/self/task";
    private const int SIGWINCH = 28; // it tells that a terminal has another size, and does nothing here

    // None on other systems, whose cards wake by themselves.
    private static readonly delegate* unmanaged[Cdecl]<int, int, int, int> _send =
        (delegate* unmanaged[Cdecl]<int, int, int, int>)CLibrary.Function("tgkill");

    // A signal that nobody handles wakes nobody.
    private static readonly PosixSignalRegistration? _handler =
        _send is null ? null : PosixSignalRegistration.Create((PosixSignal)SIGWINCH, static _ => { });

    public static void Wake()
    {
        if (_handler is null) return;
        foreach (string thread in Directory.GetDirectories(ALL))
        {
            if (NameOf(thread) == NAME) _send(Environment.ProcessId, int.Parse(Path.GetFileName(thread)), SIGWINCH);
        }
    }

    private static string? NameOf(string thread)
    {
        try
        {
            return File.ReadAllText($"{thread}/comm").TrimEnd();
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            return null; // it has just ended
        }
    }
}
