using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A wall in a basketball hoop that stops every ball that hits it, so that the ball drops straight down.</summary>
[Saved]
public class ColliderSetBallVelocityZero : Behaviour
{
    protected override void WhenTouched(Contact2D contact)
    {
        bool isBall = contact.GameObject.GetComponent<DataHolderString>()?.GetValue() == BallDetector.stringRequiredForBall;
        if (isBall) contact.GameObject.GetComponent<Draggable>()?.draggableRigidbody2D.Velocity = Vector2.Zero;
    }
}
