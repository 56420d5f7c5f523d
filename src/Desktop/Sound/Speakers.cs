using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>The sound card. It asks the mixer for samples on its own thread, so it plays on through a slow tick.</summary>
public sealed unsafe class Speakers : IDisposable
{
    private const uint FLOAT_BITS = 32;

    private static volatile Mixer? _playing; // the device's callback carries no argument of ours

    private readonly AudioStream _stream;

    private Speakers()
    {
        _playing = Mixer;
        _stream = Raylib.LoadAudioStream(Mixer.FREQUENCY, FLOAT_BITS, Mixer.CHANNELS);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
    }

    public Mixer Mixer { get; } = new();

    /// <summary>The speakers, or none on a machine without a sound card.</summary>
    public static Speakers? Open()
    {
        HushAlsa();
        Raylib.InitAudioDevice();
        return Raylib.IsAudioDeviceReady() ? new Speakers() : null;
    }

    public void Dispose()
    {
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
        _playing = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint frames) =>
        _playing?.Fill(new Span<float>(samples, (int)frames * Mixer.CHANNELS));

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
