namespace Framework.Core;

/// <summary>
/// Shows a thing that several rooms share, such as a lift's cabin, with all that was put into it in another room. The shared thing is
/// loaded from a file of its own after each load of the room. Until it has a file, the room shows a placeholder instead, which is the first
/// child of this object.
/// </summary>
[Saved]
public class IntergameRoomTransferHandler : Behaviour
{
    public ShareableRoomTag shareable = null!; // the name of the shared thing

    private RoomManager? _roomManager;

    /// <summary>Raised after each load of the room, with the shared thing or, if it has no file yet, with the placeholder.</summary>
    public event Action<GameObject?>? OnShareableFound;

    private GameObject? Placeholder => Transform.Children.FirstOrDefault()?.GameObject;

    protected override void WhenCreated()
    {
        if (shareable == null) // the room then keeps its placeholder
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
        GameObject? sharedThing = room.RoomSaver.LoadShareable(shareable);
        if (sharedThing == null || sharedThing.Transform.ChildCount == 0) // without parts, there would be nothing to see
        {
            OnShareableFound?.Invoke(Placeholder);
            return;
        }

        GameObject? placeholder = Placeholder;
        sharedThing.Transform.SetParent(Transform);
        sharedThing.Transform.LocalPosition = Vector3.Zero;
        if (placeholder != null) MoveRiders(placeholder.Transform, sharedThing.Transform);

        // The placeholder goes before HandleClones looks for several copies of one person. Otherwise it could keep a copy in the
        // placeholder.
        DestroyNow(placeholder);
        OnShareableFound?.Invoke(sharedThing);
        new ClonesHandler(_roomManager!).HandleClones();
    }

    // Moves people from the seats of the placeholder to those of the shared thing. People can sit in both if the game was killed between
    // the saves of two rooms.
    private static void MoveRiders(Transform placeholder, Transform sharedThing)
    {
        foreach (Socket oldSeat in SocketsIn(placeholder))
        {
            foreach (SocketHandlerBase rider in oldSeat.Elements.Where(rider => rider != null).ToArray())
            {
                oldSeat.TryToRemove(rider, drop: false, supressWarnings: true);
                if (TryToSeat(rider, sharedThing)) continue;

                // All seats are taken.
                rider.SetNullParent();
                rider.DropInFront(oldSeat.zone);
            }
        }
    }

    private static bool TryToSeat(SocketHandlerBase rider, Transform sharedThing)
    {
        foreach (Socket seat in SocketsIn(sharedThing))
        {
            if (seat.TryToReceive(rider, setting: ReceivingSetting.DisableTweens)) return true;
        }
        return false;
    }

    private static IEnumerable<Socket> SocketsIn(Transform thing) =>
        thing.Children.Select(child => child.GetComponent<Socket>()).OfType<Socket>();
}
