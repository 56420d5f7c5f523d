namespace Framework.Core;

/// <summary>What is put into its socket vanishes, and waits in another room.</summary>
public class RoomItemSender : RoomItemTransfer, ITakesAway
{
    public string goToRoomName = "";
    public bool autoTransfer = true; // else wiring calls TranferItem

    protected override void Start()
    {
        base.Start();
        socket?.onReceivedHandlerBase += Socket_onReceivedHandlerBase;
    }

    protected override void WhenDestroyed() => socket?.onReceivedHandlerBase -= Socket_onReceivedHandlerBase;

    public void TranferItem()
    {
        if (socket == null || roomManager.CurrentRoom is not { } room) return;
        foreach (SocketHandlerBase item in socket.Elements.Reverse().ToList())
        {
            socket.TryToRemove(item, drop: false, supressWarnings: true);
            RoomItemTransferTagHolder label = item.GameObject.AddComponent<RoomItemTransferTagHolder>();
            label.originalRoomName = room.Name;
            label.goToRoomName = goToRoomName;
            Departure.Send(label, room, goToRoomName);
        }
    }

    public void Socket_onReceivedHandlerBase(SocketBase receiver, SocketHandlerBase item)
    {
        if (autoTransfer) TranferItem();
    }
}
