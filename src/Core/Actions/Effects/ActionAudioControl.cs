namespace Framework.Actions;

/// <summary>
/// Plays a sound at its target. The action is on until the sound ends, or until a revert stops it. If its <see cref="control"/> is
/// "inversed", an execute stops the sound, and a revert plays it.
/// </summary>
[Saved]
public class ActionAudioControl : ActionBase
{
    public ActionModuleAudioControl control = new(); // which sound, and how it is played

    private SoundEndListener SoundEnd => field ??= new SoundEndListener(HandleSoundEnd);

    protected override void Start()
    {
        control ??= new(); // null if a save file lacks it
        control.debugGO = GameObject;
        ApplySavedState();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        SoundEnd.StopListening();
    }

    public override void Execute()
    {
        if (!IsEnabled) return;
        isOn = true;
        control.Execute(target, property: null);
        SoundEnd.ListenTo(control.AudioController);
    }

    public override void Revert()
    {
        if (!IsEnabled) return;
        isOn = false;
        bool stopsSound = !control.inversed;
        if (stopsSound) SoundEnd.StopListening();
        control.Revert(target, property: null);
    }

    /// <summary>Chooses another sound.</summary>
    public void SetAudioClip(AudioClip? clip) => control.SetAudioClip(target, clip);

    /// <param name="duration">The seconds in which the volume changes.</param>
    public void SetVolume(float volume, float duration) => control.SetVolume(target, volume, duration);

    private void HandleSoundEnd()
    {
        if (control.loop) return; // a sound that loops tells the end of each round
        control.ExecuteEnd();
        isOn = false;
    }
}
