using Framework.Extensions;
using Framework.UI;

namespace Framework.Core;

/// <summary>Drives into the street when it is called, waits there for the child to play, and drives out to the right.</summary>
public abstract partial class ShareableVehicleTask : ShareableVehicleTaskBase
{
    private const float GETS_OUT_BEFORE_THE_END = 3; // units

    private bool _isBroughtIn; // a save found it driving in: who came with it stays in it until the room plays on

    /// <summary>Whether it takes the child along to the app that it drives to.</summary>
    protected virtual bool OpensOtherApp => false;

    /// <summary>Whether to call it once more is to ask for more than that it waits: it has to drive off and come again.</summary>
    protected internal virtual bool BringsSomethingNew => false;

    /// <summary>Names the person who comes with the vehicle whenever it is called. None for one that drives itself.</summary>
    protected virtual CharacterTag? DriverTag => null;

    private bool IsOutOfReach => Transform.X < Street.LeftLimit || Transform.X > Street.RightLimit;

    // An errand that is noted brings it into this street, or into that of the other app.
    private bool IsStillToArrive => phoneSystemManager?.IsTaskActiveInAnyGame(TaskName) == true
        && (IsTaskForCurrentGame || appManager?.IsAppInstalled(gameId) == true);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        GetComponent<SortingGroup>()?.SortingOrder = STREET_SORTING_ORDER; // already as it sets off, so that it is known whom it hides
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
        if (!IsTaskForCurrentGame && vehicleState == State.Left) vehicleState = State.Start;
    }

    /// <summary>Sends it away; <see cref="ShareableVehicleTaskBase.StartLeaveTheSceneProcess"/> follows.</summary>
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

    public override void Execute(int gameId)
    {
        if (vehicleState == State.Start && !IsTaskForCurrentGame)
            phoneSystemManager?.EndJsonTask(TaskName, BundleId); // called back before the other app has fetched it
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

    public override void Revert()
    {
        DispatchOnRevertStarted();
        PlayEngineSound();
        StartMovingAnimation();
        DriveTo(Street.LeftLimit, Ease.Linear, Tweener_RevertTaskComplete);
    }

    public virtual void TransitionFromStartToExecute()
    {
        MoveToInitialPosition();
        PlayEngineSound();
        PlayHornSound();
        StartMovingAnimation();
        SetSolid(true);
        vehicleState = State.Execute; // first: whoever makes way for it looks where it will stop
        DriveTo(gotoPositionX, Ease.OutSine, Tweener_ExecuteTaskComplete);
    }

    public virtual void TransitionFromWait()
    {
        if (gameId != 0)
        {
            GoToEndPosition(gameId);
            return;
        }
        SetupPhoneAfterLoad();
        vehicleState = State.Start;
        MoveToInitialPosition();
        Execute(0);
    }

    public virtual void TransitionFromLeftAndCancelToStart()
    {
        vehicleState = State.Start;
        Transform.LocalPosition = new Vector3(InitialPosition, Transform.LocalPosition.Y, 0);
        Execute(gameId);
    }

    public virtual void GoToEndPosition(int gameId)
    {
        HideNavigation();
        this.gameId = gameId;
        GoToEndPosition(tweenCamera: true);
    }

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

    /// <summary>It has arrived.</summary>
    public virtual void Tweener_ExecuteTaskComplete()
    {
        vehicleState = State.Wait;
        DispatchOnExecuteEnded();
        Stop(playSound: true);
        phoneSystemManager?.EndJsonTask(TaskName, BundleId);
        ShowNavigation();
    }

    public virtual void Tweener_RevertTaskComplete()
    {
        Stop(playSound: true);
        DispatchOnRevertEnded();
    }

    /// <summary>It has driven out.</summary>
    public virtual void Tweener_GoToEndPositionComplete()
    {
        Stop(playSound: false);
        if (!IsTaskForCurrentGame && vehicleState == State.LeaveForAnotherGame)
        {
            vehicleState = State.Start;
            AddTaskToJson();
        }
        else
        {
            State next = IsTaskForCurrentGame ? State.Left : State.Start;
            phoneSystemManager?.EndJsonTask(TaskName, BundleId);
            LetOutAfterRide();
            vehicleState = next;
            gameId = 0;
        }
        if (phoneSystemManager is { } phone && phone.IsTaskActiveInCurrentGame(TaskName))
        {
            phone.EndActiveTask();
            phone.PhoneUI.OrNone()?.EnableButton(TaskName);
        }
        DispatchOnTaskEnded();
    }

    public virtual void RoomManager_OnRoomLoaded(Room room)
    {
        if (vehicleState == State.Wait)
        {
            WaitInView();
            ShowNavigation();
            return;
        }
        if (vehicleState is State.Start or State.Left && IsOutOfReach && !IsStillToArrive)
        {
            LetOutInView(); // the game ended after it had arrived, and before that was saved
            return;
        }
        if (vehicleTween is { IsPlaying: true }) return;
        if (vehicleState == State.Execute) TransitionFromStartToExecute(); // called in the moment in which the room was left
        if (vehicleState != State.Cancel) return;

        // It was on its way out when the room was left. The next one may have been started already.
        MoveToEndPosition();
        phoneSystemManager?.EndJsonTask(TaskName, BundleId);
        LetOutAfterRide();
        phoneSystemManager?.PhoneUI.OrNone()?.EnableButton(TaskName);
        vehicleState = State.Start;
        gameId = 0;
        Stop(playSound: false);
    }

    /// <summary>No vehicle is saved half way.</summary>
    public virtual void RoomManager_OnRoomBeforeSave(Room room)
    {
        switch (vehicleState)
        {
            case State.Execute:
                Transform.X = Math.Max(Transform.X, Street.LeftLimit + GETS_OUT_BEFORE_THE_END); // in view
                Kerb.ClearTheRoad(this, Transform.PositionXY); // it was to stop elsewhere
                Tweener_ExecuteTaskComplete();
                _isBroughtIn = true;
                break;
            case State.Wait when _isBroughtIn: // told again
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

    /// <summary>Drives out, seen from where it stood.</summary>
    public virtual void TweenVehicle(float gotoX)
    {
        roomManager!.GameCameraController.MoveCamera(Transform.X, sendEvents: false);
        DriveTo(gotoX, Ease.InSine, ArriveBeyondTheEnd);
    }

    // The errand is noted before the other app opens: this one is paused, and saved, in the middle of that.
    protected void ArriveBeyondTheEnd()
    {
        int app = vehicleState == State.LeaveForAnotherGame && !IsTaskForCurrentGame ? gameId : 0;
        Tweener_GoToEndPositionComplete();
        if (app != 0 && OpensOtherApp && !NavigateToApp(app)) ComeToNothing();
    }

    protected void DriveTo(float x, Ease ease, Action arrived)
    {
        StopVehicleTween();
        if (IsInStreet) Kerb.ClearTheRoad(this, new Vector2(x, Transform.Y));
        vehicleTween = Transform.TweenLocalX(x, VEHICLE_TWEEN_SPEED).SpeedBased().Eased(ease).WhenComplete(arrived);
    }

    /// <summary>
    /// Lets the vehicle wait where the child looks, if they would not see it where it stands. A save may have stopped it on its way, or the
    /// child has come back through another door or from another game. Without the vehicle, nobody would know what its buttons are for.
    /// </summary>
    private void WaitInView()
    {
        if (this.IsInView()) return;
        StopInView();
        Transform.X = gotoPositionX;
        Kerb.ClearTheRoad(this, Transform.PositionXY);
    }

    /// <summary>Passengers never get out beyond the street's ends, where no finger reaches.</summary>
    protected void LetOutInStreet() => WithinStreet(DiscardSockets);

    /// <summary>
    /// Lets everybody out once the vehicle has driven out. The driver goes home, and all others are back where the child looks.
    /// </summary>
    protected void LetOutAfterRide()
    {
        CharacterController? driver = FindDriverAboard();
        if (driver is not null) MenuCharacter.PutAway(driver);
        LetOutInView();

        // Whoever was in the vehicle on the first day is at home there. The others came out of the strip of people.
        if (DraggableBase.FindStored(driver?.GetComponent<Draggable>()?.OriginalParent) is Socket home && home.IsChildOf(this))
            TryToSeat(driver!, home, disableAllElements: false);
    }

    /// <summary>Does something that drops things or people, from where the child can reach them.</summary>
    protected void WithinStreet(Action drop) => At(
        Math.Clamp(Transform.X, Street.LeftLimit + GETS_OUT_BEFORE_THE_END, Street.RightLimit - GETS_OUT_BEFORE_THE_END), drop);

    private CharacterController? FindDriverAboard() => DriverTag == null ? null : GetComponentsBelow<Shareable>()
        .Find(passenger => passenger.shareableTag == DriverTag)?.GetComponent<CharacterController>();

    // Back without anything saved elsewhere: the other app has ended before the vehicle got there.
    private void RoomManager_OnSimpleUnfocusFocus()
    {
        if (_isBroughtIn) WaitInView();
        _isBroughtIn = false;
        if (vehicleState == State.Start && !IsTaskForCurrentGame) ComeToNothing();
    }

    // The other app can't be opened, so nobody leaves for it.
    private void ComeToNothing()
    {
        phoneSystemManager?.EndJsonTask(TaskName, BundleId);
        LetOutInView();
        vehicleState = State.Start;
        gameId = 0;
    }

    private void LetOutInView()
    {
        float x = Camera.Main?.Transform.X ?? Transform.X;
        At(Math.Clamp(x, Street.LeftLimit, Street.RightLimit), DiscardSockets);
    }

    private void At(float x, Action drop)
    {
        float driven = Transform.X;
        Transform.X = x;
        drop();
        Transform.X = driven;
    }

    /// <summary>Who arrived with the vehicle is the same person as a copy that was left in the street.</summary>
    protected void RemoveDuplicateCharacters()
    {
        List<Shareable> passengers = [.. GetComponentsBelow<Shareable>(includeInactive: true).Where(IsCharacter)];
        foreach (Shareable character in Scenes.FindComponents<Shareable>().Where(IsCharacter).Except(passengers))
        {
            if (passengers.Exists(passenger => passenger.shareableTag == character.shareableTag)) Destroy(character.GameObject);
        }

        // Without a tag nobody is the same as anybody.
        static bool IsCharacter(Shareable it) => it.ShareOptions == ShareableFlags.Character && it.shareableTag != null;
    }
}
