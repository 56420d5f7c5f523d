namespace Framework.Custom;

/// <summary>The player's car: two buttons steer it, and it blinks when it has hit another.</summary>
[Saved]
public class CarController : Prop
{
    private const int BLINKS = 4;
    private const float BLINK = 0.1f; // seconds

    public ArcadeCarGame controllerOwner = null!;
    public Clickable turnLeftClickable = null!;
    public Clickable turnRightClickable = null!;
    public float valueCarToMoveOnX = 0.2f;
    public float valueToRotateCarOnTurn = 5; // degrees
    public float durationToMoveOnX = 1.5f; // seconds
    public float durationToRotateOnTurn = 0.5f; // seconds
    public Vector2 carLimits; // how far left and how far right it may go

    private SpriteRenderer? _carSpriteRenderer;
    private int _numberOfFadings;

    protected override void Start()
    {
        _carSpriteRenderer = GetComponentBelow<SpriteRenderer>();
        WhenTapped(turnLeftClickable, () => Steer(-1));
        WhenHeld(turnLeftClickable, _ => Steer(-1));
        WhenTapped(turnRightClickable, () => Steer(1));
        WhenHeld(turnRightClickable, _ => Steer(1));
        Straighten();
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (!controllerOwner.isOn || other.GetComponent<CarBot>() is null) return;
        controllerOwner.CrashesNumber++;
        if (!controllerOwner.isOn) return; // the screen is dark, and the next game begins with a whole car
        _numberOfFadings = BLINKS;
        CancelCalls(nameof(Blink));
        CallRepeatedly(nameof(Blink), BLINK, BLINK);
    }

    /// <summary>One step, dark or light.</summary>
    public void Blink()
    {
        _numberOfFadings--;
        bool isOver = _numberOfFadings <= 0;
        _carSpriteRenderer?.IsEnabled = isOver || _numberOfFadings % 2 == 1;
        if (isOver) CancelCalls(nameof(Blink));
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Straighten();
    }

    private void Steer(int direction)
    {
        if (!controllerOwner.isOn) return;
        float x = Transform.LocalX + direction * valueCarToMoveOnX;
        Transform.KillTweens();
        if (x > carLimits.X && x < carLimits.Y) Transform.TweenLocalX(x, durationToMoveOnX);
        Transform.TweenLocalRotation(-direction * valueToRotateCarOnTurn, durationToRotateOnTurn)
            .Then(Transform.TweenLocalRotation(0, durationToRotateOnTurn));
    }

    private void Straighten()
    {
        CancelCalls(nameof(Blink));
        Transform.KillTweens();
        Transform.LocalAngle = 0;
        _carSpriteRenderer?.IsEnabled = true;
    }
}
