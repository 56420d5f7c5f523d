namespace Framework.Custom;

/// <summary>
/// A butterfly that flutters from corner to corner of a polygon, round and round, and rests at some of them. Its picture faces left.
/// </summary>
[Saved]
public class ButterflyPath : PathFollow
{
    public PolygonCollider2D? polygonCollider; // only its corners matter, in their order
    public Vector2 speedIntervals = Vector2.One; // the least and the greatest speed, in units a second
    public Vector2 pauseTimeIntervals = Vector2.One; // the shortest and the longest rest, in seconds
    public int[] pausePositionsIndex = []; // the corners at which the butterfly rests

    private Vector2[] _corners = [];
    private int _cornerIndex = -1; // of the corner to which the butterfly flies, or at which it rests

    protected override void Start()
    {
        base.Start();
        StartMovement();
    }

    /// <summary>Sets off for the next corner.</summary>
    public override void StartMovement()
    {
        if (_corners.Length == 0) return;
        IncrementPathIndex();
        SetCurrentPathPoint(target!.PositionXY, polygonCollider!.Transform.ToWorld(_corners[_cornerIndex]));
        FlipSprite();
        base.StartMovement();
    }

    /// <summary>Reads the corners from the polygon.</summary>
    public void SetPath() => _corners = polygonCollider == null ? [] : [.. polygonCollider.Points];

    /// <summary>Turns the butterfly to where it flies.</summary>
    public void FlipSprite() => target!.LocalScale = new Vector3(startPoint.X > endPoint.X ? 1 : -1, 1, 1);

    public bool CheckIfMovementCanBePaused() => pausePositionsIndex.Contains(_cornerIndex);

    public void IncrementPathIndex() => _cornerIndex = (_cornerIndex + 1) % _corners.Length;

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

    /// <summary>The butterfly has reached a corner: it rests there, or flies on.</summary>
    protected override void MovementEnded()
    {
        moveSpeed = GetRandomSpeed(speedIntervals.X, speedIntervals.Y);
        if (CheckIfMovementCanBePaused())
        {
            StopMovement();
            CallLater(nameof(StartMovement), Chance.Range(pauseTimeIntervals.X, pauseTimeIntervals.Y));
            return;
        }

        // A way to a corner at the same point has no length, and ends at once. If all corners were there, this would never return.
        bool hasMoved = moveTime > 0;
        if (hasMoved) StartMovement();
        else CallLater(nameof(StartMovement), 0);
    }
}
