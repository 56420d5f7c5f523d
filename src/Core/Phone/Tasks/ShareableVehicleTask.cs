using Framework.Extensions;
using Framework.UI;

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
/// If the child leaves the street meanwhile, <see cref="RoomManager_OnRoomBeforeSave"/> ends the drive at once, and
/// <see cref="RoomManager_OnRoomLoaded"/> goes on from there at the next visit.
/// </remarks>
public abstract partial class ShareableVehicleTask : ShareableVehicleTaskBase
{
    private const float STREET_END_MARGIN = 3; // units from either end of the street, within which nobody gets out

    // Whether a save has ended the vehicle's drive into the street at once, and the game has not gone on since. The passengers stay inside
    // until then.
    private bool _wasStoppedBySave;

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

    private bool IsOutOfReach => Transform.X < Street.LeftLimit || Transform.X > Street.RightLimit;

    /// <summary>Whether the vehicle was sent to this game or to another one that is installed, and has yet to drive in there.</summary>
    private bool IsStillToArrive => phoneSystemManager?.IsTaskActiveInAnyGame(TaskName) == true
        && (IsTaskForCurrentGame || appManager?.IsAppInstalled(gameId) == true);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        GetComponent<SortingGroup>()?.SortingOrder = STREET_SORTING_ORDER; // people step aside if the vehicle would hide them
        if (!IsInStreet) return;
        RoomManager rooms = roomManager!;
        rooms.OnRoomLoaded += RoomManager_OnRoomLoaded;
        rooms.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        rooms.OnSimpleUnfocusFocus += RoomManager_OnSimpleUnfocusFocus;
        WhenGone(() =>
        {
            rooms.OnRoomLoaded -= RoomManager_OnRoomLoaded;
            rooms.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
            rooms.OnSimpleUnfocusFocus -= RoomManager_OnSimpleUnfocusFocus;
        });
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

    /// <summary>Lets the vehicle do what comes next: it drives in if it is away, and drives out if it is in the street.</summary>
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

    /// <summary>Lets a waiting vehicle drive to another game. If it was only called once more, the vehicle drives in again.</summary>
    public virtual void TransitionFromWait()
    {
        bool hasGoal = gameId != 0;
        if (hasGoal)
        {
            GoToEndPosition(gameId);
            return;
        }
        SetupPhoneAfterLoad();
        vehicleState = State.Start;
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

    /// <summary>Lets the vehicle drive out.</summary>
    /// <param name="gameId">The game to which it drives; 0 for none.</param>
    public virtual void GoToEndPosition(int gameId)
    {
        HideNavigation();
        this.gameId = gameId;
        GoToEndPosition(tweenCamera: true);
    }

    /// <summary>Lets the vehicle drive out.</summary>
    /// <param name="tweenCamera">Whether the view follows a vehicle that drives to another game.</param>
    public virtual void GoToEndPosition(bool tweenCamera)
    {
        float target = FinalPosition;
        HideNavigation();
        if (vehicleState != State.Cancel)
        {
            vehicleState = IsTaskForCurrentGame ? State.Left : State.LeaveForAnotherGame;
            if (tweenCamera && !IsTaskForCurrentGame) TweenCamera(target);
        }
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
            State next = IsTaskForCurrentGame ? State.Left : State.Start;
            EndRide();
            vehicleState = next;
        }
        if (phoneSystemManager is { } phone && phone.IsTaskActiveInCurrentGame(TaskName))
        {
            phone.EndActiveTask();
            phone.PhoneUI.OrNone()?.EnableButton(TaskName);
        }
        DispatchOnTaskEnded();
    }

    /// <summary>Ends the ride here: the vehicle drives to no other game, and everybody gets out.</summary>
    private void EndRide()
    {
        phoneSystemManager?.EndJsonTask(TaskName, BundleId);
        LetOutAfterRide();
        gameId = 0;
    }

    /// <summary>Goes on where the vehicle was when the child left the street.</summary>
    public virtual void RoomManager_OnRoomLoaded(Room room)
    {
        if (vehicleState == State.Wait)
        {
            WaitInView();
            ShowNavigation();
            return;
        }

        // If the program has ended after the vehicle had arrived in another game, and before that was saved here, its passengers may still
        // sit in it.
        bool isAway = (vehicleState is State.Start or State.Left) && IsOutOfReach;
        if (isAway && !IsStillToArrive)
        {
            LetOutInView();
            return;
        }

        if (IsOnItsWay) return;
        bool wasJustCalled = vehicleState == State.Execute; // and the child has left the street before it drove in
        if (wasJustCalled) TransitionFromStartToExecute();
        if (vehicleState == State.Cancel) FinishLeaving();
    }

    /// <summary>Brings the vehicle to a place where it can be saved: nothing is saved in the middle of a drive.</summary>
    public virtual void RoomManager_OnRoomBeforeSave(Room room)
    {
        switch (vehicleState)
        {
            case State.Execute:
                ArriveAtOnce();
                break;
            case State.Wait when _wasStoppedBySave: // this is a further call for the same save, and the passengers stay inside
                break;
            case State.Wait:
                LetOutInStreet();
                break;
            case State.Cancel:
                LetOutAfterRide();
                break;
            case State.LeaveForAnotherGame:
                Transform.LocalPosition = new Vector3(FinalPosition, Transform.LocalPosition.Y, 0);
                Tweener_GoToEndPositionComplete();
                break;
        }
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
        bool wasLeavingForOtherGame = IsLeavingForOtherGame;
        int otherGame = gameId;

        // This comes before the other game opens, because this game is paused and saved while the other one opens.
        Tweener_GoToEndPositionComplete();
        if (wasLeavingForOtherGame && OpensOtherApp && !NavigateToApp(otherGame)) CancelRide();
    }

    /// <summary>Lets the vehicle drive along the street. People step out of its way.</summary>
    protected void DriveTo(float x, Ease ease, Action arrived)
    {
        StopVehicleTween();
        if (IsInStreet) Kerb.ClearTheRoad(this, new Vector2(x, Transform.Y));
        vehicleTween = Transform.TweenLocalX(x, VEHICLE_TWEEN_SPEED).SpeedBased().Eased(ease).WhenComplete(arrived);
    }

    /// <summary>Makes everybody get out. Nobody gets out beyond the ends of the street, where no finger could reach them.</summary>
    protected void LetOutInStreet() => RunWithinStreet(DiscardSockets);

    /// <summary>
    /// Lets everybody out once the vehicle has driven out. The driver goes home, and all others are back where the child looks.
    /// </summary>
    protected void LetOutAfterRide()
    {
        CharacterController? driver = FindDriverAboard();
        if (driver is not null)
        {
            Fetching.BringInto(Street, driver, Transform.PositionXY); // out of the seat, which may have changed their size
            MenuCharacter.PutAway(driver);
        }
        LetOutInView();
        if (driver is not null) ReturnToOwnSeat(driver);
    }

    /// <summary>
    /// Seats the driver in the vehicle again, if they sat there from the beginning of the world. Any other driver is at home in the row of
    /// people at the screen's edge.
    /// </summary>
    private void ReturnToOwnSeat(CharacterController driver)
    {
        Component? home = DraggableBase.FindStored(driver.GetComponent<Draggable>()?.OriginalParent);
        if (home is Socket seat && seat.IsChildOf(this)) TryToSeat(driver, seat, disableAllElements: false);
    }

    /// <summary>
    /// Does something that makes people or things leave the vehicle. If it is beyond an end of the street, or close to it, they leave it
    /// further inside, where a finger can reach them.
    /// </summary>
    protected void RunWithinStreet(Action drop)
    {
        float x = Math.Clamp(Transform.X, Street.LeftLimit + STREET_END_MARGIN, Street.RightLimit - STREET_END_MARGIN);
        RunAt(x, drop);
    }

    /// <summary>
    /// Removes people from the street who also sit in the vehicle. Somebody who has come back from another game may have left a copy here.
    /// </summary>
    protected void RemoveDuplicateCharacters()
    {
        List<Shareable> passengers = [.. GetComponentsBelow<Shareable>(includeInactive: true).Where(IsTaggedCharacter)];
        foreach (Shareable character in Scenes.FindComponents<Shareable>().Where(IsTaggedCharacter).Except(passengers))
        {
            bool isPassenger = passengers.Exists(passenger => passenger.shareableTag == character.shareableTag);
            if (isPassenger) Destroy(character.GameObject);
        }

        // People are recognised by their tags. Those without one can't be compared.
        static bool IsTaggedCharacter(Shareable shareable) =>
            shareable.ShareOptions == ShareableFlags.Character && shareable.shareableTag != null;
    }

    /// <summary>Puts a vehicle that drives in at its stop, because the room is being saved.</summary>
    private void ArriveAtOnce()
    {
        Transform.X = Math.Max(Transform.X, Street.LeftLimit + STREET_END_MARGIN);
        Kerb.ClearTheRoad(this, Transform.PositionXY); // so far, people have made way only at the place where the vehicle was to stop
        Tweener_ExecuteTaskComplete();
        _wasStoppedBySave = true;
    }

    /// <summary>Ends the drive of a vehicle that was on its way out when the child left the street.</summary>
    private void FinishLeaving()
    {
        MoveToEndPosition(); // this tells listeners that the vehicle has left, and they may start the next task
        EndRide();
        phoneSystemManager?.PhoneUI.OrNone()?.EnableButton(TaskName);
        vehicleState = State.Start;
        Stop(playSound: false);
    }

    /// <summary>
    /// Moves a waiting vehicle to where the child looks, if they would not see it. This happens if a save has stopped it on its way, or if
    /// the child has come back through another door or from another game. Nobody would understand the vehicle's two buttons without seeing
    /// it.
    /// </summary>
    private void WaitInView()
    {
        if (this.IsInView()) return;
        ChooseStopInView();
        Transform.X = gotoPositionX;
        Kerb.ClearTheRoad(this, Transform.PositionXY);
    }

    private CharacterController? FindDriverAboard()
    {
        if (DriverTag == null) return null;
        Shareable? driver = GetComponentsBelow<Shareable>().Find(passenger => passenger.shareableTag == DriverTag);
        return driver?.GetComponent<CharacterController>();
    }

    /// <summary>The game goes on after a pause, or after another game could not be opened. The street was not loaded anew.</summary>
    private void RoomManager_OnSimpleUnfocusFocus()
    {
        if (_wasStoppedBySave) WaitInView();
        _wasStoppedBySave = false;
        if (IsBetweenGames) CancelRide();
    }

    /// <summary>Gives up the ride to another game, which could not be opened or has ended before the vehicle was there.</summary>
    private void CancelRide()
    {
        phoneSystemManager?.EndJsonTask(TaskName, BundleId);
        LetOutInView();
        vehicleState = State.Start;
        gameId = 0;
    }

    /// <summary>Makes everybody get out where the child looks, wherever the vehicle is.</summary>
    private void LetOutInView()
    {
        float viewX = Camera.Main?.Transform.X ?? Transform.X;
        RunAt(Math.Clamp(viewX, Street.LeftLimit, Street.RightLimit), DiscardSockets);
    }

    /// <summary>Does something while the vehicle is at another place for a moment.</summary>
    private void RunAt(float x, Action action)
    {
        float realX = Transform.X;
        Transform.X = x;
        action();
        Transform.X = realX;
    }
}
