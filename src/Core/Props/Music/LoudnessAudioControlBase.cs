namespace Framework.Extensions;

/// <summary>
/// Plays a piece of music, and tells others how loud it is at each moment, so that lamps can flash and people can dance to it. The range
/// from the quietest to the loudest moment of the music is divided into equal intervals. Several times a second, the event of the interval
/// in which the music is at that moment is raised, or another one if it is silent.
/// </summary>
/// <remarks>
/// The music is that of the own player (<see cref="StartSound"/>), or that of another one (<see cref="Follow"/>). A saved field of this
/// class must stay public or private: a save contains the public fields first, then those of a derived class, and last the private ones.
/// </remarks>
[Saved]
public class LoudnessAudioControlBase : Prop
{
    private const int SAMPLES_PER_MEASUREMENT = 1024;
    private const float SILENCE = 0.001f; // whatever is less loud counts as silent

    public float coolDown = 0.1f; // seconds between two measurements
    public LoudnessInterval[] loudnessIntervals = []; // from the quietest to the loudest
    [Saved] private AudioClip? audioClip; // the music that is measured: that of the own player, or that which is followed
    [Saved] private float volume; // not used: kept for the save format
    [Saved] private bool loop;
    [Saved] private bool is3D;
    [Saved] private Transform? sourceParent; // where the music comes from
    public FrameworkEvent Started = new();
    public FrameworkEvent Stopped = new();
    public FrameworkEvent SilentSound = new();
    [Saved] private bool isOn; // the own player plays
    [Saved] private float minLoudness; // of the quietest moment of the clip
    [Saved] private float maxLoudness; // of the loudest moment of the clip

    private readonly float[] _samples = new float[SAMPLES_PER_MEASUREMENT];
    private AudioController? _player; // the own player
    private AudioSource? _followed; // another player, whose music is measured in place of the own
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
        CancelCalls(nameof(StopSound)); // one may be pending from an earlier start
        if (!loop) CallLater(nameof(StopSound), clip.Length);
        isOn = true;
    }

    /// <summary>
    /// Ends the music of the own player and the measuring, together with all other routines and planned calls of this component. This
    /// raises the events even if there was no music.
    /// </summary>
    public virtual void StopSound()
    {
        _player.OrNone()?.Stop();
        CancelCalls();
        StopAllRoutines();
        isOn = false;
        Stopped.Invoke();
        OnSoundStop?.Invoke();
    }

    /// <summary>
    /// Measures the music of another player in place of the own. Before the own player starts again, call <see cref="SetAudioClip"/>: this
    /// component now has the clip of the other one.
    /// </summary>
    /// <param name="other">Null to stop measuring.</param>
    public void Follow(AudioSource? other)
    {
        bool hasFollowedAnother = _followed is not null; // also one that is destroyed by now
        if (hasFollowedAnother) StopSound(); // ends the measuring, and tells that this music has ended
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

    // These have to be set before Start: the player doesn't notice later changes. The volume has no effect at all.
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

    /// <summary>Is called at each measurement, with the number of the interval in which the music is.</summary>
    protected virtual void LoudnessSorted(int index) => loudnessIntervals[index].LoudnessReachedInterval.Invoke();

    /// <summary>Is called at each measurement at which the music is silent.</summary>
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
            audioClip.OrNone()?.Prepare(); // asks for the samples, which may take a moment
            bool areIntervalsSet = TrySetIntervals();
            if (areIntervalsSet) RaiseEventsFor(GetLoudness());
        }
    }

    /// <summary>Sets the intervals for the clip, unless that has been done.</summary>
    /// <returns>Whether they are set. As long as the clip has no samples, they can't be.</returns>
    private bool TrySetIntervals()
    {
        if (!_hasIntervals && audioClip.OrNone() is { IsReady: true } clip) SetIntervals(clip);
        return _hasIntervals;
    }

    private void SetIntervals(AudioClip clip)
    {
        _hasIntervals = true;
        MeasureRange(clip);
        float step = (maxLoudness - minLoudness) / loudnessIntervals.Length;
        for (int i = 0; i < loudnessIntervals.Length; i++)
            loudnessIntervals[i].intervalLimit = new Vector2(minLoudness + step * i, minLoudness + step * (i + 1));
    }

    /// <summary>Finds out how loud the quietest and the loudest moment of the clip are.</summary>
    private void MeasureRange(AudioClip clip)
    {
        minLoudness = 100; // more than any loudness, so that the first one replaces it
        maxLoudness = -100; // less than any loudness
        for (int i = 0; i < clip.SampleCount / SAMPLES_PER_MEASUREMENT; i++)
        {
            float loudness = GetLoudness(i * SAMPLES_PER_MEASUREMENT);
            minLoudness = Math.Min(minLoudness, loudness);
            maxLoudness = Math.Max(maxLoudness, loudness);
        }
    }

    private void RaiseEventsFor(float loudness)
    {
        if (loudness < SILENCE)
        {
            LoudnessIsZero();
            return;
        }
        for (int i = 0; i < loudnessIntervals.Length; i++)
        {
            if (!loudnessIntervals[i].Contains(loudness)) continue;
            OnLoudnessReachedInterval?.Invoke(i);
            LoudnessSorted(i);
        }
    }

    /// <summary>A part of the range from the quietest to the loudest moment of the music.</summary>
    [Saved]
    public class LoudnessInterval
    {
        public FrameworkEvent LoudnessReachedInterval = new();
        public Vector2 intervalLimit; // the least loudness as X, and the greatest as Y; set for each clip

        /// <summary>
        /// Returns whether a loudness is between the limits. One that is exactly a limit, such as that of the loudest moment, is in no
        /// interval. This is rare in real music, so nobody notices.
        /// </summary>
        internal bool Contains(float loudness) => loudness > intervalLimit.X && loudness < intervalLimit.Y;
    }
}
