using Framework.Custom;

namespace Framework.Extensions;

/// <summary>
/// Moves something that swims or flies, such as a jellyfish, on a round trip: from where it is through random points of a box, without
/// sharp turns, and back.
/// </summary>
[Saved]
public sealed class SmoothTransformMovement : Behaviour
{
    private const int RANDOM_POINTS = 7; // of a tour
    private const int ROUTE_POINTS = 74; // how many points WanderingPath makes of those to round the corners
    private const float MIN_LENGTH = 0.0001f; // units: no stretch may take 0 seconds, by which its progress is divided

    public Vector2 xPosRange; // the box of the random points, in the world: from X to Y
    public Vector2 yPosRange;
    public Transform transformToMove = null!;
    public float durationMultiplier = 0.8f; // seconds for each unit, usually
    public bool useFlipping; // whether the picture is mirrored so that it looks ahead
    public bool flipX; // whether the picture faces left when it isn't mirrored
    public float onTapDurationMultiplier = 0.2f; // seconds for each unit at the beginning of a dash

    private float _secondsPerUnit = 0.9f; // a small value is fast
    private float _slowingDown; // how much _secondsPerUnit grows in a second, after a dash; otherwise 0

    // The tour. Both lists are kept, because a new one for each tour would leave garbage.
    private bool _isOnTour;
    private Vector3 _home;
    private List<Vector2> _route = new(ROUTE_POINTS);
    private List<Vector2> _spareRoute = new(ROUTE_POINTS);
    private int _nextPoint; // index in the route

    // The present stretch, from one point of the route to the next.
    private Vector3 _from;
    private Vector3 _to;
    private float _length; // units
    private float _endTime; // in game time

    public event Action? OnMovementStarted;

    /// <summary>The tour has ended where it began. It is not raised for a tour that is stopped.</summary>
    public event Action? OnMovementEnded;

    protected override void Start() => _secondsPerUnit = durationMultiplier;

    /// <summary>Begins a tour from the present position, and gives up the one before.</summary>
    public void StartMovement()
    {
        _home = transformToMove.Position;
        WanderingPath.Generate(ref _route, ref _spareRoute, transformToMove.PositionXY, RANDOM_POINTS, xPosRange, yPosRange);
        _nextPoint = 0;
        _endTime = float.NegativeInfinity;
        _isOnTour = true;
        OnMovementStarted?.Invoke();
        MoveOn();
    }

    /// <summary>Gives up the tour. What has moved stays where it is.</summary>
    public void StopMovement()
    {
        _isOnTour = false;
        _slowingDown = 0;
    }

    /// <summary>Begins a new tour with a dash, such as after a tap, and slows down bit by bit.</summary>
    /// <param name="slowDownDelay">Seconds until the usual pace is reached again.</param>
    public void SpeedUpMovement(float slowDownDelay)
    {
        _secondsPerUnit = onTapDurationMultiplier;
        _slowingDown = (durationMultiplier - onTapDurationMultiplier) / slowDownDelay;
        StartMovement();
    }

    /// <summary>Returns to the usual pace at once.</summary>
    public void SlowDownMovement()
    {
        _secondsPerUnit = durationMultiplier;
        _slowingDown = 0;
    }

    protected override void Update(float seconds)
    {
        if (_slowingDown != 0) SlowDownFor(seconds);
        if (_isOnTour) MoveOn();
    }

    private void SlowDownFor(float seconds)
    {
        _secondsPerUnit += _slowingDown * seconds;
        bool isStillFast = _secondsPerUnit < durationMultiplier;
        if (!isStillFast) SlowDownMovement();
    }

    private void MoveOn()
    {
        while (Time.Now > _endTime)
        {
            if (_nextPoint == _route.Count)
            {
                EndTour();
                return;
            }
            BeginStretchTo(_route[_nextPoint]);
            _nextPoint++;
        }

        // After a dash, the pace changes within a stretch. The share is only approximate then, but comes to 0 at the end all the same.
        float shareLeft = (_endTime - Time.Now) / (_length * _secondsPerUnit);
        transformToMove.Position = Maths.Lerp(_from, _to, 1 - shareLeft);
    }

    private void BeginStretchTo(Vector2 point)
    {
        _from = transformToMove.Position;
        _to = point.WithZ(_from.Z);
        _length = Vector3.Distance(_from, _to) + MIN_LENGTH;
        _endTime = Time.Now + _length * _secondsPerUnit;
        if (useFlipping) LookAhead();
    }

    private void LookAhead()
    {
        bool movesRight = _from.X < _to.X;
        bool facesRight = !flipX; // as drawn
        transformToMove.GetComponentBelow<SpriteRenderer>()?.FlipX = movesRight != facesRight;
    }

    private void EndTour()
    {
        _isOnTour = false; // before the event, because its listeners may start the next tour
        transformToMove.Position = _home;
        OnMovementEnded?.Invoke();
    }
}
