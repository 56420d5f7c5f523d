namespace Engine;

/// <summary>Plays one clip at a time. It keeps its place on the game's clock, whether or not anybody can hear it.</summary>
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

    private long _voice; // the mixer's name for this run of the clip; 0 while silent
    private double _position; // frames
    private float _height = 1; // of this run, as a factor for the pitch
    private Doppler _doppler;

    /// <summary>Another clip stops the one that is playing.</summary>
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

    /// <summary>Speed and height together, 0…3.</summary>
    public float Pitch { get => _pitch; set => _pitch = Audio.ClampNumber(value, 0, 3); }

    public bool Loop { get => _loop; set => _loop = value; }
    public bool IsMuted { get => _isMuted; set => _isMuted = value; }

    /// <summary>Whether it plays each time it is switched on.</summary>
    public bool PlayOnStart { get => _playOnStart; set => _playOnStart = value; }

    /// <summary>−1 is left, 1 right.</summary>
    public float Pan { get => _pan; set => _pan = Audio.ClampNumber(value, -1, 1); }

    /// <summary>0 is heard alike everywhere, 1 from its place in the room.</summary>
    public float SpatialBlend { get => _spatialBlend; set => _spatialBlend = Audio.ClampNumber(value, 0, 1); }

    /// <summary>In degrees: at 0 it comes from its own side, at 360 from all round.</summary>
    public float Spread { get => _spread; set => _spread = Audio.ClampNumber(value, 0, 360); }

    public float MinDistance { get => _minDistance; set => _minDistance = Audio.ClampNumber(value, 0, float.MaxValue); }
    public float MaxDistance { get => _maxDistance; set => _maxDistance = Audio.ClampNumber(value, 0, float.MaxValue); }
    public AudioRolloff Rolloff { get => _rolloff; set => _rolloff = value; }
    public float DopplerLevel { get => _dopplerLevel; set => _dopplerLevel = Audio.ClampNumber(value, 0, 5); }

    /// <summary>0…256: when too much sounds at once, the lowest numbers are heard.</summary>
    public int Priority { get => _priority; set => _priority = Math.Clamp(value, 0, 256); }

    // Kept with a save; the mixer has no effects for them to act on.
    public float ReverbMix { get => _reverbMix; set => _reverbMix = value; }
    public bool BypassEffects { get => _bypassEffects; set => _bypassEffects = value; }
    public bool BypassListenerEffects { get => _bypassListenerEffects; set => _bypassListenerEffects = value; }
    public bool BypassReverbZones { get => _bypassReverbZones; set => _bypassReverbZones = value; }

    public bool IsPlaying => _voice != 0;

    /// <summary>How far it has played, in samples of one channel; 0 while silent, when it can't be set.</summary>
    public int SamplePosition
    {
        get => (int)_position;
        set => _position = !IsPlaying || value < 0 ? 0 : _loop ? value % _clip!.SampleCount : value;
    }

    /// <summary>Plays the clip from its beginning, unless there is none or the source is switched off.</summary>
    public void Play()
    {
        if (_clip == null || _clip.SampleCount == 0 || !WasCreated || !IsActiveAndEnabled) return;
        if (!IsPlaying) Audio.Playing.Add(this);
        _voice = Audio.NextVoiceId();
        _position = 0;
        _height = _clip.Varies ? Audio.PitchVariation : 1;
        _doppler = default;
    }

    public void Stop()
    {
        if (IsPlaying) Audio.Playing.Remove(this);
        _voice = 0;
        _position = 0;
    }

    protected override void WhenEnabled()
    {
        if (_playOnStart) Play();
    }

    protected override void WhenDisabled() => Stop();

    /// <summary>Lists the sound for the speakers, if there are any, and moves on by one tick.</summary>
    internal void Advance(float seconds, Vector2? ears, VoiceList? heard)
    {
        if (_clip == null)
        {
            Stop();
            return;
        }

        Vector2 offset = _spatialBlend > 0 && ears is { } place ? Transform.Position.XY() - place : Vector2.Zero;
        var pitch = _pitch * _height * _doppler.Update(offset.Length(), seconds, _dopplerLevel * _spatialBlend);
        if (heard is not null && StereoGain.Of(this, offset) is var gain && gain.X + gain.Y > 0)
        {
            _clip.Buffer.RequestSamples();
            heard.Add(new VoiceRequest(_voice, _clip.Buffer, _position, pitch, gain, _loop, _priority));
            if (_loop && _clip.Buffer.SamplesIfReady is null) return; // the speakers wait for it too; lamps and dancers follow its place
        }

        _position += (double)seconds * pitch * _clip.Frequency;
        if (_loop) _position %= _clip.SampleCount;
        else if (_position >= _clip.SampleCount) Stop();
    }
}
