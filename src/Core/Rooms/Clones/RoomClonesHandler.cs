namespace Framework.Core;

/// <summary>
/// Receives things whose holder was removed as an outdated copy of a character, and puts them where the child looks.
/// <see cref="ClonesHandler"/> marks these things and sends them to the entrance.
/// </summary>
public class RoomClonesHandler : RoomUnlinkedHandler
{
    /// <summary>Places a thing that is marked with <see cref="CloneRespawnDummy"/>, and removes the mark.</summary>
    /// <param name="runtimeId">The identifier of the thing, which this handler doesn't need.</param>
    /// <param name="fromThisGame">Whether this room is the thing's home, which doesn't matter to this handler.</param>
    /// <returns>False if the thing has no such mark.</returns>
    public bool HandleThisRoomUnlinkedObjects(GameObject arrived, int runtimeId, bool fromThisGame)
    {
        if (arrived.GetComponent<Draggable>() == null) return false;
        if (arrived.GetComponent<CloneRespawnDummy>() is not { } marker) return false;
        DestroyNow(marker);
        arrived.Transform.Position = new Vector3(Camera.Main!.Transform.X, 0, 0); // in the middle of the view, at its lower edge
        return true;
    }

    protected override void RoomManager_OnRoomInitialized()
    {
        foreach (Room room in Rooms.Where(room => room.RoomType == Room.RoomTypes.Entrance))
            room.RoomSaver.handledUnlinked.AddListener(HandleThisRoomUnlinkedObjects, RoomSpawningPriorities.CLONES_PRIORITY);
    }
}
