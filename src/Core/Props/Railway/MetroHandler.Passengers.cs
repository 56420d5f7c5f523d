namespace Framework.Custom;

// The passengers and their seats. All stations of the family's games share one set of seats, and with it whoever sits there.
public partial class MetroHandler
{
    /// <summary>
    /// Whether the passengers are on their way to another game. They are then saved in their seats, and go along with these.
    /// </summary>
    private bool IsTripUnderWay => _chosenGameId > LAST_UNUSED_GAME_ID
        && _appManager?.GetIdentifierFromGameId(_chosenGameId) is { Length: > 0 } destination
        && _saveManager?.MetroDestinationBundleId == destination;

    /// <summary>The people who live on the metro and come with each train.</summary>
    private MetroTravellers? Travellers => metroCome?.target.OrNone()?.GetComponentBelow<MetroTravellers>(includeInactive: true);

    private IEnumerable<SocketHandlerBase> Passengers
    {
        get
        {
            GetSockets();
            return sockets.SelectMany(seat => seat.Elements).Where(passenger => passenger != null);
        }
    }

    private bool HasPassengers => Passengers.Any();

    /// <summary>Lists the seats anew, because they may have been replaced by those of another station.</summary>
    public void GetSockets()
    {
        sockets.Clear();
        if (socketsParent?.Children.FirstOrDefault() is not { } seats) return;
        sockets.AddRange(seats.Children.Select(seat => seat.GetComponent<Socket>()).OfType<Socket>());
    }

    private void OnRoomBeforeSave()
    {
        TapBehaviour();
        if (!IsTripUnderWay) LetPassengersOut();
    }

    /// <summary>
    /// Whether a touch hits somebody in a moving train. Fingers must not take them out, nor reach them through the walls.
    /// </summary>
    private bool IsPassengerOfMovingTrain(IInput touched, Vector2 position) =>
        _phase is Phase.Coming or Phase.Leaving && touched is Component part && socketsParent != null && part.IsChildOf(socketsParent);

    private void LetTravellersIn()
    {
        GetSockets();
        if (Travellers is { } travellers) StartRoutine(travellers.IE_GetIn(sockets));
    }

    private void LetTravellersRideOn()
    {
        GetSockets();
        Travellers?.RideOn(sockets);
    }

    /// <summary>Lets all passengers get out onto the platform, except for those who live on the metro.</summary>
    private void LetPassengersOut()
    {
        LetTravellersRideOn();
        foreach (Socket seat in sockets)
        {
            foreach (SocketHandlerBase passenger in seat.Elements.Where(item => item != null).ToArray()) LetOut(passenger, seat);
        }
    }

    private void LetOut(SocketHandlerBase passenger, Socket seat)
    {
        if (!seat.TryToRemove(passenger, drop: true, supressWarnings: true)) return;
        placementCollider?.HoldMe(passenger.GameObject);
        passenger.Transform.LocalX = Chance.Range(draggablePosAfterDiscard.X, draggablePosAfterDiscard.Y);
        passenger.GetComponent<Draggable>()?.ComeDown();
    }

    /// <summary>Sets whether fingers can touch the door and put people into the seats.</summary>
    private void OpenInterior(bool isOpen)
    {
        // The passengers' own colliders stay on. If they were off when the room is saved, nobody could ever touch the passengers again.
        door.clickableCollider.IsEnabled = isOpen;
        GetSockets();
        foreach (Socket seat in sockets) seat.zone?.zoneCollider.IsEnabled = isOpen;
    }
}
