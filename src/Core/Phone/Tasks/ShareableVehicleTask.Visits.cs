namespace Framework.Core;

// What becomes of the vehicle when the child leaves the street and comes back. Nothing is saved in the middle of a drive: a save ends the
// drive at once, and the vehicle goes on from there at the next visit.
public abstract partial class ShareableVehicleTask
{
    // Whether a save has ended the vehicle's drive into the street, and the game has not gone on since. Until then, the passengers stay
    // inside, however often the game saves.
    private bool _wasStoppedBySave;

    private bool IsOutOfReach => Transform.X < Street.LeftLimit || Transform.X > Street.RightLimit;

    /// <summary>Whether the vehicle was sent to this game or to another one that is installed, and has yet to drive in there.</summary>
    private bool IsStillToArrive => phoneSystemManager?.IsTaskActiveInAnyGame(TaskName) == true
        && (IsTaskForCurrentGame || appManager?.IsAppInstalled(gameId) == true);

    /// <summary>Goes on where the vehicle was when the child left the street.</summary>
    public virtual void RoomManager_OnRoomLoaded(Room room)
    {
        // The phone hears of the load first, and may have called the vehicle or sent it away. That drive goes on.
        switch (vehicleState)
        {
            case State.Start or State.Left:
                LetOutStrandedPassengers();
                break;
            case State.Execute when !IsOnItsWay:
                // No save leaves a vehicle in this state (see ArriveAtOnce). If a file has it, the vehicle drives in anew.
                TransitionFromStartToExecute();
                break;
            case State.Wait:
                WaitInView();
                ShowNavigation();
                break;
            case State.Cancel when !IsOnItsWay:
                FinishLeaving();
                break;
        }
    }

    /// <summary>
    /// Ends the vehicle's drive at once. Whoever sits in a waiting vehicle gets out. In <see cref="ShareableVehicleTaskBase.State.Left"/>,
    /// nothing is done, even if the vehicle still drives out to make way for another one.
    /// </summary>
    public virtual void RoomManager_OnRoomBeforeSave(Room room)
    {
        switch (vehicleState)
        {
            case State.Execute:
                ArriveAtOnce();
                break;
            case State.Wait when _wasStoppedBySave: // the passengers stay inside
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

    private void ListenTo(RoomManager rooms)
    {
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

    /// <summary>Puts a vehicle that drives in at its stop, because the room is being saved.</summary>
    private void ArriveAtOnce()
    {
        Transform.X = Math.Max(Transform.X, Street.LeftLimit + STREET_END_MARGIN);
        Kerb.ClearTheRoad(this, Transform.PositionXY); // so far, people have made way only at the place where the vehicle was to stop
        Tweener_ExecuteTaskComplete();
        _wasStoppedBySave = true;
    }

    /// <summary>
    /// Lets out whoever still sits in a vehicle that is away. Usually, nobody does. But the program may have ended after the vehicle had
    /// arrived in another game, and before that was saved here.
    /// </summary>
    private void LetOutStrandedPassengers()
    {
        if (IsOutOfReach && !IsStillToArrive) LetOutInView();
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

    /// <summary>The game goes on after a pause, or after another game could not be opened. The street was not loaded anew.</summary>
    private void RoomManager_OnSimpleUnfocusFocus()
    {
        if (_wasStoppedBySave) WaitInView();
        _wasStoppedBySave = false;
        if (IsBetweenGames) CancelRide();
    }
}
