namespace Framework.Custom;

// Who and what is in its seats. All that other rooms can fetch of the train are those: they lie in a thing that the games share.
public partial class MetroHandler
{
    /// <summary>They are to be saved in their seats, and so go along to the other game.</summary>
    private bool IsTripUnderWay => checkedGameId > FIRST_GAME
        && appManager?.GetIdentifierFromGameId(checkedGameId) is { Length: > 0 } destination
        && saveManager?.MetroDestinationBundleId == destination;

    private MetroTravellers? Travellers => metroCome?.target.OrNone()?.GetComponentBelow<MetroTravellers>(includeInactive: true);

    private bool HasPassengers
    {
        get
        {
            GetSockets();
            return sockets.Exists(seat => seat.Elements.Any(item => item != null));
        }
    }

    /// <summary>Finds the seats anew.</summary>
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

    // A finger would get them through the walls, and off a train that drives.
    private bool IsPassing(IInput passenger, Vector2 place) =>
        _phase is Phase.Coming or Phase.Leaving && passenger is Component part && socketsParent != null && part.IsChildOf(socketsParent);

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

    // Only door and seats: a passenger whose collider were off when the room is saved could never be touched again.
    private void OpenInterior(bool isOpen)
    {
        door.clickableCollider.IsEnabled = isOpen;
        GetSockets();
        foreach (Socket seat in sockets) seat.zone?.zoneCollider.IsEnabled = isOpen;
    }
}
