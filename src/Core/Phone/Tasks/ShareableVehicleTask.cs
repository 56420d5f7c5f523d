namespace Framework.Core;

/// <summary>
/// A vehicle that the toy phone calls, such as a taxi. It drives into the street from the left, and waits while the child puts people and
/// things into it. Then it drives out at the right end: it takes them to another game of the family, or lets them out again.
/// </summary>
/// <remarks>
/// A usual visit, and the <see cref="ShareableVehicleTaskBase.State"/> that each step begins:
/// <list type="number">
/// <item><see cref="Execute"/> lets the vehicle drive in (Execute).</item>
/// <item><see cref="Tweener_ExecuteTaskComplete"/> is called once it has arrived (Wait).</item>
/// <item><see cref="StartLeaveTheSceneProcess"/> lets it drive out: at the child's wish (Cancel), to another game (LeaveForAnotherGame), or
/// else (Left).</item>
/// <item><see cref="Tweener_GoToEndPositionComplete"/> is called once it has driven out. A vehicle for another game is then between the
/// games (Start), and drives in there.</item>
/// </list>
/// The other files of this class tell what happens if the child leaves the street meanwhile (<c>Visits</c>), how people get out
/// (<c>GettingOut</c>), and what the vehicles have in common about doors and seats (<c>Passengers</c>).
/// </remarks>
public abstract partial class ShareableVehicleTask : ShareableVehicleTaskBase
{
    /// <summary>Whether the vehicle opens the other game when it drives there, so that the child rides along.</summary>
    protected virtual bool OpensOtherApp => false;

    /// <summary>
    /// Whether the vehicle brings something new each time, as a pizza car does. If it is called while it waits in the street, it then has
    /// to leave and come again.
    /// </summary>
    protected internal virtual bool BringsSomethingNew => false;

    /// <summary>Names the person who drives the vehicle whenever it is called. Null if nobody does.</summary>
    protected virtual CharacterTag? DriverTag => null;

    /// <summary>Whether the vehicle has left this game, and the other one has not let it drive in yet.</summary>
    private bool IsBetweenGames => vehicleState == State.Start && !IsTaskForCurrentGame;

    private bool IsLeavingForOtherGame => vehicleState == State.LeaveForAnotherGame && !IsTaskForCurrentGame;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        GetComponent<SortingGroup>()?.SortingOrder = STREET_SORTING_ORDER; // people step aside if the vehicle would hide them
        if (IsInStreet) ListenTo(roomManager!);
    }

    protected override void Start()
    {
        RemoveDuplicateCharacters();
        bool hasLeftForOtherGame = vehicleState == State.Left && !IsTaskForCurrentGame;
        if (hasLeftForOtherGame) vehicleState = State.Start; // the state of a vehicle between two games
    }

    /// <summary>
    /// Marks the vehicle as sent away, so that it won't drive to another game. Call <see cref="StartLeaveTheSceneProcess"/> next.
    /// </summary>
    public void Cancel() => vehicleState = State.Cancel;

    public override void End()
    {
        Stop(playSound: false);
        phoneSystemManager?.EndActiveTask();
    }

    public override void Stop(bool playSound)
    {
        DispatchOnStopped();
        StopEngineSound();
        StopMovingAnimation();
        if (playSound) PlayBrakeskSound();
        StopVehicleTween();
    }

    /// <summary>
    /// Lets the vehicle do what comes next: it drives in if it is away, and drives out if it is in the street. In the street, the
    /// phone first sets the state of a vehicle that it calls to <see cref="ShareableVehicleTaskBase.State.Start"/>. In other states, a
    /// vehicle gets this call there if it has to make way for one from another game.
    /// </summary>
    /// <param name="gameId">The game to which it is to drive; 0 for none.</param>
    public override void Execute(int gameId)
    {
        if (IsBetweenGames) phoneSystemManager?.EndJsonTask(TaskName, BundleId); // the vehicle is called back, and won't arrive there
        this.gameId = gameId;
        DispatchOnExecuteStarted();
        switch (vehicleState)
        {
            case State.Start:
                TransitionFromStartToExecute();
                break;
            case State.Execute or State.LeaveForAnotherGame:
                GoToEndPosition(gameId);
                break;
            case State.Wait:
                TransitionFromWait();
                break;
            case State.Left or State.Cancel:
                TransitionFromLeftAndCancelToStart();
                break;
            default:
                Debug.LogWarning($"{GetType().Name} Case not defined for state {vehicleState}", this);
                break;
        }
    }

    /// <summary>Lets the vehicle drive back to the left end of the street.</summary>
    public override void Revert()
    {
        DispatchOnRevertStarted();
        PlayEngineSound();
        StartMovingAnimation();
        DriveTo(Street.LeftLimit, Ease.Linear, Tweener_RevertTaskComplete);
    }

    /// <summary>Lets the vehicle drive in from the left end of the street.</summary>
    public virtual void TransitionFromStartToExecute()
    {
        MoveToInitialPosition();
        PlayEngineSound();
        PlayHornSound();
        StartMovingAnimation();
        SetSolid(true);
        vehicleState = State.Execute; // before the drive, because people who step aside look where a vehicle in this state will stop
        DriveTo(gotoPositionX, Ease.OutSine, Tweener_ExecuteTaskComplete);
    }

    /// <summary>Lets a waiting vehicle drive out if it was given a game as its goal. Without a goal, it drives in again.</summary>
    public virtual void TransitionFromWait()
    {
        bool hasGoal = gameId != 0;
        if (hasGoal)
        {
            GoToEndPosition(gameId);
            return;
        }
        SetupPhoneAfterLoad();
        vehicleState = State.Start; // so that Execute lets the vehicle drive in
        MoveToInitialPosition();
        Execute(gameId: 0);
    }

    /// <summary>Lets a vehicle that has left, or is leaving, drive in again.</summary>
    public virtual void TransitionFromLeftAndCancelToStart()
    {
        vehicleState = State.Start;
        Transform.LocalPosition = new Vector3(InitialPosition, Transform.LocalPosition.Y, 0);
        Execute(gameId);
    }

    /// <summary>Sets the vehicle's goal, and lets it drive out. The view follows it if it drives to another game.</summary>
    /// <param name="gameId">The game to which it drives; 0 for none.</param>
    public virtual void GoToEndPosition(int gameId)
    {
        this.gameId = gameId;
        GoToEndPosition(tweenCamera: true);
    }

    /// <summary>Lets the vehicle drive out, to the goal that it has.</summary>
    /// <param name="tweenCamera">Whether the view follows a vehicle that drives to another game.</param>
    public virtual void GoToEndPosition(bool tweenCamera)
    {
        float target = FinalPosition;
        HideNavigation();
        if (vehicleState != State.Cancel) vehicleState = IsTaskForCurrentGame ? State.Left : State.LeaveForAnotherGame;
        if (tweenCamera && IsLeavingForOtherGame) TweenCamera(target);
        PlayEngineSound();
        StartMovingAnimation();
        TweenVehicle(target);
    }

    /// <summary>The vehicle has driven in, and waits from now on.</summary>
    public virtual void Tweener_ExecuteTaskComplete()
    {
        vehicleState = State.Wait;
        DispatchOnExecuteEnded();
        Stop(playSound: true);
        phoneSystemManager?.EndJsonTask(TaskName, BundleId);
        ShowNavigation();
    }

    /// <summary>The vehicle has driven back.</summary>
    public virtual void Tweener_RevertTaskComplete()
    {
        Stop(playSound: true);
        DispatchOnRevertEnded();
    }

    /// <summary>The vehicle has driven out.</summary>
    public virtual void Tweener_GoToEndPositionComplete()
    {
        Stop(playSound: false);
        if (IsLeavingForOtherGame)
        {
            vehicleState = State.Start; // the other game will let it drive in
            AddTaskToJson();
        }
        else
        {
            bool wasToLeaveForOtherGame = !IsTaskForCurrentGame; // but was cancelled; asked before EndRide, which forgets the game
            EndRide();
            vehicleState = wasToLeaveForOtherGame ? State.Start : State.Left; // both mean that it is away
        }
        if (phoneSystemManager is { } phone && phone.IsTaskActiveInCurrentGame(TaskName))
        {
            phone.EndActiveTask();
            phone.PhoneUI.OrNone()?.EnableButton(TaskName);
        }
        DispatchOnTaskEnded();
    }

    /// <summary>Lets the vehicle drive out. The view first goes to where it stands.</summary>
    public virtual void TweenVehicle(float gotoX)
    {
        roomManager!.GameCameraController.MoveCamera(Transform.X, sendEvents: false);
        DriveTo(gotoX, Ease.InSine, FinishDrivingOut);
    }

    /// <summary>The vehicle has driven out. If it takes the child along, the other game opens.</summary>
    protected void FinishDrivingOut()
    {
        // Noted now, because Tweener_GoToEndPositionComplete changes the state, and its listeners may call the vehicle again.
        bool takesChildAlong = OpensOtherApp && IsLeavingForOtherGame;
        int otherGame = gameId;

        // This comes before the other game opens, because this game is paused and saved while the other one opens.
        Tweener_GoToEndPositionComplete();
        if (takesChildAlong && !NavigateToApp(otherGame)) CancelRide();
    }

    /// <summary>Lets the vehicle drive along the street. People step out of its way.</summary>
    protected void DriveTo(float x, Ease ease, Action arrived)
    {
        StopVehicleTween();
        if (IsInStreet) Kerb.ClearTheRoad(this, new Vector2(x, Transform.Y));
        vehicleTween = Transform.TweenLocalX(x, VEHICLE_TWEEN_SPEED).SpeedBased().Eased(ease).WhenComplete(arrived);
    }

    /// <summary>Ends the ride here: the vehicle drives to no other game, and everybody gets out.</summary>
    private void EndRide()
    {
        phoneSystemManager?.EndJsonTask(TaskName, BundleId);
        LetOutAfterRide();
        gameId = 0;
    }

    /// <summary>Gives up the ride to another game, which could not be opened or has ended before the vehicle was there.</summary>
    private void CancelRide()
    {
        phoneSystemManager?.EndJsonTask(TaskName, BundleId);
        LetOutInView();
        vehicleState = State.Start;
        gameId = 0;
    }
}
