using DraggableIdentifier = Framework.Diagnostics.TransferDraggablesTestModule.DraggableIdentifier;

namespace Framework.Diagnostics;

// The tests of things that travel, are thrown away and come back.
public partial class ManualTest
{
    // By the room that the things were in. All entries are the one list of the last transfer.
    private readonly Dictionary<Room, List<DraggableIdentifier>> transferredDraggables = [];
    private readonly Dictionary<Room, List<DraggableIdentifier>> destroyedDraggables = [];

    private TransferDraggablesTestModule transferModule = null!;
    private DestroyDraggablesTestModule destroyModule = null!;
    private RespawnDraggablesTestModule respawnModule = null!;
    private DailyGiftTestModule dailyGiftModule = null!;
    private Transform transferModuleButtonsParent = null!;
    private Room? previousRoom; // which a transfer has just left

    /// <summary>Shows a button for each door there is, which sends everything through it.</summary>
    public void TransferModuleClicked()
    {
        SwitchToPanel(transferModulePanel);
        foreach (Button old in transferModuleButtonsParent.GetComponentsBelow<Button>(includeInactive: true)) Destroy(old.GameObject);
        foreach (RoomNavigator door in Scenes.FindComponents<RoomNavigator>(includeInactive: true))
        {
            // Sent to the room that they are in, things would be written over by its next save.
            if (door.goToRoom is not { } target || target == roomManager.CurrentRoom) continue;
            AddButton(transferModuleButtonsParent, target.Name).Clicked.AddListener(() =>
            {
                transferModule.TransferEveryDraggableAndGoToRoom(target);
                GetTransferedDraggablesIds();
            });
        }
    }

    public void GetTransferedDraggablesIds()
    {
        previousRoom = roomManager.CurrentRoom;
        if (previousRoom != null) transferredDraggables[previousRoom] = transferModule.draggableIdentifiers;
    }

    public void DestroyTransferedDraggables(List<DraggableIdentifier> identifiers, Room room)
    {
        destroyedDraggables[room] = identifiers;
        WriteLog($"{identifiers.Count} Draggables destroyed", Color.Black);
        destroyModule.DestroyDraggables(GetDraggablesFromIds(identifiers));
        destroyTransferedButton.IsInteractable = false;
    }

    public List<Draggable> GetDraggablesFromIds(List<DraggableIdentifier> identifiers) => GetDraggablesFromIds(identifiers, out _);

    /// <param name="missing">Those that nothing here has.</param>
    public List<Draggable> GetDraggablesFromIds(List<DraggableIdentifier> identifiers, out List<DraggableIdentifier> missing)
    {
        ILookup<int, Draggable> here = transferModule.GetEveryLegitDraggableFromScene()
            .ToLookup(draggable => roomManager.AssetDatabase.GetIdentifier(draggable.GameObject.InstanceId));
        missing = identifiers.FindAll(each => !here.Contains(each.id));
        return [.. identifiers.SelectMany(each => here[each.id])];
    }

    public void DebugRespawnClicked()
    {
        List<Draggable> respawning = respawnModule.GetRespawningDraggables();
        WriteLog($"{respawning.Count} Draggables are respawning", Color.Blue);
        foreach (Draggable draggable in respawning) WriteLog($"{draggable} is respawning", Color.Magenta);
    }

    public void ForceRespawnCLicked() => respawnModule.ForceRespawnDraggables(respawnModule.GetRespawningDraggables());

    public void ShowNextDailyGiftClicked() => dailyGiftModule.dailyGiftManager?.TryToCollectGift();

    private void WireModules()
    {
        transferModule = new TransferDraggablesTestModule(managerRunner);
        transferModuleButton.Clicked.AddListener(TransferModuleClicked);
        transferModuleButtonsParent = transferModulePanel.GetComponentBelow<GridLayoutGroup>(includeInactive: true)!.Transform;

        destroyModule = new DestroyDraggablesTestModule(managerRunner);
        destroyModuleButton.Clicked.AddListener(() => SwitchToPanel(destroyModulePanel));
        destroyAllButton.Clicked.AddListener(() => destroyModule.DestroyDraggables(destroyModule.GetEveryLegitDraggableFromScene()));

        respawnModule = new RespawnDraggablesTestModule(managerRunner);
        respawnModuleButton.Clicked.AddListener(() => SwitchToPanel(respawnModulePanel));
        debugRespawnButton.Clicked.AddListener(DebugRespawnClicked);
        forceRespawnButton.Clicked.AddListener(ForceRespawnCLicked);

        dailyGiftModule = new DailyGiftTestModule(managerRunner);
        dailyGiftModuleButton.Clicked.AddListener(() => SwitchToPanel(dailyGiftModulePanel));
        showNextDailyGiftButton.Clicked.AddListener(ShowNextDailyGiftClicked);
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        DeactivatePanels();
        ClearLogContent();
        destroyTransferedButton.IsInteractable = previousRoom != null;
        if (previousRoom is { } left)
        {
            List<DraggableIdentifier> transferred = transferredDraggables[left];
            WriteLog($"{transferred.Count} Draggables transferred", Color.Black);
            destroyTransferedButton.Clicked.AddListener(() => DestroyTransferedDraggables(transferred, left));
        }

        List<DraggableIdentifier> missing = [];
        List<Draggable> found = destroyedDraggables.TryGetValue(room, out List<DraggableIdentifier>? destroyed)
            ? GetDraggablesFromIds(destroyed, out missing)
            : [];
        WriteLog($"{found.Count} Came back to respawn", Color.Green);
        foreach (DraggableIdentifier each in missing) WriteLog($"{each.name} was destroyed, but it's not in the scene", Color.Red);
        previousRoom = null;
    }
}
