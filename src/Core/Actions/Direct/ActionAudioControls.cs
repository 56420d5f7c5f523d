namespace Framework.Actions;

/// <summary>A jukebox: each execute plays the next clip of a list.</summary>
[Saved]
public class ActionAudioControls : ActionBase
{
    public ActionModuleAudioControl actionAudioControl = new();
    public AudioClipModule[] audioClipModules = [];
    public bool autoPlayNext;
    public bool lockControllers = true; // kept in saves; it always has a controller of its own
    public bool is3D = true;
    public bool playNextSoundAfterRevert;
    public int audioModuleIndex; // the entry that the next execute plays
    public FrameworkEvent ExecuteAllStart = new();
    public FrameworkEvent ExecuteNextStarted = new();
    public FrameworkEvent ExecuteNextEnded = new();
    public FrameworkEvent ExecutedAllEnd = new();
    [Saved] private bool _isFinalSoundPlaying;

    private AudioClipModule? _playingAudioModule;

    public event Action? OnExecuteAllStart;
    public event Action? OnExecuteNextStarted;
    public event Action? OnExecuteNextEnded;
    public event Action? OnExecutedAllEnded;

    private int Count => audioClipModules?.Length ?? 0;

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

    public override void Execute()
    {
        if (!IsEnabled) return;
        isOn = true;
        StopAwaitingTheEnd();
        if (audioModuleIndex >= Count) ResetModuleIndex();
        _playingAudioModule = NextEntry;
        if (_playingAudioModule is not { } entry) return;

        Load(entry);
        actionAudioControl.Execute(target, null);
        if (audioModuleIndex == 0) EventPair.Raise(ExecuteAllStart, OnExecuteAllStart);
        else EventPair.Raise(ExecuteNextStarted, OnExecuteNextStarted);

        if (entry.duration > 0) CallLater(nameof(AudioModuleDurationEndedInvoke), entry.duration);
        if (entry.duration <= 0 || entry.loop) SoundEnd.ListenTo(actionAudioControl.AudioController);
        audioModuleIndex++;
        CheckIfLastSoundPlaying();
    }

    public override void Revert()
    {
        if (!IsEnabled) return;
        isOn = false;
        StopAwaitingTheEnd();
        actionAudioControl.Revert(target, null);
        if (playNextSoundAfterRevert) Execute();
    }

    public void ResetModuleIndex()
    {
        audioModuleIndex = 0;
        _isFinalSoundPlaying = false;
    }

    public void CheckIfLastSoundPlaying() => _isFinalSoundPlaying = audioModuleIndex >= Count;

    public void SetIndex(int value) => audioModuleIndex = Math.Max(Math.Min(value, Count - 1), 0);

    public void SetAutoPlayValue(bool value) => autoPlayNext = value;

    public void SetVolume(float volume, float duration) => actionAudioControl.SetVolume(target, volume, duration);

    /// <summary>The clip that the next execute plays; none after the last.</summary>
    public AudioClip? GetCurrentAudioClip() => NextEntry?.audioClip;

    private void Load(AudioClipModule entry)
    {
        ActionModuleAudioControl player = actionAudioControl;
        player.loop = entry.loop;
        player.volume = entry.volume;
        player.lockController = lockControllers;
        player.is3D = is3D;
        player.SetAudioClip(entry.target.OrNone() ?? target, entry.audioClip);
        if (player.AudioController is not { } controller) return;

        // The controller still has the settings of the clip before, whose end would also cut this one short.
        controller.Stop();
        controller.CancelCalls(nameof(AudioController.DispatchSoundEnd));
        controller.Volume = entry.volume;
        controller.Loop = entry.loop && entry.duration <= 0;
    }

    private void StopAwaitingTheEnd()
    {
        CancelCalls(nameof(AudioModuleDurationEndedInvoke));
        SoundEnd.StopListening();
    }

    private void Controller_OnSoundEnd()
    {
        if (_playingAudioModule is not { duration: > 0 })
        {
            HandleSoundEnd();
            return;
        }
        SoundEnd.ListenTo(actionAudioControl.AudioController);
        actionAudioControl.Execute(target, null);
    }

    private void AudioModuleDurationEndedInvoke() => HandleSoundEnd();

    private void HandleSoundEnd()
    {
        StopAwaitingTheEnd();
        isOn = false;
        EventPair.Raise(ExecuteNextEnded, OnExecuteNextEnded);
        if (audioModuleIndex >= Count)
        {
            audioModuleIndex = 0;
            EventPair.Raise(ExecutedAllEnd, OnExecutedAllEnded);
        }
        else if (autoPlayNext && !_isFinalSoundPlaying)
        {
            Execute();
        }
    }

    /// <summary>One entry of the list.</summary>
    [Saved]
    public class AudioClipModule
    {
        public AudioClip? audioClip;
        public Transform? target;
        public bool loop;
        public float volume;
        public float duration; // above 0: it counts as ended after so many seconds
    }
}
