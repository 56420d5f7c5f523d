namespace Framework.Actions;

/// <summary>
/// Plays a sound at random moments until it is stopped. It doesn't end with the room or with its target: its owner has to call
/// <see cref="Release"/>.
/// </summary>
[Saved]
public class RandomIntervalAudioModule
{
    public FrameworkEvent? ExecuteStarted; // for content: the sound begins
    public FrameworkEvent? ExecuteEnded; // for content: the sound ends
    public float playPercentage = 50; // the chance that the sound is played after each interval, from 0 to 100
    public float playSoundInterval = 5; // seconds

    protected AudioClip? audioClip;
    protected Transform? target; // where the sound comes from

    private AudioController? _player; // made when the sound is first played
    private ManagerRunner? _managerRunner;
    private Routine? _playing;
    private SoundEndListener? _soundEnd;

    /// <summary>The sound begins.</summary>
    public event Action? OnExecuteStarted;

    /// <summary>The sound ends.</summary>
    public event Action? OnExecuteEnded;

    /// <summary>Plays the sound. Null until <see cref="StartPlaying"/> is called.</summary>
    protected SoundManager? SoundManager => _managerRunner.OrNone()?.GetManager<SoundManager>();

    /// <summary>
    /// Sets what is played, and where. Once a sound has been played, a new choice counts only after <see cref="Release"/>.
    /// </summary>
    public void Setup(AudioClip? audioClip, Transform? target)
    {
        this.audioClip = audioClip;
        this.target = target;
    }

    /// <summary>Begins to play the sound at random moments. The first interval begins now.</summary>
    public virtual void StartPlaying()
    {
        if (_managerRunner == null) _managerRunner = ManagerRunner.FindManagerRunner();
        if (target == null)
        {
            Debug.LogWarning($"{GetType().Name} target must be set! Call Setup() before!");
            return;
        }
        _managerRunner?.StopRoutine(_playing);
        _playing = _managerRunner?.StartRoutine(IE_PlayAtRandom());
    }

    /// <summary>Stops the sound, and plays it no more until <see cref="StartPlaying"/> is called.</summary>
    public virtual void StopPlaying()
    {
        _managerRunner.OrNone()?.StopRoutine(_playing);
        StopSound();
    }

    /// <summary>
    /// Plays the sound, unless it is still playing. It is always the clip that was played first, even if another one is set now. Before
    /// <see cref="StartPlaying"/> was called, nothing is heard.
    /// </summary>
    public virtual void PlaySound()
    {
        if (_player == null && audioClip != null)
        {
            // A locked player is this module's own until Release destroys it.
            _player = SoundManager?.Allocate(audioClip, lockController: true, is3D: true, target);
        }
        if (_player == null || _player.IsPlaying) return;
        _player.Play();
        _soundEnd ??= new SoundEndListener(AnnounceEnd);
        _soundEnd.ListenTo(_player);
        EventPair.Raise(OnExecuteStarted, ExecuteStarted);
    }

    /// <summary>Stops the sound that is playing now. The next one may follow after the interval.</summary>
    public virtual void StopSound()
    {
        if (_player == null || !_player.IsPlaying) return;
        _player.Stop();
        _soundEnd?.StopListening();
        AnnounceEnd();
    }

    /// <summary>Stops playing, and destroys the player of the sound. The sound manager never takes a locked player back.</summary>
    public void Release()
    {
        StopPlaying();
        if (_player != null) Object.Destroy(_player.GameObject);
        _player = null;
    }

    private IEnumerator IE_PlayAtRandom()
    {
        while (true)
        {
            yield return Wait.Seconds(playSoundInterval);
            if (Chance.Range(0, 100) < playPercentage) PlaySound();
        }
    }

    private void AnnounceEnd() => EventPair.Raise(OnExecuteEnded, ExecuteEnded);
}
