namespace Framework.Actions;

/// <summary>Plays a sound now and then, by chance, until it is stopped. It outlives a room unless it is released.</summary>
[Saved]
public class RandomIntervalAudioModule
{
    private const int PERCENT = 100;

    public FrameworkEvent? ExecuteStarted;
    public FrameworkEvent? ExecuteEnded;
    public float playPercentage = 50;
    public float playSoundInterval = 5; // seconds between two chances

    protected AudioClip? audioClip;
    protected Transform? target;

    private AudioController? audioController;
    private ManagerRunner? managerRunner;
    private Routine? _rolling;
    private SoundEndListener? _soundEnd;

    public event Action? OnExecuteStarted;
    public event Action? OnExecuteEnded;

    protected SoundManager? SoundManager => managerRunner.OrNone()?.GetManager<SoundManager>();

    public void Setup(AudioClip? audioClip, Transform? target)
    {
        this.audioClip = audioClip;
        this.target = target;
    }

    public virtual void StartPlaying()
    {
        if (managerRunner == null) managerRunner = ManagerRunner.FindManagerRunner();
        if (target == null)
        {
            Debug.LogWarning($"{GetType().Name} target must be set! Call Setup() before!");
            return;
        }
        managerRunner?.StopRoutine(_rolling);
        _rolling = managerRunner?.StartRoutine(IE_Roll());
    }

    public virtual void StopPlaying()
    {
        managerRunner.OrNone()?.StopRoutine(_rolling);
        StopSound();
    }

    /// <summary>A sound that is still playing is left to finish. It keeps the clip that it first played.</summary>
    public virtual void PlaySound()
    {
        if (audioController == null && audioClip != null)
            audioController = SoundManager?.Allocate(audioClip, lockController: true, is3D: true, target);
        if (audioController == null || audioController.IsPlaying) return;
        audioController.Play();
        (_soundEnd ??= new SoundEndListener(AnnounceEnd)).ListenTo(audioController);
        EventPair.Raise(OnExecuteStarted, ExecuteStarted);
    }

    public virtual void StopSound()
    {
        if (audioController == null || !audioController.IsPlaying) return;
        audioController.Stop();
        _soundEnd?.StopListening();
        AnnounceEnd();
    }

    /// <summary>Stops, and gives up its controller, which no pool would take back.</summary>
    public void Release()
    {
        StopPlaying();
        if (audioController != null) Object.Destroy(audioController.GameObject);
        audioController = null;
    }

    private IEnumerator IE_Roll()
    {
        while (true)
        {
            yield return Wait.Seconds(playSoundInterval);
            if (playPercentage > Chance.Range(0, PERCENT)) PlaySound();
        }
    }

    private void AnnounceEnd() => EventPair.Raise(OnExecuteEnded, ExecuteEnded);
}
