using DraggableIdentifier = Framework.Diagnostics.TransferDraggablesTestModule.DraggableIdentifier;

namespace Framework.Diagnostics;

// The modules, which are the tester's actions on things. A usual test:
// 1. Transfer all things of a room to another one. The panel goes there too, and says how many have arrived.
// 2. Destroy them there, as a bin would.
// 3. Go back to the first room. The panel says how many have come back (respawned).
public partial class ManualTest
{
    // By the room to which they belong: things that were destroyed in another room. The panel itself only remembers those of the latest
    // transfer, because TransferDraggablesTestModule has a single list, and all entries are that list.
    private readonly Dictionary<Room, List<DraggableIdentifier>> _destroyedThings = [];

    private readonly List<Room> _origins = []; // the room from which each transfer has started
    private Room? _originOnTheWay; // the room from which things are being transferred, until they have arrived

    private TransferDraggablesTestModule _transferModule = null!;
    private DestroyDraggablesTestModule _destroyModule = null!;
    private RespawnDraggablesTestModule _respawnModule = null!;
    private DailyGiftTestModule _dailyGiftModule = null!;
    private Transform _doorButtonsParent = null!;

    /// <summary>Shows a button for each door in the room. The button transfers all things through that door.</summary>
    public void TransferModuleClicked()
    {
        SwitchToPanel(transferModulePanel);
        foreach (Button old in _doorButtonsParent.GetComponentsBelow<Button>(includeInactive: true)) Destroy(old.GameObject);
        foreach (RoomNavigator door in Scenes.FindComponents<RoomNavigator>(includeInactive: true))
        {
            // Things can't be transferred to the room that they are in: its next save would overwrite them.
            if (door.goToRoom is not { } target || target == _roomManager.CurrentRoom) continue;
            AddButton(_doorButtonsParent, target.Name).Clicked.AddListener(() => TransferAllTo(target));
        }
    }

    /// <summary>
    /// Remembers that things are being transferred from the current room. Though the name says otherwise, this returns none.
    /// </summary>
    public void GetTransferedDraggablesIds() => _originOnTheWay = _roomManager.CurrentRoom;

    /// <summary>Destroys things that were transferred here, and remembers that they should come back in their own room.</summary>
    /// <param name="room">The room to which the things belong.</param>
    public void DestroyTransferedDraggables(List<DraggableIdentifier> identifiers, Room room)
    {
        _destroyedThings[room] = identifiers;
        WriteLog($"{identifiers.Count} Draggables destroyed", Color.Black);
        _destroyModule.DestroyDraggables(GetDraggablesFromIds(identifiers));
        destroyTransferedButton.IsInteractable = false;
    }

    public List<Draggable> GetDraggablesFromIds(List<DraggableIdentifier> identifiers) => GetDraggablesFromIds(identifiers, out _);

    /// <summary>Finds those of the things that are in the current room.</summary>
    /// <param name="missing">The things that are not in the current room.</param>
    public List<Draggable> GetDraggablesFromIds(List<DraggableIdentifier> identifiers, out List<DraggableIdentifier> missing)
    {
        ILookup<int, Draggable> thingsById = _transferModule.GetEveryLegitDraggableFromScene()
            .ToLookup(draggable => _roomManager.AssetDatabase.GetIdentifier(draggable.GameObject.InstanceId));
        missing = identifiers.FindAll(identifier => !thingsById.Contains(identifier.id));
        return [.. identifiers.SelectMany(identifier => thingsById[identifier.id])];
    }

    /// <summary>Lists the things that were destroyed or eaten, and will come back.</summary>
    public void DebugRespawnClicked()
    {
        List<Draggable> respawning = _respawnModule.GetRespawningDraggables();
        WriteLog($"{respawning.Count} Draggables are respawning", Color.Blue);
        foreach (Draggable draggable in respawning) WriteLog($"{draggable} is respawning", Color.Magenta);
    }

    public void ForceRespawnCLicked() => _respawnModule.ForceRespawnDraggables(_respawnModule.GetRespawningDraggables());

    public void ShowNextDailyGiftClicked() => _dailyGiftModule.dailyGiftManager?.TryToCollectGift();

    private void WireModules(ManagerRunner managerRunner)
    {
        _transferModule = new TransferDraggablesTestModule(managerRunner);
        transferModuleButton.Clicked.AddListener(TransferModuleClicked);
        _doorButtonsParent = transferModulePanel.GetComponentBelow<GridLayoutGroup>(includeInactive: true)!.Transform;

        _destroyModule = new DestroyDraggablesTestModule(managerRunner);
        destroyModuleButton.Clicked.AddListener(() => SwitchToPanel(destroyModulePanel));
        destroyTransferedButton.Clicked.AddListener(DestroyAllTransfers);
        destroyAllButton.Clicked.AddListener(() => _destroyModule.DestroyDraggables(_destroyModule.GetEveryLegitDraggableFromScene()));

        _respawnModule = new RespawnDraggablesTestModule(managerRunner);
        respawnModuleButton.Clicked.AddListener(() => SwitchToPanel(respawnModulePanel));
        debugRespawnButton.Clicked.AddListener(DebugRespawnClicked);
        forceRespawnButton.Clicked.AddListener(ForceRespawnCLicked);

        _dailyGiftModule = new DailyGiftTestModule(managerRunner);
        dailyGiftModuleButton.Clicked.AddListener(() => SwitchToPanel(dailyGiftModulePanel));
        showNextDailyGiftButton.Clicked.AddListener(ShowNextDailyGiftClicked);

        appSimulationModuleButton.Clicked.AddListener(() => SwitchToPanel(appSimulationModulePanel));
    }

    private void TransferAllTo(Room target)
    {
        _transferModule.TransferEveryDraggableAndGoToRoom(target);
        GetTransferedDraggablesIds(); // the current room is still the old one: the new one is loaded later
    }

    private void DestroyAllTransfers()
    {
        foreach (Room origin in _origins) DestroyTransferedDraggables(_transferModule.draggableIdentifiers, origin);
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        DeactivatePanels();
        ClearLogContent();
        ReportTransfer();
        ReportRespawned(room);
    }

    /// <summary>Says how many things have just arrived with the tester, and lets them be destroyed.</summary>
    private void ReportTransfer()
    {
        destroyTransferedButton.IsInteractable = _originOnTheWay != null;
        if (_originOnTheWay is not { } origin) return;
        WriteLog($"{_transferModule.draggableIdentifiers.Count} Draggables transferred", Color.Black);
        _origins.Add(origin);
        _originOnTheWay = null;
    }

    /// <summary>
    /// Says how many things have come back that belong to this room and were destroyed in another one, and which are missing.
    /// </summary>
    private void ReportRespawned(Room room)
    {
        List<DraggableIdentifier> missing = [];
        List<Draggable> found = [];
        if (_destroyedThings.TryGetValue(room, out List<DraggableIdentifier>? destroyed))
            found = GetDraggablesFromIds(destroyed, out missing);
        WriteLog($"{found.Count} Came back to respawn", Color.Green);
        foreach (DraggableIdentifier thing in missing) WriteLog($"{thing.name} was destroyed, but it's not in the scene", Color.Red);
    }
}
