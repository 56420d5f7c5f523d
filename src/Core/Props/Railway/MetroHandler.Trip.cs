using Framework.Actions;

namespace Framework.Custom;

// The trip to another game, and the arrival there:
// 1. The child chooses a game on the map (OnDestinationChecked). If no train is in the station, one is called.
// 2. The train leaves. When it is out of sight, EndRide sends it on its way.
// 3. GoToApplication notes in the save that all games share which game awaits the passengers, and opens that game. This room is saved with
//    the passengers in their seats.
// 4. The other game finds its own identifier in the note (OnRoomLoad), and lets a train with the passengers come in.
// If the other game can't be opened or ends too early, CancelTrip lets the passengers out here.
//
// Without a chosen game, GoToNextStation takes the passengers to the other station of this game. The note then names this game itself.
public partial class MetroHandler
{
    /// <summary>
    /// The identifier of the game to which passengers are on their way, or nothing if there are none. All games share this note in their
    /// save.
    /// </summary>
    private string? GameAwaitingPassengers
    {
        get => _saveManager?.MetroDestinationBundleId;
        set => _saveManager!.MetroDestinationBundleId = value;
    }

    /// <summary>
    /// Whether the chosen game awaits passengers. Those in the train are then saved in their seats, and the other station loads the seats
    /// together with them.
    /// </summary>
    private bool IsTripUnderWay
    {
        get
        {
            bool isGameChosen = _chosenGameId > LAST_UNUSED_GAME_ID;
            if (!isGameChosen) return false;
            string? chosenGame = _appManager?.GetIdentifierFromGameId(_chosenGameId);
            return !string.IsNullOrEmpty(chosenGame) && GameAwaitingPassengers == chosenGame;
        }
    }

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

        switch (_phase)
        {
            case Phase.Away:
                SetInteriorOpen(false);
                CountDownToTrain(SECONDS_TO_CALLED_TRAIN);
                break;
            case Phase.Coming: // this train will go there: see ChooseDestination
                break;
            case Phase.Boarding: // this train will go there too, but waits once more, so that everybody has time to get in
                SetInteriorOpen(true);
                WaitForPassengers();
                break;
            case Phase.Closing or Phase.Leaving: // this train still goes there if it has passengers, and otherwise the next one: see EndRide
                break;
        }
    }

    /// <summary>The train has come in.</summary>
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
        CountDownToDeparture();
    }

    private void AskForDeparture()
    {
        if (_phase != Phase.Boarding) return;
        SetInteriorOpen(false);
        _isDepartureAskedFor = true;
    }

    private void LeaveOnceDoorIsShut()
    {
        if (_phase == Phase.Closing) LeaveTheStation();
    }

    /// <summary>
    /// Returns where a train goes that closes its door now. Without a chosen game, the child travels only after a tap on the door, or when
    /// seeing somebody off.
    /// </summary>
    private Destination ChooseDestination()
    {
        if (goToApp) return Destination.ChosenGame;
        return _isDepartureAskedFor || SeesSomebodyOff() ? Destination.NextStation : Destination.None;
    }

    /// <summary>The train has left the station, and is out of sight.</summary>
    private void EndRide()
    {
        clickable?.IsEnabled = true;
        PutTrainAway();

        // If the game was chosen only after the door had closed, an empty train doesn't go there. The next one will.
        bool hasPassengers = HasPassengers();
        bool goesToChosenGame = goToApp && (hasPassengers || _destination == Destination.ChosenGame);
        if (goesToChosenGame) GoToApplication();
        else if (_destination == Destination.NextStation && hasPassengers) GoToNextStation();
        else LetPassengersOut();
    }

    /// <summary>
    /// Returns whether the child sees the train leave with somebody who has got in here. Passengers who have arrived with the train don't
    /// count, or they and the child would ride on from station to station.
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

        _chosenGameId = thisGame.destinationGameId; // so that the passengers are saved in their seats: see IsTripUnderWay
        Guarded.Call(() => GameAwaitingPassengers = Platform.Current.AppIdentifier, this);
        _roomManager.SaveUnloadAndGoToRoom(station, MIDDLE_OF_ROOM);
    }

    private void GoToApplication()
    {
        goToApp = false;
        _inputManager?.DropAllInputs();
        Guarded.Call(() => ManagerRunner.Find<PhoneSystemManager>()?.Photograph(socketsParent!.Parent!.GameObject), this);

        // This room is saved only when the other game is there. The note then keeps the passengers in the train (IsTripUnderWay).
        bool isOpened = TryToNoteTrip() && _appManager!.OpenApp(_chosenGameId);
        if (!isOpened) CancelTrip();
    }

    /// <summary>Notes in the save where the passengers go. This fails if the disk is full.</summary>
    private bool TryToNoteTrip()
    {
        bool isNoted = false;
        Guarded.Call(() =>
        {
            GameAwaitingPassengers = _appManager!.GetIdentifierFromGameId(_chosenGameId);
            _saveManager!.SetGoToRoomInfo(_chosenStation, MIDDLE_OF_ROOM);
            isNoted = true;
        }, this);
        return isNoted;
    }

    private void OnAfterPause()
    {
        // This game is played again, although its passengers are on their way: the other game has ended before the train got there. If the
        // train to the chosen game has yet to leave, the note is left from an earlier trip, and the choice still counts.
        if (IsTripUnderWay && !goToApp) CancelTrip();

        // Those who live on the metro have left their seats, for the save or because the trip was cancelled.
        if (_phase != Phase.Away) LetTravellersIn();
    }

    /// <summary>Takes back the notes about the trip, and lets the passengers out.</summary>
    private void CancelTrip()
    {
        Guarded.Call(() =>
        {
            GameAwaitingPassengers = "";
            _saveManager!.GoToRoomNameJSON = "";
        }, this);
        _chosenGameId = 0;
        LetPassengersOut();
    }

    private void OnRoomLoad()
    {
        goToApp = false; // which game was chosen isn't saved

        // The door is shut without its events, or its sound would be heard.
        DoorAction.NoEventsNextRound();
        DoorAction.Revert();
        PutTrainAway();

        bool bringsPeople = GameAwaitingPassengers == Platform.Current.AppIdentifier;
        clickable?.IsEnabled = !bringsPeople;
        if (!bringsPeople)
        {
            StartRoutine(IE_LetOutLeftBehind());
            return;
        }
        CountDownToTrain(SECONDS_TO_ARRIVAL);
        Guarded.Call(() => GameAwaitingPassengers = "", this);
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
        if (HasPassengers()) CancelTrip(); // the other game must no longer expect them
        else LetPassengersOut();
    }

    /// <summary>Puts the train at once to where it waits out of sight.</summary>
    private void PutTrainAway()
    {
        _phase = Phase.Away;
        _isDepartureAskedFor = false;
        LetTravellersRideOn();
        SetInteriorOpen(false);

        MakeReady(metroCome);
        MakeReady(metroLeave);
        metroCome?.target?.LocalX = metroDefaultXPosition;
    }

    /// <summary>Makes a movement of the train ready for the next ride, by a way back that ends before it can be seen.</summary>
    private static void MakeReady(TimedAction? movement)
    {
        movement?.Revert();
        movement?.Halt(finish: false);
    }

    private void OnRoomBeforeReset() => GameAwaitingPassengers = "";
}
