namespace Framework.Custom;

// The trip: from a choice on the map to the other game, or to this game's next station, and the arrival there.
public partial class MetroHandler
{
    /// <summary>Closes the map.</summary>
    public void TapBehaviour() => metroStationStatic.OrNone()?.metroCanvas.DisableCanvas();

    private void OnDestinationChecked(int gameId, string metroRoomName)
    {
        checkedGameId = gameId;
        checkedGameMetroRoomName = metroRoomName;
        goToApp = true;
        PlayAnnouncementSound();
        clickable?.IsEnabled = false;
        CallLater(nameof(TapBehaviour), MAP_CLOSES_AFTER);

        // A train that is here already goes there, and gives everybody time to get in.
        if (_phase == Phase.Boarding)
        {
            leaveStation = false;
            OpenInterior(true);
            SetTimer(BOARDING, decrementOne: true, goToStation: false);
        }
        if (_phase != Phase.Away) return;
        OpenInterior(false);
        SetTimer(CALLED, decrementOne: false, goToStation: true);
    }

    private void GoToStationExecuteEnd()
    {
        _phase = Phase.Boarding;
        _hasBeenHere = true;
        leaveStation = false;
        SetTimer(BOARDING, decrementOne: true, goToStation: false);
    }

    private void DoorExecuteEnd() => OpenInterior(true);

    private void DoorPointerTap()
    {
        if (_phase != Phase.Boarding) return;
        OpenInterior(false);
        leaveStation = true;
    }

    private void DoorRevertEnd()
    {
        if (_phase == Phase.Closing) LeaveTheStation();
    }

    private void LeaveStationExecuteEnd()
    {
        clickable?.IsEnabled = true;
        PutTrainAway();

        // If the game was chosen after the door had closed, an empty train leaves the trip to the next one.
        if (goToApp && (_isBoundForApp || HasPassengers)) GoToApplication();
        else if (HasPassengers) GoToNextStation();
    }

    /// <summary>Takes the child to the station at the other end of the line, where the train then arrives with its passengers.</summary>
    private void GoToNextStation()
    {
        // The marker of this game on the map names that station.
        MetroGameMarker? thisGame = metroStationStatic.OrNone()?.metroCanvas.currentMarker.OrNone();
        if (thisGame is null || roomManager!.FindRoom(thisGame.destiantionMetroRoomName) is not { } station)
        {
            LetPassengersOut();
            return;
        }
        checkedGameId = thisGame.destinationGameId;
        Guarded.Call(() => saveManager!.MetroDestinationBundleId = Platform.Current.AppIdentifier, this);
        roomManager.SaveUnloadAndGoToRoom(station, MIDDLE);
    }

    private void GoToApplication()
    {
        goToApp = false;
        inputManager?.DropAllInputs();
        Guarded.Call(() => ManagerRunner.Find<PhoneSystemManager>()?.Photograph(socketsParent!.Parent!.GameObject), this);

        // The room is saved once the other game is there. What it finds then says that its passengers travel.
        bool isNoted = false;
        Guarded.Call(() =>
        {
            saveManager!.MetroDestinationBundleId = appManager!.GetIdentifierFromGameId(checkedGameId);
            saveManager.SetGoToRoomInfo(checkedGameMetroRoomName, MIDDLE);
            isNoted = true;
        }, this);
        if (!isNoted || !appManager!.OpenApp(checkedGameId)) ComeToNothing();
    }

    // Back without anything saved elsewhere: the other game ended before the train got there.
    private void RoomManager_OnSimpleUnfocusFocus()
    {
        if (IsTripUnderWay) ComeToNothing();
        if (_phase != Phase.Away) LetTravellersIn();
    }

    private void ComeToNothing()
    {
        Guarded.Call(() =>
        {
            saveManager!.MetroDestinationBundleId = "";
            saveManager.GoToRoomNameJSON = "";
        }, this);
        checkedGameId = 0;
        LetPassengersOut();
    }

    private void OnRoomLoad()
    {
        goToApp = false; // where to was not saved
        DoorAction.NoEventsNextRound();
        DoorAction.Revert();
        PutTrainAway();

        bool arrives = saveManager!.MetroDestinationBundleId == Platform.Current.AppIdentifier;
        clickable?.IsEnabled = !arrives;
        if (!arrives)
        {
            StartRoutine(IE_LetOutWhoWasLeftBehind());
            return;
        }
        SetTimer(ARRIVING, decrementOne: false, goToStation: true);
        Guarded.Call(() => saveManager.MetroDestinationBundleId = "", this);
        LookAtPlatform();
    }

    // The child comes to the middle of the room, which may be far from there.
    private void LookAtPlatform()
    {
        if (placementCollider == null) return;
        Vector2 middle = new((draggablePosAfterDiscard.X + draggablePosAfterDiscard.Y) / 2, 0);
        float x = placementCollider.Transform.ToWorld(middle).X;
        roomManager!.GameCameraController.TweenCamera(x, sendEvents: true, TURNS_TO_TRAIN_FOR);
    }

    // The seats may only just be coming from the room that had them last.
    private IEnumerator IE_LetOutWhoWasLeftBehind()
    {
        yield return Wait.EndOfFrame;
        if (HasPassengers) ComeToNothing(); // or the other game would still show them at its door
        else LetPassengersOut();
    }

    private void PutTrainAway()
    {
        _phase = Phase.Away;
        leaveStation = false;
        LetTravellersRideOn();
        OpenInterior(false);
        metroCome?.Revert();
        metroCome?.Halt(finish: false);
        metroLeave?.Revert();
        metroLeave?.Halt(finish: false);
        metroCome?.target?.LocalX = metroDefaultXPosition;
    }

    private void OnRoomBeforeReset() => saveManager!.MetroDestinationBundleId = "";
}
