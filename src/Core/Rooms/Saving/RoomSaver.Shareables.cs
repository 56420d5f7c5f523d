namespace Framework.Core;

// Shareables, which have files of their own besides their room's: characters, things on their way to another room, and phone tasks.
public sealed partial class RoomSaver
{
    private const int FILES_PER_WORKER = 24;

    /// <summary>What was loaded from shareable files during this visit, and is not yet part of a saved room.</summary>
    public SimpleList<LoadedShareableData> LoadedShareableObjects { get; } = new(0);

    /// <summary>Deletes objects from a shareable file. If the shareable itself is among them, the file is deleted.</summary>
    public static void DeleteIdentifiersFromShareableFile(string file, NonZeroIntSet identifiers) =>
        ShareableFile.DeleteObjects(file, identifiers);

    public void SaveShareableToDisk(GameObject gameObject, SerializationWriter writer) =>
        _roomSaveHandler.SaveShareable(gameObject, writer);

    /// <summary>
    /// Writes the favourite mark into the header of a shareable's file. When the shareable is next loaded, the mark in the header counts,
    /// and not the one in its records.
    /// </summary>
    public void SaveFavorite(Shareable shareable)
    {
        if (_saveManager.saveEnabled && Database.IsLocked()) ShareableFile.SetFavorite(FileOf(shareable), shareable.Favorite);
    }

    /// <summary>Gives the characters of a scene the favourite marks that they got while the child was in other rooms.</summary>
    internal void LoadFavorites(Scene saveScene)
    {
        foreach (Shareable character in saveScene.FindComponents<Shareable>(IsCharacter, includeInactive: true))
            character.Favorite = ShareableFile.FavoriteOf(FileOf(character)) ?? character.Favorite;

        static bool IsCharacter(Shareable shareable) => shareable.ShareOptions == ShareableFlags.Character;
    }

    public void SaveTextureToDisk(Texture2D texture) => _roomSaveHandler.SaveTextureToDisk(texture);

    /// <summary>Deletes the shareable files that a room wrote, except those of phone tasks.</summary>
    public void DeleteShareablesBelongingToRoom(int roomIdentifier)
    {
        foreach (string file in FindFilesWrittenBy(roomIdentifier)) SaveFiles.Current.DeleteFile(file);
    }

    /// <summary>
    /// Deletes the shareable files that this room wrote before it started anew. But if the room's own file was damaged, people who had
    /// come to visit are left only in their shareable files. These stay, and belong to no room, so that the people can be fetched.
    /// </summary>
    internal void DeleteShareablesOfBefore(Scene saveScene)
    {
        HashSet<string> tagsInRoom = [.. saveScene.GetComponents<Shareable>(includeInactive: true).Select(shareable => shareable.TagName)];
        foreach (string file in FindFilesWrittenBy(_roomIdentifier))
        {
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

        for (uint i = LoadedShareableObjects.Count; i-- > 0;)
        {
            if (LoadedShareableObjects.GetAtIndex(i).OriginalFile == file) LoadedShareableObjects.RemoveAt(i);
        }
    }

    /// <summary>Destroys an object here that is kept in a file, so that it can be loaded again.</summary>
    public void DestroyButKeepFile(GameObject leaving)
    {
        if (leaving == null) return;
        foreach (LoadedShareableData data in LoadedShareableObjects.AsSpan()) data.Forget(leaving);
        Object.DestroyNow(leaving);
    }

    /// <summary>Destroys the loaded shareables that are not yet part of a saved room. Their files still have them.</summary>
    public void EmptyShareablesDictionary()
    {
        foreach (LoadedShareableData data in LoadedShareableObjects.AsSpan()) Object.Destroy(data.RootGameObject);
        LoadedShareableObjects.Clear();
    }

    private string FileOf(Shareable shareable) => $"{_saveManager.GetSharablesPath()}/{shareable.NameAndExtensionOnDisk}";

    // Has to open every shareable file. There are hundreds in a world, so several workers share them.
    private List<string> FindFilesWrittenBy(int roomIdentifier)
    {
        string[] files = SaveFiles.List(_saveManager.GetSharablesPath(), SaveManager.ShareablesExtension);
        var isWrittenByRoom = new bool[files.Length];
        int[][] shares = [.. Enumerable.Range(0, files.Length).Chunk(FILES_PER_WORKER)];
        DiskWorkers.ForEach(shares, share =>
        {
            foreach (int i in share) isWrittenByRoom[i] = ShareableFile.WriterRoomOf(files[i]) == roomIdentifier;
        });
        return [.. files.Where((_, i) => isWrittenByRoom[i])];
    }

    // If a file kept a thing that has moved to another one, the thing would be in the world twice.
    private void DeleteIdentifiersFromAllShareables(NonZeroIntSet identifiers)
    {
        string[] files = SaveFiles.List(
            _saveManager.GetSharablesPath(), SaveManager.ShareablesExtension, SaveManager.ShareableTasksExtension);
        foreach (string file in files) DeleteIdentifiersFromShareableFile(file, identifiers);
    }
}
