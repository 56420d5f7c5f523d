namespace Framework.Diagnostics;

/// <summary>Sends all that a bin would take from this room, and was here from the first, to another one.</summary>
public class TransferDraggablesTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public readonly List<DraggableIdentifier> draggableIdentifiers = [];

    private List<Draggable> draggables = [];
    private RoomManager? roomManager;

    public void TransferEveryDraggableAndGoToRoom(Room target)
    {
        Room here = roomManager!.CurrentRoom!;
        draggables = GetEveryLegitDraggableFromScene();
        draggableIdentifiers.Clear();
        foreach (Draggable draggable in draggables)
        {
            if (draggable == null || !IsThrowable(draggable) || !draggable.IsOriginallyFromThisRoom) continue;
            int identifier = roomManager.AssetDatabase.GetIdentifier(draggable.GameObject.InstanceId);
            draggableIdentifiers.Add(new DraggableIdentifier(draggable.Name, identifier));
            Departure.SendToSpawnPoint(draggable.GameObject, here, target.Name);
        }
        roomManager.SaveUnloadAndGoToRoom(target, RoomManager.DEFAULT_LOCATION);
    }

    protected override void HandleStart(ManagerRunner managerRunner) => managerRunner.FillManager(ref roomManager);

    /// <summary>What finds a thing again after it was saved and loaded.</summary>
    public class DraggableIdentifier(string name, int id)
    {
        public readonly string name = name;
        public readonly int id = id;
    }
}
