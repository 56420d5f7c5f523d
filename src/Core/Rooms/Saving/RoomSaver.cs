namespace Framework.Core;

/// <summary>
/// Saves one room and loads it again, and moves things from this room into the files of other rooms. Each <see cref="Room"/> has one saver.
/// </summary>
/// <remarks>
/// A save or a move that throws has changed no file and destroyed no object. Names with "unlinked" are about things that were sent to this
/// room while it was not loaded. They wait in the room's file or, if it has none yet, in its file of appended objects.
/// </remarks>
public sealed partial class RoomSaver
{
    /// <summary>
    /// The handlers that place things which were sent to this room. They are asked one after the other, until one takes the thing and
    /// returns true. The arguments are the thing, its identifier, and whether this room is its home.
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
    /// The path of the file of appended objects, if the things in it were loaded and the room has not been saved since. The next save
    /// writes them into the room's own file, and so deletes that file. Empty at all other times.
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
        // A room loads its appended objects only after its first save, so this save must not delete their file. If there is a path, it is
        // left from the time before the world was reset.
        if (!IsRoomSaved()) LoadedUnlinked = "";

        // The save clears what it has dealt with.
        string unlinkedBefore = LoadedUnlinked;
        LoadedShareableData[] shareablesBefore = Array.ConvertAll(LoadedShareableObjects.AsSpan().ToArray(), loaded => loaded.Copy());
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
