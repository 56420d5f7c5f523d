namespace Framework.Custom;

/// <summary>
/// Seats the people who arrive at this spawn point in a boat. The boat appears with the first of them, and is gone again after the next
/// save.
/// </summary>
[Saved]
public class CorvelleSecondSkullIslandTraver : Prop
{
    /// <summary>The name by which the boat's seat is found. The seat is a child of the boat.</summary>
    public const string socketName = "SittingSocket_FindThis";

    private Socket? _seat;
    private Action? _stopWaitingForSave;

    protected override void WhenCreated()
    {
        if (GetComponent<RoomSpawnPoint>() is not { } arrivalPoint) return;
        WhenArrived(arrivalPoint, SeatArrival);
        _stopWaitingForSave = BeforeSave(RemoveBoat);
    }

    private void SeatArrival(Draggable arrival)
    {
        if (FindSeat() is not { } seat || arrival.GetComponent<DraggableSocketHandler>() is not { } handler) return;
        ShowBoatOf(seat, true);
        handler.DiscardFromCurrentSocket(drop: false);
        // At once and without a glide. People who still glide to the seat don't count yet, and the next one would sit on top of them.
        seat.TryToReceive(handler, null, null, ReceivingSetting.DisableTweens);
    }

    /// <summary>Drops everybody out of the boat and hides it. Only the first save of a visit does this.</summary>
    private void RemoveBoat()
    {
        if (FindSeat() is { } seat)
        {
            bool isEmpty = seat.TryToRemoveAll(drop: true);
            if (isEmpty) ShowBoatOf(seat, false);
        }
        _stopWaitingForSave?.Invoke();
    }

    private static void ShowBoatOf(Socket seat, bool isShown) => seat.Transform.Parent?.GameObject.IsActiveSelf = isShown;

    private Socket? FindSeat()
    {
        _seat = _seat.OrNone() ?? Scenes.FindComponents<Socket>(includeInactive: true).Find(seat => seat.Name == socketName);
        return _seat;
    }
}
