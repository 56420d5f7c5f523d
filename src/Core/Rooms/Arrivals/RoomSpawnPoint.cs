namespace Framework.Core;

/// <summary>Where things appear that were carried here from one other room.</summary>
[Saved]
public class RoomSpawnPoint : Behaviour
{
    private static readonly List<RoomSpawnPoint> spawnPoints = [];

    public Room? originalRoom;
    public bool beginFall = true;
    public FrameworkEventTransform? ItemSpawned = new();

    public event Action<Draggable>? OnItemSpawned;

    /// <summary>Places the marker's bearer at the first spawn point for the room that it comes from, if there is one.</summary>
    public static bool TryToSpawn(GoToSpawnPoint marker)
    {
        if (marker.spawnFromRoom is not { } from) return false;
        RoomSpawnPoint? point = spawnPoints.Find(point => point.originalRoom.OrNone()?.RoomIdentifier == from.RoomIdentifier);
        point?.Spawn(marker);
        return point is not null;
    }

    protected override void WhenCreated() => spawnPoints.Add(this);

    protected override void WhenDestroyed() => spawnPoints.Remove(this);

    public virtual void Spawn(GoToSpawnPoint marker)
    {
        marker.Transform.Position = Transform.Position;
        if (marker.GetComponent<Draggable>() is not { } draggable) return;
        if (beginFall) draggable.ComeDown();
        Guarded.CallEach(OnItemSpawned, draggable, this);
        ItemSpawned?.Invoke(draggable.Transform);
    }
}
