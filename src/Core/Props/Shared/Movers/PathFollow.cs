namespace Framework.Custom;

/// <summary>
/// The base of things that move along straight lines, one after another, such as a butterfly or a cleaning robot. Each kind of thing
/// decides where the next line leads, and what happens at its end.
/// </summary>
/// <remarks>The lower a thing is on the screen, the further in front it is drawn.</remarks>
[Saved]
public class PathFollow : Prop
{
    // This must stay private: the save format has the private fields of a base class after all others.
    [Saved] private float sortingOrderOffset;
    public float currentMoveTime; // not a time: how much of the line lies behind the thing, in units

    protected Transform? target; // what moves: this object, unless a kind of thing names another
    protected Vector3 initialPoint; // where the thing was at its start
    protected Vector3 startPoint; // of the line
    protected Vector3 endPoint; // of the line
    protected bool isOn; // whether a tour of several lines is under way
    protected float moveSpeed = 1.2f; // units a second
    protected float moveTime = 1; // not a time: the length of the line, in units
    protected SortingGroup? sortingGroup;

    /// <summary>How much higher the thing counts as being when it is decided how far in front it is drawn, in units.</summary>
    public float SortingOrderOffset { get => sortingOrderOffset; set => sortingOrderOffset = value; }

    protected bool IsMoving { get; private set; }

    protected override void Start() => StartSetup();

    protected override void LateUpdate(float seconds)
    {
        if (!IsMoving) return;
        sortingGroup.OrNone()?.SortingOrder = ComponentExtensions.GetOrderByY(target!.Y + sortingOrderOffset);
        SetNewPositionInTime();
        Advance();
    }

    public virtual void ToggleMovement()
    {
        if (isOn) StopMovement();
        else StartMovement();
    }

    /// <summary>Sets off along the line. If the thing is at its end already, <see cref="MovementEnded"/> is called at once.</summary>
    public virtual void StartMovement()
    {
        moveTime = GetDistanceToNextPoint();
        IsMoving = true;
        Advance();
    }

    /// <summary>Stops the thing where it is.</summary>
    public virtual void StopMovement() => IsMoving = false;

    /// <summary>Chooses the line on which the thing moves.</summary>
    public virtual void SetMovementFromToPositions(Transform from, Transform to)
    {
        startPoint = from.Position;
        endPoint = to.Position;
    }

    /// <summary>Returns the distance to the end of the line, in units.</summary>
    public float GetDistanceToNextPoint() => Vector3.Distance(Transform.Position, endPoint);

    /// <summary>Puts the thing where it has got to on its line.</summary>
    public void SetNewPositionInTime() => target!.Position = GetNewPositionInTime(NormalizeCurrentTime());

    /// <summary>Returns how much of the line lies behind the thing: from 0 to 1, or a little more in the last frame.</summary>
    public float NormalizeCurrentTime() => currentMoveTime / moveTime;

    /// <summary>Goes back to the start of the line.</summary>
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
    /// <param name="time">How much of the line lies behind the thing, from 0 to 1.</param>
    protected virtual Vector3 GetNewPositionInTime(float time) => Vector3.Lerp(startPoint, endPoint, Math.Clamp(time, 0, 1));

    private void Advance()
    {
        if (currentMoveTime < moveTime)
        {
            currentMoveTime += Time.Delta * moveSpeed;
            return;
        }
        ResetTimer();
        IsMoving = false;
        MovementEnded();
    }
}
