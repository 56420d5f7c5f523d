using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The opening of a basketball hoop. It lets one ball at a time fall through the hoop. Meanwhile the ball is on another layer, so that it
/// meets only the walls of the hoop, and no finger can take it.
/// </summary>
/// <remarks>
/// The opening itself is on the floor's layer while it waits for a ball, and on that of the walls while a ball is inside.
/// </remarks>
[Saved]
public class BallDetector : Prop
{
    public const string stringRequiredForBall = "basketball"; // the text in a ball's DataHolderString, by which hoops know it

    private const float SECONDS_UNTIL_STUCK = 2;
    private const float WAY_BELOW_HOOP = 2; // units
    private const int HARDEST_SHAKE = 50; // force to each side, for a ball that is stuck

    public int ballSortingOrder = 24000; // draws the ball between the board and the net

    private Draggable? _ball; // the ball inside
    private float _supportY; // where the ball's support collider usually is

    protected override void Start() => BeforeSave(DropBall);

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (GameObject.Layer == LayerTable.OBJECT_WITH_SELF || _ball != null) return;
        bool isHeld = other.GetComponentAbove<Socket>() is not null;
        if (!isHeld && FindBall(other) is { } ball) Take(ball);
    }

    protected override void WhenTriggerLeft(Collider2D other)
    {
        if (GameObject.Layer == LayerTable.FLOOR || other == null || _ball == null) return;
        if (FindBall(other) == _ball) Release(_ball);
    }

    /// <summary>Shakes a ball that is still in the hoop after a while, and lets fingers take it.</summary>
    public void ReactivateDraggableIfStuck()
    {
        if (_ball.OrNone() is not { } ball)
        {
            GameObject.Layer = LayerTable.FLOOR; // the ball no longer exists, so the hoop takes the next one
            return;
        }
        var shake = new Vector2(Chance.Range(-HARDEST_SHAKE, HARDEST_SHAKE), Chance.Range(-HARDEST_SHAKE, HARDEST_SHAKE));
        Release(ball);
        ball.draggableRigidbody2D.AddForce(shake);
    }

    /// <returns>The ball that this collider belongs to, or null if it belongs to something else.</returns>
    private static Draggable? FindBall(Collider2D collider)
    {
        bool isBall = collider.GetComponent<DataHolderString>()?.GetValue() == stringRequiredForBall;
        return isBall ? collider.GetComponent<Draggable>() : null;
    }

    private void Take(Draggable ball)
    {
        _ball = ball;
        ball.sortingGroup.SortingOrder = ballSortingOrder;
        ball.SetNullParent();
        ball.IsEnabled = false;
        CallLater(nameof(ReactivateDraggableIfStuck), SECONDS_UNTIL_STUCK);
        ball.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        GameObject.Layer = LayerTable.OBJECT_WITH_SELF;

        // The walls of the hoop are laid out for a ball whose support collider is at its pivot.
        _supportY = ball.supportCollider.Offset.Y;
        ball.supportCollider.Offset = ball.supportCollider.Offset with { Y = 0 };
    }

    private void Release(Draggable ball)
    {
        CancelCalls(nameof(ReactivateDraggableIfStuck));
        _ball = null;
        ball.IsEnabled = true;
        GameObject.Layer = LayerTable.FLOOR;
        ball.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        ball.supportCollider.Offset = ball.supportCollider.Offset with { Y = _supportY };
        ball.BeginFall(); // finds what the ball will land on, and keeps its speed
    }

    /// <summary>Moves a ball out of the hoop before the room is saved. After a load, no finger could take it there.</summary>
    private void DropBall()
    {
        if (_ball.OrNone() is not { } ball) return;
        ball.Transform.Y -= WAY_BELOW_HOOP;
        Release(ball);
    }
}
