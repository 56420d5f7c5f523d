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

    // From the ends of the water to the points where an item starts after the game has put it back.
    private const float START_BEYOND_LEFT_END = 2.9f;
    private const float START_BEYOND_RIGHT_END = 1.5f;

    private const float MAX_EXTRA_REST_SECONDS = 7;

    public int scoreValue = 1; // points; rubbish has less than 1
    public bool doTurnArounds; // turns now and then; otherwise, the item swims straight on until it is out of sight, and bobs up and down
    public bool doZigZag; // swims from the surface down to the ground and up again; only with doTurnArounds, or it bobs instead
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
    private float _verticalDirection; // 1 up, -1 down, 0 neither
    private float _restSecondsLeft; // 0 while the item doesn't rest
    private float _secondsToTurn; // infinite if the item doesn't turn around
    private bool _isSwimming; // false from when the item is caught until it is back in the water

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
        if (IsOutOfSight()) Rest();
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (!_isSwimming || _hookManager.HasCatch || !_hookManager.IsHook(other)) return;
        _isSwimming = false;
        _collider.IsEnabled = false;
        _body.BodyType = BodyType2D.Dynamic;
        _mouth.IsEnabled = true;
        _hookManager.CaughtSomething(Transform);
    }

    /// <summary>Takes the item off the hook, at the end of a catch, and holds it still.</summary>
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

    /// <summary>Does what <see cref="ResetFish"/> does, but doesn't switch the item's physics on again.</summary>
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

    /// <summary>Whether the item has swum far enough beyond the end of the water to which it swims.</summary>
    private bool IsOutOfSight() =>
        direction > 0 ? Transform.X > _waterRight + REST_DISTANCE : Transform.X < _waterLeft - REST_DISTANCE;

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

    /// <summary>
    /// Ends a rest. Even an item that swims straight on turns around if it is still on its way after twice a time from
    /// <see cref="turnAroundDelayRange"/>. So these times have to be long enough for the way.
    /// </summary>
    private void SwimBack()
    {
        StartMovingUp();
        _secondsToTurn = 2 * DrawSecondsToTurn();
    }

    /// <summary>Lets the item begin with a movement up, if it moves up and down at all.</summary>
    private void StartMovingUp() => _verticalDirection = doZigZag || !doTurnArounds ? 1 : 0;

    private void PlanNextTurn()
    {
        float seconds = DrawSecondsToTurn();
        _secondsToTurn = doTurnArounds ? seconds : float.PositiveInfinity;
    }

    private float DrawSecondsToTurn() => Chance.Range(turnAroundDelayRange.X, turnAroundDelayRange.Y);
}
