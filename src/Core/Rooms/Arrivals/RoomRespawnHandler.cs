namespace Framework.Core;

/// <summary>Receives things that were used up or left in another room and sent home, and puts them back where they first were.</summary>
public class RoomRespawnHandler : RoomUnlinkedHandler
{
    /// <summary>Lets a thing come back to its first place.</summary>
    /// <param name="runtimeId">The identifier of the thing, which this handler doesn't need.</param>
    /// <param name="fromThisGame">Whether this room is the thing's home.</param>
    /// <returns>
    /// Whether this room is the thing's home. If not, the next handler is asked, and the thing may be sent to its home before the end of
    /// this frame.
    /// </returns>
    public bool HandleThisRoomUnlinkedObjects(GameObject arrived, int runtimeId, bool fromThisGame)
    {
        bool isForClonesHandler = arrived.GetComponent<CloneRespawnDummy>() != null;
        if (arrived.GetComponent<Draggable>() is { } draggable && !isForClonesHandler)
        {
            if (ManagerRunner.FindManagerRunner() is { } runner) runner.StartRoutine(WaitEndFrame(draggable));
            else Debug.LogWarning($"{GetType().FullName}No manager runner!", this);
        }
        return fromThisGame;
    }

    /// <summary>Lets a thing come back to its first place at the end of the frame, unless it has left the room by then.</summary>
    public IEnumerator WaitEndFrame(Draggable draggable)
    {
        yield return Wait.EndOfFrame;
        if (draggable != null) draggable.TryToRespawn(force: true);
    }

    protected override void RoomManager_OnRoomInitialized()
    {
        foreach (Room room in Rooms)
            room.RoomSaver.handledUnlinked.AddListener(HandleThisRoomUnlinkedObjects, RoomSpawningPriorities.RESPAWN_PRIORITY);
    }

    // A used-up thing is switched off for a while, and then comes back. Its timer isn't saved with the room, so it is started here again.
    protected override void RoomManager_OnRoomLoaded(Room room)
    {
        foreach (Draggable draggable in room.SaveScene.GetComponents<Draggable>(includeInactive: true))
        {
            if (draggable != null && !draggable.GameObject.IsActiveSelf) draggable.TryToRespawn(force: false);
        }
    }
}
