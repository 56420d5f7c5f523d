namespace Framework.Actions;

/// <summary>While it is on, a sound comes now and then, like a cricket's.</summary>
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
        module?.Setup(audioClip, target); // whoever switches it on at the start may come before its own
        module?.StartPlaying();
    }

    public override void Revert()
    {
        base.Revert();
        module?.StopPlaying();
    }
}
