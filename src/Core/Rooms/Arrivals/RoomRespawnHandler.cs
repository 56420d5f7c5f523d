namespace Framework.Core;

/// <summary>Puts a thing that was used up elsewhere back in its own place at home.</summary>
public class RoomRespawnHandler : RoomUnlinkedHandler
{
    /// <summary>Takes all that was made for this room, draggable or not.</summary>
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
        if (draggable != null) draggable.TryToRespawn(force: true); // else it was a stranger, and has been sent home
    }

    protected override void RoomManager_OnRoomInitialized()
    {
        foreach (Room room in Rooms)
            room.RoomSaver.handledUnlinked.AddListener(HandleThisRoomUnlinkedObjects, RoomSpawningPriorities.RESPAWN_PRIORITY);
    }

    // What was waiting to come back when the room was saved is inactive, and cannot go on by itself.
    protected override void RoomManager_OnRoomLoaded(Room room)
    {
        foreach (Draggable draggable in room.SaveScene.GetComponents<Draggable>(includeInactive: true))
        {
            if (draggable != null && !draggable.GameObject.IsActiveSelf) draggable.TryToRespawn(force: false);
        }
    }
}
