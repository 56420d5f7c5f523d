using DraggableIdentifier = Framework.Diagnostics.TransferDraggablesTestModule.DraggableIdentifier;

namespace Framework.Diagnostics;

// The tester's actions on things. A usual test: send all things of a room to another one, throw them away there, and see whether they have
// come back when one returns to their own room.
public partial class ManualTest
{
    // The things that were sent from a room, or thrown away after that, by the room to which they belong.
    private readonly Dictionary<Room, List<DraggableIdentifier>> _sentThings = [];
    private readonly Dictionary<Room, List<DraggableIdentifier>> _thrownThings = [];

    private TransferDraggablesTestModule _transferModule = null!;
    private DestroyDraggablesTestModule _destroyModule = null!;
    private RespawnDraggablesTestModule _respawnModule = null!;
    private DailyGiftTestModule _dailyGiftModule = null!;
    private Transform _doorButtonsParent = null!;
    private Room? _roomOfSentThings; // set from the moment in which things are sent until the next room is loaded

    /// <summary>Shows a button for each door in the room. It sends all things through that door.</summary>
    public void TransferModuleClicked()
    {
        SwitchToPanel(transferModulePanel);
        foreach (Button old in _doorButtonsParent.GetComponentsBelow<Button>(includeInactive: true)) Destroy(old.GameObject);
        foreach (RoomNavigator door in Scenes.FindComponents<RoomNavigator>(includeInactive: true))
        {
            // Things can't be sent to the room that they are in: its next save would overwrite them.
            if (door.goToRoom is not { } target || target == _roomManager.CurrentRoom) continue;
            AddButton(_doorButtonsParent, target.Name).Clicked.AddListener(() =>
            {
                _transferModule.TransferEveryDraggableAndGoToRoom(target);
                GetTransferedDraggablesIds();
            });
        }
    }

    /// <summary>Remembers which things were just sent from this room.</summary>
    public void GetTransferedDraggablesIds()
    {
        _roomOfSentThings = _roomManager.CurrentRoom;
        if (_roomOfSentThings != null) _sentThings[_roomOfSentThings] = _transferModule.draggableIdentifiers;
    }

    /// <summary>Throws away the things that were sent here.</summary>
    /// <param name="room">The room to which they belong.</param>
    public void DestroyTransferedDraggables(List<DraggableIdentifier> identifiers, Room room)
    {
        _thrownThings[room] = identifiers;
        WriteLog($"{identifiers.Count} Draggables destroyed", Color.Black);
        _destroyModule.DestroyDraggables(GetDraggablesFromIds(identifiers));
        destroyTransferedButton.IsInteractable = false;
    }

    public List<Draggable> GetDraggablesFromIds(List<DraggableIdentifier> identifiers) => GetDraggablesFromIds(identifiers, out _);

    /// <summary>Finds those of the things that are in this room.</summary>
    /// <param name="missing">The things that are not here.</param>
    public List<Draggable> GetDraggablesFromIds(List<DraggableIdentifier> identifiers, out List<DraggableIdentifier> missing)
    {
        ILookup<int, Draggable> thingsById = _transferModule.GetEveryLegitDraggableFromScene()
            .ToLookup(draggable => _roomManager.AssetDatabase.GetIdentifier(draggable.GameObject.InstanceId));
        missing = identifiers.FindAll(identifier => !thingsById.Contains(identifier.id));
        return [.. identifiers.SelectMany(identifier => thingsById[identifier.id])];
    }

    /// <summary>Lists the things that were thrown away or eaten, and will come back.</summary>
    public void DebugRespawnClicked()
    {
        List<Draggable> respawning = _respawnModule.GetRespawningDraggables();
        WriteLog($"{respawning.Count} Draggables are respawning", Color.Blue);
        foreach (Draggable draggable in respawning) WriteLog($"{draggable} is respawning", Color.Magenta);
    }

    public void ForceRespawnCLicked() => _respawnModule.ForceRespawnDraggables(_respawnModule.GetRespawningDraggables());

    public void ShowNextDailyGiftClicked() => _dailyGiftModule.dailyGiftManager?.TryToCollectGift();

    private void WireModules()
    {
        _transferModule = new TransferDraggablesTestModule(_managerRunner);
        transferModuleButton.Clicked.AddListener(TransferModuleClicked);
        _doorButtonsParent = transferModulePanel.GetComponentBelow<GridLayoutGroup>(includeInactive: true)!.Transform;

        _destroyModule = new DestroyDraggablesTestModule(_managerRunner);
        destroyModuleButton.Clicked.AddListener(() => SwitchToPanel(destroyModulePanel));
        destroyAllButton.Clicked.AddListener(() => _destroyModule.DestroyDraggables(_destroyModule.GetEveryLegitDraggableFromScene()));

        _respawnModule = new RespawnDraggablesTestModule(_managerRunner);
        respawnModuleButton.Clicked.AddListener(() => SwitchToPanel(respawnModulePanel));
        debugRespawnButton.Clicked.AddListener(DebugRespawnClicked);
        forceRespawnButton.Clicked.AddListener(ForceRespawnCLicked);

        _dailyGiftModule = new DailyGiftTestModule(_managerRunner);
        dailyGiftModuleButton.Clicked.AddListener(() => SwitchToPanel(dailyGiftModulePanel));
        showNextDailyGiftButton.Clicked.AddListener(ShowNextDailyGiftClicked);
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        DeactivatePanels();
        ClearLogContent();
        OfferToThrowSentThings();
        ReportThrownThings(room);
        _roomOfSentThings = null;
    }

    /// <summary>Lets the tester throw away the things that have just arrived with them.</summary>
    private void OfferToThrowSentThings()
    {
        destroyTransferedButton.IsInteractable = _roomOfSentThings != null;
        if (_roomOfSentThings is not { } origin) return;
        List<DraggableIdentifier> sent = _sentThings[origin];
        WriteLog($"{sent.Count} Draggables transferred", Color.Black);
        destroyTransferedButton.Clicked.AddListener(() => DestroyTransferedDraggables(sent, origin));
    }

    /// <summary>Says which of the things that belong to this room, and were thrown away elsewhere, are back.</summary>
    private void ReportThrownThings(Room room)
    {
        List<DraggableIdentifier> missing = [];
        List<Draggable> found = [];
        if (_thrownThings.TryGetValue(room, out List<DraggableIdentifier>? thrown)) found = GetDraggablesFromIds(thrown, out missing);
        WriteLog($"{found.Count} Came back to respawn", Color.Green);
        foreach (DraggableIdentifier thing in missing) WriteLog($"{thing.name} was destroyed, but it's not in the scene", Color.Red);
    }
}
