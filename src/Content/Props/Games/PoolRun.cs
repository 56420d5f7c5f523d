namespace Content.Games;

/// <summary>
/// How the balls of a pool table roll from one stroke until they lie still. It is worked out once, and played as an animation.
/// Lengths are pixels of a table seen from above, which counts the middles of balls from its upper left.
/// </summary>
internal sealed class PoolRun
{
    public const float WIDTH = 332;
    public const float HEIGHT = 112;
    public const float RADIUS = 14;
    public const int WHITE_BALL = 0;

    private const int STEPS_A_SECOND = 480;
    private const int STEPS_A_KEY = 24;
    private const float SLOWING = 80; // pixels a second, each second
    // Of the speed that is left.
    private const float CUSHION = 0.75f;
    private const float KNOCK = 0.95f;
    private const float POCKET_REACH = 22;

    private readonly Vector2[] _speeds;
    private readonly bool[] _isIn;
    private int _step;

    /// <param name="balls">Where each lies, the white one first; none has fallen into a pocket.</param>
    /// <param name="aim">What the white one is sent towards.</param>
    public PoolRun(Vector2?[] balls, Vector2 aim, float speed)
    {
        Places = [.. balls.Select(ball => ball ?? default)];
        _isIn = [.. balls.Select(ball => ball is null)];
        _speeds = new Vector2[balls.Length];
        _speeds[WHITE_BALL] = Vector2.Normalize(aim - Places[WHITE_BALL]) * speed;
        Ways = [.. balls.Select(ball => new List<(float Time, Vector2 Place)>(ball is { } place ? [(0, place)] : []))];
        while (_speeds.Any(it => it != default)) Step();
    }

    public static Vector2[] Pockets { get; } =
    [
        new(-6, -6), new(WIDTH + 6, -6), new(WIDTH / 2, -10),
        new(-6, HEIGHT + 6), new(WIDTH + 6, HEIGHT + 6), new(WIDTH / 2, HEIGHT + 10),
    ];

    public Vector2[] Places { get; }

    /// <summary>For each ball, where it is when; nothing for one that was gone before.</summary>
    public List<(float Time, Vector2 Place)>[] Ways { get; }

    public List<float> Knocks { get; } = [];

    public List<(float Time, int Ball, int Pocket)> Falls { get; } = [];

    public float Seconds => (float)_step / STEPS_A_SECOND;

    public Vector2?[] Left => [.. Places.Select((place, i) => _isIn[i] ? (Vector2?)null : place)];

    private void Step()
    {
        _step++;
        for (int i = 0; i < Places.Length; i++)
        {
            if (_isIn[i] || _speeds[i] == default) continue;
            Places[i] += _speeds[i] / STEPS_A_SECOND;
            float speed = _speeds[i].Length();
            float left = speed - SLOWING / STEPS_A_SECOND;
            _speeds[i] = left > 0 ? _speeds[i] * (left / speed) : default;
            if (!FallsIn(i)) BounceOffCushions(i);
        }
        for (int i = 0; i < Places.Length; i++)
        {
            for (int j = i + 1; j < Places.Length; j++) BounceOffEachOther(i, j);
        }
        if (_step % STEPS_A_KEY == 0) Array.ForEach([.. Enumerable.Range(0, Places.Length)], Note);
    }

    private void Note(int ball)
    {
        if (!_isIn[ball] && Ways[ball][^1].Place != Places[ball]) Ways[ball].Add((Seconds, Places[ball]));
    }

    private bool FallsIn(int ball)
    {
        int pocket = Array.FindIndex(Pockets, it => Vector2.Distance(it, Places[ball]) < POCKET_REACH);
        if (pocket < 0) return false;
        Note(ball);
        _isIn[ball] = true;
        _speeds[ball] = default;
        Falls.Add((Seconds, ball, pocket));
        return true;
    }

    private void BounceOffCushions(int ball)
    {
        Vector2 place = Places[ball];
        Vector2 speed = _speeds[ball];
        if ((place.X < 0 && speed.X < 0) || (place.X > WIDTH && speed.X > 0)) speed.X *= -CUSHION;
        if ((place.Y < 0 && speed.Y < 0) || (place.Y > HEIGHT && speed.Y > 0)) speed.Y *= -CUSHION;
        if (speed != _speeds[ball]) Note(ball);
        _speeds[ball] = speed;
    }

    private void BounceOffEachOther(int a, int b)
    {
        Vector2 way = Places[b] - Places[a];
        if (_isIn[a] || _isIn[b] || way.LengthSquared() >= 4 * RADIUS * RADIUS) return;
        Vector2 towards = Vector2.Normalize(way);
        float closing = Vector2.Dot(_speeds[a] - _speeds[b], towards);
        if (closing <= 0) return;

        Note(a);
        Note(b);
        Vector2 passedOn = towards * (closing * (1 + KNOCK) / 2);
        _speeds[a] -= passedOn;
        _speeds[b] += passedOn;
        Knocks.Add(Seconds);
    }
}
