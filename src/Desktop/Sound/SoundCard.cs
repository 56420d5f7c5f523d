using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>The one sound card. It asks for samples on its own thread, so it plays on through a slow tick.</summary>
internal static unsafe class SoundCard
{
    private const uint FLOAT_BITS = 32;
    private const int MOMENT = 100; // milliseconds

    private static volatile Mixer? _playing; // the device's callback carries no argument of ours
    private static volatile bool _hasAsked;
    private static AudioStream _stream;

    public static bool TryOpen(Mixer mixer)
    {
        HushAlsa();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;

        _playing = mixer;
        _stream = Raylib.LoadAudioStream(Mixer.FREQUENCY, FLOAT_BITS, Mixer.CHANNELS);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
        return true;
    }

    /// <summary>Does nothing if it isn't open.</summary>
    public static void Close()
    {
        if (!Raylib.IsAudioDeviceReady()) return;
        Raylib.UnloadAudioStream(_stream);
        Task closing = Task.Run(Raylib.CloseAudioDevice);
        while (!closing.Wait(MOMENT)) CardThreads.Wake();
        _playing = null;
    }

    /// <summary>Whether it has asked for samples since the last call.</summary>
    public static bool HasAsked()
    {
        bool hasAsked = _hasAsked;
        _hasAsked = false;
        return hasAsked;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint frames)
    {
        _hasAsked = true;
        _playing?.Fill(new Span<float>(samples, (int)frames * Mixer.CHANNELS));
    }

    // Without a card, Linux's sound library prints dozens of lines unless it is given someone to tell.
    private static void HushAlsa()
    {
        if (!NativeLibrary.TryLoad("libasound.so.2", out var alsa)) return;
        if (!NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler)) return;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&IgnoreComplaint);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void IgnoreComplaint()
    {
    }
}
