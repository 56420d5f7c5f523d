namespace Framework.Actions;

/// <summary>While this action is on, a sound is heard from time to time, such as the chirping of a cricket.</summary>
[Saved]
public class ActionRandomIntervalAudioPlay : ActionBase
{
    public RandomIntervalAudioModule module = new();
    public AudioClip? audioClip;

    protected override void Start() => module?.Setup(audioClip, target);

    protected override void WhenDestroyed()
    {
        module?.Release();
        base.WhenDestroyed();
    }

    public override void Execute()
    {
        base.Execute();
        module?.Setup(audioClip, target); // another component may call this before Start has run
        module?.StartPlaying();
    }

    public override void Revert()
    {
        base.Revert();
        module?.StopPlaying();
    }
}
