namespace Framework.Core;

/// <summary>
/// Receives things that were used up or left in another room and sent home, and puts them back where they first were. It does the same for
/// things that were used up in this room.
/// </summary>
public class RoomRespawnHandler : RoomUnlinkedHandler
{
    /// <summary>Lets a thing that has arrived come back to its first place, at the end of this frame.</summary>
    /// <remarks>
    /// A thing that has its home in another room is mostly sent there before the end of the frame. It stays only if that fails, for
    /// instance because the disk is full.
    /// </remarks>
    /// <param name="runtimeId">The identifier of the thing. This handler doesn't need it.</param>
    /// <param name="fromThisGame">Whether this room is the thing's home, in spite of the parameter's name.</param>
    /// <returns>Whether this room is the thing's home. If not, the next handler is asked.</returns>
    public bool HandleThisRoomUnlinkedObjects(GameObject arrived, int runtimeId, bool fromThisGame)
    {
        bool isForClonesHandler = arrived.GetComponent<CloneRespawnDummy>() != null; // RoomClonesHandler places it
        if (!isForClonesHandler && arrived.GetComponent<Draggable>() is { } draggable) ComeBackAtEndOfFrame(draggable);
        return fromThisGame;
    }

    private void ComeBackAtEndOfFrame(Draggable draggable)
    {
        if (ManagerRunner.FindManagerRunner() is { } runner) runner.StartRoutine(WaitEndFrame(draggable));
        else Debug.LogWarning($"{GetType().FullName}No manager runner!", this);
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
    // Things in a shut cupboard aren't switched off themselves, but only the inside of the cupboard.
    protected override void RoomManager_OnRoomLoaded(Room room)
    {
        foreach (Draggable draggable in room.SaveScene.GetComponents<Draggable>(includeInactive: true))
        {
            bool wasUsedUp = draggable != null && !draggable.GameObject.IsActiveSelf;
            if (wasUsedUp) draggable!.TryToRespawn(force: false);
        }
    }
}
