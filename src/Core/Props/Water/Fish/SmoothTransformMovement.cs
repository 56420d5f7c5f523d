using Framework.Custom;

namespace Framework.Extensions;

/// <summary>Takes something on a round trip through random points of a box, without a sharp turn: a jellyfish, a fly.</summary>
[Saved]
public sealed class SmoothTransformMovement : Behaviour
{
    private const int WANDERS = 7; // points of a road
    private const int POINTS = 74; // once its corners are cut
    private const float SPECK = 0.0001f; // units, so that no stretch takes no time

    // Paces are in seconds a unit.
    // Of the world, from … to.
    public Vector2 xPosRange;
    public Vector2 yPosRange;
    public Transform transformToMove = null!;
    public float durationMultiplier = 0.8f;
    public bool useFlipping;
    public bool flipX; // how it is drawn while it moves to the right
    public float onTapDurationMultiplier = 0.2f;

    private Vector3 startPosition;
    private float duration = 0.9f;

    // Kept, for tours may follow each other for ever.
    private List<Vector2> _road = new(POINTS);
    private List<Vector2> _spare = new(POINTS);
    private int _reached; // points of the road; all of them at rest
    private Vector3 _from;
    private Vector3 _to;
    private float _length;
    private float _endTime;
    private float _easing; // seconds a unit that the pace gains in a second after a dash

    /// <summary>A tour begins, or has come home.</summary>
    public event Action? OnMovementStarted;
    public event Action? OnMovementEnded;

    private bool IsOnTour { get; set; }

    protected override void Start() => duration = durationMultiplier;

    /// <summary>Sets out from where it is; a tour that it is on ends there.</summary>
    public void StartMovement()
    {
        startPosition = transformToMove.Position;
        WanderingRoad.Generate(ref _road, ref _spare, transformToMove.PositionXY, WANDERS, xPosRange, yPosRange);
        _reached = 0;
        _endTime = float.NegativeInfinity;
        IsOnTour = true;
        OnMovementStarted?.Invoke();
        GoOn();
    }

    /// <summary>It stays where it is.</summary>
    public void StopMovement()
    {
        IsOnTour = false;
        _easing = 0;
    }

    /// <summary>It dashes off on a new tour, and calms down in so many seconds.</summary>
    public void SpeedUpMovement(float slowDownDelay)
    {
        StopMovement();
        duration = onTapDurationMultiplier;
        StartMovement();
        _easing = (durationMultiplier - duration) / slowDownDelay;
    }

    public void SlowDownMovement()
    {
        duration = durationMultiplier;
        _easing = 0;
    }

    protected override void Update(float seconds)
    {
        if (_easing != 0) CalmDown(seconds);
        if (IsOnTour) GoOn();
    }

    private void CalmDown(float seconds)
    {
        duration += _easing * seconds;
        if (!(duration < durationMultiplier)) SlowDownMovement();
    }

    private void GoOn()
    {
        while (Time.Now > _endTime)
        {
            if (_reached == _road.Count)
            {
                ComeHome();
                return;
            }
            HeadFor(_road[_reached++]);
        }
        float left = (_endTime - Time.Now) / (_length * duration);
        transformToMove.Position = Maths.Lerp(_from, _to, 1 - left);
    }

    private void HeadFor(Vector2 point)
    {
        _from = transformToMove.Position;
        _to = point.WithZ(_from.Z);
        _length = Vector3.Distance(_from, _to) + SPECK;
        _endTime = Time.Now + _length * duration;
        if (useFlipping) transformToMove.GetComponentBelow<SpriteRenderer>()?.FlipX = _from.X < _to.X ? flipX : !flipX;
    }

    private void ComeHome()
    {
        IsOnTour = false; // first: who hears of it may send it off again
        transformToMove.Position = startPosition;
        OnMovementEnded?.Invoke();
    }
}
