using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A basketball that hits it stops dead, and so drops straight down.</summary>
[Saved]
public class ColliderSetBallVelocityZero : Behaviour
{
    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.GameObject.GetComponent<DataHolderString>()?.GetValue() != BallDetector.stringRequiredForBall) return;
        contact.GameObject.GetComponent<Draggable>()?.draggableRigidbody2D.Velocity = Vector2.Zero;
    }
}
