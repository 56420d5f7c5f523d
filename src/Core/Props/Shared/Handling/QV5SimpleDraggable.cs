namespace Framework.Custom;

/// <summary>
/// Pulls a body towards the finger that holds it, such as the ball of a tetherball. The body slips away if the finger gets too far ahead.
/// </summary>
[Saved]
public class QV5SimpleDraggable : Prop
{
    public Clickable clickable = null!;
    public Transform draggableTransform = null!;
    public Rigidbody2D draggableRigidbody = null!;
    public Rigidbody2D colliderRigidbody = null!; // is stopped together with the pulled one
    public float maxDistance = 3; // units between the finger and the body
    public float dragSpeed = 10; // units a second, for each unit of distance

    protected override void Start()
    {
        WhileHeld(clickable, Pull);
        WhenReleased(clickable, _ => Halt());
    }

    private void Pull(Vector2 finger)
    {
        Vector2 toFinger = finger - draggableTransform.PositionXY;
        if (toFinger.Length() > maxDistance) Halt();
        else draggableRigidbody.Velocity = toFinger * dragSpeed;
    }

    private void Halt()
    {
        colliderRigidbody.Velocity = Vector2.Zero;
        draggableRigidbody.Velocity = Vector2.Zero;
    }
}
