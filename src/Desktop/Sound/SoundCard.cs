using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// The computer's sound card, opened through Raylib. The card asks for samples on a thread of its own, so the sound goes on while a tick of
/// the game is slow. <see cref="Speakers"/> opens and closes the card.
/// </summary>
internal static unsafe class SoundCard
{
    private const uint BITS_PER_SAMPLE = 32; // of a float
    private const int WAKING_INTERVAL_MILLISECONDS = 100;

    // Static, because Raylib calls back a static method without passing an object.
    private static volatile Mixer? _mixer;
    private static volatile bool _hasAsked;
    private static AudioStream _stream;

    /// <summary>Opens the card and plays the mixer's sound. Returns false if there is no card.</summary>
    public static bool TryOpen(Mixer mixer)
    {
        SilenceAlsaLog();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;

        _mixer = mixer;
        _stream = Raylib.LoadAudioStream(Mixer.FREQUENCY, BITS_PER_SAMPLE, Mixer.CHANNELS);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
        return true;
    }

    /// <summary>Closes the card. Does nothing if the card isn't open.</summary>
    public static void Close()
    {
        if (!Raylib.IsAudioDeviceReady()) return;
        Raylib.UnloadAudioStream(_stream);

        // Closing waits for the card's own threads, of which one may sleep for ever. See SoundCardThreads.
        Task closing = Task.Run(Raylib.CloseAudioDevice);
        while (!closing.Wait(WAKING_INTERVAL_MILLISECONDS)) SoundCardThreads.Wake();
        _mixer = null;
    }

    /// <summary>
    /// Returns whether the card has asked for samples since the last call of this method. If it hasn't for a while, the card is dead, and
    /// has to be opened anew.
    /// </summary>
    public static bool HasAskedSinceLastCall()
    {
        bool hasAsked = _hasAsked;
        _hasAsked = false;
        return hasAsked;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint frames)
    {
        _hasAsked = true;
        _mixer?.Fill(new Span<float>(samples, (int)frames * Mixer.CHANNELS));
    }

    // ALSA, Linux's sound library, prints dozens of lines if there is no card. It prints nothing if it has an error handler.
    private static void SilenceAlsaLog()
    {
        if (!NativeLibrary.TryLoad("libasound.so.2", out var alsa)) return;
        if (!NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler)) return;
        delegate* unmanaged[Cdecl]<void> errorHandler = &IgnoreError;
        ((delegate* unmanaged[Cdecl]<void*, int>)setHandler)(errorHandler);
    }

    // ALSA passes a description of the error. A C function may leave such arguments alone.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void IgnoreError()
    {
    }
}
