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

    // People arrive before the start.
    protected override void WhenCreated()
    {
        if (GetComponent<RoomSpawnPoint>() is not { } arrivalPoint) return;
        WhenArrived(arrivalPoint, SeatArrival);
        _stopWaitingForSave = BeforeSave(RemoveBoat);
    }

    private void SeatArrival(Draggable arrival)
    {
        if (FindSeat() is not { } seat || arrival.GetComponent<DraggableSocketHandler>() is not { } handler) return;
        seat.Transform.Parent?.GameObject.IsActiveSelf = true;
        handler.DiscardFromCurrentSocket(drop: false);
        // Without a glide: people who still glide to their place don't count yet, and the next one would take the same place.
        seat.TryToReceive(handler, null, null, ReceivingSetting.DisableTweens);
    }

    /// <summary>Drops everybody out of the boat and hides it. This happens only once in a visit.</summary>
    private void RemoveBoat()
    {
        if (FindSeat() is { } seat && seat.TryToRemoveAll(drop: true)) seat.Transform.Parent?.GameObject.IsActiveSelf = false;
        _stopWaitingForSave?.Invoke();
    }

    private Socket? FindSeat()
    {
        _seat = _seat.OrNone() ?? Scenes.FindComponents<Socket>(includeInactive: true).Find(seat => seat.Name == socketName);
        return _seat;
    }
}
