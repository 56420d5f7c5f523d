namespace Framework.Core;

/// <summary>
/// Shows a thing that several rooms share, such as a lift's cabin, with all that was put into it in another room. The thing is loaded
/// from a file of its own after each load of the room. Until it has a file, a placeholder stands in the room, which is the first child of
/// this object.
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
        GameObject? sharedThing = room.RoomSaver.LoadShareable(shareable);
        if (sharedThing == null || sharedThing.Transform.ChildCount == 0)
        {
            OnShareableFound?.Invoke(Placeholder);
            return;
        }

        GameObject? placeholder = Placeholder;
        sharedThing.Transform.SetParent(Transform);
        sharedThing.Transform.LocalPosition = Vector3.Zero;
        if (placeholder != null) MoveRiders(placeholder.Transform, sharedThing.Transform);

        // Clones are several copies of one person, of which only the newest stays. The placeholder has to go before the search for them,
        // which could otherwise keep a copy in the placeholder.
        DestroyNow(placeholder);
        OnShareableFound?.Invoke(sharedThing);
        new ClonesHandler(_roomManager!).HandleClones();
    }

    // Moves people from the seats of the placeholder to those of the shared thing. If the game is killed between the saves of two rooms,
    // each room has a cabin, and people may sit in both.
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
