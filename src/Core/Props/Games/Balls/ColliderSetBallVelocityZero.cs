namespace Framework.Custom;

/// <summary>An invisible wall in a basketball hoop. It stops every ball that hits it, so that the ball drops straight down.</summary>
[Saved]
public class ColliderSetBallVelocityZero : Behaviour
{
    protected override void WhenTouched(Contact2D contact) =>
        BallDetector.FindBall(contact.GameObject)?.draggableRigidbody2D.Velocity = Vector2.Zero;
}
