namespace Framework.Custom;

/// <summary>
/// Moves an animal between several places, such as a squirrel from branch to branch. The animal looks where it goes.
/// </summary>
[Saved]
public class MovePlacesMechanic : Behaviour
{
    public Place[] places = [];
    public int currentPositionIndex; // of the place where the animal is, or to which it moves
    public Transform target = null!; // the animal
    public bool autoMove; // the animal moves on by itself from every place, and not only from those without Place.isStay
    public bool nextPositionIsRandom = true; // where the animal goes by itself: to any place, or to the next one
    public bool isMoving;
    public int usablePlacesCount; // nothing reads this; only the save format needs it
    public FrameworkEvent onMovementStart = new();
    public FrameworkEvent onMovementFinish = new();

    public int CurrentIndex => currentPositionIndex;

    private Place Current => places[currentPositionIndex];

    private bool CanSetOff => !isMoving && CheckUsablePlaces();

    protected override void Start()
    {
        SetCurrentIndex();
        if (!isMoving) return;

        // The room was left while the animal was on its way. That way isn't saved, so the animal goes anywhere else.
        isMoving = false;
        MoveToRandomPosition();
    }

    /// <summary>Moves the animal to any other open place.</summary>
    public void MoveToRandomPosition()
    {
        if (!CanSetOff) return;
        int index = GetRandomIndex();
        while (!CheckUsability(index)) index = GetRandomIndex(); // ends, because CanSetOff has found two open places
        SetOffFor(index, reparent: true);
    }

    /// <summary>Moves the animal to the next place. If that is closed, the animal stays where it is.</summary>
    public void MoveToNextPosition()
    {
        if (!CanSetOff) return;
        int next = (currentPositionIndex + 1) % places.Length;
        if (CheckUsability(next)) SetOffFor(next, reparent: true);
    }

    /// <summary>Moves the animal to a place, unless that is closed or the animal is there already.</summary>
    public void MoveToPosition(int index)
    {
        if (!CanSetOff || !CheckUsability(index)) return; // this counts as a visit, even if the animal is there already
        if (index != currentPositionIndex) SetOffFor(index, reparent: false);
    }

    /// <summary>Moves the animal to a place even if that is closed, or if the animal is on its way to another one.</summary>
    public void ForceMoveToPosition(int index)
    {
        target.KillTweens();
        SetOffFor(index, reparent: false);
    }

    /// <summary>Begins the way to the current place.</summary>
    public void StartMovement()
    {
        isMoving = true;
        onMovementStart?.Invoke();
        Vector2 goal = Current.PositionOffset();
        target.TweenX(goal.X, Current.moveToThisPointDuration).Eased(Current.moveCurveX);
        target.TweenY(goal.Y, Current.moveToThisPointDuration).Eased(Current.moveCurveY).WhenComplete(StopMovement);
        CheckFlipTarget();
    }

    /// <summary>Ends the way to the current place, at which the animal has arrived.</summary>
    public void StopMovement()
    {
        onMovementFinish?.Invoke();
        DispatchArrivedAtPointEvent();
        AutoMoveToNext();
        isMoving = false; // only now, so that no listener sends the animal on at once
    }

    /// <summary>Lets the animal move on after a while, if it does so by itself at the current place.</summary>
    public void AutoMoveToNext()
    {
        if (!autoMove && Current.isStay) return;
        string move = nextPositionIsRandom ? nameof(MoveToRandomPosition) : nameof(MoveToNextPosition);
        CallLater(move, Current.stayDuration);
    }

    public void SetUsability(int index, Usability usability) => places[index].usability = usability;

    /// <summary>Changes which place counts as the current one, without moving the animal.</summary>
    public void SetIndex(int index) => currentPositionIndex = index;

    /// <summary>Finds out at which place the animal is, from its parent. If that belongs to no place, nothing changes.</summary>
    public void SetCurrentIndex()
    {
        int index = Array.FindLastIndex(places, place => place.position == target.Parent);
        if (index >= 0) currentPositionIndex = index;
    }

    /// <summary>Turns the animal.</summary>
    /// <param name="flip">Whether the picture, which faces left, is mirrored.</param>
    public void FlipTarget(bool flip) => target.LocalScale = new Vector3(flip ? -1 : 1, 1, 1);

    /// <summary>Turns the animal to the current place.</summary>
    public void CheckFlipTarget()
    {
        bool goesRight = target.X < Current.position.X;
        FlipTarget(goesRight);
    }

    /// <summary>Returns whether there are at least two open places to move between.</summary>
    public bool CheckUsablePlaces()
    {
        usablePlacesCount = places.Count(place => place.usability != Usability.Never);
        return usablePlacesCount > 1;
    }

    /// <summary>
    /// Returns whether a place is open. If the animal may go there only once, this call counts as that visit, and closes the place.
    /// </summary>
    public bool CheckUsability(int index)
    {
        Place place = places[index];
        if (place.usability == Usability.Never) return false;
        if (place.usability == Usability.Once) place.usability = Usability.Never;
        return true;
    }

    /// <summary>Chooses any place but the current one, even a closed one.</summary>
    public int GetRandomIndex() => (currentPositionIndex + Chance.Range(1, places.Length)) % places.Length;

    /// <summary>Tells the listeners of the current place that the animal has arrived there.</summary>
    public void DispatchArrivedAtPointEvent() => Current.onArrivedAtPoint?.Invoke();

    /// <summary>Tells the listeners of the current place that the animal leaves it.</summary>
    public void DispatchLeftPointEvent() => Current.onLeftPoint?.Invoke();

    /// <summary>Lets the animal leave its place for another one.</summary>
    /// <param name="reparent">Whether the animal becomes a child of the place, if that asks for it, or else of this object.</param>
    private void SetOffFor(int index, bool reparent)
    {
        DispatchLeftPointEvent();
        currentPositionIndex = index;
        if (reparent) target.SetParent(Current.setParent ? Current.position : Transform);
        StartMovement();
    }
}
