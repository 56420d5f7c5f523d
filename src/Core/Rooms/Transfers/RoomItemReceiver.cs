namespace Framework.Core;

/// <summary>The place where things arrive that a <see cref="RoomItemSender"/> in another room has sent here.</summary>
public class RoomItemReceiver : RoomItemTransfer
{
    private static readonly List<RoomItemReceiver> _receivers = []; // all that are loaded

    public string originalRoomName = ""; // the name of the sender's room
    public ReceiveBehaviour receiveBehaviour;
    public bool beginFall = true; // with SetPosition: whether the things fall down from here
    public FrameworkEventTransform ItemSpawned = new(); // for content, as OnItemSpawned is for code

    /// <summary>A thing has arrived. Not raised for things that no finger can carry.</summary>
    public event Action<Draggable>? OnItemSpawned;

    /// <summary>What happens to a thing that arrives: it is put here, put into the socket, or left where it is.</summary>
    public enum ReceiveBehaviour { SetPosition, AddToSocket, Nothing }

    /// <summary>Hands a thing that has arrived to the receiver for the room that it comes from.</summary>
    /// <param name="marker">The component by which the sender has marked the thing.</param>
    /// <returns>False if there is no such receiver.</returns>
    public static bool TryToSpawn(RoomItemTransferTagHolder marker)
    {
        if (_receivers.Find(each => each.originalRoomName == marker.originalRoomName) is not { } receiver) return false;
        receiver.Spawn(marker);
        return true;
    }

    protected override void WhenCreated() => _receivers.Add(this);

    protected override void WhenDestroyed() => _receivers.Remove(this);

    /// <summary>Puts a thing that has arrived into its place, and tells the listeners.</summary>
    /// <param name="marker">The component by which the sender has marked the thing.</param>
    public void Spawn(RoomItemTransferTagHolder marker)
    {
        Draggable? draggable = marker.GetComponent<Draggable>();
        if (receiveBehaviour == ReceiveBehaviour.SetPosition) PutHere(marker.Transform, draggable);
        else if (receiveBehaviour == ReceiveBehaviour.AddToSocket) AddToSocket(marker.GameObject);

        if (draggable == null) return;
        Guarded.CallEach(OnItemSpawned, draggable, this);
        ItemSpawned.Invoke(draggable.Transform);
    }

    private void PutHere(Transform item, Draggable? draggable)
    {
        item.Position = Transform.Position;
        if (!beginFall) return;
        if (draggable != null) draggable.ComeDown();
        else Debug.LogWarning($"{GetType().FullName} beginFall checked but no draggable!", this);
    }

    private void AddToSocket(GameObject item)
    {
        if (socket != null) socket.TryToReceive(item);
        else Debug.LogWarning($"{GetType().FullName} ReceiveBehaviour set to AddToSocket but no socket defined!", this);
    }
}
