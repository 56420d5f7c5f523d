namespace Framework.Core;

/// <summary>Receives things that were used up in another room and sent home, and puts them back where they first were.</summary>
public class RoomRespawnHandler : RoomUnlinkedHandler
{
    /// <summary>Takes every thing whose home is this room, and lets a draggable one come back to its first place.</summary>
    public bool HandleThisRoomUnlinkedObjects(GameObject arrived, int runtimeId, bool fromThisGame)
    {
        if (arrived.GetComponent<Draggable>() is { } draggable && arrived.GetComponent<CloneRespawnDummy>() == null)
        {
            if (ManagerRunner.FindManagerRunner() is { } runner) runner.StartRoutine(WaitEndFrame(draggable));
            else Debug.LogWarning($"{GetType().FullName}No manager runner!", this);
        }
        return fromThisGame;
    }

    public IEnumerator WaitEndFrame(Draggable draggable)
    {
        yield return Wait.EndOfFrame;
        if (draggable != null) draggable.TryToRespawn(force: true); // a thing of another room was sent home, and is gone by now
    }

    protected override void RoomManager_OnRoomInitialized()
    {
        foreach (Room room in Rooms)
            room.RoomSaver.handledUnlinked.AddListener(HandleThisRoomUnlinkedObjects, RoomSpawningPriorities.RESPAWN_PRIORITY);
    }

    // A thing that was waiting to come back when the room was saved is switched off, and cannot go on waiting by itself.
    protected override void RoomManager_OnRoomLoaded(Room room)
    {
        foreach (Draggable draggable in room.SaveScene.GetComponents<Draggable>(includeInactive: true))
        {
            if (draggable != null && !draggable.GameObject.IsActiveSelf) draggable.TryToRespawn(force: false);
        }
    }
}
