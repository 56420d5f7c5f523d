namespace Framework.Core.Sockets;

/// <summary>A zone that several sockets share. A coat that is let go anywhere over a rack, for example, gets onto a hook.</summary>
[Saved]
public class ZoneSocketDistributor : Zone
{
    private const float MAX_DISTANCE = 100; // units: with Closest, no socket further from the item gets it; no such zone is as wide

    public DistributeSettings distributeSettings;
    public Socket[] sockets = []; // all sockets on and below this object; found when the room is new, and saved
    public bool firstStart; // the sockets have been found; the name is saved, so it stays although it says the opposite

    /// <summary>Which socket gets an item, among those that would take it.</summary>
    public enum DistributeSettings { Closest = 0, FirstFree = 1, Random = 2 }

    /// <summary>
    /// Offers an item to one socket after the other, until one takes it. This doesn't raise the zone's event of a drop: all the sockets
    /// listen to it, and the first would always get the item.
    /// </summary>
    public override void OnDraggableDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsEnabled || sockets.Length == 0) return;
        if (!draggableEventData.draggable.GetComponent(out SocketHandlerBase? item)) return;

        // An item may move from one of the sockets to another. It must leave the first, as a socket refuses what another one holds.
        if (item.InSocket && sockets.Contains(item.CurrentSocket)) item.CurrentSocket.TryToRemove(item, drop: false);

        foreach (Socket socket in FindCandidates(item.Transform.Position))
        {
            if (TryToPutInto(socket, item, zoneEventData, draggableEventData)) return;
            socket.LogRefusal(zoneEventData, draggableEventData);
        }
    }

    protected override void Start()
    {
        if (firstStart) return;
        sockets = [.. GetComponentsBelow<Socket>(includeInactive: true)];
        firstStart = true;
    }

    /// <summary>Lists the sockets to which an item is offered, in order.</summary>
    /// <param name="position">Where the item is.</param>
    private IEnumerable<Socket> FindCandidates(Vector3 position)
    {
        List<Socket> existing = [.. sockets.Where(socket => socket != null)];
        if (distributeSettings == DistributeSettings.FirstFree) return existing;
        if (distributeSettings == DistributeSettings.Random)
        {
            existing.Shuffle();
            return existing;
        }
        return existing.Where(socket => Distance(socket) < MAX_DISTANCE).OrderBy(Distance);

        float Distance(Socket socket) => Vector3.Distance(socket.Transform.Position, position);
    }

    private bool TryToPutInto(Socket socket, SocketHandlerBase item, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        // TryToReceive tells the socket's listeners of each attempt, even if the socket refuses the item. Only sockets that are chosen at
        // random tell of such an attempt. All others are asked first.
        bool isAskedFirst = distributeSettings != DistributeSettings.Random;
        if (isAskedFirst && !socket.CanReceive(item, zoneEventData, draggableEventData)) return false;
        return socket.TryToReceive(item, zoneEventData, draggableEventData);
    }
}
