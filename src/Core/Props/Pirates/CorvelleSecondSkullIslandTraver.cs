namespace Framework.Custom;

/// <summary>Whoever arrives at this spawn point sits in a boat, which is there only for them.</summary>
[Saved]
public class CorvelleSecondSkullIslandTraver : Prop
{
    public const string socketName = "SittingSocket_FindThis"; // by which it finds the seat

    private Socket? socket;

    protected override void WhenCreated()
    {
        if (GetComponent<RoomSpawnPoint>() is not { } rsp) return;
        WhenArrived(rsp, SeatArrival);

        Action stopClearing = () => { };
        stopClearing = BeforeSave(() =>
        {
            ClearBoat();
            stopClearing();
        });
    }

    private void SeatArrival(Draggable item)
    {
        if (FindSeat() is not { } seat || item.GetComponent<DraggableSocketHandler>() is not { } handler) return;
        seat.Transform.Parent?.GameObject.IsActiveSelf = true;
        handler.DiscardFromCurrentSocket(drop: false);
        seat.TryToReceive(handler, null, null, ReceivingSetting.DisableTweens); // or the next to arrive would take the same place
    }

    private void ClearBoat()
    {
        if (FindSeat() is not { } seat) return;
        if (seat.TryToRemoveAll(drop: true)) seat.Transform.Parent?.GameObject.IsActiveSelf = false;
    }

    private Socket? FindSeat() => socket = socket.OrNone()
        ?? Scenes.FindComponents<Socket>(includeInactive: true).Find(seat => seat.Name == socketName);
}
