namespace Framework.Extensions;

/// <summary>
/// Plays a piece of music, and tells others how loud it is at each moment, so that lamps can flash and people can dance to it. The range
/// from the quietest to the loudest moment of the music is divided into equal intervals. Several times a second, the event of the interval
/// in which the music is at that moment is raised, or another one if it is silent.
/// </summary>
[Saved]
public class LoudnessAudioControlBase : Prop
{
    private const int CONST_sampleDataLength = 1024; // how many samples one measurement takes
    private const float SILENCE = 0.001f; // whatever is less loud counts as silent

    // A derived class saves its own fields before the private ones of this class. So none of these may become public or private.
    public float coolDown = 0.1f; // seconds between two measurements
    public LoudnessInterval[] loudnessIntervals = []; // from the quietest to the loudest
    [Saved] private AudioClip? audioClip;
    [Saved] private float volume; // only saved, but not used
    [Saved] private bool loop;
    [Saved] private bool is3D;
    [Saved] private Transform? sourceParent; // where the music comes from
    public FrameworkEvent Started = new();
    public FrameworkEvent Stopped = new();
    public FrameworkEvent SilentSound = new();
    [Saved] private bool isOn;
    [Saved] private float minLoudness; // of the whole clip
    [Saved] private float maxLoudness;

    private readonly float[] _samples = new float[CONST_sampleDataLength];
    private AudioController? _player;
    private AudioSource? _followed; // another player to whose music this one listens, in place of its own
    private Routine? _listening;
    private bool _hasIntervals; // whether the intervals were set for the present clip

    public event Action? OnSoundStart;
    public event Action? OnSoundStop;
    public event Action? OnSilentSound;

    /// <summary>The music is in this interval. Raised at each measurement, with the number of the interval.</summary>
    public event Action<int>? OnLoudnessReachedInterval;

    protected override void Start()
    {
        if (sourceParent == null) sourceParent = Transform;
        TrySetIntervals();
        _player = SoundManager.GetSoundManager()?.Allocate(audioClip, lockController: true, is3D, sourceParent);
        _player?.Loop = loop;
        WhenGone(() => Destroy(_player.OrNone()?.GameObject)); // it lies below sourceParent, which may stay
        if (isOn) StartSound();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        bool isMusicOn = isOn || _followed != null;
        if (WasStarted && isMusicOn) Restart(ref _listening, IE_Listen()); // the routine ended when this object was hidden
    }

    /// <summary>Plays the music from its beginning, even if it is playing already.</summary>
    public virtual void StartSound()
    {
        if (_player.OrNone()?.Source?.Clip.OrNone() is not { } clip) return;
        _player!.Play();
        BeginToListen();
        CancelCalls(nameof(StopSound)); // which may be due from an earlier start
        if (!loop) CallLater(nameof(StopSound), clip.Length);
        isOn = true;
    }

    public virtual void StopSound()
    {
        _player.OrNone()?.Stop();
        CancelCalls();
        StopAllRoutines();
        isOn = false;
        Stopped.Invoke();
        OnSoundStop?.Invoke();
    }

    /// <summary>Listens to the music of another player in place of its own.</summary>
    /// <param name="other">Null to stop listening.</param>
    public void Follow(AudioSource? other)
    {
        if (_followed is not null) StopSound();
        _followed = other;
        if (other == null) return;
        audioClip = other.Clip;
        _hasIntervals = false;
        BeginToListen();
    }

    /// <summary>Sets the music that is played from the next start on.</summary>
    public void SetAudioClip(AudioClip? clip)
    {
        audioClip = clip;
        _player.OrNone()?.Source?.Clip = clip;
        _hasIntervals = false;
        TrySetIntervals();
    }

    public AudioClip? GetAudioClip() => audioClip;

    // These have to be set before Start. The player doesn't notice later changes.
    public float GetVolume() => volume;
    public void SetVolume(float value) => volume = value;
    public bool GetLoop() => loop;
    public void SetLoop(bool value) => loop = value;
    public bool GetIs3D() => is3D;
    public void SetIs3D(bool value) => is3D = value;
    public Transform? GetSourceParent() => sourceParent;
    public void SetSourceParent(Transform? value) => sourceParent = value;

    /// <summary>Returns how loud the music is at this moment, from 0 to 1.</summary>
    public float GetLoudness()
    {
        AudioSource? source = _followed.OrNone() ?? _player.OrNone()?.Source;
        return GetLoudness(source?.SamplePosition ?? 0);
    }

    /// <summary>Returns how loud the clip is for a moment from the given sample on, from 0 to 1.</summary>
    public float GetLoudness(int timeSample) => audioClip.OrNone()?.ReadLoudness(timeSample, _samples) ?? 0;

    protected virtual void LoudnessSorted(int index) => loudnessIntervals[index].LoudnessReachedInterval.Invoke();

    protected virtual void LoudnessIsZero()
    {
        SilentSound.Invoke();
        OnSilentSound?.Invoke();
    }

    private void BeginToListen()
    {
        Started.Invoke();
        OnSoundStart?.Invoke();
        Restart(ref _listening, IE_Listen());
    }

    private IEnumerator IE_Listen()
    {
        while (true)
        {
            yield return Wait.Seconds(coolDown);
            audioClip.OrNone()?.Prepare();
            if (TrySetIntervals()) Tell(GetLoudness());
        }
    }

    /// <summary>Sets the intervals for the clip, unless that has been done.</summary>
    /// <returns>Whether they are set. This has to wait for the samples of the clip, which are made only when it is first played.</returns>
    private bool TrySetIntervals()
    {
        if (!_hasIntervals && audioClip.OrNone() is { IsReady: true } clip) SetIntervals(clip);
        return _hasIntervals;
    }

    private void SetIntervals(AudioClip clip)
    {
        minLoudness = 100;
        maxLoudness = -100;
        _hasIntervals = true;
        for (int i = 0; i < clip.SampleCount / CONST_sampleDataLength; i++)
        {
            float loudness = GetLoudness(i * CONST_sampleDataLength);
            minLoudness = Math.Min(minLoudness, loudness);
            maxLoudness = Math.Max(maxLoudness, loudness);
        }

        float step = (maxLoudness - minLoudness) / loudnessIntervals.Length;
        for (int i = 0; i < loudnessIntervals.Length; i++)
            loudnessIntervals[i].intervalLimit = new Vector2(minLoudness + step * i, minLoudness + step * (i + 1));
    }

    /// <summary>Raises the events for the present loudness.</summary>
    private void Tell(float loudness)
    {
        if (loudness < SILENCE)
        {
            LoudnessIsZero();
            return;
        }
        for (int i = 0; i < loudnessIntervals.Length; i++)
        {
            Vector2 limit = loudnessIntervals[i].intervalLimit;
            bool isWithin = loudness > limit.X && loudness < limit.Y;
            if (!isWithin) continue;
            OnLoudnessReachedInterval?.Invoke(i);
            LoudnessSorted(i);
        }
    }

    [Saved]
    public class LoudnessInterval
    {
        public FrameworkEvent LoudnessReachedInterval = new();
        public Vector2 intervalLimit; // the least and the greatest loudness, which are set for each clip
    }
}
