namespace Framework.Custom;

/// <summary>
/// The player's car in the racing game of <see cref="ArcadeCarGame"/>. Two buttons steer it to the left and right. It blinks when it has
/// hit another car.
/// </summary>
[Saved]
public class CarController : Prop
{
    private const int BLINK_STEPS = 4; // the car is hidden in every second step
    private const float BLINK_STEP_SECONDS = 0.1f;

    public ArcadeCarGame controllerOwner = null!;
    public Clickable turnLeftClickable = null!;
    public Clickable turnRightClickable = null!;
    public float valueCarToMoveOnX = 0.2f; // units that the car moves at a touch
    public float valueToRotateCarOnTurn = 5; // degrees
    public float durationToMoveOnX = 1.5f; // seconds
    public float durationToRotateOnTurn = 0.5f; // seconds
    public Vector2 carLimits; // the road's edges: the least and the greatest x that the car may reach, in units

    private SpriteRenderer? _renderer;
    private int _blinkStepsLeft;

    protected override void Start()
    {
        _renderer = GetComponentBelow<SpriteRenderer>();
        WhenTapped(turnLeftClickable, () => Steer(-1));
        WhileHeld(turnLeftClickable, _ => Steer(-1));
        WhenTapped(turnRightClickable, () => Steer(1));
        WhileHeld(turnRightClickable, _ => Steer(1));
        StopMoving();
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        bool isCar = other.GetComponent<CarBot>() is not null;
        if (!isCar || !controllerOwner.isOn) return;

        controllerOwner.CrashesNumber++;
        if (!controllerOwner.isOn) return; // this was the last crash: the screen is dark now, and nobody would see the car blink
        _blinkStepsLeft = BLINK_STEPS;
        CancelCalls(nameof(Blink));
        CallRepeatedly(nameof(Blink), BLINK_STEP_SECONDS, BLINK_STEP_SECONDS);
    }

    /// <summary>Takes one step of the blinking: shows or hides the car.</summary>
    public void Blink()
    {
        _blinkStepsLeft--;
        bool isOver = _blinkStepsLeft <= 0;
        _renderer?.IsEnabled = isOver || _blinkStepsLeft % 2 == 1;
        if (isOver) CancelCalls(nameof(Blink));
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        StopMoving();
    }

    /// <param name="direction">-1 for left, 1 for right.</param>
    private void Steer(int direction)
    {
        if (!controllerOwner.isOn) return;
        float x = Transform.LocalX + direction * valueCarToMoveOnX;
        Transform.KillTweens();
        if (x > carLimits.X && x < carLimits.Y) Transform.TweenLocalX(x, durationToMoveOnX);
        Transform.TweenLocalRotation(-direction * valueToRotateCarOnTurn, durationToRotateOnTurn)
            .Then(Transform.TweenLocalRotation(0, durationToRotateOnTurn));
    }

    /// <summary>Lets the car stand upright and fully visible, as at the beginning of a game.</summary>
    private void StopMoving()
    {
        CancelCalls(nameof(Blink));
        Transform.KillTweens();
        Transform.LocalAngle = 0;
        _renderer?.IsEnabled = true;
    }
}
