namespace Framework.Core;

/// <summary>Receives things that were sent to a room with a marker component, which says where they come from.</summary>
public abstract class MarkedArrivalHandler<TMarker> : RoomUnlinkedHandler where TMarker : Component
{
    protected abstract int Priority { get; }

    /// <summary>Places a thing that has the marker, and removes that. Returns false if it has none, or the room no place for it.</summary>
    public bool HandleUnlinked(GameObject arrived, int runtimeId, bool fromThisGame)
    {
        if (arrived.GetComponent<TMarker>() is not { } marker) return false;
        arrived.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Dynamic;
        arrived.GetComponent<Draggable>()?.BeFree();
        bool isPlaced = TryToSpawn(marker);
        if (!isPlaced) Debug.LogError($"{GetType().FullName}## No spawn point for {arrived}", arrived);

        // Now, and not at the end of the frame: without a place, the thing may be sent on at once, and must not take its marker along.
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

    private static void RoomManager_OnAfterRoomLoaded(Room room)
    {
        if (room.IsLoaded) room.SaveScene.DoForeachOfType<TMarker>(DestroyNow, includeInactive: true);
    }
}
