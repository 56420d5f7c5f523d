namespace Framework.Custom;

/// <summary>A cat that walks from cushion to cushion, looking where it goes. It is drawn facing left.</summary>
[Saved]
public class MovePlacesMechanic : Behaviour
{
    public Place[] places = [];
    public int currentPositionIndex;
    public Transform target = null!;
    public bool autoMove; // once under way, it never stays
    public bool nextPositionIsRandom = true;
    public bool isMoving;
    public int usablePlacesCount; // only the save format asks for it
    public FrameworkEvent onMovementStart = new();
    public FrameworkEvent onMovementFinish = new();

    public int CurrentIndex => currentPositionIndex;

    private Place Current => places[currentPositionIndex];

    private bool CanSetOff => !isMoving && CheckUsablePlaces();

    protected override void Start()
    {
        SetCurrentIndex();
        if (!isMoving) return;
        isMoving = false;
        MoveToRandomPosition();
    }

    public void MoveToRandomPosition()
    {
        if (!CanSetOff) return;
        int index;
        do index = GetRandomIndex();
        while (!CheckUsability(index));
        SetOffFor(index, reparent: true);
    }

    /// <summary>If the next place is closed, it stays.</summary>
    public void MoveToNextPosition()
    {
        if (!CanSetOff) return;
        int next = (currentPositionIndex + 1) % places.Length;
        if (CheckUsability(next)) SetOffFor(next, reparent: true);
    }

    public void MoveToPosition(int index)
    {
        if (CanSetOff && CheckUsability(index) && index != currentPositionIndex) SetOffFor(index, reparent: false);
    }

    public void ForceMoveToPosition(int index)
    {
        target.KillTweens();
        SetOffFor(index, reparent: false);
    }

    public void StartMovement()
    {
        isMoving = true;
        onMovementStart?.Invoke();
        Vector2 goal = Current.PositionOffset();
        target.TweenX(goal.X, Current.moveToThisPointDuration).Eased(Current.moveCurveX);
        target.TweenY(goal.Y, Current.moveToThisPointDuration).Eased(Current.moveCurveY).WhenComplete(StopMovement);
        CheckFlipTarget();
    }

    /// <summary>The arrival.</summary>
    public void StopMovement()
    {
        onMovementFinish?.Invoke();
        DispatchArrivedAtPointEvent();
        AutoMoveToNext();
        isMoving = false;
    }

    public void AutoMoveToNext()
    {
        if (autoMove || !Current.isStay)
            CallLater(nextPositionIsRandom ? nameof(MoveToRandomPosition) : nameof(MoveToNextPosition), Current.stayDuration);
    }

    public void SetUsability(int index, Usability usability) => places[index].usability = usability;

    public void SetIndex(int index) => currentPositionIndex = index;

    /// <summary>Takes the place whose anchor holds the target for the current one, if there is such a place.</summary>
    public void SetCurrentIndex()
    {
        int index = Array.FindLastIndex(places, place => place.position == target.Parent);
        if (index >= 0) currentPositionIndex = index;
    }

    public void FlipTarget(bool flip) => target.LocalScale = new Vector3(flip ? -1 : 1, 1, 1);

    public void CheckFlipTarget() => FlipTarget(target.X < Current.position.X);

    /// <summary>Whether there are places to move between.</summary>
    public bool CheckUsablePlaces() => (usablePlacesCount = places.Count(place => place.usability != Usability.Never)) > 1;

    /// <summary>Whether it may go there; asking uses up a place that serves once.</summary>
    public bool CheckUsability(int index)
    {
        Usability usability = places[index].usability;
        if (usability == Usability.Once) SetUsability(index, Usability.Never);
        return usability != Usability.Never;
    }

    /// <summary>Any other place.</summary>
    public int GetRandomIndex() => (currentPositionIndex + Chance.Range(1, places.Length)) % places.Length;

    public void DispatchArrivedAtPointEvent() => Current.onArrivedAtPoint?.Invoke();

    public void DispatchLeftPointEvent() => Current.onLeftPoint?.Invoke();

    private void SetOffFor(int index, bool reparent)
    {
        DispatchLeftPointEvent();
        currentPositionIndex = index;
        if (reparent) target.SetParent(Current.setParent ? Current.position : Transform);
        StartMovement();
    }
}
