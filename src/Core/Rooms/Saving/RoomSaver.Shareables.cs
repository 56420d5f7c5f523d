namespace Framework.Core;

// Shareables: things with a file of their own besides the room's, so that menus and other rooms can load them from there. They are people,
// things that several rooms share, such as a lift's cabin, and tasks of the phone, such as a taxi. Methods without a body of their own are
// for other classes, which know only the RoomSaver and not its handlers.
public sealed partial class RoomSaver
{
    private const int FILES_PER_WORKER = 24;

    /// <summary>
    /// The objects that were loaded from shareable files since the last save. The next save of the room writes those that are in the room
    /// into its file, and deletes them from the files that had them before.
    /// </summary>
    public SimpleList<LoadedShareableData> LoadedShareableObjects { get; } = new(0);

    /// <inheritdoc cref="RoomSaveHandler.SaveShareable"/>
    public void SaveShareableToDisk(GameObject gameObject, SerializationWriter writer) =>
        _roomSaveHandler.SaveShareable(gameObject, writer);

    /// <summary>
    /// Writes the favourite mark into the header of a shareable's file. When the shareable is next loaded, the mark in the header counts,
    /// and not the one in its records.
    /// </summary>
    public void SaveFavorite(Shareable shareable)
    {
        bool maySave = _saveManager.saveEnabled && Database.IsLocked(); // another game or window may hold the lock on the world
        if (maySave) ShareableFile.SetFavorite(FileOf(shareable), shareable.Favorite);
    }

    /// <summary>Gives the characters of a scene the favourite marks that they got while the child was in other rooms.</summary>
    internal void LoadFavorites(Scene saveScene)
    {
        foreach (Shareable character in saveScene.FindComponents<Shareable>(IsCharacter, includeInactive: true))
            character.Favorite = ShareableFile.FavoriteOf(FileOf(character)) ?? character.Favorite;

        static bool IsCharacter(Shareable shareable) => shareable.ShareOptions == ShareableFlags.Character;
    }

    /// <summary>Writes the picture of a phone task into a file that is named after the texture.</summary>
    public void SaveTextureToDisk(Texture2D texture) => _roomSaveHandler.SaveTextureToDisk(texture);

    /// <summary>Deletes the shareable files that a room wrote, except those of phone tasks.</summary>
    public void DeleteShareablesBelongingToRoom(int roomIdentifier)
    {
        foreach (string file in FindFilesWrittenBy(roomIdentifier)) SaveFiles.Current.DeleteFile(file);
    }

    /// <summary>
    /// Deletes the shareable files that this room has left behind, if it was damaged and starts anew. Files of people who were only
    /// visiting the room stay.
    /// </summary>
    /// <param name="saveScene">The things of the new room.</param>
    internal void DeleteShareablesOfFormerRoom(Scene saveScene)
    {
        HashSet<string> tagsInRoom = [.. saveScene.GetComponents<Shareable>(includeInactive: true).Select(shareable => shareable.TagName)];
        foreach (string file in FindFilesWrittenBy(_roomIdentifier))
        {
            // The new room has everybody who belongs there, but no visitors. These exist only in their own files now. Without a room in its
            // header, such a file can still be loaded by the character menu, and the next save doesn't delete it.
            bool isVisitor = ShareableFile.TagOf(file) is { } tag && !tagsInRoom.Contains(tag);
            if (isVisitor) ShareableFile.LeaveToNoRoom(file);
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

    /// <summary>Deletes the file of a shareable, and forgets that anything was loaded from it.</summary>
    public void DeleteShareableFile(GameObject gameObject)
    {
        string name = ShareableFile.NameOf(Database.GetIdentifier(gameObject.InstanceId));
        string file = $"{_saveManager.GetSharablesPath()}/{name}";
        if (SaveFiles.Settled.FileExists(file)) SaveFiles.Current.DeleteFile(file);

        for (uint i = LoadedShareableObjects.Count; i-- > 0;) // backwards, because items are removed
        {
            if (LoadedShareableObjects.GetAtIndex(i).OriginalFile == file) LoadedShareableObjects.RemoveAt(i);
        }
    }

    /// <summary>Destroys an object in this room, but leaves it in its file, from which it can be loaded again.</summary>
    public void DestroyButKeepFile(GameObject leaving)
    {
        if (leaving == null) return;

        // Otherwise the next save could take parts of the object for used up, and delete them from all files.
        foreach (LoadedShareableData loaded in LoadedShareableObjects.AsSpan()) loaded.Forget(leaving);
        Object.DestroyNow(leaving);
    }

    /// <summary>Destroys the shareables that were loaded since the last save. Their files still have them.</summary>
    public void EmptyShareablesDictionary()
    {
        foreach (LoadedShareableData data in LoadedShareableObjects.AsSpan()) Object.Destroy(data.RootGameObject);
        LoadedShareableObjects.Clear();
    }

    private string FileOf(Shareable shareable) => $"{_saveManager.GetSharablesPath()}/{shareable.NameAndExtensionOnDisk}";

    // Which room wrote a file is known only from the file itself. A world has hundreds of these files, so several threads read them.
    private List<string> FindFilesWrittenBy(int roomIdentifier)
    {
        string[] files = SaveFiles.List(_saveManager.GetSharablesPath(), SaveManager.ShareablesExtension);
        var isWrittenByRoom = new bool[files.Length]; // an answer for each file, so that no two threads write to the same place
        int[][] shares = [.. Enumerable.Range(0, files.Length).Chunk(FILES_PER_WORKER)]; // the indexes of the files for each thread
        DiskWorkers.ForEach(shares, share =>
        {
            foreach (int index in share) isWrittenByRoom[index] = ShareableFile.WriterRoomOf(files[index]) == roomIdentifier;
        });
        return [.. files.Where((_, index) => isWrittenByRoom[index])];
    }
}
