namespace Framework.Core;

// Characters, things in transit and phone tasks, each of which also has a file of its own.
public sealed partial class RoomSaver
{
    private const int FILES_OF_A_WORKER = 24; // a world has hundreds, and each has to be opened

    /// <summary>What was loaded from shareable files during this visit, and has not been taken over by a save.</summary>
    public SimpleList<LoadedShareableData> LoadedShareableObjects { get; } = new(0);

    /// <summary>Strikes the identifiers out of a shareable file, and deletes it if its top object is among them.</summary>
    public static void DeleteIdentifiersFromShareableFile(string file, NonZeroIntSet identifiers) =>
        ShareableFile.StrikeOut(file, identifiers);

    public void SaveShareableToDisk(GameObject gameObject, SerializationWriter writer) =>
        _roomSaveHandler.SaveShareable(gameObject, writer);

    /// <summary>
    /// Writes the favourite mark into the header of a shareable's file, which outranks its records from then on. Nothing
    /// else changes: the file still names the room that has the shareable, and holds nothing of any other room.
    /// </summary>
    public void SaveFavorite(Shareable shareable)
    {
        if (_saveManager.saveEnabled && Database.IsLocked()) ShareableFile.SetFavorite(FileOf(shareable), shareable.Favorite);
    }

    /// <summary>Gives the scene's characters the marks that they got while the child was in other rooms.</summary>
    internal void LoadFavorites(Scene saveScene)
    {
        foreach (Shareable character in saveScene.FindComponents<Shareable>(IsCharacter, includeInactive: true))
            character.Favorite = ShareableFile.FavoriteOf(FileOf(character)) ?? character.Favorite;

        static bool IsCharacter(Shareable shareable) => shareable.ShareOptions == ShareableFlags.Character;
    }

    public void SaveTextureToDisk(Texture2D texture) => _roomSaveHandler.SaveTextureToDisk(texture);

    /// <summary>Deletes the shareable files that a room wrote; its tasks stay.</summary>
    public void DeleteShareablesBelongingToRoom(int roomIdentifier) =>
        FilesWrittenBy(roomIdentifier).ForEach(SaveFiles.Current.DeleteFile);

    /// <summary>
    /// The same for a room that starts anew. If its file was damaged, its guests are left only in files of their own: these
    /// belong to no room from now on, and whoever is in them can be fetched.
    /// </summary>
    internal void DeleteShareablesOfBefore(Scene saveScene)
    {
        HashSet<string> builtAnew = [.. saveScene.GetComponents<Shareable>(includeInactive: true).Select(each => each.TagName)];
        foreach (string file in FilesWrittenBy(_roomIdentifier))
        {
            if (ShareableFile.TagOf(file) is { } tag && !builtAnew.Contains(tag)) ShareableFile.LeaveToNoRoom(file);
            else SaveFiles.Current.DeleteFile(file);
        }
    }

    /// <inheritdoc cref="RoomLoadHandler.LoadCharacters"/>
    public List<GameObject> LoadCharacters(CharacterTag? characterTag = null) => _roomLoadHandler.LoadCharacters(characterTag);

    /// <inheritdoc cref="RoomLoadHandler.LoadCharactersForCategory"/>
    public List<GameObject> LoadCharactersForCategory(int category, bool loadFavorites) =>
        _roomLoadHandler.LoadCharactersForCategory(category, loadFavorites);

    /// <inheritdoc cref="RoomLoadHandler.LoadCharacter"/>
    public GameObject? LoadCharacter(string characterTag) => _roomLoadHandler.LoadCharacter(characterTag);

    /// <inheritdoc cref="RoomLoadHandler.LoadCharacter"/>
    public GameObject? LoadCharacter(CharacterTag characterTag) => LoadCharacter(characterTag.Name);

    /// <inheritdoc cref="RoomLoadHandler.LoadShareable"/>
    public GameObject? LoadShareable(ShareableRoomTag shareable) => _roomLoadHandler.LoadShareable(shareable);

    public GameObject[] LoadShareableTasks() => _roomLoadHandler.LoadShareableTasks();

    /// <inheritdoc cref="RoomLoadHandler.LoadShareableTask"/>
    public GameObject? LoadShareableTask(string taskId, bool printFilesInFolder = false) =>
        _roomLoadHandler.LoadShareableTask(taskId, printFilesInFolder);

    public Texture2D? LoadShareableTaskTexture(string taskId) => _roomLoadHandler.LoadShareableTaskTexture(taskId);

    public Texture2D[] LoadShareableTasksTextures() => _roomLoadHandler.LoadShareableTasksTextures();

    /// <summary>Deletes an object's own file, and forgets that it was loaded from there.</summary>
    public void DeleteShareableFile(GameObject gameObject)
    {
        string name = ShareableFile.NameOf(Database.GetIdentifier(gameObject.InstanceId));
        string file = $"{_saveManager.GetSharablesPath()}/{name}";
        if (SaveFiles.Settled.FileExists(file)) SaveFiles.Current.DeleteFile(file);

        for (uint i = LoadedShareableObjects.Count; i-- > 0;)
        {
            if (LoadedShareableObjects.GetAtIndex(i).OriginalFile == file) LoadedShareableObjects.RemoveAt(i);
        }
    }

    /// <summary>Destroys an object that lives on in the files of this room or another.</summary>
    public void LeaveToFiles(GameObject leaving)
    {
        if (leaving == null) return;
        foreach (LoadedShareableData data in LoadedShareableObjects.AsSpan()) data.Forget(leaving);
        Object.DestroyNow(leaving);
    }

    /// <summary>Destroys the loaded shareables that the room has not taken over; their files keep them.</summary>
    public void EmptyShareablesDictionary()
    {
        foreach (LoadedShareableData data in LoadedShareableObjects.AsSpan()) Object.Destroy(data.RootGameObject);
        LoadedShareableObjects.Clear();
    }

    private string FileOf(Shareable shareable) => $"{_saveManager.GetSharablesPath()}/{shareable.NameAndExtensionOnDisk}";

    private List<string> FilesWrittenBy(int roomIdentifier)
    {
        string[] files = SaveFiles.List(_saveManager.GetSharablesPath(), SaveManager.ShareablesExtension);
        var areOwn = new bool[files.Length];
        int[][] shares = [.. Enumerable.Range(0, files.Length).Chunk(FILES_OF_A_WORKER)];
        DiskWorkers.ForEach(shares, share => Array.ForEach(share, i => areOwn[i] = ShareableFile.WriterRoomOf(files[i]) == roomIdentifier));
        return [.. files.Where((_, i) => areOwn[i])];
    }

    // A file that still held a thing which has moved on would bring a second one into the world.
    private void DeleteIdentifiersFromAllShareables(NonZeroIntSet identifiers)
    {
        string[] files = SaveFiles.List(
            _saveManager.GetSharablesPath(), SaveManager.ShareablesExtension, SaveManager.ShareableTasksExtension);
        foreach (string file in files) DeleteIdentifiersFromShareableFile(file, identifiers);
    }
}
