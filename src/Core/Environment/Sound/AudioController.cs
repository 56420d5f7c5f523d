namespace Framework.Core;

/// <summary>Plays one sound, at once, later or fading, and says when it starts and when it is due to end.</summary>
[Saved]
public class AudioController : Behaviour
{
    private const float DESTROY_GAME_OBJECT_DELAY = 0.5f; // seconds after the sound
    private const float MAX_DISTANCE = 500;
    private const float SPREAD_DEGREES = 360;

    public bool DestroyWhenFinished;
    public AudioSource? source;
    public bool canBeUsed; // only the save format asks for it

    private float _volume = 1;
    private float _startTime;
    private float? _fadingFrom; // the volume to go back to after a fade-out
    private bool _isWanted; // from its start until it is stopped or, if it does not loop, has ended
    private Routine? _fade;
    private Transform? _followed;
    private Scene _room; // that it sounds in, if it follows something

    public event Action<AudioController>? OnSoundStart;

    /// <summary>One clip length after each start, whatever the pitch, and also if the sound loops on.</summary>
    public event Action<AudioController>? OnSoundEnd;

    public AudioSource? Source
    {
        get
        {
            if (source != null) return source;
            source = GetComponent<AudioSource>();
            source?.PlayOnStart = false;
            return source;
        }
    }

    public bool IsPlaying => Source?.IsPlaying ?? false;
    public bool Loop { get => Source?.Loop ?? false; set => Source?.Loop = value; }
    public float Pitch { get => Source?.Pitch ?? 0; set => Source?.Pitch = value; }
    public bool is3D { get => Source?.SpatialBlend > 0; set => Set3D(value ? 1 : 0); }
    public float MinDistance { get => Source?.MinDistance ?? 0; set => Source?.MinDistance = DistanceOr(1, value); }
    public float MaxDistance { get => Source?.MaxDistance ?? 0; set => Source?.MaxDistance = DistanceOr(MAX_DISTANCE, value); }

    /// <summary>Written as a share of the full circle, read in degrees.</summary>
    public float Spread
    {
        get => Source?.Spread ?? 0;
        set => Source?.Spread = value is > 0 and <= 1 ? value * SPREAD_DEGREES : 0;
    }

    public float Volume
    {
        get => Source is null ? 0 : _volume;
        set
        {
            SetLoudness(value);
            if (_fadingFrom is not null) _fadingFrom = _volume;
        }
    }

    /// <summary>1 is logarithmic, 2 linear, anything else the custom curve.</summary>
    public int Rolloff
    {
        get => Source?.Rolloff switch { AudioRolloff.Logarithmic => 1, AudioRolloff.Linear => 2, _ => 0 };
        set => Source?.Rolloff =
            value switch { 1 => AudioRolloff.Logarithmic, 2 => AudioRolloff.Linear, _ => AudioRolloff.Custom };
    }

    /// <summary>What the sound comes from; setting none changes nothing.</summary>
    public Transform? Parent
    {
        get => _followed.OrNone() ?? Transform.Parent;
        set
        {
            if (value == null) return;
            _followed = null;
            Transform.SetParent(value, keepWorld: false);
            Transform.LocalPosition = Vector3.Zero;
        }
    }

    /// <summary>It has something to play, but not yet, or not where anybody can hear it.</summary>
    internal bool IsMuffled => IsDue && (!IsActiveAndEnabled || Time.Now < _startTime);

    private bool IsDue => _isWanted && !IsPlaying;

    private AudioClip? Clip => Source?.Clip.OrNone();

    protected override void WhenCreated() => GameObject.HideFlags |= NEVER_SAVE;

    // Shown again with its place, it is as far as if it had been heard all the while.
    protected override void WhenEnabled()
    {
        if (_fadingFrom is not null) Stop(); // it was fading out
        if (!IsDue || Clip is not { } clip) return;
        float played = Time.Now - _startTime;
        if (played < 0)
        {
            StartRoutine(IE_PlayAfter(-played, clip));
            return;
        }
        Source!.Play();
        Source.SamplePosition = (int)(played * Pitch * clip.Frequency);
    }

    protected override void Update(float seconds)
    {
        if (_followed is null || !_isWanted) return;
        if (!_room.IsLoaded) Stop();
        else if (_followed != null) Transform.Position = _followed.Position;
    }

    /// <summary>
    /// Sounds from where that is, or was last. So a touch is heard to its end though it hides or destroys what was touched, as a
    /// cupboard's shut door or a parcel; but not in the next room.
    /// </summary>
    internal void Follow(Transform thing)
    {
        _followed = thing;
        _room = thing.GameObject.Scene;
        Transform.Position = thing.Position;
    }

    public void Set3D(float blend = 1) => Source?.SpatialBlend = blend;

    public void Play() => Play(0);

    public void Play(AudioClip? clip, float delay = 0)
    {
        Source?.Clip = clip;
        Play(delay);
    }

    public void Play(float delay)
    {
        if (Clip is not { } clip) return;
        GameObject.IsActiveSelf = true;
        if (_fadingFrom is not null) Stop(); // the rest of the fade would silence this sound too
        CancelCalls(nameof(DestroyController)); // an earlier sound's timer would cut this one short

        if (delay == 0) Source!.Play();
        else if (GameObject.IsActiveInHierarchy) StartRoutine(IE_PlayAfter(delay, clip));

        _isWanted = true;
        _startTime = Time.Now + delay;
        AnnounceStart(clip.Length + delay);
        if (DestroyWhenFinished) CallLater(nameof(DestroyController), clip.Length + DESTROY_GAME_OBJECT_DELAY + delay);
    }

    /// <summary>Ends a fade or a waiting start; the end is no longer announced only if the sound was playing.</summary>
    public void Stop()
    {
        StopAllRoutines();
        _isWanted = false;
        if (IsPlaying)
        {
            Source!.Stop();
            CancelCalls(nameof(DispatchSoundEnd));
        }
        SetLoudness(_fadingFrom ?? _volume);
        _fadingFrom = null;
    }

    /// <summary>Starts the sound if need be and raises it from its present volume to full.</summary>
    public void FadeIn(float duration = 1)
    {
        if (Clip is not { } clip) return;
        BeginFade(IE_FadeIn(duration));
        AnnounceStart(clip.Length);
    }

    /// <summary>Starts the sound if need be, lowers it to silence and stops it; then it has its old volume again.</summary>
    public void FadeOut(float duration = 1)
    {
        if (Clip is not null) BeginFade(IE_FadeOut(duration));
    }

    public void DispatchSoundEnd()
    {
        _isWanted &= Loop || IsCallPending(nameof(DispatchSoundEnd));
        OnSoundEnd?.Invoke(this);
    }

    public void DestroyController()
    {
        if (DestroyWhenFinished && this != null) Destroy(GameObject);
    }

    private static float DistanceOr(float fallback, float distance) => distance is > 0 and < MAX_DISTANCE ? distance : fallback;

    private static float FadeStep(float duration) => duration > 0 ? Time.Delta / duration : 1;

    private void AnnounceStart(float endsAfter)
    {
        OnSoundStart?.Invoke(this);
        CallLater(nameof(DispatchSoundEnd), endsAfter);
    }

    private void BeginFade(IEnumerator fade)
    {
        StopRoutine(_fade);
        if (!IsPlaying) Play();
        if (GameObject.IsActiveInHierarchy) _fade = StartRoutine(fade);
    }

    private IEnumerator IE_PlayAfter(float delay, AudioClip clip)
    {
        yield return Wait.Seconds(delay);
        Source?.Play();
        if (DestroyWhenFinished) CallLater(nameof(DestroyController), clip.Length);
    }

    private void SetLoudness(float volume) => Source?.Volume = _volume = Maths.Clamp01(volume);

    private IEnumerator IE_FadeIn(float duration)
    {
        _fadingFrom = null;
        while (Volume < 1)
        {
            Volume += FadeStep(duration);
            yield return null;
        }
    }

    private IEnumerator IE_FadeOut(float duration)
    {
        _fadingFrom ??= Volume;
        while (Volume > 0)
        {
            SetLoudness(Volume - FadeStep(duration));
            yield return null;
        }
        Stop();
        DestroyController();
    }
}
