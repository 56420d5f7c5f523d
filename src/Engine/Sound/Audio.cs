namespace Engine;

/// <summary>All that is sounding in the game.</summary>
public static class Audio
{
    private const float VARIATION = 0.05f; // a little less than a semitone

    private static float _masterVolume = 1;
    private static long _lastVoice;

    /// <summary>0…1, over everything.</summary>
    public static float MasterVolume { get => _masterVolume; set => _masterVolume = ClampNumber(value, 0, 1); }

    /// <summary>The listener that was switched on last, or none; without one, everything is heard as if close by.</summary>
    public static AudioListener? Listener => Listeners.Count > 0 ? Listeners[^1] : null;

    internal static List<AudioListener> Listeners { get; } = [];
    internal static List<AudioSource> Playing { get; } = [];

    /// <summary>None in a game without speakers, which renders no sound at all.</summary>
    internal static Mixer? Mixer { get; set; }

    /// <summary>Of the sources that play one of these, and not silently, the one that began last.</summary>
    public static AudioSource? LatestToPlay(ICollection<AudioClip> clips)
    {
        for (int i = Playing.Count - 1; i >= 0; i--)
        {
            if (Playing[i] is { Volume: > 0, Clip: { } clip } && clips.Contains(clip)) return Playing[i];
        }
        return null;
    }

    /// <summary>
    /// How much higher or lower a sound that varies is this time, as a factor. All that begins in one tick has the same, so that
    /// its copies coincide.
    /// </summary>
    internal static float PitchVariation => 1 + VARIATION * MathF.Sin(Time.Frame);

    internal static long NextVoiceId() => ++_lastVoice;

    /// <summary>Clamps, and lets nothing through that is no number: a single one would silence the whole mix.</summary>
    internal static float ClampNumber(float value, float least, float most) => Math.Clamp(float.IsNaN(value) ? 0 : value, least, most);

    internal static void Advance()
    {
        Vector2? ears = Listener?.Transform.Position.XY();
        VoiceList? heard = Mixer?.BeginList();
        // Backwards, since a source that ends leaves the list.
        for (var i = Playing.Count - 1; i >= 0; i--) Playing[i].Advance(Time.UnscaledDelta, ears, heard);
        Mixer?.Publish();
    }

    internal static void SetPaused(bool isPaused) => Mixer?.IsPaused = isPaused;

    [BeforeFirstScene]
    private static void Open() => Resources.ReleasingUnused += SampleBuffer.ReleaseUnheard;

    [WhenGameEnds]
    private static void Reset()
    {
        Mixer?.BeginList();
        Mixer?.Publish();
        SetPaused(false);
        Listeners.Clear();
        Playing.Clear();
        Mixer = null;
        _masterVolume = 1;
    }
}
