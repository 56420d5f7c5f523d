namespace Framework.Actions;

/// <summary>
/// Plays a list of sounds like a jukebox: each execute plays the next one, and a revert stops it. After the last sound comes the first.
/// </summary>
[Saved]
public class ActionAudioControls : ActionBase
{
    public ActionModuleAudioControl actionAudioControl = new(); // plays all sounds, one after another
    public AudioClipModule[] audioClipModules = [];
    public bool autoPlayNext; // at the end of a sound, the next one follows by itself, until the list is over
    public bool lockControllers = true; // has no effect: only the save format asks for this
    public bool is3D = true; // heard from where the target is
    public bool playNextSoundAfterRevert;
    public int audioModuleIndex; // of the sound that the next execute plays; the length of the list stands for the first one

    // Four moments. Each has an event for content here, and another for components below.
    public FrameworkEvent ExecuteAllStart = new(); // the first sound of the list begins
    public FrameworkEvent ExecuteNextStarted = new(); // any other sound begins
    public FrameworkEvent ExecuteNextEnded = new(); // any sound has ended, also the first or the last one
    public FrameworkEvent ExecutedAllEnd = new(); // the last sound has ended

    // Whether the sound that was played last is the last one of the list. Then nothing follows by itself. The index can't tell this,
    // because SetIndex may have chosen another sound meanwhile.
    [Saved] private bool _isFinalSoundPlaying;

    private AudioClipModule? _playing; // the entry that was played last

    public event Action? OnExecuteAllStart;
    public event Action? OnExecuteNextStarted;
    public event Action? OnExecuteNextEnded;
    public event Action? OnExecutedAllEnded;

    private int Count => audioClipModules?.Length ?? 0;

    private bool IsListOver => audioModuleIndex >= Count;

    private AudioClipModule? NextEntry => audioClipModules?.ElementAtOrDefault(audioModuleIndex);

    private SoundEndListener SoundEnd => field ??= new SoundEndListener(Controller_OnSoundEnd);

    protected override void Start()
    {
        actionAudioControl ??= new();
        actionAudioControl.debugGO = GameObject;
        foreach (AudioClipModule? entry in audioClipModules ?? [])
        {
            if (entry is not null && entry.target == null) entry.target = target;
        }
        ApplySavedState();
    }

    protected override void WhenDestroyed() => SoundEnd.StopListening();

    /// <summary>Plays the next sound of the list, or the first one after the last.</summary>
    public override void Execute()
    {
        if (!IsEnabled) return;
        isOn = true;
        StopWaitingForEnd();
        if (IsListOver) ResetModuleIndex();
        _playing = NextEntry;
        if (_playing is not { } entry) return;

        SetUpPlayer(entry);
        actionAudioControl.Execute(target, property: null);
        if (audioModuleIndex == 0) EventPair.Raise(ExecuteAllStart, OnExecuteAllStart);
        else EventPair.Raise(ExecuteNextStarted, OnExecuteNextStarted);

        // An entry with a duration is over after that time. If it loops, its sound is repeated until then.
        if (entry.IsTimed) CallLater(nameof(HandleSoundEnd), entry.duration);
        if (!entry.IsTimed || entry.loop) SoundEnd.ListenTo(actionAudioControl.AudioController);

        audioModuleIndex++; // so if a listener of the start calls SetIndex, the sound after the chosen one comes next
        CheckIfLastSoundPlaying();
    }

    /// <summary>Stops the sound.</summary>
    public override void Revert()
    {
        if (!IsEnabled) return;
        isOn = false;
        StopWaitingForEnd();
        actionAudioControl.Revert(target, property: null);
        if (playNextSoundAfterRevert) Execute();
    }

    /// <summary>Chooses the first sound for the next execute.</summary>
    public void ResetModuleIndex()
    {
        audioModuleIndex = 0;
        _isFinalSoundPlaying = false;
    }

    /// <summary>Notes whether the sound that has just begun is the last one of the list.</summary>
    public void CheckIfLastSoundPlaying() => _isFinalSoundPlaying = IsListOver;

    /// <summary>Chooses the sound that the next execute plays. An index outside the list means its first or its last sound.</summary>
    public void SetIndex(int value) => audioModuleIndex = Math.Max(Math.Min(value, Count - 1), 0);

    public void SetAutoPlayValue(bool value) => autoPlayNext = value;

    /// <param name="duration">The seconds in which the volume changes.</param>
    public void SetVolume(float volume, float duration) => actionAudioControl.SetVolume(target, volume, duration);

    /// <returns>The sound that the next execute plays, and not the one that is heard now. Null if the list is over.</returns>
    public AudioClip? GetCurrentAudioClip() => NextEntry?.audioClip;

    private void SetUpPlayer(AudioClipModule entry)
    {
        ActionModuleAudioControl player = actionAudioControl;
        player.loop = entry.loop;
        player.volume = entry.volume;
        player.lockController = lockControllers;
        player.is3D = is3D;
        player.SetAudioClip(entry.target.OrNone() ?? target, entry.audioClip);
        if (player.AudioController is not { } controller) return;

        // The audio controller has played the last sound. If it still waited for the end of that one, it would cut the new one short.
        controller.Stop();
        controller.CancelCalls(nameof(AudioController.DispatchSoundEnd));
        controller.Volume = entry.volume;
        controller.Loop = entry.loop && !entry.IsTimed; // a sound that loops for some seconds only is repeated by this component
    }

    private void StopWaitingForEnd()
    {
        CancelCalls(nameof(HandleSoundEnd));
        SoundEnd.StopListening();
    }

    private void Controller_OnSoundEnd()
    {
        if (_playing is { IsTimed: true }) RepeatSound(); // it loops, because this component listens to no other timed sound
        else HandleSoundEnd();
    }

    private void RepeatSound()
    {
        SoundEnd.ListenTo(actionAudioControl.AudioController);
        actionAudioControl.Execute(target, property: null);
    }

    /// <summary>Tells that the present entry is over, and plays the next one if that is wanted.</summary>
    private void HandleSoundEnd()
    {
        StopWaitingForEnd();
        isOn = false;
        EventPair.Raise(ExecuteNextEnded, OnExecuteNextEnded);
        if (IsListOver)
        {
            audioModuleIndex = 0;
            EventPair.Raise(ExecutedAllEnd, OnExecutedAllEnded);
        }
        else if (autoPlayNext && !_isFinalSoundPlaying)
        {
            Execute();
        }
    }

    /// <summary>One sound of the list.</summary>
    [Saved]
    public class AudioClipModule
    {
        public AudioClip? audioClip;
        public Transform? target; // what the sound comes from; if left out, the target of the action
        public bool loop; // with a duration, the sound is repeated until that is over, and otherwise until a revert
        public float volume; // from 0 to 1
        public float duration; // the seconds after which the sound counts as ended, or 0 for its own length

        internal bool IsTimed => duration > 0;
    }
}
