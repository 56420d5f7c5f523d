namespace Framework.Core;

/// <summary>Receives things that bear a marker saying where they come from. No marker outlives the arrival.</summary>
public abstract class MarkedArrivalHandler<TMarker> : RoomUnlinkedHandler where TMarker : Component
{
    protected abstract int Priority { get; }

    /// <summary>Whether the thing bears the marker and the room has a place for it.</summary>
    public bool HandleUnlinked(GameObject arrived, int runtimeId, bool fromThisGame)
    {
        if (arrived.GetComponent<TMarker>() is not { } marker) return false;
        arrived.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Dynamic;
        arrived.GetComponent<Draggable>()?.BeFree();
        bool isPlaced = TryToSpawn(marker);
        if (!isPlaced) Debug.LogError($"{GetType().FullName}## No spawn point for {arrived}", arrived);

        // At once, also without a place: the thing may be written to a file again before this frame ends.
        DestroyNow(marker);
        return isPlaced;
    }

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
