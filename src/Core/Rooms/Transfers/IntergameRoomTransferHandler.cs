namespace Framework.Core;

/// <summary>
/// The place of something that the apps share, such as a lift's cabin: it comes with what another app left in it.
/// </summary>
[Saved]
public class IntergameRoomTransferHandler : Behaviour
{
    public ShareableRoomTag shareable = null!;

    private RoomManager? _roomManager;
    private RoomSaver? _roomSaver;
    private GameObject? _loadedHandler;

    /// <summary>After each load of the room: the shared thing, or else the placeholder, which is the first child.</summary>
    public event Action<GameObject?>? OnShareableFound;

    private GameObject? Placeholder => Transform.Children.FirstOrDefault()?.GameObject;

    private static IEnumerable<Socket> PlacesIn(Transform shared) =>
        shared.Children.Select(place => place.GetComponent<Socket>()).OfType<Socket>();

    // A game killed between the saves of two rooms leaves each with one, and somebody may be in either.
    private static void MoveRiders(Transform from, Transform to)
    {
        foreach (Socket left in PlacesIn(from))
        {
            foreach (SocketHandlerBase rider in left.Elements.Where(rider => rider != null).ToArray())
            {
                left.TryToRemove(rider, drop: false, supressWarnings: true);
                if (PlacesIn(to).Any(place => place.TryToReceive(rider, setting: ReceivingSetting.DisableTweens))) continue;
                rider.SetNullParent();
                rider.DropInFront(left.zone);
            }
        }
    }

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
        DestroyNow(placeholder); // at once, or a doomed copy of somebody in it could count as the newest
        OnShareableFound?.Invoke(_loadedHandler);
        new ClonesHandler(_roomManager!).HandleClones();
    }
}
