namespace Framework.Core;

/// <summary>Keeps one room in its files, and sends things from it to the files of other rooms.</summary>
/// <remarks>A save and a move are each one transaction: one that throws has changed no file and destroyed no object.</remarks>
public sealed partial class RoomSaver
{
    /// <summary>Asked in order to take an arrival: the object, its identifier, and whether this room first had it.</summary>
    public Interogation<GameObject, int, bool> handledUnlinked = new();

    private readonly SaveManager _saveManager;
    private readonly RoomSaveHandler _roomSaveHandler;
    private readonly RoomLoadHandler _roomLoadHandler;
    private readonly RoomManager _roomManager;
    private readonly int _roomIdentifier;

    public RoomSaver(SaveManager saveManager, RoomManager roomManager, int roomIdentifier)
    {
        _saveManager = saveManager;
        _roomManager = roomManager;
        _roomIdentifier = roomIdentifier;
        _roomSaveHandler = new RoomSaveHandler(this, roomManager, saveManager, roomIdentifier);
        _roomLoadHandler = new RoomLoadHandler(this, roomManager, saveManager, roomIdentifier);
    }

    /// <summary>The file of appended objects that are now in the room, for the next save to delete; or empty.</summary>
    public string LoadedUnlinked { get; set; } = "";

    /// <summary>
    /// What other files are to say once the room is saved as it is now, in the same commit: that a toy was delivered, which a
    /// stop before that would take away again.
    /// </summary>
    public List<Action> WithNextSave { get; } = [];

    /// <summary>Given the room as it was read from its file, while all of it is still switched off.</summary>
    public Action<Scene>? BeforeWaking { get; init; }

    private RuntimeAssetDatabase Database => _roomManager.AssetDatabase;

    public bool IsRoomSaved() => SaveFiles.Settled.FileExists(_saveManager.GetRoomFilePath(_roomIdentifier));

    public void Save(Scene saveScene)
    {
        // A first save comes before the appended objects are read: those that an earlier world read are not these.
        if (!IsRoomSaved()) LoadedUnlinked = "";

        string unlinkedBefore = LoadedUnlinked;
        LoadedShareableData[] shareablesBefore = [.. LoadedShareableObjects.AsSpan().ToArray().Select(data => data.Copy())];
        SaveTransaction.Run(
            () =>
            {
                _roomSaveHandler.Save(saveScene);
                WithNextSave.ForEach(write => write());
            },
            whenDone: WithNextSave.Clear,
            whenFailed: () =>
            {
                // The old files still hold what this save took over from them, so the next one must take it over again.
                LoadedUnlinked = unlinkedBefore;
                LoadedShareableObjects.Clear();
                LoadedShareableObjects.AddArray(shareablesBefore);
            });
    }

    /// <inheritdoc cref="RoomLoadHandler.LoadSaveHierarchyFromSave"/>
    public Scene LoadFromDisk(string originalSceneName) => _roomLoadHandler.LoadFromDisk(originalSceneName);

    /// <inheritdoc cref="RoomLoadHandler.LoadUnlinked"/>
    public void LoadUnlinked() => _roomLoadHandler.LoadUnlinked();

    public void DeleteUnlinked()
    {
        if (LoadedUnlinked == "") return;
        if (SaveFiles.Current.FileExists(LoadedUnlinked)) SaveFiles.Current.DeleteFile(LoadedUnlinked);
        LoadedUnlinked = "";
    }
}
