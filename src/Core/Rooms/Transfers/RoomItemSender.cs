namespace Framework.Core;

/// <summary>Sends things that are put into its socket to another room, as a parcel chute does.</summary>
public class RoomItemSender : RoomItemTransfer, ITakesAway
{
    public string goToRoomName = ""; // the name of the other room
    public bool autoTransfer = true; // whether things go at once; otherwise, they wait in the socket until TranferItem is called

    protected override void Start()
    {
        base.Start();
        socket?.onReceivedHandlerBase += Socket_onReceivedHandlerBase;
    }

    protected override void WhenDestroyed() => socket?.onReceivedHandlerBase -= Socket_onReceivedHandlerBase;

    /// <summary>Sends everything that is in the socket to the other room.</summary>
    public void TranferItem()
    {
        if (socket == null || roomManager.CurrentRoom is not { } room) return;
        List<SocketHandlerBase> lastFirst = [.. socket.Elements.Reverse()]; // a copy, because the loop takes them out of the socket
        foreach (SocketHandlerBase item in lastFirst)
        {
            socket.TryToRemove(item, drop: false, supressWarnings: true);

            // The marker tells the RoomItemReceiver in the other room what has arrived.
            RoomItemTransferTagHolder marker = item.GameObject.AddComponent<RoomItemTransferTagHolder>();
            marker.originalRoomName = room.Name;
            marker.goToRoomName = goToRoomName;
            Departure.Send(marker, room, goToRoomName);
        }
    }

    public void Socket_onReceivedHandlerBase(SocketBase receiver, SocketHandlerBase item)
    {
        if (autoTransfer) TranferItem();
    }
}
