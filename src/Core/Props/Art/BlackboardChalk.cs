namespace Framework.Extensions;

/// <summary>
/// A stick of chalk, or the sponge. A tap makes the board draw with it, and it hops; a finger that drags it onto the board draws.
/// </summary>
[Saved]
public sealed class BlackboardChalk : Prop
{
    private const float HALF_HOP = 0.15f; // seconds
    private const float HEIGHT = 0.08f; // units it rises in a frame at most
    // Degrees; radians a second.
    private const float WOBBLE = 30;
    private const float WOBBLE_SPEED = 2.5f;

    public Blackboard board = null!;
    public Blackboard.Chalk chalk = new();
    public Vector3 rotation; // in degrees, as it lies

    private Clickable clickable = null!;
    private float initialWorldYPos;
    private Vector2 _finger; // where it was last, while it presses this
    private Routine? _hop;

    public SpriteRenderer Sprite => field ??= GetComponentBelow<SpriteRenderer>()!;

    protected override void Start()
    {
        chalk.obj = this;
        chalk.ComeToRest();
        Transform.LocalEulerAngles = rotation;
        initialWorldYPos = Transform.Y;
        clickable = GetRequiredComponent<Clickable>();
        clickable.onPointerUp += HandleClick;
        WhenGone(() => clickable.onPointerUp -= HandleClick);
        WhenPressed(clickable, finger => _finger = finger);
        WhenHeld(clickable, DrawFromTheEdge);
    }

    /// <summary>It is needed at once, or is put away.</summary>
    internal void StopHopping()
    {
        StopRoutine(_hop);
        Transform.LocalEulerAngles = rotation;
    }

    private void HandleClick(UpInputData release)
    {
        StopHopping();
        board.ChangeTo(chalk);
        if (!board.IsDrawing) _hop = StartRoutine(Animate());
    }

    // Let go of for the board, it is chosen as by a tap.
    private void DrawFromTheEdge(Vector2 finger)
    {
        if (board.GetPositionWithinLimits(finger) == finger)
            ManagerRunner.Find<InputManager>()?.SwitchInput(clickable, board, board.GetPositionWithinLimits(_finger).WithZ(0));
        _finger = finger;
    }

    private IEnumerator Animate()
    {
        Transform stick = board.currentChalk.obj!.Transform;
        float step = 0;
        foreach (bool rises in new bool[] { true, false })
        {
            for (float end = Time.Now + HALF_HOP; Time.Now < end;)
            {
                stick.LocalAngle += MathF.Sin(step) * WOBBLE;
                step += Time.Delta * WOBBLE_SPEED;
                float to = rises ? stick.Y + HEIGHT : initialWorldYPos;
                stick.Y = Maths.Lerp(stick.Y, to, 1 - (end - Time.Now) / HALF_HOP);
                yield return Wait.NextFrame;
            }
        }
        stick.Y = initialWorldYPos;
        stick.LocalEulerAngles = rotation;
    }
}
