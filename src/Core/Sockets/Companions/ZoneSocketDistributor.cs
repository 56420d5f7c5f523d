namespace Framework.Core.Sockets;

/// <summary>A zone that several sockets share. A coat that is let go anywhere over a rack, for example, gets onto a hook.</summary>
[Saved]
public class ZoneSocketDistributor : Zone
{
    private const float MAX_DISTANCE = 100; // units; a socket that is further from the item doesn't get it

    public DistributeSettings distributeSettings;
    public Socket[] sockets = []; // found at the first start: all sockets on and below this object
    public bool firstStart; // in spite of its name, this is true once the first start is over

    /// <summary>Which socket gets an item, among those that would take it.</summary>
    public enum DistributeSettings { Closest = 0, FirstFree = 1, Random = 2 }

    /// <summary>
    /// Offers an item to one socket after the other, until one takes it. The zone's listeners are not told of the drop, as the sockets are
    /// among them, and the first would always get the item.
    /// </summary>
    public override void OnDraggableDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsEnabled || sockets is not { Length: > 0 }) return;
        if (!draggableEventData.draggable.GetComponent(out SocketHandlerBase? item)) return;
        if (item.InSocket && sockets.Contains(item.CurrentSocket)) item.CurrentSocket.TryToRemove(item, drop: false);

        foreach (Socket socket in FindCandidates(item.Transform.Position))
        {
            // In a random order, a socket's listeners are told of the attempt even if the socket refuses the item. Otherwise they aren't.
            bool isWorthTrying = distributeSettings == DistributeSettings.Random
                || socket.CanReceive(item, zoneEventData, draggableEventData);
            if (isWorthTrying && socket.TryToReceive(item, zoneEventData, draggableEventData)) return;
            socket.LogRefusal(zoneEventData, draggableEventData);
        }
    }

    protected override void Start()
    {
        if (!firstStart) sockets = [.. GetComponentsBelow<Socket>(includeInactive: true)];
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
}
