using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The opening of a basketball hoop. It lets one ball at a time fall through the hoop. Meanwhile the ball is on another layer, so that it
/// meets only the walls of the hoop, and no finger can take it.
/// </summary>
[Saved]
public class BallDetector : Prop
{
    public const string stringRequiredForBall = "basketball"; // the text in a ball's DataHolderString, by which hoops know it

    private const float SECONDS_UNTIL_STUCK = 2;
    private const float WAY_BELOW_HOOP = 2; // units
    private const int HARDEST_SHAKE = 50; // force along each axis that frees a ball which is stuck

    private const int WAITING_LAYER = LayerTable.FLOOR; // of the opening while no ball is inside: it notices all balls that are let go
    private const int WALLS_LAYER = LayerTable.OBJECT_WITH_SELF; // of the walls, and of ball and opening while a ball is inside

    public int ballSortingOrder = 24000; // draws the ball between the board and the net

    private Draggable? _ball; // the one inside
    private float _supportY; // where the support collider of the ball inside usually is, in units from the ball's pivot

    /// <summary>
    /// Whether the hoop takes no other ball. If the ball inside is destroyed, this is so until <see cref="ReactivateDraggableIfStuck"/>.
    /// </summary>
    private bool IsOccupied => GameObject.Layer == WALLS_LAYER;

    protected override void Start() => BeforeSave(DropBall);

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (IsOccupied) return;
        bool isInSocket = other.GetComponentAbove<Socket>() is not null; // such as somebody's hand
        if (!isInSocket && FindBall(other.GameObject) is { } ball) Take(ball);
    }

    protected override void WhenTriggerLeft(Collider2D other)
    {
        if (!IsOccupied || other == null || _ball == null) return;
        if (FindBall(other.GameObject) == _ball) Release(_ball);
    }

    /// <summary>
    /// Frees the hoop if a ball hasn't left it after a while. A ball that is stuck is shaken, and fingers can take it again.
    /// </summary>
    public void ReactivateDraggableIfStuck()
    {
        if (_ball.OrNone() is not { } ball)
        {
            GameObject.Layer = WAITING_LAYER; // the ball no longer exists, so the hoop takes the next one
            return;
        }
        var shake = new Vector2(Chance.Range(-HARDEST_SHAKE, HARDEST_SHAKE), Chance.Range(-HARDEST_SHAKE, HARDEST_SHAKE));
        Release(ball);
        ball.draggableRigidbody2D.AddForce(shake);
    }

    /// <summary>Returns the basketball that an object is, or null if it is anything else.</summary>
    internal static Draggable? FindBall(GameObject thing)
    {
        bool isBall = thing.GetComponent<DataHolderString>()?.GetValue() == stringRequiredForBall;
        return isBall ? thing.GetComponent<Draggable>() : null;
    }

    private void Take(Draggable ball)
    {
        _ball = ball;
        ball.sortingGroup.SortingOrder = ballSortingOrder;
        ball.SetNullParent();
        ball.IsEnabled = false; // no finger can take it
        CallLater(nameof(ReactivateDraggableIfStuck), SECONDS_UNTIL_STUCK);
        ball.GameObject.Layer = WALLS_LAYER;
        GameObject.Layer = WALLS_LAYER;

        // The walls of the hoop are laid out for a ball whose support collider is at its pivot.
        _supportY = ball.supportCollider.Offset.Y;
        ball.supportCollider.Offset = ball.supportCollider.Offset with { Y = 0 };
    }

    private void Release(Draggable ball)
    {
        CancelCalls(nameof(ReactivateDraggableIfStuck));
        _ball = null;
        ball.IsEnabled = true;
        GameObject.Layer = WAITING_LAYER;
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
