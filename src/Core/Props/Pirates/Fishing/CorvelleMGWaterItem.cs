namespace Framework.Custom;

/// <summary>
/// A fish or a piece of rubbish in the fishing game, called an item here. It swims through the water, rests out of sight beyond either end,
/// and swims back. When the hook touches the item, the item hangs on the hook until the game puts it back into the water.
/// </summary>
public class CorvelleMGWaterItem : Behaviour
{
    // Distances in units.
    private const float REST_DISTANCE = 4; // from an end of the water to the point where an item rests out of sight
    private const float HALF_DEPTH = 0.9f; // from the middle of the water to the surface, and to the ground
    private const float BOB_HEIGHT = 0.1f; // how far an item that swims straight on bobs up and down

    // From the ends of the water to the points where an item starts after the game has put it back. Nothing depends on their difference.
    private const float START_BEYOND_LEFT_END = 2.9f;
    private const float START_BEYOND_RIGHT_END = 1.5f;

    private const float MAX_EXTRA_REST_SECONDS = 7;
    private const float FIRST_TURN_FACTOR = 2; // after a rest, an item swims so many times as long as usual before it turns around

    public int scoreValue = 1; // points; rubbish has less than 1
    public bool doTurnArounds; // turns now and then; otherwise, the item bobs up and down, and turns only once after each rest
    public bool doZigZag; // swims from the surface down to the ground and up again
    public Vector2 turnAroundDelayRange = new(5, 10); // the least and the most seconds between two turns
    public float speed = 1; // units a second
    public float direction = 1; // 1 to the right, -1 to the left
    public int fishIdentifier; // the index of its kind on the list of fish that count twice
    public float coolDownTime = 5; // the least seconds for which the item rests out of sight

    private Rigidbody2D _body = null!;
    private HingeJoint2D _mouth = null!; // holds the item to the hook
    private CircleCollider2D _collider = null!;
    private CorvelleMGHookManager _hookManager = null!;
    private BoxCollider2D _water = null!;
    private float _waterLeft; // in the world
    private float _waterRight; // in the world
    private float _swimY; // the local y at which the item began to swim
    private float _verticalDirection; // 1 up, -1 down, 0 for an item that swims level
    private float _restSecondsLeft;
    private float _secondsToTurn; // infinite if no turn is planned
    private State _state;

    private enum State { Swimming, Resting, Caught }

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
        _waterLeft = water.Min.X;
        _waterRight = water.Max.X;
        StartSwimming();
    }

    protected override void Update(float seconds)
    {
        if (_state == State.Swimming) Swim(seconds);
        else if (_state == State.Resting) Rest(seconds);
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (_state == State.Caught || _hookManager.HasCatch || !_hookManager.IsHook(other)) return;
        _state = State.Caught;
        _collider.IsEnabled = false;
        _body.BodyType = BodyType2D.Dynamic;
        _mouth.IsEnabled = true;
        _hookManager.CaughtSomething(Transform);
    }

    /// <summary>Takes the item off the hook, and holds it still until <see cref="ResetFish"/> puts it back into the water.</summary>
    public void Caught()
    {
        _mouth.IsEnabled = false;
        _body.BodyType = BodyType2D.Kinematic;
        _body.Velocity = Vector2.Zero;
    }

    /// <summary>Puts the item back into the water from wherever it is. It swims in from a random side.</summary>
    public void ResetFish()
    {
        _body.IsSimulated = true;
        _body.AngularVelocity = 0;
        _collider.IsEnabled = true;
        EasyResetFish();
    }

    /// <summary>Does what <see cref="ResetFish"/> does, but doesn't switch the item's physics on. Only ResetFish calls this.</summary>
    public void EasyResetFish()
    {
        Transform.KillTweens(); // the item may be falling into the basket
        Caught();
        Transform.SetParent(_hookManager.Transform);
        Transform.LocalAngle = 0;
        Transform.LocalScale = Vector3.One;
        bool startsAtLeft = Chance.Value < 0.5f;
        direction = startsAtLeft ? 1 : -1;
        float x = startsAtLeft ? _waterLeft - START_BEYOND_LEFT_END : _waterRight + START_BEYOND_RIGHT_END;
        float y = _hookManager.Transform.Y + Chance.Range(-HALF_DEPTH, HALF_DEPTH);
        Transform.Position = new Vector3(x, y, 0);
        StartSwimming();
    }

    private void StartSwimming()
    {
        _swimY = Transform.LocalY;
        Transform.LocalScale = new Vector3(direction, 1, 1);
        BeginToSwim();
        PlanNextTurn();
    }

    private void BeginToSwim()
    {
        _state = State.Swimming;
        bool swimsLevel = doTurnArounds && !doZigZag;
        _verticalDirection = swimsLevel ? 0 : 1;
    }

    private void Swim(float seconds)
    {
        _secondsToTurn -= seconds;
        if (_secondsToTurn <= 0) TurnAround();
        if (doZigZag) TurnBackBeyond(HALF_DEPTH, from: 0);
        if (!doTurnArounds) TurnBackBeyond(BOB_HEIGHT, from: _swimY);
        Transform.LocalXY += new Vector2(direction, _verticalDirection) * (speed * seconds);
        if (IsOutOfSight()) StartResting();
    }

    /// <summary>Lets the item swim back up or down if it is farther than a distance above or below a height.</summary>
    private void TurnBackBeyond(float distance, float from)
    {
        float y = Transform.LocalY;
        bool isTooFar = MathF.Abs(y - from) > distance;
        if (isTooFar) _verticalDirection = y < from ? 1 : -1;
    }

    /// <summary>Whether the item has swum far enough beyond the end of the water to which it swims.</summary>
    private bool IsOutOfSight() =>
        direction > 0 ? Transform.X > _waterRight + REST_DISTANCE : Transform.X < _waterLeft - REST_DISTANCE;

    private void TurnAround()
    {
        direction = -direction;
        Transform.LocalScale = new Vector3(-Transform.LocalScale.X, 1, 1);
        PlanNextTurn();
    }

    private void PlanNextTurn()
    {
        float seconds = DrawSecondsToTurn();
        _secondsToTurn = doTurnArounds ? seconds : float.PositiveInfinity;
    }

    private float DrawSecondsToTurn() => Chance.Range(turnAroundDelayRange.X, turnAroundDelayRange.Y);

    private void StartResting()
    {
        TurnAround();
        _state = State.Resting;
        _restSecondsLeft = coolDownTime + Chance.Range(0, MAX_EXTRA_REST_SECONDS);
    }

    private void Rest(float seconds)
    {
        _restSecondsLeft -= seconds;
        if (_restSecondsLeft > 0) return;
        BeginToSwim();

        // Every item turns around once after a rest, even if it never does so otherwise.
        _secondsToTurn = FIRST_TURN_FACTOR * DrawSecondsToTurn();
    }
}
