namespace Framework.Extensions;

/// <summary>
/// A stick of chalk on the ledge of a blackboard, or the sponge. When it is tapped, it hops, and the board draws with it from then on. A
/// finger that drags it onto the board draws at once.
/// </summary>
[Saved]
public sealed class BlackboardChalk : Prop
{
    private const float HALF_HOP_SECONDS = 0.15f; // for the way up, and again for the way down
    private const float RISE_PER_FRAME = 0.08f; // units, at most
    private const float WOBBLE = 30; // degrees in a frame, at most
    private const float WOBBLE_SPEED = 2.5f; // radians a second

    public Blackboard board = null!;
    public Blackboard.Chalk chalk = new();
    public Vector3 rotation; // in degrees, while it lies on the ledge

    private Clickable _clickable = null!;
    private float _lyingY; // in the world
    private Vector2 _lastFingerPosition; // in the world, while a finger presses the chalk
    private Routine? _hop;

    public SpriteRenderer Sprite => field ??= GetComponentBelow<SpriteRenderer>()!;

    protected override void Start()
    {
        chalk.obj = this;
        chalk.ReturnToLedge();
        Transform.LocalEulerAngles = rotation;
        _lyingY = Transform.Y;
        _clickable = GetRequiredComponent<Clickable>();
        WhenReleased(_clickable, _ => Choose());
        WhenPressed(_clickable, finger => _lastFingerPosition = finger);
        WhileHeld(_clickable, DrawIfOverBoard);
    }

    /// <summary>Ends the hop at once, because the board needs the chalk.</summary>
    internal void StopHopping()
    {
        StopRoutine(_hop);
        Transform.LocalEulerAngles = rotation;
    }

    private void Choose()
    {
        StopHopping();
        board.ChangeTo(chalk);
        if (!board.IsDrawing) _hop = StartRoutine(IE_Hop());
    }

    /// <summary>
    /// Hands a finger that has dragged the chalk onto the board over to the board, which starts a line at its edge. The finger lets go of
    /// the chalk then, and so chooses it as a tap does.
    /// </summary>
    private void DrawIfOverBoard(Vector2 finger)
    {
        bool isOverBoard = board.GetPositionWithinLimits(finger) == finger;
        if (isOverBoard)
        {
            Vector2 edge = board.GetPositionWithinLimits(_lastFingerPosition);
            ManagerRunner.Find<InputManager>()?.SwitchInput(_clickable, board, edge.WithZ(0));
        }
        _lastFingerPosition = finger;
    }

    private IEnumerator IE_Hop()
    {
        float wobblePhase = 0; // radians
        foreach (bool isRising in new bool[] { true, false })
        {
            float end = Time.Now + HALF_HOP_SECONDS;
            while (Time.Now < end)
            {
                Transform.LocalAngle += MathF.Sin(wobblePhase) * WOBBLE;
                wobblePhase += Time.Delta * WOBBLE_SPEED;
                float targetY = isRising ? Transform.Y + RISE_PER_FRAME : _lyingY;
                float progress = 1 - (end - Time.Now) / HALF_HOP_SECONDS;
                Transform.Y = Maths.Lerp(Transform.Y, targetY, progress);
                yield return Wait.NextFrame;
            }
        }
        Transform.Y = _lyingY;
        Transform.LocalEulerAngles = rotation;
    }
}
