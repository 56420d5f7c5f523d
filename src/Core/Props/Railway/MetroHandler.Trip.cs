namespace Framework.Custom;

// The trip to another game or to the next station of this one, and the arrival there.
public partial class MetroHandler
{
    /// <summary>Closes the map.</summary>
    public void TapBehaviour() => _sign.OrNone()?.metroCanvas.DisableCanvas();

    /// <summary>The child has chosen a game on the map.</summary>
    private void OnDestinationChecked(int gameId, string metroRoomName)
    {
        _chosenGameId = gameId;
        _chosenStation = metroRoomName;
        goToApp = true;
        PlayAnnouncementSound();
        clickable?.IsEnabled = false;
        CallLater(nameof(TapBehaviour), MAP_CLOSING_DELAY);

        if (_phase == Phase.Boarding)
        {
            // The train that is here goes to that game. It waits once more, so that everybody has time to get in.
            OpenInterior(true);
            WaitForPassengers();
        }
        else if (_phase == Phase.Away)
        {
            OpenInterior(false);
            SetTimer(TIME_UNTIL_CALLED_TRAIN, decrementOne: false, goToStation: true);
        }
    }

    private void StartBoarding()
    {
        _phase = Phase.Boarding;
        _hasBeenHere = true;
        _arrivals = [.. FindPassengers()];
        WaitForPassengers();
    }

    private void WaitForPassengers()
    {
        _isDepartureAskedFor = false;
        SetTimer(BOARDING_SECONDS, decrementOne: true, goToStation: false);
    }

    private void AskForDeparture()
    {
        if (_phase != Phase.Boarding) return;
        OpenInterior(false);
        _isDepartureAskedFor = true;
    }

    private void LeaveOnceDoorIsShut()
    {
        if (_phase == Phase.Closing) LeaveTheStation();
    }

    /// <summary>
    /// The train has left the station. It takes its passengers and the child to another game or to the next station, or lets them out.
    /// </summary>
    private void EndRide()
    {
        clickable?.IsEnabled = true;
        PutTrainAway();

        // If the game was chosen only after the door had closed, an empty train doesn't go there. The next one will.
        if (goToApp && (_isBoundForApp || HasPassengers())) GoToApplication();
        else if (HasPassengers() && _isChildComing) GoToNextStation();
        else LetPassengersOut();
    }

    /// <summary>
    /// Whether the child sees the train leave by itself with somebody who has got in here. Nobody is led away who plays elsewhere on the
    /// platform, and a train whose passengers have arrived doesn't take them on to the next station, and the next.
    /// </summary>
    private bool SeesSomebodyOff() => metroCome?.target.OrNone()?.IsInView() == true && FindPassengers().Except(_arrivals).Any();

    /// <summary>Takes the child to the station at the other end of the line, where the train then arrives with its passengers.</summary>
    private void GoToNextStation()
    {
        // The marker of this game on the map names that station.
        MetroGameMarker? thisGame = _sign.OrNone()?.metroCanvas.currentMarker.OrNone();
        if (thisGame is null || _roomManager!.FindRoom(thisGame.destiantionMetroRoomName) is not { } station)
        {
            LetPassengersOut();
            return;
        }
        _chosenGameId = thisGame.destinationGameId;
        Guarded.Call(() => _saveManager!.MetroDestinationBundleId = Platform.Current.AppIdentifier, this);
        _roomManager.SaveUnloadAndGoToRoom(station, MIDDLE_OF_ROOM);
    }

    private void GoToApplication()
    {
        goToApp = false;
        _inputManager?.DropAllInputs();
        Guarded.Call(() => ManagerRunner.Find<PhoneSystemManager>()?.Photograph(socketsParent!.Parent!.GameObject), this);

        // This room is saved only when the other game is there. By this note, the save knows that the passengers stay in the train.
        bool isNoted = false;
        Guarded.Call(() =>
        {
            _saveManager!.MetroDestinationBundleId = _appManager!.GetIdentifierFromGameId(_chosenGameId);
            _saveManager.SetGoToRoomInfo(_chosenStation, MIDDLE_OF_ROOM);
            isNoted = true;
        }, this);
        if (!isNoted || !_appManager!.OpenApp(_chosenGameId)) CancelTrip();
    }

    private void OnAfterPause()
    {
        if (IsTripUnderWay) CancelTrip(); // the other game has ended before the train got there
        if (_phase != Phase.Away) LetTravellersIn();
    }

    private void CancelTrip()
    {
        Guarded.Call(() =>
        {
            _saveManager!.MetroDestinationBundleId = "";
            _saveManager.GoToRoomNameJSON = "";
        }, this);
        _chosenGameId = 0;
        LetPassengersOut();
    }

    private void OnRoomLoad()
    {
        goToApp = false; // the chosen game isn't saved
        DoorAction.NoEventsNextRound();
        DoorAction.Revert();
        PutTrainAway();

        bool bringsPeople = _saveManager!.MetroDestinationBundleId == Platform.Current.AppIdentifier;
        clickable?.IsEnabled = !bringsPeople;
        if (!bringsPeople)
        {
            StartRoutine(IE_LetOutLeftBehind());
            return;
        }
        SetTimer(TIME_UNTIL_ARRIVAL, decrementOne: false, goToStation: true);
        Guarded.Call(() => _saveManager.MetroDestinationBundleId = "", this);
        LookAtPlatform();
    }

    /// <summary>Moves the view to the train. A child who comes from another game arrives in the middle of the room.</summary>
    private void LookAtPlatform()
    {
        if (placementCollider == null) return;
        Vector2 middle = new((draggablePosAfterDiscard.X + draggablePosAfterDiscard.Y) / 2, 0);
        float x = placementCollider.Transform.ToWorld(middle).X;
        _roomManager!.GameCameraController.TweenCamera(x, sendEvents: true, CAMERA_SECONDS);
    }

    /// <summary>Lets people get out who were saved in the train, although it brings nobody.</summary>
    private IEnumerator IE_LetOutLeftBehind()
    {
        yield return Wait.EndOfFrame; // until then, the seats may still be on their way from the station that had them last
        if (HasPassengers()) CancelTrip(); // otherwise, the other game would still show these people at its door
        else LetPassengersOut();
    }

    private void PutTrainAway()
    {
        _phase = Phase.Away;
        _isDepartureAskedFor = false;
        LetTravellersRideOn();
        OpenInterior(false);
        metroCome?.Revert();
        metroCome?.Halt(finish: false);
        metroLeave?.Revert();
        metroLeave?.Halt(finish: false);
        metroCome?.target?.LocalX = metroDefaultXPosition;
    }

    private void OnRoomBeforeReset() => _saveManager!.MetroDestinationBundleId = "";
}
