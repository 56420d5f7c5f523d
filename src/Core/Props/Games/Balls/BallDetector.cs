using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A hoop. The ball that comes into it is nobody's and meets only the hoop's own walls, until it has fallen through: one ball at
/// a time.
/// </summary>
[Saved]
public class BallDetector : Prop
{
    public const string stringRequiredForBall = "basketball";

    private const int layerFloor = LayerTable.FLOOR; // its own layer while it waits for a ball
    private const int layerObjectInteranctive = LayerTable.OBJECT_INTERACTIVE;
    private const int layerObjectWithSelf = LayerTable.OBJECT_WITH_SELF;
    private const float STUCK_AFTER = 2; // seconds
    private const float DROP_BEFORE_SAVE = 2; // units: below the hoop
    private const int HARDEST_SHAKE = 50;

    public int ballSortingOrder = 24000;

    private Draggable? ballDraggable;
    private float supportColliderOffsetOnY;

    protected override void Start() => BeforeSave(DropBall);

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (GameObject.Layer == layerObjectWithSelf || ballDraggable != null) return;
        if (other.GetComponentAbove<Socket>() is null && BallOf(other) is { } ball) Take(ball);
    }

    protected override void WhenTriggerLeft(Collider2D other)
    {
        if (GameObject.Layer == layerFloor || other == null || ballDraggable == null) return;
        if (BallOf(other) == ballDraggable) GiveBack(ballDraggable);
    }

    /// <summary>A ball that hangs in the hoop gets a push, and can be taken out.</summary>
    public void ReactivateDraggableIfStuck()
    {
        if (ballDraggable.OrNone() is not { } ball)
        {
            GameObject.Layer = layerFloor; // it is gone for good, and the next may come
            return;
        }
        var shake = new Vector2(Chance.Range(-HARDEST_SHAKE, HARDEST_SHAKE), Chance.Range(-HARDEST_SHAKE, HARDEST_SHAKE));
        GiveBack(ball);
        ball.draggableRigidbody2D.AddForce(shake);
    }

    private static Draggable? BallOf(Collider2D collider) =>
        collider.GetComponent<DataHolderString>()?.GetValue() == stringRequiredForBall ? collider.GetComponent<Draggable>() : null;

    private void Take(Draggable ball)
    {
        ballDraggable = ball;
        ball.sortingGroup.SortingOrder = ballSortingOrder;
        ball.SetNullParent();
        ball.IsEnabled = false;
        CallLater(nameof(ReactivateDraggableIfStuck), STUCK_AFTER);
        ball.GetComponent<ActionGameObjectActivator>()?.Revert();
        GameObject.Layer = ball.GameObject.Layer = layerObjectWithSelf;
        supportColliderOffsetOnY = ball.supportCollider.Offset.Y;
        ball.supportCollider.Offset = ball.supportCollider.Offset with { Y = 0 };
    }

    private void GiveBack(Draggable ball)
    {
        CancelCalls(nameof(ReactivateDraggableIfStuck));
        ballDraggable = null;
        ball.GetComponent<ActionGameObjectActivator>()?.Execute();
        ball.IsEnabled = true;
        GameObject.Layer = layerFloor;
        ball.GameObject.Layer = layerObjectInteranctive;
        ball.supportCollider.Offset = ball.supportCollider.Offset with { Y = supportColliderOffsetOnY };

        // It chooses anew what to land on; its speed stays.
        ball.BeginFall();
    }

    // No room is saved with a ball in the hoop, where no finger could ever take it again.
    private void DropBall()
    {
        if (ballDraggable.OrNone() is not { } ball) return;
        ball.Transform.Y -= DROP_BEFORE_SAVE;
        GiveBack(ball);
    }
}
