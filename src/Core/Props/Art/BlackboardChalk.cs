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
    private const float TURN_PER_FRAME = 30; // degrees, at most
    private const float TURN_QUICKENING = 2.5f; // radians a second of the sine by which the turn begins slowly

    public Blackboard board = null!;
    public Blackboard.Chalk chalk = new();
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
            // This releases the chalk first, and so chooses it.
            ManagerRunner.Find<InputManager>()?.SwitchInput(_clickable, board, edge.WithZ(0));
        }
        _lastFingerPosition = finger;
    }

    private IEnumerator IE_Hop()
    {
        float turnPhase = 0; // radians
        yield return IE_MoveTowards(() => Transform.Y + RISE_PER_FRAME);
        yield return IE_MoveTowards(() => _lyingY);
        Transform.Y = _lyingY;
        Transform.LocalEulerAngles = rotation;

        // Turns the chalk, and moves it closer and closer to a height.
        IEnumerator IE_MoveTowards(Func<float> findY)
        {
            float end = Time.Now + HALF_HOP_SECONDS;
            while (Time.Now < end)
            {
                Transform.LocalAngle += MathF.Sin(turnPhase) * TURN_PER_FRAME;
                turnPhase += Time.Delta * TURN_QUICKENING;
                float progress = 1 - (end - Time.Now) / HALF_HOP_SECONDS;
                Transform.Y = Maths.Lerp(Transform.Y, findY(), progress);
                yield return Wait.NextFrame;
            }
        }
    }
}
