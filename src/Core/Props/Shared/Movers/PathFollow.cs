namespace Framework.Custom;

/// <summary>
/// What walks or flies along straight lines, further in front the lower it gets: a butterfly, a cleaning robot. Each kind says
/// where the next line leads, and what happens at its end.
/// </summary>
[Saved]
public class PathFollow : Prop
{
    [Saved] private float sortingOrderOffset; // private, since inherited private fields are saved last
    public float currentMoveTime; // how far along the line, in units

    protected Transform? target; // its own object, if it names no other
    protected Vector3 initialPoint;
    protected Vector3 startPoint;
    protected Vector3 endPoint;
    protected bool isOn; // a tour of several lines is under way
    protected float moveSpeed = 1.2f; // units a second
    protected float moveTime = 1; // how long the line is, in units
    protected SortingGroup? sortingGroup;

    /// <summary>Added to its height before that says how far in front it is.</summary>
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

    /// <summary>If it is there already, the line has ended when this returns.</summary>
    public virtual void StartMovement()
    {
        moveTime = GetDistanceToNextPoint();
        IsMoving = true;
        Advance();
    }

    /// <summary>It stays where it is.</summary>
    public virtual void StopMovement() => IsMoving = false;

    public virtual void SetMovementFromToPositions(Transform from, Transform to)
    {
        startPoint = from.Position;
        endPoint = to.Position;
    }

    public float GetDistanceToNextPoint() => Vector3.Distance(Transform.Position, endPoint);

    public void SetNewPositionInTime() => target!.Position = GetNewPositionInTime(NormalizeCurrentTime());

    /// <summary>How much of the line lies behind it, from 0 to 1, or a little more at its end.</summary>
    public float NormalizeCurrentTime() => currentMoveTime / moveTime;

    public void ResetTimer() => currentMoveTime = 0;

    public void CalculateMoveTimeOverDistance(float distance) => moveTime = distance;

    protected virtual void StartSetup()
    {
        target = target.OrNone() ?? Transform;
        initialPoint = target.Position;
        sortingGroup = target.GetComponent<SortingGroup>();
    }

    /// <summary>It stands at the line's end, and may start on the next.</summary>
    protected virtual void MovementEnded() => StopMovement();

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
