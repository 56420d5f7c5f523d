namespace Framework.Core.Sockets;

/// <summary>A zone that several sockets share. A coat that is let go anywhere over a rack, for example, gets onto a hook.</summary>
[Saved]
public class ZoneSocketDistributor : Zone
{
    private const float MAX_DISTANCE = 100; // units from an item to the closest socket that gets it

    public DistributeSettings distributeSettings;
    public Socket[] sockets = []; // found at the first start: all sockets on and below this object
    public bool firstStart; // in spite of the name, whether the first start is over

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
            // Only a random socket is offered an item that it may refuse. The others are asked first, without their listeners noticing.
            bool isOffered = distributeSettings == DistributeSettings.Random
                || socket.CanReceive(item, zoneEventData, draggableEventData);
            if (isOffered && socket.TryToReceive(item, zoneEventData, draggableEventData)) return;
            socket.LogRefusal(zoneEventData, draggableEventData);
        }
    }

    protected override void Start()
    {
        if (!firstStart) sockets = [.. GetComponentsBelow<Socket>(includeInactive: true)];
        firstStart = true;
    }

    /// <summary>Finds the sockets to which an item is offered, in order.</summary>
    private IEnumerable<Socket> FindCandidates(Vector3 item)
    {
        List<Socket> present = [.. sockets.Where(socket => socket != null)];
        if (distributeSettings == DistributeSettings.Random) present.Shuffle();
        return distributeSettings is DistributeSettings.FirstFree or DistributeSettings.Random
            ? present
            : present.Where(socket => Distance(socket) < MAX_DISTANCE).OrderBy(Distance);

        float Distance(Socket socket) => Vector3.Distance(socket.Transform.Position, item);
    }
}
