namespace Framework.Core;

/// <summary>
/// Saves one room and loads it again, and moves things from this room into the files of other rooms. Each <see cref="Room"/> has one saver.
/// </summary>
/// <remarks>A save or a move that throws has changed no file and destroyed no object.</remarks>
public sealed partial class RoomSaver
{
    /// <summary>
    /// Asks one handler after the other to take a thing that was sent to this room, until one returns true. The arguments are the thing,
    /// its identifier, and whether this room is its home.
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
    /// The path of this room's file of appended objects, in which things wait that were sent here before the room had a file. Empty until
    /// these things are loaded into the room. The next save then deletes the file, as the room's own file has them from there on.
    /// </summary>
    public string LoadedUnlinked { get; set; } = "";

    /// <summary>
    /// Changes to other files that must be written together with the next save of this room. An example is the note that a toy was
    /// delivered: if the game ended between the two, the toy would be lost.
    /// </summary>
    public List<Action> WithNextSave { get; } = [];

    /// <summary>Called with a scene that was read from a file, before anything in that scene wakes.</summary>
    public Action<Scene>? BeforeWaking { get; init; }

    private RuntimeAssetDatabase Database => _roomManager.AssetDatabase;

    public bool IsRoomSaved() => SaveFiles.Settled.FileExists(_saveManager.GetRoomFilePath(_roomIdentifier));

    public void Save(Scene saveScene)
    {
        // A room without a file has not loaded its appended objects yet, so their file must stay. The path is left from a former world.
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
                // The files are as they were before, so the next save has to take the same things out of them.
                LoadedUnlinked = unlinkedBefore;
                LoadedShareableObjects.Clear();
                LoadedShareableObjects.AddArray(shareablesBefore);
            });
    }

    /// <inheritdoc cref="RoomLoadHandler.LoadSaveHierarchyFromSave"/>
    public Scene LoadFromDisk(string originalSceneName) => _roomLoadHandler.LoadFromDisk(originalSceneName);

    /// <inheritdoc cref="RoomLoadHandler.LoadUnlinked"/>
    public void LoadUnlinked() => _roomLoadHandler.LoadUnlinked();

    /// <summary>Deletes the file of appended objects, if these were loaded into the room.</summary>
    public void DeleteUnlinked()
    {
        if (LoadedUnlinked == "") return;
        if (SaveFiles.Current.FileExists(LoadedUnlinked)) SaveFiles.Current.DeleteFile(LoadedUnlinked);
        LoadedUnlinked = "";
    }
}
