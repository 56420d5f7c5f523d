namespace Framework.Core;

/// <summary>
/// Plays one sound: at once, after a delay, or fading in or out. It has events for the start and the end.
/// </summary>
/// <remarks>
/// If the object of this component is hidden, the sound can't be heard, but its time runs on. When the object is shown again, the sound goes on
/// where it would be by then. A sound that was fading out when its object was hidden is over.
/// </remarks>
[Saved]
public class AudioController : Behaviour
{
    private const float DESTROY_GAME_OBJECT_DELAY = 0.5f; // seconds after the end of the sound
    private const float DEFAULT_MIN_DISTANCE = 1; // units
    private const float MAX_DISTANCE = 500; // units
    private const float FULL_CIRCLE = 360; // degrees

    public bool DestroyWhenFinished;
    public AudioSource? source;
    public bool canBeUsed; // only the save format asks for it

    private float _volume = 1;
    private Routine? _fade;
    private float? _volumeBeforeFadeOut; // while the sound fades out: the volume that it will have again afterwards; otherwise null

    // A sound is wanted from the call that starts it until it has ended or is stopped, even while it can't be heard.
    private bool _isWanted;
    private float _startTime; // when the wanted sound has started, or will start after its delay

    // The thing that the sound follows, if it doesn't simply come from the parent, and the room of that thing.
    private Transform? _followed;
    private Scene _roomOfFollowed;

    /// <summary>The sound starts, or will start after its delay. A sound that <see cref="FadeIn"/> starts raises this twice.</summary>
    public event Action<AudioController>? OnSoundStart;

    /// <summary>
    /// The time of the sound is over. Each <see cref="OnSoundStart"/> is followed by this event, after the delay and the length of the clip at
    /// normal pitch. This is also so if the sound repeats, but not if <see cref="Stop"/> has cut it off.
    /// </summary>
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

    /// <summary>Whether the sound gets quieter with the distance.</summary>
    public bool is3D { get => Source?.SpatialBlend > 0; set => Set3D(value ? 1 : 0); }

    /// <summary>The distance in units up to which the sound has its full volume.</summary>
    public float MinDistance
    {
        get => Source?.MinDistance ?? 0;
        set => Source?.MinDistance = IsValidDistance(value) ? value : DEFAULT_MIN_DISTANCE;
    }

    /// <summary>The distance in units from which on the sound doesn't get any quieter.</summary>
    public float MaxDistance
    {
        get => Source?.MaxDistance ?? 0;
        set => Source?.MaxDistance = IsValidDistance(value) ? value : MAX_DISTANCE;
    }

    /// <summary>
    /// The angle over which the sound is spread. Mind the units: one sets a share of the full circle (0 to 1), and reads degrees.
    /// </summary>
    public float Spread
    {
        get => Source?.Spread ?? 0;
        set => Source?.Spread = value is > 0 and <= 1 ? value * FULL_CIRCLE : 0;
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => Source is null ? 0 : _volume;
        set
        {
            SetSourceVolume(value);
            if (_volumeBeforeFadeOut is not null) _volumeBeforeFadeOut = _volume;
        }
    }

    /// <summary>
    /// How the sound gets quieter with the distance: 1 is logarithmic, 2 is linear, anything else is the source's own curve.
    /// </summary>
    public int Rolloff
    {
        get => Source?.Rolloff switch { AudioRolloff.Logarithmic => 1, AudioRolloff.Linear => 2, _ => 0 };
        set => Source?.Rolloff =
            value switch { 1 => AudioRolloff.Logarithmic, 2 => AudioRolloff.Linear, _ => AudioRolloff.Custom };
    }

    /// <summary>What the sound comes from: the thing that it follows, or the parent. Setting null changes nothing.</summary>
    public Transform? Parent
    {
        get => _followed.OrNone() ?? Transform.Parent;
        set
        {
            if (value == null) return;
            _followed = null; // or the sound would leave its new parent at once
            Transform.SetParent(value, keepWorld: false);
            Transform.LocalPosition = Vector3.Zero;
        }
    }

    /// <summary>Whether there is a sound that can't be heard yet, because of a delay or because the object is hidden.</summary>
    internal bool WillPlayLater => IsSilentButWanted && (!IsActiveAndEnabled || Time.Now < _startTime);

    private bool IsSilentButWanted => _isWanted && !IsPlaying;

    private AudioClip? Clip => Source?.Clip.OrNone();

    protected override void WhenCreated() => GameObject.HideFlags |= NEVER_SAVE;

    protected override void WhenEnabled()
    {
        bool wasFadingOut = _volumeBeforeFadeOut is not null;
        if (wasFadingOut) Stop();
        if (!IsSilentButWanted || Clip is not { } clip) return;

        float secondsPlayed = Time.Now - _startTime;
        bool isStillDelayed = secondsPlayed < 0;
        if (isStillDelayed)
        {
            StartRoutine(IE_PlayAfter(-secondsPlayed, clip));
            return;
        }
        Source!.Play();
        Source.SamplePosition = (int)(secondsPlayed * Pitch * clip.Frequency);
    }

    protected override void Update(float seconds)
    {
        if (_followed is null || !_isWanted) return;
        if (!_roomOfFollowed.IsLoaded) Stop();
        else if (_followed != null) Transform.Position = _followed.Position;
    }

    /// <summary>
    /// Lets the sound come from a thing without being a part of it. So a touch is heard to the end even if it hides or destroys the thing,
    /// as when a parcel is opened. The sound stops when the child leaves the room.
    /// </summary>
    internal void Follow(Transform thing)
    {
        _followed = thing;
        _roomOfFollowed = thing.GameObject.Scene;
        Transform.Position = thing.Position;
    }

    /// <param name="blend">1 for a sound that gets quieter with the distance, 0 for one that doesn't.</param>
    public void Set3D(float blend = 1) => Source?.SpatialBlend = blend;

    /// <summary>Plays the clip of the source at once.</summary>
    public void Play() => Play(delay: 0);

    /// <summary>Plays another clip.</summary>
    /// <param name="delay">In seconds.</param>
    public void Play(AudioClip? clip, float delay = 0)
    {
        Source?.Clip = clip;
        Play(delay);
    }

    /// <summary>Plays the clip of the source.</summary>
    /// <param name="delay">In seconds.</param>
    public void Play(float delay)
    {
        if (Clip is not { } clip) return;
        GameObject.IsActiveSelf = true;
        if (_volumeBeforeFadeOut is not null) Stop(); // a fade-out that went on would silence the new sound
        CancelCalls(nameof(DestroyController)); // a call from an earlier sound would cut the new one short

        if (delay == 0) Source!.Play();
        else if (GameObject.IsActiveInHierarchy) StartRoutine(IE_PlayAfter(delay, clip)); // otherwise, WhenEnabled starts the routine

        _isWanted = true;
        _startTime = Time.Now + delay;
        AnnounceStart(endsAfter: clip.Length + delay);
        if (DestroyWhenFinished) CallLater(nameof(DestroyController), clip.Length + DESTROY_GAME_OBJECT_DELAY + delay);
    }

    /// <summary>
    /// Stops the sound, also one that fades or waits for its delay. If the sound is playing, <see cref="OnSoundEnd"/> will not be raised.
    /// If it can't be heard yet, the event still comes at the time at which the sound would have ended.
    /// </summary>
    public void Stop()
    {
        StopAllRoutines();
        _isWanted = false;
        if (IsPlaying)
        {
            Source!.Stop();
            CancelCalls(nameof(DispatchSoundEnd));
        }
        SetSourceVolume(_volumeBeforeFadeOut ?? _volume);
        _volumeBeforeFadeOut = null;
    }

    /// <summary>Raises the volume bit by bit from the present one to 1. If the sound isn't playing, it is started.</summary>
    /// <param name="duration">Seconds from silence to the full volume.</param>
    public void FadeIn(float duration = 1)
    {
        if (Clip is not { } clip) return;
        BeginFade(IE_FadeIn(duration));
        AnnounceStart(endsAfter: clip.Length); // for the second time, if BeginFade had to start the sound
    }

    /// <summary>
    /// Lowers the volume bit by bit to 0, and stops the sound. Then the volume is as before, for the next sound. If the sound isn't
    /// playing, it is started.
    /// </summary>
    /// <param name="duration">Seconds from the full volume to silence.</param>
    public void FadeOut(float duration = 1)
    {
        if (Clip is not null) BeginFade(IE_FadeOut(duration));
    }

    /// <summary>Raises <see cref="OnSoundEnd"/>. <see cref="AnnounceStart"/> has this called by name when the time of a sound is over.</summary>
    public void DispatchSoundEnd()
    {
        bool hasStartedAgain = IsCallPending(nameof(DispatchSoundEnd)); // the later start has a call of its own
        if (!Loop && !hasStartedAgain) _isWanted = false;
        OnSoundEnd?.Invoke(this);
    }

    /// <summary>Destroys the object if it was meant for a single sound. This is called by name some time after the end of the sound.</summary>
    public void DestroyController()
    {
        if (DestroyWhenFinished && this != null) Destroy(GameObject);
    }

    private static bool IsValidDistance(float distance) => distance is > 0 and < MAX_DISTANCE;

    /// <summary>Returns by how much the volume changes in this frame.</summary>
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

    private void SetSourceVolume(float volume)
    {
        if (Source is not { } found) return;
        _volume = Maths.Clamp01(volume);
        found.Volume = _volume;
    }

    private IEnumerator IE_FadeIn(float duration)
    {
        _volumeBeforeFadeOut = null;
        while (Volume < 1)
        {
            Volume += FadeStep(duration);
            yield return null;
        }
    }

    private IEnumerator IE_FadeOut(float duration)
    {
        _volumeBeforeFadeOut ??= Volume;
        while (Volume > 0)
        {
            SetSourceVolume(Volume - FadeStep(duration));
            yield return null;
        }
        Stop();
        DestroyController();
    }
}
