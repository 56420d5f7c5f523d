namespace Framework.Custom;

/// <summary>A body that is pulled after the finger, and slips from it when the finger gets too far away.</summary>
[Saved]
public class QV5SimpleDraggable : Prop
{
    public Clickable clickable = null!;
    public Transform draggableTransform = null!;
    public Rigidbody2D draggableRigidbody = null!;
    public Rigidbody2D colliderRigidbody = null!;
    public float maxDistance = 3;
    public float dragSpeed = 10; // times the distance, a second

    protected override void Start()
    {
        WhenHeld(clickable, Pull);
        WhenReleased(clickable, _ => Halt());
    }

    private void Pull(Vector2 finger)
    {
        Vector2 way = finger - draggableTransform.PositionXY;
        if (way.Length() > maxDistance) Halt();
        else draggableRigidbody.Velocity = way * dragSpeed;
    }

    private void Halt() => draggableRigidbody.Velocity = colliderRigidbody.Velocity = Vector2.Zero;
}
