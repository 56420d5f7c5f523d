/// <summary>
/// Notes how fast the latest thing fell into some water. Saved events can read this speed, to make a splash that is as large as the fall.
/// This component belongs on a trigger collider that covers the water.
/// </summary>
[Saved]
public class Talloway15CheckDraggableVelocity : Behaviour
{
    public float yVelocity; // units a second, less than 0 for a fall; kept until the next thing comes into the water

    protected override void WhenTriggerEntered(Collider2D other)
    {
        Rigidbody2D? body = other.GetComponent<Draggable>()?.draggableRigidbody2D.OrNone();
        if (body is not null) yVelocity = body.Velocity.Y;
    }
}
