namespace Framework.Custom;

/// <summary>A fish, or a piece of rubbish, that drifts through the water until the hook catches it. Then it hangs there.</summary>
public class CorvelleMGWaterItem : Behaviour
{
    private const float LEAVES_BY = 4; // units that it swims on past either end of the water
    // Beyond the end where it is put back.
    private const float BACK_ON_THE_LEFT = 2.9f;
    private const float BACK_ON_THE_RIGHT = 1.5f;
    // Units to either side of the middle, and of where it swims.
    private const float DEPTH = 0.9f;
    private const float BOBS_BY = 0.1f;
    private const float LONGEST_EXTRA_REST = 7; // seconds

    public int scoreValue = 1; // below 1, it is rubbish
    public bool doTurnArounds;
    public bool doZigZag; // from the surface down to the ground and up again
    public Vector2 turnAroundDelayRange = new(5, 10); // seconds
    public float speed = 1;
    public float direction = 1; // 1 to the right, -1 to the left
    public int fishIdentifier; // its place on the list of what is to be caught
    public float coolDownTime = 5; // seconds out of sight, at least

    private Rigidbody2D _body = null!;
    private HingeJoint2D _hinge = null!;
    private CircleCollider2D _collider = null!;
    private CorvelleMGHookManager _hookManager = null!;
    private BoxCollider2D _water = null!;
    private Vector2 xLimits; // of the water, in the world
    private float yPosOnStart;
    private float _climbing;
    // Seconds; it does neither at infinity.
    private float _restsFor;
    private float _turnsIn;
    private bool _isSwimming;

    public bool IsRubbish => scoreValue < 1;

    protected override void WhenCreated()
    {
        _body = this.GetRequiredComponent<Rigidbody2D>();
        _hinge = this.GetRequiredComponent<HingeJoint2D>();
        _collider = this.GetRequiredComponent<CircleCollider2D>();
        _hookManager = GetComponentAbove<CorvelleMGHookManager>(includeInactive: true)!;
        _water = _hookManager.GetRequiredComponent<BoxCollider2D>();
    }

    protected override void Start()
    {
        Bounds water = _water.Bounds;
        xLimits = new Vector2(water.Min.X, water.Max.X);
        StartSwimming();
    }

    protected override void Update(float seconds)
    {
        if (!_isSwimming) return;
        if (_restsFor > 0)
        {
            _restsFor -= seconds;
            if (_restsFor <= 0) SwimBack();
            return;
        }
        if ((_turnsIn -= seconds) <= 0) TurnAround();
        Swim(seconds);
        if (direction > 0 ? Transform.X > xLimits.Y + LEAVES_BY : Transform.X < xLimits.X - LEAVES_BY) Rest();
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (!_isSwimming || _hookManager.HasCatch) return;
        if (other.GetComponent<CorvelleMGWaterItem>() is not null || other.GetComponent<Effector2D>() is not null) return;
        _isSwimming = false;
        _collider.IsEnabled = false;
        _body.BodyType = BodyType2D.Dynamic;
        _hinge.IsEnabled = true;
        _hookManager.CaughtSomething(Transform);
    }

    /// <summary>Takes it off the hook, and holds it still.</summary>
    public void Caught()
    {
        _hinge.IsEnabled = false;
        _body.BodyType = BodyType2D.Kinematic;
        _body.Velocity = Vector2.Zero;
    }

    /// <summary>Puts it back into the water, from wherever it is, to swim in from one side.</summary>
    public void ResetFish()
    {
        _body.IsSimulated = true;
        _body.AngularVelocity = 0;
        _collider.IsEnabled = true;
        EasyResetFish();
    }

    /// <summary>The same for one that was not taken out of the physics.</summary>
    public void EasyResetFish()
    {
        Transform.KillTweens(); // or it would fly on to the basket
        Caught();
        Transform.SetParent(_hookManager.Transform);
        Transform.LocalAngle = 0;
        Transform.LocalScale = Vector3.One;
        bool comesFromTheLeft = Chance.Value < 0.5f;
        direction = comesFromTheLeft ? 1 : -1;
        Transform.Position = new Vector3(
            comesFromTheLeft ? xLimits.X - BACK_ON_THE_LEFT : xLimits.Y + BACK_ON_THE_RIGHT,
            _hookManager.Transform.Y + Chance.Range(-DEPTH, DEPTH), 0);
        StartSwimming();
    }

    private void StartSwimming()
    {
        yPosOnStart = Transform.LocalY;
        Transform.LocalScale = new Vector3(direction, 1, 1);
        _isSwimming = true;
        _restsFor = 0;
        _climbing = doZigZag || !doTurnArounds ? 1 : 0;
        PlanTurn(doTurnArounds ? 1 : float.PositiveInfinity);
    }

    private void Swim(float seconds)
    {
        float y = Transform.LocalY;
        if (doZigZag && MathF.Abs(y) > DEPTH) _climbing = y < 0 ? 1 : -1;
        if (!doTurnArounds && MathF.Abs(y - yPosOnStart) > BOBS_BY) _climbing = y < yPosOnStart ? 1 : -1;
        Transform.LocalXY += new Vector2(direction, _climbing) * (speed * seconds);
    }

    private void TurnAround()
    {
        direction = -direction;
        Transform.LocalScale = new Vector3(-Transform.LocalScale.X, 1, 1);
        PlanTurn(doTurnArounds ? 1 : float.PositiveInfinity);
    }

    private void Rest()
    {
        TurnAround();
        _restsFor = coolDownTime + Chance.Range(0, LONGEST_EXTRA_REST);
    }

    // Each turns around in the water once after that, also one that otherwise swims straight on.
    private void SwimBack()
    {
        _climbing = doZigZag || !doTurnArounds ? 1 : 0;
        PlanTurn(2);
    }

    private void PlanTurn(float times) => _turnsIn = times * Chance.Range(turnAroundDelayRange.X, turnAroundDelayRange.Y);
}
