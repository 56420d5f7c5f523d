namespace Framework.Core;

/// <summary>
/// Plays one sound: at once, after a delay, or fading in or out. It has events for the start and the end.
/// </summary>
/// <remarks>
/// If the object of this component is hidden, the sound can't be heard, but its time runs on. When the object is shown again, the sound
/// goes on where it would be by then. A sound that was fading out when its object was hidden is over.
/// </remarks>
[Saved]
public partial class AudioController : Behaviour
{
    private const float DESTROY_GAME_OBJECT_DELAY = 0.5f; // seconds after the end of the sound

    public bool DestroyWhenFinished;
    public AudioSource? source;
    public bool canBeUsed; // only the save format asks for it

    // A sound is wanted from the call that starts it until it has ended or is stopped. While it is wanted, it either plays, or waits for
    // its delay or for its object to be shown.
    private bool _isWanted;
    private float _startTime; // when the wanted sound has started, or will start after its delay

    // The thing that the sound follows, if it doesn't simply come from the parent, and the room of that thing.
    private Transform? _followed;
    private Scene _roomOfFollowed;

    /// <summary>The sound starts, or will start after its delay. A sound that <see cref="FadeIn"/> starts raises this twice.</summary>
    public event Action<AudioController>? OnSoundStart;

    /// <summary>
    /// The time of the sound is over. Each <see cref="OnSoundStart"/> is followed by this event, after the delay and the length of the clip
    /// at normal pitch. This is also so if the sound repeats, but not if <see cref="Stop"/> has cut it off.
    /// </summary>
    public event Action<AudioController>? OnSoundEnd;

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

    protected override void WhenCreated() => GameObject.HideFlags |= NEVER_SAVE;

    protected override void WhenEnabled()
    {
        if (IsFadingOut) Stop(); // the fade ended when the object was hidden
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
        if (IsFadingOut) Stop(); // a fade-out that went on would silence the new sound
        CancelCalls(nameof(DestroyController)); // a call from an earlier sound would cut the new one short

        // On a hidden object, neither a source nor a routine starts. WhenEnabled makes up for that when the object is shown.
        if (delay == 0) Source!.Play();
        else if (GameObject.IsActiveInHierarchy) StartRoutine(IE_PlayAfter(delay, clip));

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
        RestoreVolume();
    }

    /// <summary>
    /// Raises <see cref="OnSoundEnd"/>. <see cref="AnnounceStart"/> has this called by name when the time of a sound is over.
    /// </summary>
    public void DispatchSoundEnd()
    {
        bool hasStartedAgain = IsCallPending(nameof(DispatchSoundEnd)); // the later start has a call of its own
        if (!Loop && !hasStartedAgain) _isWanted = false;
        OnSoundEnd?.Invoke(this);
    }

    /// <summary>
    /// Destroys the object if it was meant for a single sound. This is called by name some time after the end of the sound.
    /// </summary>
    public void DestroyController()
    {
        if (DestroyWhenFinished && this != null) Destroy(GameObject);
    }

    private void AnnounceStart(float endsAfter)
    {
        OnSoundStart?.Invoke(this);
        CallLater(nameof(DispatchSoundEnd), endsAfter);
    }

    private IEnumerator IE_PlayAfter(float delay, AudioClip clip)
    {
        yield return Wait.Seconds(delay);
        Source?.Play();

        // The object of a delayed sound goes as soon as the sound is over. The later call that Play has planned then finds it gone.
        if (DestroyWhenFinished) CallLater(nameof(DestroyController), clip.Length);
    }
}
