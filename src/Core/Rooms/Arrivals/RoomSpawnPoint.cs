namespace Framework.Core;

/// <summary>The place where things appear that were carried here from a certain other room.</summary>
[Saved]
public class RoomSpawnPoint : Behaviour
{
    private static readonly List<RoomSpawnPoint> _spawnPoints = []; // all that are loaded

    public Room? originalRoom; // the room that the things come from
    public bool beginFall = true; // whether the things fall down from here
    public FrameworkEventTransform? ItemSpawned = new(); // what content lets happen after OnItemSpawned

    /// <summary>A thing has appeared here.</summary>
    public event Action<Draggable>? OnItemSpawned;

    /// <summary>Puts a marked thing at the spawn point for the room that it comes from. Returns false if there is none.</summary>
    public static bool TryToSpawn(GoToSpawnPoint marker)
    {
        if (marker.spawnFromRoom is not { } from) return false;
        RoomSpawnPoint? target = _spawnPoints.Find(point => point.originalRoom.OrNone()?.RoomIdentifier == from.RoomIdentifier);
        if (target is null) return false;
        target.Spawn(marker);
        return true;
    }

    protected override void WhenCreated() => _spawnPoints.Add(this);

    protected override void WhenDestroyed() => _spawnPoints.Remove(this);

    /// <summary>Puts a thing at this point. If a finger can carry the thing, tells the listeners.</summary>
    public virtual void Spawn(GoToSpawnPoint marker)
    {
        marker.Transform.Position = Transform.Position;
        if (marker.GetComponent<Draggable>() is not { } draggable) return;
        if (beginFall) draggable.ComeDown();
        Guarded.CallEach(OnItemSpawned, draggable, this);
        ItemSpawned?.Invoke(draggable.Transform);
    }
}
