namespace Framework.Custom;

/// <summary>
/// A butterfly that flutters from corner to corner of a polygon, round and round, and rests at some of them.
/// </summary>
[Saved]
public class ButterflyPath : PathFollow
{
    public PolygonCollider2D? polygonCollider; // only its corners matter, in their order
    public Vector2 speedIntervals = Vector2.One; // the least and the greatest speed, in units a second; from the second way on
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
        SetCurrentPathPoint(Transform.PositionXY, polygonCollider!.Transform.ToWorld(_corners[_cornerIndex]));
        FlipSprite();
        base.StartMovement();
    }

    /// <summary>Reads the corners from the polygon.</summary>
    public void SetPath() => _corners = polygonCollider == null ? [] : [.. polygonCollider.Points];

    /// <summary>Turns the butterfly to where it flies. Its picture faces left, and is mirrored on the way to the right.</summary>
    public void FlipSprite()
    {
        bool fliesLeft = startPoint.X > endPoint.X;
        Transform.LocalScale = new Vector3(fliesLeft ? 1 : -1, 1, 1);
    }

    /// <summary>Returns whether the butterfly rests at the corner that it has reached.</summary>
    public bool CheckIfMovementCanBePaused() => pausePositionsIndex.Contains(_cornerIndex);

    /// <summary>Chooses the next corner as the goal.</summary>
    public void IncrementPathIndex() => _cornerIndex = (_cornerIndex + 1) % _corners.Length;

    /// <summary>Sets the two ends of the next way.</summary>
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

        // If the corner is at the point where the way began, StartMovement itself has called this method. The next way then begins a frame
        // later, or the two would call each other for ever if all corners were at one point.
        bool hadLength = moveTime > 0;
        if (hadLength) StartMovement();
        else CallLater(nameof(StartMovement), 0);
    }
}
