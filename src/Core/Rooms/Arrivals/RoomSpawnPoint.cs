namespace Framework.Core;

/// <summary>The place where things appear that were carried here from a certain other room.</summary>
[Saved]
public class RoomSpawnPoint : Behaviour
{
    private static readonly List<RoomSpawnPoint> spawnPoints = []; // all that are loaded

    public Room? originalRoom; // the room that the things come from
    public bool beginFall = true; // whether they fall down from here
    public FrameworkEventTransform? ItemSpawned = new(); // for content, as OnItemSpawned is for code

    public event Action<Draggable>? OnItemSpawned;

    /// <summary>Puts a marked thing at the spawn point for the room that it comes from. Returns false if there is none.</summary>
    public static bool TryToSpawn(GoToSpawnPoint marker)
    {
        if (marker.spawnFromRoom is not { } from) return false;
        if (spawnPoints.Find(point => point.originalRoom.OrNone()?.RoomIdentifier == from.RoomIdentifier) is not { } found) return false;
        found.Spawn(marker);
        return true;
    }

    protected override void WhenCreated() => spawnPoints.Add(this);

    protected override void WhenDestroyed() => spawnPoints.Remove(this);

    /// <summary>Puts a thing at this point, and tells the listeners.</summary>
    public virtual void Spawn(GoToSpawnPoint marker)
    {
        marker.Transform.Position = Transform.Position;
        if (marker.GetComponent<Draggable>() is not { } draggable) return;
        if (beginFall) draggable.ComeDown();
        Guarded.CallEach(OnItemSpawned, draggable, this);
        ItemSpawned?.Invoke(draggable.Transform);
    }
}
