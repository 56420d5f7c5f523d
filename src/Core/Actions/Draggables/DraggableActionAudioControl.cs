namespace Framework.Actions;

/// <summary>Lets a thing make a sound, such as a duck that squeaks, or a music box that plays until it is tapped again.</summary>
[Saved]
public class DraggableActionAudioControl : DraggableActionBase
{
    public ActionModuleAudioControl control = new(); // which sound, and whether an execute plays or stops it ("inversed")

    private SoundEndListener SoundEnd => field ??= new SoundEndListener(HandleSoundEnd);

    protected override void Start()
    {
        control ??= new(); // null if a save file lacks it
        control.debugGO = GameObject;
        if (updateOnStart) ApplySavedState();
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
        control.Execute(Target, property: null);
        SoundEnd.ListenTo(control.AudioController);
    }

    public override void Revert()
    {
        if (!IsEnabled) return;
        isOn = false;
        bool stopsSound = !control.inversed;
        if (stopsSound) SoundEnd.StopListening();
        control.Revert(Target, property: null);
    }

    /// <summary>Chooses another sound.</summary>
    public void SetAudioClip(AudioClip? clip) => control.SetAudioClip(Target, clip);

    private void HandleSoundEnd()
    {
        // A sound that loops tells the end of its rounds. Only the first one gets here, because SoundEnd listens for a single end. The
        // action then stays on.
        control.ExecuteEnd();
        if (!control.loop) isOn = false;
    }
}
