using Framework.Actions;

namespace Framework.Extensions;

// The show in the sky, the landing, and the way out.
public sealed partial class SantaVehicleTask
{
    public override void MoveToInitialPosition()
    {
        base.MoveToInitialPosition();
        LookAt(Transform.X, Transform.Y);
        baseTransform.Position = new Vector3(Transform.X - BESIDE_THE_START, Transform.Y, 0);
    }

    public override void TransitionFromStartToExecute()
    {
        StreetSoundsManager(turnOff: true);
        HideUnhideMenu(hide: true);
        SantaBagSocketChildrenRigidbodySimulated(false);
        ManageInputs(false);
        StopRoutine(_show);
        _show = StartRoutine(SantaBeforeComingInAnimation());
    }

    public IEnumerator SantaBeforeComingInAnimation()
    {
        _bells = PlaySound(santaBells, volume: 1, loop: true, is3D: true);
        currentSantaVehicleState = SantaVehicleStates.LeftRightAnimation;
        yield return Wait.EndOfFrame;
        ManageTrailEntities(play: false, clear: true);
        MoveToInitialPosition();
        AnimationController(FLOAT, randomReindeer: false);
        yield return Wait.EndOfFrame;
        baseTransform.LocalPosition = startPosition.WithZ(0);
        ManageTrailEntities(play: true, clear: false);

        foreach ((int i, ActionTransform pass) in movementActionTransforms.Index())
        {
            _bells.OrNone()?.Volume = santaBellsVolumes[i];
            _bells.OrNone()?.Play();
            ModifySizeOfParticleSystem(GetAbsoluteValueOf(movementScales[i]));
            yield return Wait.RealSeconds(waitBetweenAnimations);
            baseTransform.LocalScale = movementScales[i].WithZ(0);
            vehicleSortingGroup.SortingOrder = movementSortingOrders[i];
            pass.Execute();
            yield return Wait.RealSeconds(pass.property.duration);
        }
        _bells.OrNone()?.Stop();
        vehicleSortingGroup.SortingOrder = defaultSortingOrder;
        StartTransitionFromStartToExecuteAfterTheComingInAnimation();
    }

    public void StartTransitionFromStartToExecuteAfterTheComingInAnimation()
    {
        currentSantaVehicleState = SantaVehicleStates.GoingDown;
        PlaySound(santaComesIn, volume: 1);
        PlayEngineSound();
        PlayHornSound();
        SetSolid(true);
        CallRepeatedly(nameof(CheckHeightProgress), 0, LOOKS_AT_HEIGHT_EVERY);
        ChangeSantaEmotion(DELIGHTED);
        MoveSleighAndCamera(_middleOfTheScreen, bottomYPosition);
        vehicleState = State.Execute;
    }

    public void MoveSleighAndCamera(float x, float y)
    {
        HideUnhideMenu(hide: true);
        SantaBagSocketChildrenRigidbodySimulated(false);
        ManageInputs(false);
        characterSocket.DisableAllElements();
        bagSocket.DisableAllElements();
        LookAt(Transform.X, Transform.Y);

        StopVehicleTween();
        bool isLanding = y == bottomYPosition;
        Ease ease = isLanding ? Ease.OutSine : Ease.InSine;
        vehicleTween = Transform.TweenLocalPosition(new Vector3(x, y, 0), moveSpeed).SpeedBased().Eased(ease)
            .WhenComplete(isLanding ? VehicleLanded : VehicleWentOutOfTheScene);
        cameraTween = roomManager!.GameCameraController.FreeTweenCamera(x, y, moveSpeed).SpeedBased().Eased(ease);
    }

    public void VehicleLanded()
    {
        currentSantaVehicleState = SantaVehicleStates.Landed;
        Kerb.ClearTheRoad(this, Transform.PositionXY);
        StreetSoundsManager(turnOff: false);
        ManageTrailEntities(play: false, clear: false);
        ChangeSantaEmotion(DELIGHTED);
        CancelCalls(nameof(CheckHeightProgress));
        StartIdleAnimation();
        HideUnhideMenu(hide: false);
        SantaBagSocketChildrenRigidbodySimulated(true);
        ManageInputs(true);
        characterSocket.EnableAllElements();
        bagSocket.EnableAllElements();
        base.Tweener_ExecuteTaskComplete();
    }

    public override void GoToEndPosition(int gameId)
    {
        HideNavigation();
        if (vehicleState != State.Cancel) vehicleState = IsTaskForCurrentGame ? State.Left : State.LeaveForAnotherGame;
        PlayEngineSound();
    }

    public override void GoToEndPosition(bool tweenCamera)
    {
        ThrowOutStreetThings();
        currentSantaVehicleState = SantaVehicleStates.GoingUp;
        PlaySound(santaGoesOut, volume: 1);
        ManageTrailEntities(play: true, clear: false);
        StreetSoundsManager(turnOff: true);
        HideNavigation();
        vehicleState = State.Left;
        MoveSleighAndCamera(FinalPosition - BEFORE_THE_END, topYPosition);
        AnimationController(RUN, randomReindeer: false);
        CallRepeatedly(nameof(CheckHeightProgress), LOOKS_AT_HEIGHT_EVERY, LOOKS_AT_HEIGHT_EVERY);
    }

    public void VehicleWentOutOfTheScene()
    {
        CameraReset();
        Tweener_GoToEndPositionComplete();
        CancelCalls(nameof(CheckHeightProgress));
    }

    public void CameraReset()
    {
        StopRoutine(_departure);
        _departure = StartRoutine(SantaIsLeavingAnimation());
    }

    public IEnumerator SantaIsLeavingAnimation()
    {
        vehicleTween = Transform.TweenX(Transform.X + FLIES_OUT_BY, FLIES_OUT_FOR).Eased(Ease.Linear);
        yield return Wait.RealSeconds(FLIES_OUT_FOR);
        currentSantaVehicleState = SantaVehicleStates.CameraGoingDown;
        LookAt(middleOfSceneForCameraReset.X, middleOfSceneForCameraReset.Y);
        _cameraReset = roomManager!.GameCameraController
            .FreeTweenCamera(middleOfSceneForCameraReset.X, bottomYPosition, moveSpeed).SpeedBased().WhenComplete(VehicleDoneReset);
    }

    public void VehicleDoneReset()
    {
        LetOutAfterRide();
        base.MoveToInitialPosition();
        baseTransform.Position = new Vector3(Transform.X - BESIDE_THE_PARKING, Transform.Y, 0);
        StreetSoundsManager(turnOff: false);
        currentSantaVehicleState = SantaVehicleStates.Finished;
        HideUnhideMenu(hide: false);
        ManageInputs(true);
    }

    public override void Tweener_GoToEndPositionComplete()
    {
        Stop(playSound: false);
        if (!IsTaskForCurrentGame && vehicleState == State.LeaveForAnotherGame)
        {
            vehicleState = State.Start;
        }
        else
        {
            phoneSystemManager?.EndJsonTask(TaskName, BundleId);
            phoneSystemManager?.EndActiveTask();
            phoneSystemManager?.PhoneUI.OrNone()?.EnableButton(TaskName);
            vehicleState = IsTaskForCurrentGame ? State.Left : State.Start;
            gameId = 0;
        }
        DispatchOnTaskEnded();
    }

    private void LookAt(float x, float y) => roomManager!.GameCameraController.FreeMoveCamera(x, y);
}
