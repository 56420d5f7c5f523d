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
    public float valueCarToMoveOnX = 0.2f; // units that the car moves in one step
    public float valueToRotateCarOnTurn = 5; // degrees that the car tilts in a step
    public float durationToMoveOnX = 1.5f; // seconds of a step
    public float durationToRotateOnTurn = 0.5f; // seconds in which the car tilts, and then again in which it comes upright
    public Vector2 carLimits; // the road's edges in units: the car's x stays between X and Y

    private SpriteRenderer? _renderer;
    private int _blinkStepsLeft;

    protected override void Start()
    {
        _renderer = GetComponentBelow<SpriteRenderer>();
        WhenTapped(turnLeftClickable, () => Steer(-1));
        WhileHeld(turnLeftClickable, _ => Steer(-1));
        WhenTapped(turnRightClickable, () => Steer(1));
        WhileHeld(turnRightClickable, _ => Steer(1));
        ResetCar();
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        bool isCar = other.GetComponent<CarBot>() is not null;
        if (!isCar || !controllerOwner.isOn) return;

        controllerOwner.CountCrash();
        bool wasLastCrash = !controllerOwner.isOn;
        if (wasLastCrash) return; // the screen is dark now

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
        ResetCar();
    }

    /// <summary>
    /// Moves the car one step to the side, and tilts it meanwhile. The step replaces the one under way, so a button that is held, and calls
    /// this in each frame, makes the car glide on.
    /// </summary>
    /// <param name="direction">-1 for left, 1 for right.</param>
    private void Steer(int direction)
    {
        if (!controllerOwner.isOn) return;
        float x = Transform.LocalX + direction * valueCarToMoveOnX;
        bool isOnRoad = x > carLimits.X && x < carLimits.Y;
        Transform.KillTweens();
        if (isOnRoad) Transform.TweenLocalX(x, durationToMoveOnX);
        Transform.TweenLocalRotation(-direction * valueToRotateCarOnTurn, durationToRotateOnTurn)
            .Then(Transform.TweenLocalRotation(0, durationToRotateOnTurn));
    }

    /// <summary>Lets the car stand upright and fully visible, as at the beginning of a game.</summary>
    private void ResetCar()
    {
        CancelCalls(nameof(Blink));
        Transform.KillTweens();
        Transform.LocalAngle = 0;
        _renderer?.IsEnabled = true;
    }
}
