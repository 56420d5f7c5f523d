using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// The end of Linux's screen server, which may go before its programs when the computer is shut down. Its library then ends the
/// program at the next call, so the game is saved just before.
/// </summary>
internal static unsafe class LostScreen
{
    private const string LIBRARY = "libX11.so.6";

    public static void SavesTheGame()
    {
        if (!NativeLibrary.TryLoad(LIBRARY, out nint library)) return; // another system
        var handle = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int>, nint>)
            NativeLibrary.GetExport(library, "XSetIOErrorHandler");
        handle(&Save);
    }

    // On the game's own thread, the only one that calls the server.
    [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
    private static int Save(nint display)
    {
        Game.Current?.Pause();
        return 0;
    }
}
