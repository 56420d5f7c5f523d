/// <summary>For wiring that makes a splash as large as the fall: notes how fast whatever came last fell into the water.</summary>
[Saved]
public class Talloway15CheckDraggableVelocity : Behaviour
{
    public float yVelocity; // units a second; below 0 on its way down

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other.GetComponent<Draggable>()?.draggableRigidbody2D.OrNone() is { } body) yVelocity = body.Velocity.Y;
    }
}
