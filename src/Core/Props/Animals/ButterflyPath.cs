namespace Framework.Custom;

/// <summary>
/// A butterfly that flutters from corner to corner of a polygon for ever, and rests on some. It is drawn facing left.
/// </summary>
[Saved]
public class ButterflyPath : PathFollow
{
    public PolygonCollider2D? polygonCollider;
    public Vector2 speedIntervals = Vector2.One; // units a second, from … to
    public Vector2 pauseTimeIntervals = Vector2.One; // seconds, from … to
    public int[] pausePositionsIndex = []; // the corners on which it rests

    private Vector2[] pathPoints = [];
    private int currentPathPointIndex = -1;

    protected override void Start()
    {
        base.Start();
        StartMovement();
    }

    public override void StartMovement()
    {
        if (pathPoints.Length == 0) return;
        IncrementPathIndex();
        SetCurrentPathPoint(target!.PositionXY, polygonCollider!.Transform.ToWorld(pathPoints[currentPathPointIndex]));
        FlipSprite();
        base.StartMovement();
    }

    public void SetPath() => pathPoints = polygonCollider == null ? [] : [.. polygonCollider.Points];

    public void FlipSprite() => target!.LocalScale = new Vector3(startPoint.X > endPoint.X ? 1 : -1, 1, 1);

    public bool CheckIfMovementCanBePaused() => pausePositionsIndex.Contains(currentPathPointIndex);

    public void IncrementPathIndex() => currentPathPointIndex = (currentPathPointIndex + 1) % pathPoints.Length;

    public void SetCurrentPathPoint(Vector2 start, Vector2 end)
    {
        startPoint = start.WithZ(0);
        endPoint = end.WithZ(0);
    }

    public float GetRandomSpeed(float min, float max) => Chance.Range(min, max);

    protected override void StartSetup()
    {
        base.StartSetup();
        SetPath();
    }

    protected override void MovementEnded()
    {
        moveSpeed = GetRandomSpeed(speedIntervals.X, speedIntervals.Y);
        if (CheckIfMovementCanBePaused())
        {
            StopMovement();
            CallLater(nameof(StartMovement), Chance.Range(pauseTimeIntervals.X, pauseTimeIntervals.Y));
        }
        else if (moveTime > 0) StartMovement();
        else CallLater(nameof(StartMovement), 0); // between corners in one point it would set out for ever within this frame
    }
}
