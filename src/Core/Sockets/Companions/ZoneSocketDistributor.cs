namespace Framework.Core.Sockets;

/// <summary>One zone for several sockets: a coat dropped anywhere on the rack goes to one of its hooks.</summary>
[Saved]
public class ZoneSocketDistributor : Zone
{
    private const float CLOSE_WITHIN = 100; // units

    public DistributeSettings distributeSettings;
    public Socket[] sockets = []; // by default all below it, found at its first start
    public bool firstStart; // true once that is done

    public enum DistributeSettings { Closest = 0, FirstFree = 1, Random = 2 }

    /// <summary>Nobody else hears of the drop, or the first socket to listen would always get the item.</summary>
    public override void OnDraggableDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsEnabled || sockets is not { Length: > 0 }) return;
        if (!draggableEventData.draggable.GetComponent(out SocketHandlerBase? item)) return;
        if (item.InSocket && sockets.Contains(item.CurrentSocket)) item.CurrentSocket.TryToRemove(item, drop: false);

        foreach (Socket socket in InOrderOfAsking(item.Transform.Position))
        {
            bool isTried = distributeSettings == DistributeSettings.Random
                || socket.CanReceive(item, zoneEventData, draggableEventData);
            if (isTried && socket.TryToReceive(item, zoneEventData, draggableEventData)) return;
            socket.LogRefusal(zoneEventData, draggableEventData);
        }
    }

    protected override void Start()
    {
        if (!firstStart) sockets = [.. GetComponentsBelow<Socket>(includeInactive: true)];
        firstStart = true;
    }

    private IEnumerable<Socket> InOrderOfAsking(Vector3 item)
    {
        List<Socket> present = [.. sockets.Where(socket => socket != null)];
        if (distributeSettings == DistributeSettings.Random) present.Shuffle();
        return distributeSettings is DistributeSettings.FirstFree or DistributeSettings.Random
            ? present
            : present.Where(socket => Distance(socket) < CLOSE_WITHIN).OrderBy(Distance);

        float Distance(Socket socket) => Vector3.Distance(socket.Transform.Position, item);
    }
}
