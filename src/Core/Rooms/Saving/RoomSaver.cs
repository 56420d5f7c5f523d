namespace Framework.Core;

/// <summary>Saves one room and loads it again, and moves things from it into the files of other rooms.</summary>
/// <remarks>A save or a move that throws has changed no file and destroyed no object.</remarks>
public sealed partial class RoomSaver
{
    /// <summary>
    /// Asked in turn, until one says yes, to take a thing that was sent to this room. Each is told of the thing, its identifier, and
    /// whether this room is its home.
    /// </summary>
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

    /// <summary>
    /// The path of the file of appended objects, once these are loaded into the room; else empty. The next save deletes the file.
    /// </summary>
    public string LoadedUnlinked { get; set; } = "";

    /// <summary>
    /// Changes to other files that must be written together with the next save of this room. An example is the note that a toy was
    /// delivered: if the game ended between the two, the toy would be lost.
    /// </summary>
    public List<Action> WithNextSave { get; } = [];

    /// <summary>Called with a scene that was read from a file, before anything in it wakes.</summary>
    public Action<Scene>? BeforeWaking { get; init; }

    private RuntimeAssetDatabase Database => _roomManager.AssetDatabase;

    public bool IsRoomSaved() => SaveFiles.Settled.FileExists(_saveManager.GetRoomFilePath(_roomIdentifier));

    public void Save(Scene saveScene)
    {
        // At a room's first save, its appended objects are not loaded yet, so their file must stay. LoadedUnlinked is from a former world.
        if (!IsRoomSaved()) LoadedUnlinked = "";

        string unlinkedBefore = LoadedUnlinked;
        LoadedShareableData[] shareablesBefore = [.. LoadedShareableObjects.AsSpan().ToArray().Select(data => data.Copy())];
        SaveTransaction.Run(
            () =>
            {
                _roomSaveHandler.Save(saveScene);
                foreach (Action write in WithNextSave) write();
            },
            whenDone: WithNextSave.Clear,
            whenFailed: () =>
            {
                // Nothing was taken out of the old files after all, so the next save has to do that.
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
