namespace Engine;

/// <summary>All that sounds in the game: the list of playing sources, which once a tick becomes the mixer's list of voices.</summary>
public static class Audio
{
    private const float GREATEST_PITCH_VARIATION = 0.05f; // a little less than a semitone

    private static float _masterVolume = 1;
    private static long _lastVoiceId;

    /// <summary>The volume of the whole game, from 0 to 1.</summary>
    public static float MasterVolume { get => _masterVolume; set => _masterVolume = ClampNumber(value, 0, 1); }

    /// <summary>The listener that was switched on last. Without one, everything is heard as if it were close by.</summary>
    public static AudioListener? Listener => Listeners.Count > 0 ? Listeners[^1] : null;

    internal static List<AudioListener> Listeners { get; } = [];
    internal static List<AudioSource> Playing { get; } = [];

    /// <summary>What makes the samples for the speakers. Null in a game without speakers, which makes no samples for playing.</summary>
    internal static Mixer? Mixer { get; set; }

    /// <summary>
    /// The factor for the pitch of clips that vary. It is the same for all sounds that begin in one tick, so that the mixer recognises
    /// copies of a sound and plays only one of them.
    /// </summary>
    internal static float PitchVariation => 1 + GREATEST_PITCH_VARIATION * MathF.Sin(Time.Frame);

    /// <summary>Returns, of the sources that play one of these clips at a volume above 0, the one that began last.</summary>
    public static AudioSource? LatestToPlay(ICollection<AudioClip> clips)
    {
        for (int i = Playing.Count - 1; i >= 0; i--)
        {
            if (Playing[i] is { Volume: > 0, Clip: { } clip } && clips.Contains(clip)) return Playing[i];
        }
        return null;
    }

    internal static long NextVoiceId() => ++_lastVoiceId;

    /// <summary>Clamps a value, and replaces NaN by 0: a single NaN in one sound would silence the whole mix.</summary>
    internal static float ClampNumber(float value, float min, float max) => Math.Clamp(float.IsNaN(value) ? 0 : value, min, max);

    /// <summary>Moves all playing sources on by one tick, and tells the mixer which of them are heard.</summary>
    internal static void Advance()
    {
        Vector2? listenerPosition = Listener?.Transform.Position.XY();
        VoiceList? voices = Mixer?.BeginList();
        // Backwards, since a source that comes to its end removes itself from the list.
        for (int i = Playing.Count - 1; i >= 0; i--) Playing[i].Advance(Time.UnscaledDelta, listenerPosition, voices);
        Mixer?.Publish();
    }

    internal static void SetPaused(bool isPaused) => Mixer?.IsPaused = isPaused;

    [BeforeFirstScene]
    private static void Open() => Resources.ReleasingUnused += SampleBuffer.ReleaseUnheard;

    [WhenGameEnds]
    private static void Reset()
    {
        SilenceMixer();
        SetPaused(false);
        Listeners.Clear();
        Playing.Clear();
        Mixer = null;
        _masterVolume = 1;
    }

    private static void SilenceMixer()
    {
        Mixer?.BeginList();
        Mixer?.Publish(); // an empty list
    }
}
