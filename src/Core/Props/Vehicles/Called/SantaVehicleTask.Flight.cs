using Framework.Actions;

namespace Framework.Extensions;

// The flight of the sleigh, from the call to the end of the visit:
// 1. TransitionFromStartToExecute starts the show in the sky (SantaBeforeComingInAnimation).
// 2. The sleigh lands (StartTransitionFromStartToExecuteAfterTheComingInAnimation), and then waits in the street (VehicleLanded).
// 3. When it is sent away, it climbs into the sky (GoToEndPosition).
// 4. High in the sky (VehicleWentOutOfTheScene), the visit is over for the phone (Tweener_GoToEndPositionComplete). The sleigh flies on
//    until it is out of view, and the camera returns to the street (SantaIsLeavingAnimation).
// 5. The sleigh is parked, and the child can play in the street again (VehicleDoneReset).
public sealed partial class SantaVehicleTask
{
    /// <summary>
    /// Turns the camera to the street's beginning, and puts the sleigh out of sight there. The show then moves it to its first flight.
    /// </summary>
    public override void MoveToInitialPosition()
    {
        base.MoveToInitialPosition();
        LookAt(Transform.X, Transform.Y);
        baseTransform.Position = new Vector3(Transform.X - SHOW_OFFSET, Transform.Y, 0);
    }

    /// <summary>Starts the show.</summary>
    public override void TransitionFromStartToExecute()
    {
        StreetSoundsManager(turnOff: true);
        SetStreetPlayable(false);
        StopRoutine(_show);
        _show = StartRoutine(SantaBeforeComingInAnimation());
    }

    /// <summary>Flies past in the sky a few times, and then begins to land.</summary>
    public IEnumerator SantaBeforeComingInAnimation()
    {
        _bells = Play(santaBells, loop: true, is3D: true);
        currentSantaVehicleState = SantaVehicleStates.LeftRightAnimation;
        yield return Wait.EndOfFrame; // the phone first does its part of the start
        ManageTrailEntities(play: false, clear: true);
        MoveToInitialPosition();
        AnimationController(FLOAT, randomReindeer: false);
        yield return Wait.EndOfFrame; // the reindeer begin to float before the sleigh is seen
        baseTransform.LocalPosition = startPosition.WithZ(0);
        ManageTrailEntities(play: true, clear: false);

        for (int i = 0; i < movementActionTransforms.Length; i++)
        {
            ActionTransform flight = movementActionTransforms[i];
            Vector2 scale = movementScales[i];
            _bells.OrNone()?.Volume = santaBellsVolumes[i];
            _bells.OrNone()?.Play();
            ModifySizeOfParticleSystem(Vector2.Abs(scale));
            yield return Wait.RealSeconds(waitBetweenAnimations);

            baseTransform.LocalScale = scale.WithZ(0);
            vehicleSortingGroup.SortingOrder = movementSortingOrders[i];
            flight.Execute();
            yield return Wait.RealSeconds(flight.property.duration);
        }
        _bells.OrNone()?.Stop();
        vehicleSortingGroup.SortingOrder = defaultSortingOrder;
        StartTransitionFromStartToExecuteAfterTheComingInAnimation();
    }

    /// <summary>Begins to land.</summary>
    public void StartTransitionFromStartToExecuteAfterTheComingInAnimation()
    {
        currentSantaVehicleState = SantaVehicleStates.GoingDown;
        PlaySound(santaComesIn, volume: 1);
        PlayEngineSound();
        PlayHornSound();
        SetSolid(true);
        CallRepeatedly(nameof(CheckHeightProgress), first: 0, HEIGHT_CHECK_INTERVAL); // until VehicleLanded
        ChangeSantaEmotion(DELIGHTED);
        MoveSleighAndCamera(_middleOfTheScreen, bottomYPosition);
        vehicleState = State.Execute;
    }

    /// <summary>
    /// Flies to a point with the camera. From now on, the child can touch nothing. If the sleigh is <see
    /// cref="SantaVehicleStates.GoingDown"/>, it lands at that point (<see cref="VehicleLanded"/>). Otherwise it leaves from there (<see
    /// cref="VehicleWentOutOfTheScene"/>).
    /// </summary>
    public void MoveSleighAndCamera(float x, float y)
    {
        SetStreetPlayable(false);
        SetLoadTouchable(false);
        LookAt(Transform.X, Transform.Y);

        StopVehicleTween();
        bool isLanding = currentSantaVehicleState == SantaVehicleStates.GoingDown;
        Ease ease = isLanding ? Ease.OutSine : Ease.InSine;
        vehicleTween = Transform.TweenLocalPosition(new Vector3(x, y, 0), moveSpeed).SpeedBased().Eased(ease)
            .WhenComplete(isLanding ? VehicleLanded : VehicleWentOutOfTheScene);
        cameraTween = roomManager!.GameCameraController.FreeTweenCamera(x, y, moveSpeed).SpeedBased().Eased(ease);
    }

    /// <summary>Gives the street and the sleigh to the child when the sleigh has landed.</summary>
    public void VehicleLanded()
    {
        currentSantaVehicleState = SantaVehicleStates.Landed;
        Kerb.ClearTheRoad(this, Transform.PositionXY);
        StreetSoundsManager(turnOff: false);
        ManageTrailEntities(play: false, clear: false);
        ChangeSantaEmotion(DELIGHTED);
        CancelCalls(nameof(CheckHeightProgress));
        StartIdleAnimation();
        SetStreetPlayable(true);
        SetLoadTouchable(true);
        base.Tweener_ExecuteTaskComplete();
    }

    /// <summary>
    /// Marks the sleigh as sent away, without moving it. <see cref="ShareableVehicleTask.Execute"/> calls this if the sleigh has to make
    /// way for another vehicle. If it is landing, it lands all the same, which ends the mark. If it has landed, it stays there until it is
    /// called again. The child sends it away by <see cref="LeaveScene"/> instead.
    /// </summary>
    /// <param name="gameId">Not used.</param>
    public override void GoToEndPosition(int gameId)
    {
        HideNavigation();
        if (vehicleState != State.Cancel) vehicleState = IsTaskForCurrentGame ? State.Left : State.LeaveForAnotherGame;
        PlayEngineSound();
    }

    /// <summary>Climbs into the sky. The toys that belong to the bag stay in it.</summary>
    /// <param name="tweenCamera">Not used: the camera always follows the sleigh.</param>
    public override void GoToEndPosition(bool tweenCamera)
    {
        ThrowOutStreetThings();
        currentSantaVehicleState = SantaVehicleStates.GoingUp;
        PlaySound(santaGoesOut, volume: 1);
        ManageTrailEntities(play: true, clear: false);
        StreetSoundsManager(turnOff: true);
        HideNavigation();
        vehicleState = State.Left;
        MoveSleighAndCamera(FinalPosition - CLIMB_END_OFFSET, topYPosition);
        AnimationController(RUN, randomReindeer: false);
        CallRepeatedly(nameof(CheckHeightProgress), HEIGHT_CHECK_INTERVAL, HEIGHT_CHECK_INTERVAL); // until VehicleWentOutOfTheScene
    }

    /// <summary>Begins the end of the visit when the sleigh has climbed into the sky.</summary>
    public void VehicleWentOutOfTheScene()
    {
        Tweener_GoToEndPositionComplete(); // first, because this stops the sleigh, which then flies on
        CameraReset();
        CancelCalls(nameof(CheckHeightProgress));
    }

    /// <summary>Starts the last part of the flight, which takes the sleigh out of view and the camera back to the street.</summary>
    public void CameraReset()
    {
        StopRoutine(_departure);
        _departure = StartRoutine(SantaIsLeavingAnimation());
    }

    /// <summary>Flies on until the sleigh is out of view, and then moves the camera down to the street.</summary>
    public IEnumerator SantaIsLeavingAnimation()
    {
        vehicleTween = Transform.TweenX(Transform.X + EXIT_DISTANCE, EXIT_SECONDS).Eased(Ease.Linear);
        yield return Wait.RealSeconds(EXIT_SECONDS);
        currentSantaVehicleState = SantaVehicleStates.CameraGoingDown;
        LookAt(middleOfSceneForCameraReset.X, middleOfSceneForCameraReset.Y);
        _cameraReset = roomManager!.GameCameraController
            .FreeTweenCamera(middleOfSceneForCameraReset.X, bottomYPosition, moveSpeed).SpeedBased().WhenComplete(VehicleDoneReset);
    }

    /// <summary>Parks the sleigh beyond the street's beginning, and gives the street back to the child.</summary>
    public void VehicleDoneReset()
    {
        LetOutAfterRide();
        base.MoveToInitialPosition();
        baseTransform.Position = new Vector3(Transform.X - PARKING_OFFSET, Transform.Y, 0);
        StreetSoundsManager(turnOff: false);
        currentSantaVehicleState = SantaVehicleStates.Finished;
        SetStreetPlayable(true);
    }

    /// <summary>Tells the phone that the visit is over. The sleigh may still be flying out of view.</summary>
    public override void Tweener_GoToEndPositionComplete()
    {
        Stop(playSound: false);
        bool isMarkedForOtherGame = vehicleState == State.LeaveForAnotherGame && !IsTaskForCurrentGame; // see GoToEndPosition(int)
        if (isMarkedForOtherGame)
        {
            vehicleState = State.Start;
        }
        else
        {
            phoneSystemManager?.EndJsonTask(TaskName, BundleId);
            phoneSystemManager?.EndActiveTask();
            phoneSystemManager?.PhoneUI.OrNone()?.EnableButton(TaskName);
            vehicleState = IsTaskForCurrentGame ? State.Left : State.Start; // both mean that it is away
            gameId = 0;
        }
        DispatchOnTaskEnded();
    }

    private void LookAt(float x, float y) => roomManager!.GameCameraController.FreeMoveCamera(x, y);

    /// <summary>Sets whether the child can play in the street. They can't while the sleigh flies.</summary>
    private void SetStreetPlayable(bool isPlayable)
    {
        HideUnhideMenu(hide: !isPlayable);
        SantaBagSocketChildrenRigidbodySimulated(isPlayable);
        ManageInputs(isPlayable);
    }

    /// <summary>Sets whether fingers can touch the rider and the toys. They can only while the sleigh stands in the street.</summary>
    private void SetLoadTouchable(bool isTouchable)
    {
        foreach (Socket holder in new Socket[] { characterSocket, bagSocket })
        {
            if (isTouchable) holder.EnableAllElements();
            else holder.DisableAllElements();
        }
    }
}
