namespace Framework.Diagnostics;

/// <summary>
/// Sends all things of the current room to another one for a tester, and goes there. Only things that belong to the current room and could
/// be thrown into a bin are sent.
/// </summary>
public class TransferDraggablesTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    /// <summary>The things that were sent last. Each transfer clears and fills this list anew.</summary>
    public readonly List<DraggableIdentifier> draggableIdentifiers = [];

    private RoomManager _roomManager = null!;

    public void TransferEveryDraggableAndGoToRoom(Room target)
    {
        Room here = _roomManager.CurrentRoom!;
        draggableIdentifiers.Clear();
        foreach (Draggable draggable in GetEveryLegitDraggableFromScene())
        {
            if (draggable == null) continue; // was inside another thing, and has left the room with it
            if (!IsThrowable(draggable) || !draggable.IsOriginallyFromThisRoom) continue;
            int identifier = _roomManager.AssetDatabase.GetIdentifier(draggable.GameObject.InstanceId);
            draggableIdentifiers.Add(new DraggableIdentifier(draggable.Name, identifier));
            Departure.SendToSpawnPoint(draggable.GameObject, here, target.Name);
        }
        _roomManager.SaveUnloadAndGoToRoom(target, RoomManager.DEFAULT_LOCATION);
    }

    protected override void HandleStart(ManagerRunner managerRunner) => _roomManager = managerRunner.GetManager<RoomManager>()!;

    /// <summary>Identifies a thing, also after it was saved and loaded.</summary>
    public class DraggableIdentifier(string name, int id)
    {
        public readonly string name = name; // for the tester
        public readonly int id = id; // the number under which the thing is saved
    }
}
