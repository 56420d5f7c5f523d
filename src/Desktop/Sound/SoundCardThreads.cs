using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Wakes the threads of the sound card on Linux. When the sound server has died, one of them sleeps for ever in the server's library, and
/// closing the card would wait for that thread. A signal interrupts its sleep.
/// </summary>
internal static unsafe class SoundCardThreads
{
    /// <summary>
    /// The name that the thread which opens the card must have. The card's own threads inherit it, and are found by it.
    /// </summary>
    public const string NAME = "Sound card";

    private const string ALL_THREADS = "/proc/self/task"; // a folder for each thread of this process
    private const int SIGWINCH = 28; // says that a terminal has changed its size, which means nothing to this program

    // Null on other systems, where closing the card doesn't hang. Takes the process, the thread and the signal.
    private static readonly delegate* unmanaged[Cdecl]<int, int, int, int> _sendSignal =
        (delegate* unmanaged[Cdecl]<int, int, int, int>)CLibrary.AddressOf("tgkill");

    // Without a handler, the system drops the signal and the thread sleeps on. A single handler serves all threads.
    private static readonly PosixSignalRegistration? _handler =
        _sendSignal is null ? null : PosixSignalRegistration.Create((PosixSignal)SIGWINCH, static _ => { });

    public static void Wake()
    {
        if (_handler is null) return;
        foreach (string threadFolder in Directory.GetDirectories(ALL_THREADS))
        {
            int thread = int.Parse(Path.GetFileName(threadFolder));
            if (ReadName(threadFolder) == NAME) _sendSignal(Environment.ProcessId, thread, SIGWINCH);
        }
    }

    private static string? ReadName(string threadFolder)
    {
        try
        {
            return File.ReadAllText($"{threadFolder}/comm").TrimEnd();
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            return null; // the thread has just ended
        }
    }
}
