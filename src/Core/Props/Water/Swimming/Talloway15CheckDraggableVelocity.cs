/// <summary>
/// Notes how fast the latest thing fell into some water. Saved events can read this speed, to make a splash that is as large as the fall.
/// </summary>
[Saved]
public class Talloway15CheckDraggableVelocity : Behaviour
{
    public float yVelocity; // units a second; less than 0 for a thing that falls

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other.GetComponent<Draggable>()?.draggableRigidbody2D.OrNone() is { } body) yVelocity = body.Velocity.Y;
    }
}
