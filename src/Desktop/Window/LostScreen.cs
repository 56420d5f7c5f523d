using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Saves the game when Linux's screen server (X11) ends, which can happen before the game ends when the computer is shut down. The server's
/// library then ends the program, but calls an error handler first.
/// </summary>
internal static unsafe class LostScreen
{
    private const string LIBRARY = "libX11.so.6";

    public static void SaveGameWhenLost()
    {
        if (!NativeLibrary.TryLoad(LIBRARY, out nint library)) return; // on other systems
        var setErrorHandler = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int>, nint>)
            NativeLibrary.GetExport(library, "XSetIOErrorHandler");
        setErrorHandler(&SaveGame);
    }

    // Runs on the game's thread, because only that thread calls the server.
    [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
    private static int SaveGame(nint display)
    {
        Game.Current?.Pause(); // a pause saves
        return 0;
    }
}
