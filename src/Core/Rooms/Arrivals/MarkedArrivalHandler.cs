namespace Framework.Core;

/// <summary>Receives things that were sent to a room with a marker component, which says where they come from.</summary>
/// <typeparam name="TMarker">The marker. Each way to send things has its own.</typeparam>
public abstract class MarkedArrivalHandler<TMarker> : RoomUnlinkedHandler where TMarker : Component
{
    /// <summary>When this handler is asked, as one of <see cref="RoomSpawningPriorities"/>.</summary>
    protected abstract int Priority { get; }

    /// <summary>Places a thing that has the marker, and removes the marker.</summary>
    /// <param name="runtimeId">The identifier of the thing, which this handler doesn't need.</param>
    /// <param name="fromThisGame">Whether this room is the thing's home, which doesn't matter to this handler.</param>
    /// <returns>False if the thing has no such marker, or if the room has no place for the thing.</returns>
    public bool HandleUnlinked(GameObject arrived, int runtimeId, bool fromThisGame)
    {
        if (arrived.GetComponent<TMarker>() is not { } marker) return false;
        arrived.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Dynamic;
        arrived.GetComponent<Draggable>()?.BeFree();
        bool isPlaced = TryToSpawn(marker);
        if (!isPlaced) Debug.LogError($"{GetType().FullName}## No spawn point for {arrived}", arrived);

        // The marker goes at once, and not at the end of the frame: RoomSaver may send a thing without a place home right after this, and
        // the marker must not go along.
        DestroyNow(marker);
        return isPlaced;
    }

    /// <summary>Puts the marked thing where it is to appear. Returns false if the room has no such place.</summary>
    protected abstract bool TryToSpawn(TMarker marker);

    protected override void RoomManager_OnRoomInitialized()
    {
        foreach (Room room in Rooms) room.RoomSaver.handledUnlinked.AddListener(HandleUnlinked, Priority);
        roomManager.OnRoomLoaded += RoomManager_OnAfterRoomLoaded;
    }

    // A marker that is still there would act once more when the thing is sent to another room.
    private static void RoomManager_OnAfterRoomLoaded(Room room)
    {
        if (room.IsLoaded) room.SaveScene.DoForeachOfType<TMarker>(DestroyNow, includeInactive: true);
    }
}
