namespace Framework.Actions;

/// <summary>Lets a thing make a sound, such as a duck that squeaks, or a music box that plays until it is tapped again.</summary>
[Saved]
public class DraggableActionAudioControl : DraggableActionBase
{
    public ActionModuleAudioControl control = new(); // which sound, and how it is played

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
        if (!control.inversed) SoundEnd.StopListening(); // the revert of an inversed one plays the sound
        control.Revert(Target, property: null);
    }

    public void SetAudioClip(AudioClip? clip) => control.SetAudioClip(Target, clip);

    private void HandleSoundEnd()
    {
        control.ExecuteEnd();
        if (!control.loop) isOn = false;
    }
}
