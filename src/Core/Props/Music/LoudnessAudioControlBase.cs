namespace Framework.Extensions;

/// <summary>
/// Plays a clip, and listens along: some times a second it tells in which band, from the quietest to the loudest, the music is just
/// then, or that it is silent.
/// </summary>
[Saved]
public class LoudnessAudioControlBase : Prop
{
    private const int CONST_sampleDataLength = 1024;
    private const float SILENCE = 0.001f;

    // What is private stands behind the fields of a class that derives from this one.
    public float coolDown = 0.1f; // seconds between two looks
    public LoudnessInterval[] loudnessIntervals = [];
    [Saved] private AudioClip? audioClip;
    [Saved] private float volume; // only kept for whoever asks
    [Saved] private bool loop;
    [Saved] private bool is3D;
    [Saved] private Transform? sourceParent;
    public FrameworkEvent Started = new();
    public FrameworkEvent Stopped = new();
    public FrameworkEvent SilentSound = new();
    [Saved] private bool isOn;
    [Saved] private float minLoudness;
    [Saved] private float maxLoudness;

    private readonly float[] clipSampleData = new float[CONST_sampleDataLength];
    private AudioController? audioController;
    private AudioSource? _followed; // plays what it listens to, if that is not its own music
    private Routine? _listening;
    private bool _isMeasured; // the bands are those of the clip

    public event Action? OnSoundStart;
    public event Action? OnSoundStop;
    public event Action? OnSilentSound;

    /// <summary>Told the number of the band.</summary>
    public event Action<int>? OnLoudnessReachedInterval;

    protected override void Start()
    {
        if (sourceParent == null) sourceParent = Transform;
        TryMeasure();
        audioController = SoundManager.GetSoundManager()?.Allocate(audioClip, lockController: true, is3D, sourceParent);
        audioController?.Loop = loop;
        WhenGone(() => Destroy(audioController.OrNone()?.GameObject)); // it may sound from another place than this
        if (isOn) StartSound();
    }

    // Hidden, it stopped listening, while the music went on where nobody heard it.
    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (WasStarted && (isOn || _followed != null)) Restart(ref _listening, SoundPlaying());
    }

    /// <summary>From its beginning, also if it plays already.</summary>
    public virtual void StartSound()
    {
        if (audioController.OrNone()?.Source?.Clip.OrNone() is not { } clip) return;
        audioController!.Play();
        BeginToListen();
        CancelCalls(nameof(StopSound)); // that of the last time
        if (!loop) CallLater(nameof(StopSound), clip.Length);
        isOn = true;
    }

    public virtual void StopSound()
    {
        audioController.OrNone()?.Stop();
        CancelCalls();
        StopAllRoutines();
        isOn = false;
        Stopped.Invoke();
        OnSoundStop?.Invoke();
    }

    /// <summary>Listens to what somebody else plays now, as if it were its own music, until it is told to follow none.</summary>
    public void Follow(AudioSource? other)
    {
        if (_followed is not null) StopSound();
        _followed = other;
        if (other == null) return;
        audioClip = other.Clip;
        _isMeasured = false;
        BeginToListen();
    }

    /// <summary>What it plays from the next start on.</summary>
    public void SetAudioClip(AudioClip? clip)
    {
        audioClip = clip;
        audioController.OrNone()?.Source?.Clip = clip;
        _isMeasured = false;
        TryMeasure();
    }

    public AudioClip? GetAudioClip() => audioClip;

    // What these set counts for a player that has not started yet.
    public float GetVolume() => volume;
    public void SetVolume(float value) => volume = value;
    public bool GetLoop() => loop;
    public void SetLoop(bool value) => loop = value;
    public bool GetIs3D() => is3D;
    public void SetIs3D(bool value) => is3D = value;
    public Transform? GetSourceParent() => sourceParent;
    public void SetSourceParent(Transform? value) => sourceParent = value;

    /// <summary>How loud it is just now.</summary>
    public float GetLoudness() => GetLoudness((_followed.OrNone() ?? audioController.OrNone()?.Source)?.SamplePosition ?? 0);

    /// <summary>How loud the clip is from there on, for a moment: 0 to 1.</summary>
    public float GetLoudness(int timeSample) => audioClip.OrNone()?.ReadLoudness(timeSample, clipSampleData) ?? 0;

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
        Restart(ref _listening, SoundPlaying());
    }

    private IEnumerator SoundPlaying()
    {
        while (true)
        {
            yield return Wait.Seconds(coolDown);
            audioClip.OrNone()?.Prepare();
            if (TryMeasure()) SortLoudnessToInterval(GetLoudness());
        }
    }

    /// <summary>Music that was never heard is still to be made, which takes a while: until then, it can't be heard either.</summary>
    private bool TryMeasure()
    {
        if (!_isMeasured && audioClip.OrNone() is { IsReady: true } clip) SetMinMaxLoudness(clip);
        return _isMeasured;
    }

    private void SetMinMaxLoudness(AudioClip clip)
    {
        minLoudness = 100;
        maxLoudness = -100;
        _isMeasured = true;
        for (int window = 0; window < clip.SampleCount / CONST_sampleDataLength; window++)
        {
            float loudness = GetLoudness(window * CONST_sampleDataLength);
            minLoudness = Math.Min(minLoudness, loudness);
            maxLoudness = Math.Max(maxLoudness, loudness);
        }

        float step = (maxLoudness - minLoudness) / loudnessIntervals.Length;
        foreach ((int i, LoudnessInterval interval) in loudnessIntervals.Index())
            interval.intervalLimit = new Vector2(minLoudness + step * i, minLoudness + step * (i + 1));
    }

    private void SortLoudnessToInterval(float loudness)
    {
        if (loudness < SILENCE)
        {
            LoudnessIsZero();
            return;
        }
        for (int i = 0; i < loudnessIntervals.Length; i++)
        {
            Vector2 limit = loudnessIntervals[i].intervalLimit;
            if (loudness <= limit.X || loudness >= limit.Y) continue;
            OnLoudnessReachedInterval?.Invoke(i);
            LoudnessSorted(i);
        }
    }

    [Saved]
    public class LoudnessInterval
    {
        public FrameworkEvent LoudnessReachedInterval = new();
        public Vector2 intervalLimit; // the least and the greatest; set for each clip
    }
}
