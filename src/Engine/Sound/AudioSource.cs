namespace Engine;

/// <summary>
/// Plays one clip at a time. How far the clip has played follows from the game's time alone, so it is the same whether or not anybody can
/// hear the clip, and also in a game without speakers.
/// </summary>
public sealed class AudioSource : Behaviour
{
    [Saved] private AudioClip? _clip;
    [Saved] private AudioMixerGroup? _mixerGroup;
    [Saved] private float _volume = 1;
    [Saved] private float _pitch = 1;
    [Saved] private float _pan;
    [Saved] private float _spatialBlend;
    [Saved] private float _spread;
    [Saved] private float _dopplerLevel = 1;
    [Saved] private float _reverbMix = 1;
    [Saved] private float _minDistance = 1;
    [Saved] private float _maxDistance = 15;
    [Saved] private AudioRolloff _rolloff = AudioRolloff.Linear;
    [Saved] private int _priority = 128;
    [Saved] private bool _loop;
    [Saved] private bool _isMuted;
    [Saved] private bool _playOnStart = true;
    [Saved] private bool _bypassEffects;
    [Saved] private bool _bypassListenerEffects;
    [Saved] private bool _bypassReverbZones;

    private long _voiceId; // new for each start, so that the mixer can tell a restart; 0 while nothing plays
    private double _position; // in samples of one channel
    private float _pitchVariation = 1; // a factor for the pitch, chosen at each start
    private Doppler _doppler;

    /// <summary>Setting another clip stops the one that is playing.</summary>
    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (!ReferenceEquals(_clip, value)) Stop();
            _clip = value;
        }
    }

    public AudioMixerGroup? MixerGroup { get => _mixerGroup; set => _mixerGroup = value; }
    public float Volume { get => _volume; set => _volume = Audio.ClampNumber(value, 0, 1); }

    /// <summary>A factor for speed and pitch alike, from 0 to 3.</summary>
    public float Pitch { get => _pitch; set => _pitch = Audio.ClampNumber(value, 0, 3); }

    public bool Loop { get => _loop; set => _loop = value; }
    public bool IsMuted { get => _isMuted; set => _isMuted = value; }

    /// <summary>Whether the clip plays each time this component is switched on.</summary>
    public bool PlayOnStart { get => _playOnStart; set => _playOnStart = value; }

    /// <summary>From −1 (left) to 1 (right). It counts as far as <see cref="SpatialBlend"/> is below 1.</summary>
    public float Pan { get => _pan; set => _pan = Audio.ClampNumber(value, -1, 1); }

    /// <summary>At 0 the source sounds the same everywhere, at 1 its volume and side depend on its position in the room.</summary>
    public float SpatialBlend { get => _spatialBlend; set => _spatialBlend = Audio.ClampNumber(value, 0, 1); }

    /// <summary>In degrees: at 0 the sound comes from the side where the source is, at 360 from both sides alike.</summary>
    public float Spread { get => _spread; set => _spread = Audio.ClampNumber(value, 0, 360); }

    /// <summary>Up to this distance from the listener, in units, the source is heard at its full volume.</summary>
    public float MinDistance { get => _minDistance; set => _minDistance = Audio.ClampNumber(value, 0, float.MaxValue); }

    /// <summary>From this distance on, the source gets no quieter, or is silent: see <see cref="AudioRolloff"/>.</summary>
    public float MaxDistance { get => _maxDistance; set => _maxDistance = Audio.ClampNumber(value, 0, float.MaxValue); }

    public AudioRolloff Rolloff { get => _rolloff; set => _rolloff = value; }

    /// <summary>How much movement changes the pitch: 0 not at all, 1 as in nature, 5 at most.</summary>
    public float DopplerLevel { get => _dopplerLevel; set => _dopplerLevel = Audio.ClampNumber(value, 0, 5); }

    /// <summary>From 0 to 256. If too much sounds at once, sources with lower numbers are heard.</summary>
    public int Priority { get => _priority; set => _priority = Math.Clamp(value, 0, 256); }

    // These four are only kept for the save format: the mixer has no effects that they could change.
    public float ReverbMix { get => _reverbMix; set => _reverbMix = value; }
    public bool BypassEffects { get => _bypassEffects; set => _bypassEffects = value; }
    public bool BypassListenerEffects { get => _bypassListenerEffects; set => _bypassListenerEffects = value; }
    public bool BypassReverbZones { get => _bypassReverbZones; set => _bypassReverbZones = value; }

    public bool IsPlaying => _voiceId != 0;

    /// <summary>How far the clip has played, in samples of one channel. While nothing plays it is 0, and setting it does nothing.</summary>
    public int SamplePosition
    {
        get => (int)_position;
        set
        {
            if (!IsPlaying || value < 0) _position = 0;
            else _position = _loop ? value % _clip!.SampleCount : value;
        }
    }

    /// <summary>Plays the clip from its beginning. Does nothing without a clip, or while the source is switched off.</summary>
    public void Play()
    {
        if (_clip == null || _clip.SampleCount == 0 || !WasCreated || !IsActiveAndEnabled) return;
        if (!IsPlaying) Audio.Playing.Add(this);
        _voiceId = Audio.NextVoiceId();
        _position = 0;
        _pitchVariation = _clip.Varies ? Audio.PitchVariation : 1;
        _doppler = default;
    }

    public void Stop()
    {
        if (IsPlaying) Audio.Playing.Remove(this);
        _voiceId = 0;
        _position = 0;
    }

    protected override void WhenEnabled()
    {
        if (_playOnStart) Play();
    }

    protected override void WhenDisabled() => Stop();

    /// <summary>Moves the clip on by one tick, and has the mixer play it if it can be heard.</summary>
    /// <param name="listenerPosition">Null while there is no listener.</param>
    /// <param name="voices">Gets all that is heard in this tick. Null in a game without speakers.</param>
    internal void Advance(float seconds, Vector2? listenerPosition, VoiceList? voices)
    {
        if (_clip == null) // the clip was destroyed while it played
        {
            Stop();
            return;
        }

        Vector2 offset = _spatialBlend > 0 && listenerPosition is { } listener ? Transform.Position.XY() - listener : Vector2.Zero;
        float pitch = _pitch * _pitchVariation * _doppler.Update(offset.Length(), seconds, _dopplerLevel * _spatialBlend);
        bool isHeard = voices is not null && AddTo(voices, _clip, pitch, StereoGain.Of(this, offset));

        // The mixer can't begin before a worker has made the samples. A loop waits for them here too: lamps and dancers that follow its
        // position would otherwise be ahead of what is heard.
        if (isHeard && _loop && !_clip.IsReady) return;

        _position += (double)seconds * pitch * _clip.Frequency;
        if (_loop) _position %= _clip.SampleCount;
        else if (_position >= _clip.SampleCount) Stop();
    }

    /// <returns>False if the sound is too quiet to be heard; it is then not added.</returns>
    private bool AddTo(VoiceList voices, AudioClip clip, float pitch, Vector2 gain)
    {
        bool isSilent = !(gain.X + gain.Y > 0);
        if (isSilent) return false;

        clip.Buffer.RequestSamples();
        voices.Add(new VoiceRequest(_voiceId, clip.Buffer, _position, pitch, gain, _loop, _priority));
        return true;
    }
}
