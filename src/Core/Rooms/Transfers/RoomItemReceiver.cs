namespace Framework.Core;

/// <summary>Where the things come out that a sender in one other room sent here.</summary>
public class RoomItemReceiver : RoomItemTransfer
{
    private static readonly List<RoomItemReceiver> spawnPoints = [];

    public string originalRoomName = "";
    public ReceiveBehaviour receiveBehaviour;
    public bool beginFall = true; // after SetPosition
    public FrameworkEventTransform ItemSpawned = new();

    public event Action<Draggable>? OnItemSpawned;

    public enum ReceiveBehaviour { SetPosition, AddToSocket, Nothing }

    /// <summary>Hands the label's bearer to the first receiver for the room that it comes from, if there is one.</summary>
    public static bool TryToSpawn(RoomItemTransferTagHolder holder)
    {
        RoomItemReceiver? receiver = spawnPoints.Find(receiver => receiver.originalRoomName == holder.originalRoomName);
        receiver?.Spawn(holder);
        return receiver is not null;
    }

    protected override void WhenCreated() => spawnPoints.Add(this);

    protected override void WhenDestroyed() => spawnPoints.Remove(this);

    public void Spawn(RoomItemTransferTagHolder holder)
    {
        Draggable? draggable = holder.GetComponent<Draggable>();
        if (receiveBehaviour == ReceiveBehaviour.SetPosition) SetDown(holder.Transform, draggable);
        else if (receiveBehaviour == ReceiveBehaviour.AddToSocket) AddToSocket(holder.GameObject);

        if (draggable == null) return;
        Guarded.CallEach(OnItemSpawned, draggable, this);
        ItemSpawned.Invoke(draggable.Transform);
    }

    private void SetDown(Transform item, Draggable? draggable)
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
