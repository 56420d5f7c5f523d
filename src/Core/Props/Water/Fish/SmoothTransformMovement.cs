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
    private const int ROUTE_POINTS = 74; // of the same tour, once its corners are rounded
    private const float MIN_LENGTH = 0.0001f; // units: no stretch may take 0 seconds, by which its progress is divided

    public Vector2 xPosRange; // the box of the random points, in the world: from X to Y
    public Vector2 yPosRange;
    public Transform transformToMove = null!;
    public float durationMultiplier = 0.8f; // the usual pace, in seconds for each unit
    public bool useFlipping; // whether the picture is mirrored so that it looks ahead
    public bool flipX; // whether the picture is mirrored while it moves to the right, and not to the left
    public float onTapDurationMultiplier = 0.2f; // the pace of a dash, in seconds for each unit

    private float _pace = 0.9f; // seconds for each unit
    private float _paceChange; // how much the pace grows in a second, after a dash; otherwise 0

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

    protected override void Start() => _pace = durationMultiplier;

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
        _paceChange = 0;
    }

    /// <summary>Begins a new tour with a dash, such as after a tap, and slows down bit by bit.</summary>
    /// <param name="slowDownDelay">Seconds until the usual pace is reached again.</param>
    public void SpeedUpMovement(float slowDownDelay)
    {
        StopMovement();
        _pace = onTapDurationMultiplier;
        StartMovement();
        _paceChange = (durationMultiplier - _pace) / slowDownDelay;
    }

    /// <summary>Returns to the usual pace at once.</summary>
    public void SlowDownMovement()
    {
        _pace = durationMultiplier;
        _paceChange = 0;
    }

    protected override void Update(float seconds)
    {
        if (_paceChange != 0) SlowDownBy(_paceChange * seconds);
        if (_isOnTour) MoveOn();
    }

    private void SlowDownBy(float change)
    {
        _pace += change;
        bool isStillFast = _pace < durationMultiplier;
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
        float shareLeft = (_endTime - Time.Now) / (_length * _pace);
        transformToMove.Position = Maths.Lerp(_from, _to, 1 - shareLeft);
    }

    private void BeginStretchTo(Vector2 point)
    {
        _from = transformToMove.Position;
        _to = point.WithZ(_from.Z);
        _length = Vector3.Distance(_from, _to) + MIN_LENGTH;
        _endTime = Time.Now + _length * _pace;
        if (!useFlipping) return;
        bool movesRight = _from.X < _to.X;
        transformToMove.GetComponentBelow<SpriteRenderer>()?.FlipX = movesRight ? flipX : !flipX;
    }

    private void EndTour()
    {
        _isOnTour = false; // before the event, because its listeners may start the next tour
        transformToMove.Position = _home;
        OnMovementEnded?.Invoke();
    }
}
