namespace Framework.Custom;

/// <summary>A body that is pulled after the finger, and slips from it when the finger gets too far away.</summary>
[Saved]
public class QV5SimpleDraggable : Behaviour
{
    // Saved in this order, under these names.
    public Clickable clickable = null!;
    public Transform draggableTransform = null!;
    public Rigidbody2D draggableRigidbody = null!, colliderRigidbody = null!;
    public float maxDistance = 3;
    public float dragSpeed = 10; // times the distance, a second

    protected override void Start()
    {
        clickable.onPointerHold += Clickable_OnPointerHold;
        clickable.onPointerUp += Clickable_OnPointerUp;
    }

    protected override void WhenDestroyed()
    {
        clickable?.onPointerHold -= Clickable_OnPointerHold;
        clickable?.onPointerUp -= Clickable_OnPointerUp;
    }

    private void Clickable_OnPointerHold(HoldInputData inputData)
    {
        Vector2 way = inputData.worldPosition - draggableTransform.PositionXY;
        if (way.Length() > maxDistance) Halt();
        else draggableRigidbody.Velocity = way * dragSpeed;
    }

    private void Clickable_OnPointerUp(UpInputData inputData) => Halt();

    private void Halt() => draggableRigidbody.Velocity = colliderRigidbody.Velocity = Vector2.Zero;
}
