namespace Framework.Core;

/// <summary>Receives things that an outdated copy of a character held, and puts them where the child looks in the entrance.</summary>
public class RoomClonesHandler : RoomUnlinkedHandler
{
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
