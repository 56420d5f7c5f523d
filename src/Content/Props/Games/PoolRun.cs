namespace Content.Games;

/// <summary>
/// Works out how the balls of a pool table roll after one stroke, until all of them lie still. <see cref="PoolClips"/> turns this into an
/// animation, so that no physics runs during the game.
/// </summary>
/// <remarks>
/// Positions are in pixels, on a table that is seen from above: to the right and down, from a ball that lies in the upper left corner.
/// </remarks>
internal sealed class PoolRun
{
    // How far a ball can move on the table.
    public const float WIDTH = 332;
    public const float HEIGHT = 112;

    public const float BALL_RADIUS = 14;
    public const int WHITE_BALL = 0;

    private const int STEPS_PER_SECOND = 480;
    private const int STEPS_PER_WAYPOINT = 24;
    private const float SLOWING = 80; // pixels a second that a ball loses in each second
    private const float SHARE_KEPT_AT_CUSHION = 0.75f; // of a ball's speed
    private const float SHARE_KEPT_AT_KNOCK = 0.95f; // of the speed at which two balls meet
    private const float POCKET_RADIUS = 22;

    private static readonly Vector2[] _pockets =
    [
        new(-6, -6), new(WIDTH + 6, -6), new(WIDTH / 2, -10),
        new(-6, HEIGHT + 6), new(WIDTH + 6, HEIGHT + 6), new(WIDTH / 2, HEIGHT + 10),
    ];

    private readonly Vector2[] _positions;
    private readonly Vector2[] _speeds; // pixels a second
    private readonly bool[] _areGone; // the balls that have fallen into a pocket
    private int _step;

    /// <param name="balls">Where each ball lies, the white one first. It is null for a ball that has fallen into a pocket before.</param>
    /// <param name="aim">The point towards which the white ball is sent.</param>
    /// <param name="speed">Of the white ball, in pixels a second.</param>
    public PoolRun(Vector2?[] balls, Vector2 aim, float speed)
    {
        _positions = [.. balls.Select(ball => ball ?? default)];
        _areGone = [.. balls.Select(ball => ball is null)];
        _speeds = new Vector2[balls.Length];
        _speeds[WHITE_BALL] = Vector2.Normalize(aim - _positions[WHITE_BALL]) * speed;
        Ways = Array.ConvertAll(balls, _ => new List<Waypoint>());
        for (int ball = 0; ball < balls.Length; ball++)
        {
            if (!_areGone[ball]) Ways[ball].Add(new(Time: 0, _positions[ball]));
        }
        while (_speeds.Any(ballSpeed => ballSpeed != default)) Step();
    }

    /// <summary>For each ball, the points between which it rolls straight. The list is empty for a ball that was gone before.</summary>
    public List<Waypoint>[] Ways { get; }

    /// <summary>The times, in seconds, at which two balls hit each other.</summary>
    public List<float> Knocks { get; } = [];

    public List<Fall> Falls { get; } = [];

    /// <summary>How long it takes until all balls lie still.</summary>
    public float Seconds => (float)_step / STEPS_PER_SECOND;

    /// <summary>Returns where each ball lies in the end, or null for a ball that is gone.</summary>
    public Vector2?[] GetBallsLeft() => [.. _positions.Select((position, ball) => _areGone[ball] ? (Vector2?)null : position)];

    private void Step()
    {
        _step++;
        for (int ball = 0; ball < _positions.Length; ball++)
        {
            if (_areGone[ball] || _speeds[ball] == default) continue;
            Roll(ball);
            if (!TryToFall(ball)) BounceOffCushions(ball);
        }
        for (int ball = 0; ball < _positions.Length; ball++)
        {
            for (int other = ball + 1; other < _positions.Length; other++) BounceOffEachOther(ball, other);
        }
        if (_step % STEPS_PER_WAYPOINT != 0) return;
        for (int ball = 0; ball < _positions.Length; ball++) AddWaypoint(ball);
    }

    private void Roll(int ball)
    {
        _positions[ball] += _speeds[ball] / STEPS_PER_SECOND;
        float speed = _speeds[ball].Length();
        float speedLeft = speed - SLOWING / STEPS_PER_SECOND;
        _speeds[ball] = speedLeft > 0 ? _speeds[ball] * (speedLeft / speed) : default;
    }

    private void AddWaypoint(int ball)
    {
        if (_areGone[ball]) return;
        bool hasMoved = Ways[ball][^1].Position != _positions[ball];
        if (hasMoved) Ways[ball].Add(new(Seconds, _positions[ball]));
    }

    /// <summary>Lets a ball fall into a pocket that it has come to.</summary>
    /// <returns>Whether it has.</returns>
    private bool TryToFall(int ball)
    {
        int pocket = Array.FindIndex(_pockets, it => Vector2.Distance(it, _positions[ball]) < POCKET_RADIUS);
        if (pocket < 0) return false;
        AddWaypoint(ball);
        _areGone[ball] = true;
        _speeds[ball] = default;
        Falls.Add(new(Seconds, ball, pocket));
        return true;
    }

    private void BounceOffCushions(int ball)
    {
        Vector2 position = _positions[ball];
        Vector2 speed = _speeds[ball];
        bool isAtSide = (position.X < 0 && speed.X < 0) || (position.X > WIDTH && speed.X > 0);
        bool isAtEdge = (position.Y < 0 && speed.Y < 0) || (position.Y > HEIGHT && speed.Y > 0);
        if (isAtSide) speed.X *= -SHARE_KEPT_AT_CUSHION;
        if (isAtEdge) speed.Y *= -SHARE_KEPT_AT_CUSHION;
        if (isAtSide || isAtEdge) AddWaypoint(ball);
        _speeds[ball] = speed;
    }

    private void BounceOffEachOther(int a, int b)
    {
        Vector2 way = _positions[b] - _positions[a];
        bool areTouching = way.LengthSquared() < 4 * BALL_RADIUS * BALL_RADIUS;
        if (_areGone[a] || _areGone[b] || !areTouching) return;

        Vector2 direction = Vector2.Normalize(way);
        float closingSpeed = Vector2.Dot(_speeds[a] - _speeds[b], direction);
        if (closingSpeed <= 0) return; // they roll apart already

        AddWaypoint(a);
        AddWaypoint(b);
        Vector2 passedOn = direction * (closingSpeed * (1 + SHARE_KEPT_AT_KNOCK) / 2);
        _speeds[a] -= passedOn;
        _speeds[b] += passedOn;
        Knocks.Add(Seconds);
    }

    /// <summary>Where a ball is at some time, in seconds from the stroke.</summary>
    public readonly record struct Waypoint(float Time, Vector2 Position);

    /// <summary>A ball falls into a pocket.</summary>
    /// <param name="Pocket">Its index: the three pockets at the far edge, left, right and middle, and then those at the near edge.</param>
    public sealed record Fall(float Time, int Ball, int Pocket);
}
