namespace Framework.Custom;

/// <summary>
/// The base of things that move along straight lines, one after another, such as a butterfly or a cleaning robot. Each kind of thing
/// decides where the next line leads, and what happens at its end. The lower a thing is on the screen, the further in front it is drawn.
/// </summary>
/// <remarks>
/// The names of this class are saved, or known to other code. "Time" and "timer" stand for distances in them, and not for seconds.
/// </remarks>
[Saved]
public class PathFollow : Prop
{
    /// <summary>Units a second, unless a kind of thing chooses another speed.</summary>
    public const float USUAL_SPEED = 1.2f;

    // This must stay private: the save format has the private fields of a base class after all others.
    [Saved] private float sortingOrderOffset;
    public float currentMoveTime; // how much of the line lies behind the thing, in units

    protected Transform? target; // what moves: this object, unless a kind of thing names another before the start
    protected Vector3 initialPoint; // where the thing was at its start
    protected Vector3 startPoint; // of the line
    protected Vector3 endPoint; // of the line
    protected bool isOn; // whether ToggleMovement stops the thing; nothing in the game sets this
    protected float moveSpeed = USUAL_SPEED; // units a second
    protected float moveTime = 1; // the length of the line, in units
    protected SortingGroup? sortingGroup;

    /// <summary>Is added to the height of the thing when it is decided how far in front it is drawn, in units.</summary>
    public float SortingOrderOffset { get => sortingOrderOffset; set => sortingOrderOffset = value; }

    /// <summary>Whether the thing moves along its line now.</summary>
    protected bool IsMoving { get; private set; }

    private bool HasWayLeft => currentMoveTime < moveTime;

    protected override void Start() => StartSetup();

    protected override void LateUpdate(float seconds)
    {
        if (!IsMoving) return;
        sortingGroup.OrNone()?.SortingOrder = ComponentExtensions.GetOrderByY(target!.Y + sortingOrderOffset);
        SetNewPositionInTime();
        Advance();
    }

    /// <summary>
    /// Sets off, or stops if <see cref="isOn"/> is set. A kind of thing that can be stopped overrides this, and asks
    /// <see cref="IsMoving"/>.
    /// </summary>
    public virtual void ToggleMovement()
    {
        if (isOn) StopMovement();
        else StartMovement();
    }

    /// <summary>
    /// Sets off along the line. The thing has to be at the line's start, because the length of the line is measured from there. If it was
    /// stopped on its way before, <see cref="ResetTimer"/> has to be called first. If the line has no length, <see cref="MovementEnded"/>
    /// is called at once.
    /// </summary>
    public virtual void StartMovement()
    {
        moveTime = GetDistanceToNextPoint();
        IsMoving = true;
        Advance(); // otherwise, the next LateUpdate would only put the thing at the start of the line
    }

    /// <summary>Stops the thing where it is.</summary>
    public virtual void StopMovement() => IsMoving = false;

    /// <summary>Chooses the line on which the thing moves.</summary>
    public virtual void SetMovementFromToPositions(Transform from, Transform to)
    {
        startPoint = from.Position;
        endPoint = to.Position;
    }

    /// <summary>Returns the distance from this object to the end of the line, in units.</summary>
    public float GetDistanceToNextPoint() => Vector3.Distance(Transform.Position, endPoint);

    /// <summary>Puts the thing where it has got to on its line.</summary>
    public void SetNewPositionInTime() => target!.Position = GetNewPositionInTime(NormalizeCurrentTime());

    /// <summary>Returns how much of the line lies behind the thing: from 0 to 1, or a little more in the last frame.</summary>
    public float NormalizeCurrentTime() => currentMoveTime / moveTime;

    /// <summary>Lets the thing begin at the start of the line.</summary>
    public void ResetTimer() => currentMoveTime = 0;

    /// <summary>Sets the length of the line.</summary>
    public void CalculateMoveTimeOverDistance(float distance) => moveTime = distance;

    protected virtual void StartSetup()
    {
        target = target.OrNone() ?? Transform;
        initialPoint = target.Position;
        sortingGroup = target.GetComponent<SortingGroup>();
    }

    /// <summary>Is called when the thing has reached the end of the line. An override may send it along the next one.</summary>
    protected virtual void MovementEnded() => StopMovement();

    /// <summary>Returns a position on the line.</summary>
    /// <param name="share">How much of the line lies behind that position, from 0 to 1.</param>
    protected virtual Vector3 GetNewPositionInTime(float share) => Vector3.Lerp(startPoint, endPoint, Math.Clamp(share, 0, 1));

    /// <summary>Moves on along the line, or ends the movement if the whole line lies behind the thing.</summary>
    private void Advance()
    {
        if (HasWayLeft)
        {
            currentMoveTime += Time.Delta * moveSpeed;
            return;
        }
        ResetTimer();
        IsMoving = false;
        MovementEnded();
    }
}
