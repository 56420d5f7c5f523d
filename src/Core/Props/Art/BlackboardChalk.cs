namespace Framework.Extensions;

/// <summary>
/// A stick of chalk on the ledge of a blackboard, or the sponge. When it is tapped, it hops, and the board draws with it from then on. A
/// finger that drags it onto the board draws at once.
/// </summary>
[Saved]
public sealed class BlackboardChalk : Prop
{
    // The hop: the chalk rises faster and faster, and then comes back down. Meanwhile it turns faster and faster. It moves by a step in
    // each frame, of which there are 30 a second.
    private const float HALF_HOP_SECONDS = 0.15f; // for the way up, and again for the way down
    private const float MAX_RISE = 0.08f; // units a frame, at the end of the way up
    private const float TURN = 30; // degrees a frame, times a sine that grows from 0 at the start to 0.7 at the end of the hop
    private const float TURN_SINE_SPEED = 2.5f; // radians a second

    public Blackboard board = null!;
    public Blackboard.Chalk chalk = new(); // how the board draws with this stick: its colour and the width of its line
    public Vector3 rotation; // in degrees, while the chalk lies on the ledge

    private Clickable _clickable = null!;
    private float _lyingY; // in the world
    private Vector2 _lastFingerPosition; // in the world, while a finger presses the chalk
    private int? _sortingOrderAtRest; // null unless the chalk was moved to the front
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

    /// <summary>Draws the chalk in front of the others, until <see cref="MoveBehind"/> is called.</summary>
    internal void MoveToFront(int sortingOrder)
    {
        _sortingOrderAtRest ??= Sprite.SortingOrder;
        Sprite.SortingOrder = sortingOrder;
    }

    internal void MoveBehind()
    {
        if (_sortingOrderAtRest is { } sortingOrder) Sprite.SortingOrder = sortingOrder;
        _sortingOrderAtRest = null;
    }

    /// <summary>Makes the board draw with this chalk.</summary>
    private void Choose()
    {
        StopHopping();
        board.ChangeTo(chalk);
        if (!board.IsDrawing) _hop = StartRoutine(IE_Hop());
    }

    /// <summary>
    /// Lets a finger that has dragged the chalk onto the board press the board instead. The line begins at the board's edge.
    /// </summary>
    private void DrawIfOverBoard(Vector2 finger)
    {
        if (board.Contains(finger))
        {
            Vector2 edge = board.GetPositionWithinLimits(_lastFingerPosition);
            board.ChangeTo(chalk);
            ManagerRunner.Find<InputManager>()?.SwitchInput(_clickable, board, edge.WithZ(0));
        }
        _lastFingerPosition = finger;
    }

    private IEnumerator IE_Hop()
    {
        float seconds = 0; // since the start of the hop
        yield return IE_HalfHop(progress => Transform.Y += MAX_RISE * progress);
        yield return IE_HalfHop(shareOfRest => Transform.Y = Maths.Lerp(Transform.Y, _lyingY, shareOfRest));
        Transform.Y = _lyingY;
        Transform.LocalEulerAngles = rotation;

        // Turns the chalk, and calls "move" in each frame. Its argument grows from 0 to 1.
        IEnumerator IE_HalfHop(Action<float> move)
        {
            float end = Time.Now + HALF_HOP_SECONDS;
            while (Time.Now < end)
            {
                Transform.LocalAngle += TURN * MathF.Sin(seconds * TURN_SINE_SPEED);
                seconds += Time.Delta;
                move(1 - (end - Time.Now) / HALF_HOP_SECONDS);
                yield return Wait.NextFrame;
            }
        }
    }
}
