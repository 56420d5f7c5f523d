namespace Framework.Core;

/// <summary>
/// Loads something that several rooms or apps share, such as a lift's cabin, with whatever was left in it elsewhere. Its first child is a
/// placeholder, which stands in the room as long as the shared thing has no file.
/// </summary>
[Saved]
public class IntergameRoomTransferHandler : Behaviour
{
    public ShareableRoomTag shareable = null!;

    private RoomManager? _roomManager;
    private RoomSaver? _roomSaver;
    private GameObject? _loadedHandler;

    /// <summary>Raised after each load of the room, with the shared thing or, if it has no file yet, with the placeholder.</summary>
    public event Action<GameObject?>? OnShareableFound;

    private GameObject? Placeholder => Transform.Children.FirstOrDefault()?.GameObject;

    protected override void WhenCreated()
    {
        if (shareable == null)
        {
            Debug.LogWarning($"{GetType().FullName} No shareable set! Can not transfer items on {this}", this);
            return;
        }

        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
        GetComponentBelow<Shareable>()?.shareableTag = shareable;
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    public void RoomManager_OnRoomLoaded(Room room)
    {
        _roomSaver = room.RoomSaver;
        _loadedHandler = _roomSaver.LoadShareable(shareable);
        if (_loadedHandler == null || _loadedHandler.Transform.ChildCount == 0)
        {
            OnShareableFound?.Invoke(Placeholder);
            return;
        }

        GameObject? placeholder = Placeholder;
        _loadedHandler.Transform.SetParent(Transform);
        _loadedHandler.Transform.LocalPosition = Vector3.Zero;
        if (placeholder != null) MoveRiders(placeholder.Transform, _loadedHandler.Transform);
        DestroyNow(placeholder); // now, or the search for clones below could still find people in it, and keep those
        OnShareableFound?.Invoke(_loadedHandler);
        new ClonesHandler(_roomManager!).HandleClones();
    }

    // If the game is killed between the saves of two rooms, each room has a cabin, and people may sit in both.
    private static void MoveRiders(Transform oldCabin, Transform newCabin)
    {
        foreach (Socket oldSeat in SocketsIn(oldCabin))
        {
            foreach (SocketHandlerBase rider in oldSeat.Elements.Where(rider => rider != null).ToArray())
            {
                oldSeat.TryToRemove(rider, drop: false, supressWarnings: true);
                if (TryToSeat(rider, newCabin)) continue;
                rider.SetNullParent();
                rider.DropInFront(oldSeat.zone);
            }
        }
    }

    private static bool TryToSeat(SocketHandlerBase rider, Transform cabin)
    {
        foreach (Socket seat in SocketsIn(cabin))
        {
            if (seat.TryToReceive(rider, setting: ReceivingSetting.DisableTweens)) return true;
        }
        return false;
    }

    private static IEnumerable<Socket> SocketsIn(Transform cabin) =>
        cabin.Children.Select(child => child.GetComponent<Socket>()).OfType<Socket>();
}
