namespace Framework.Custom;

// The passengers and their seats. All stations of the family's games share one set of seats, and with it whoever sits there.
public partial class MetroHandler
{
    /// <summary>The people who live on the metro and come with each train.</summary>
    private MetroTravellers? Travellers => metroCome?.target.OrNone()?.GetComponentBelow<MetroTravellers>(includeInactive: true);

    /// <summary>Updates <see cref="sockets"/>, the list of the seats.</summary>
    public void GetSockets()
    {
        sockets.Clear();
        if (socketsParent?.Children.FirstOrDefault() is not { } seats) return;
        sockets.AddRange(seats.Children.Select(seat => seat.GetComponent<Socket>()).OfType<Socket>());
    }

    /// <summary>Finds the seats anew, because those of another station may have replaced them.</summary>
    private List<Socket> FindSeats()
    {
        GetSockets();
        return sockets;
    }

    /// <summary>Finds everybody who sits in the train.</summary>
    private IEnumerable<SocketHandlerBase> FindPassengers() =>
        FindSeats().SelectMany(seat => seat.Elements).Where(passenger => passenger != null);

    private bool HasPassengers() => FindPassengers().Any();

    private void OnRoomBeforeSave()
    {
        TapBehaviour(); // closes the map
        if (!IsTripUnderWay) LetPassengersOut();
    }

    /// <summary>
    /// Whether a touch hits somebody in a moving train. Fingers must not take them out, nor reach them through the walls.
    /// </summary>
    private bool IsPassengerOfMovingTrain(IInput touched, Vector2 position)
    {
        bool isMoving = _phase is Phase.Coming or Phase.Leaving;
        return isMoving && touched is Component part && socketsParent != null && part.IsChildOf(socketsParent);
    }

    /// <summary>Seats the people who live on the metro in the train.</summary>
    private void LetTravellersIn()
    {
        List<Socket> seats = FindSeats();
        if (Travellers is { } travellers) StartRoutine(travellers.IE_GetIn(seats));
    }

    /// <summary>Takes the people who live on the metro out of the train, to where they wait for the next one.</summary>
    private void LetTravellersRideOn()
    {
        List<Socket> seats = FindSeats();
        Travellers?.RideOn(seats);
    }

    /// <summary>Lets all passengers get out onto the platform, except for those who live on the metro.</summary>
    private void LetPassengersOut()
    {
        LetTravellersRideOn(); // those who live on the metro leave their seats here, and so aren't let out below
        foreach (Socket seat in FindSeats())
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
    private void SetInteriorOpen(bool isOpen)
    {
        // The passengers' own colliders stay on. If they were off when the room is saved, nobody could ever touch the passengers again.
        door.clickableCollider.IsEnabled = isOpen;
        foreach (Socket seat in FindSeats()) seat.zone?.zoneCollider.IsEnabled = isOpen;
    }
}
