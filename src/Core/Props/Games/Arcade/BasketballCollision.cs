using Framework.Actions;

namespace Framework.Custom;

/// <summary>Plays a sound whenever something hits this part of a basketball hoop, such as the rim.</summary>
[Saved]
public class BasketballCollision : Behaviour
{
    public ActionAudioControl? actionAudioControl;
    public bool detectTriggerCollision; // plays the sound also when something only passes through, as a ball through the net

    protected override void WhenTouched(Contact2D contact) => actionAudioControl?.Execute();

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (detectTriggerCollision) actionAudioControl?.Execute();
    }
}
