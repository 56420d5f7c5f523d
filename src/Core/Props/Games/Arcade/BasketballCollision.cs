using Framework.Actions;

namespace Framework.Custom;

/// <summary>A board or a rim that sounds when something hits it.</summary>
[Saved]
public class BasketballCollision : Behaviour
{
    public ActionAudioControl? actionAudioControl;
    public bool detectTriggerCollision;

    protected override void WhenTouched(Contact2D contact) => actionAudioControl?.Execute();

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (detectTriggerCollision) actionAudioControl?.Execute();
    }
}
