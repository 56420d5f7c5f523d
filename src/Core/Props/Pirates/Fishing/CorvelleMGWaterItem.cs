namespace Framework.Custom;

/// <summary>
/// A fish or a piece of rubbish in the fishing game. It swims through the water, rests out of sight beyond either end, and swims back. When
/// the hook touches it, it hangs on the hook until the game puts it back into the water.
/// </summary>
public class CorvelleMGWaterItem : Behaviour
{
    // Distances in units.
    private const float REST_DISTANCE = 4; // from an end of the water to the point where a fish rests out of sight
    private const float HALF_DEPTH = 0.9f; // from the middle of the water to the surface, and to the ground
    private const float BOB_HEIGHT = 0.1f; // how far a fish that swims straight on bobs up and down

    // From the ends of the water to the points where a fish starts after the game has put it back.
    private const float START_BEYOND_LEFT_END = 2.9f;
    private const float START_BEYOND_RIGHT_END = 1.5f;

    private const float MAX_EXTRA_REST_SECONDS = 7;

    public int scoreValue = 1; // points; rubbish has less than 1
    public bool doTurnArounds; // if not, it swims straight on until it is out of sight, and bobs up and down
    public bool doZigZag; // from the surface down to the ground and up again
    public Vector2 turnAroundDelayRange = new(5, 10); // seconds between two turns, from … to
    public float speed = 1; // units a second
    public float direction = 1; // 1 to the right, -1 to the left
    public int fishIdentifier; // the index of its kind on the list of fish that count twice
    public float coolDownTime = 5; // the least seconds for which it rests out of sight

    private Rigidbody2D _body = null!;
    private HingeJoint2D _mouth = null!; // holds it to the hook
    private CircleCollider2D _collider = null!;
    private CorvelleMGHookManager _hookManager = null!;
    private BoxCollider2D _water = null!;
    private Vector2 _waterEnds; // the x of the water's left and right end, in the world
    private float _swimY; // the local y at which it began to swim
    private float _verticalDirection; // 1 up, -1 down, 0 neither
    private float _restSecondsLeft;
    private float _secondsToTurn; // infinite if it doesn't turn around
    private bool _isSwimming; // false while it is caught

    public bool IsRubbish => scoreValue < 1;

    protected override void WhenCreated()
    {
        _body = this.GetRequiredComponent<Rigidbody2D>();
        _mouth = this.GetRequiredComponent<HingeJoint2D>();
        _collider = this.GetRequiredComponent<CircleCollider2D>();
        _hookManager = GetComponentAbove<CorvelleMGHookManager>(includeInactive: true)!;
        _water = _hookManager.GetRequiredComponent<BoxCollider2D>();
    }

    protected override void Start()
    {
        Bounds water = _water.Bounds;
        _waterEnds = new Vector2(water.Min.X, water.Max.X);
        StartSwimming();
    }

    protected override void Update(float seconds)
    {
        if (!_isSwimming) return;
        if (_restSecondsLeft > 0)
        {
            _restSecondsLeft -= seconds;
            if (_restSecondsLeft <= 0) SwimBack();
            return;
        }

        _secondsToTurn -= seconds;
        if (_secondsToTurn <= 0) TurnAround();
        Swim(seconds);
        bool isOutOfSight = direction > 0 ? Transform.X > _waterEnds.Y + REST_DISTANCE : Transform.X < _waterEnds.X - REST_DISTANCE;
        if (isOutOfSight) Rest();
    }

    // Besides the hook, it touches only others like itself, and areas that push things about.
    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (!_isSwimming || _hookManager.HasCatch) return;
        bool isHook = other.GetComponent<CorvelleMGWaterItem>() is null && other.GetComponent<Effector2D>() is null;
        if (!isHook) return;
        _isSwimming = false;
        _collider.IsEnabled = false;
        _body.BodyType = BodyType2D.Dynamic;
        _mouth.IsEnabled = true;
        _hookManager.CaughtSomething(Transform);
    }

    /// <summary>Takes it off the hook, and holds it still.</summary>
    public void Caught()
    {
        _mouth.IsEnabled = false;
        _body.BodyType = BodyType2D.Kinematic;
        _body.Velocity = Vector2.Zero;
    }

    /// <summary>Puts it back into the water from wherever it is. It swims in from a random side.</summary>
    public void ResetFish()
    {
        _body.IsSimulated = true;
        _body.AngularVelocity = 0;
        _collider.IsEnabled = true;
        EasyResetFish();
    }

    /// <summary>Does what <see cref="ResetFish"/> does, but leaves its physics switched off if they are.</summary>
    public void EasyResetFish()
    {
        Transform.KillTweens(); // it may be on its way into the basket
        Caught();
        Transform.SetParent(_hookManager.Transform);
        Transform.LocalAngle = 0;
        Transform.LocalScale = Vector3.One;
        bool startsAtLeft = Chance.Value < 0.5f;
        direction = startsAtLeft ? 1 : -1;
        float x = startsAtLeft ? _waterEnds.X - START_BEYOND_LEFT_END : _waterEnds.Y + START_BEYOND_RIGHT_END;
        float y = _hookManager.Transform.Y + Chance.Range(-HALF_DEPTH, HALF_DEPTH);
        Transform.Position = new Vector3(x, y, 0);
        StartSwimming();
    }

    private void StartSwimming()
    {
        _swimY = Transform.LocalY;
        Transform.LocalScale = new Vector3(direction, 1, 1);
        _isSwimming = true;
        _restSecondsLeft = 0;
        StartMovingUp();
        PlanNextTurn();
    }

    private void Swim(float seconds)
    {
        float y = Transform.LocalY;
        bool isAtSurfaceOrGround = MathF.Abs(y) > HALF_DEPTH;
        if (doZigZag && isAtSurfaceOrGround) _verticalDirection = y < 0 ? 1 : -1;
        bool hasBobbedFarEnough = MathF.Abs(y - _swimY) > BOB_HEIGHT;
        if (!doTurnArounds && hasBobbedFarEnough) _verticalDirection = y < _swimY ? 1 : -1;
        Transform.LocalXY += new Vector2(direction, _verticalDirection) * (speed * seconds);
    }

    private void TurnAround()
    {
        direction = -direction;
        Transform.LocalScale = new Vector3(-Transform.LocalScale.X, 1, 1);
        PlanNextTurn();
    }

    private void Rest()
    {
        TurnAround();
        _restSecondsLeft = coolDownTime + Chance.Range(0, MAX_EXTRA_REST_SECONDS);
    }

    // After a rest, each of them turns around once, even one that otherwise swims straight on. That takes twice the usual time.
    private void SwimBack()
    {
        StartMovingUp();
        _secondsToTurn = 2 * DrawSecondsToTurn();
    }

    /// <summary>Lets it move up first if it moves up and down at all.</summary>
    private void StartMovingUp() => _verticalDirection = doZigZag || !doTurnArounds ? 1 : 0;

    private void PlanNextTurn()
    {
        float seconds = DrawSecondsToTurn();
        _secondsToTurn = doTurnArounds ? seconds : float.PositiveInfinity;
    }

    private float DrawSecondsToTurn() => Chance.Range(turnAroundDelayRange.X, turnAroundDelayRange.Y);
}
