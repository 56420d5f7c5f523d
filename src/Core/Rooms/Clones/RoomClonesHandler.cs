namespace Framework.Core;

/// <summary>Receives things that an outdated copy of a character held, and puts them where the child looks in the entrance.</summary>
public class RoomClonesHandler : RoomUnlinkedHandler
{
    /// <summary>Places a thing that has the marker of such things, and removes the marker. Returns false if the thing has none.</summary>
    /// <param name="runtimeId">The identifier of the thing, which this handler doesn't need.</param>
    /// <param name="fromThisGame">Whether this room is the thing's home, which doesn't matter to this handler.</param>
    public bool HandleThisRoomUnlinkedObjects(GameObject arrived, int runtimeId, bool fromThisGame)
    {
        if (arrived.GetComponent<Draggable>() == null) return false;
        if (arrived.GetComponent<CloneRespawnDummy>() is not { } marker) return false;
        DestroyNow(marker);
        arrived.Transform.Position = new Vector3(Camera.Main!.Transform.X, 0, 0);
        return true;
    }

    protected override void RoomManager_OnRoomInitialized()
    {
        foreach (Room room in Rooms.Where(room => room.RoomType == Room.RoomTypes.Entrance))
            room.RoomSaver.handledUnlinked.AddListener(HandleThisRoomUnlinkedObjects, RoomSpawningPriorities.CLONES_PRIORITY);
    }
}
