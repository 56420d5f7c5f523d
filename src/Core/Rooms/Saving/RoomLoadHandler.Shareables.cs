namespace Framework.Core;

// Loads shareables: people, things that several rooms share, and tasks of the phone, which all have files of their own. They are loaded
// into the active scene and switched on, in the order of their files' names. A file that is damaged or cannot be read is logged and
// passed over.
public sealed partial class RoomLoadHandler
{
    /// <summary>The greatest size of a phone task's picture, in bytes.</summary>
    public const int MAX_SIZE_IN_BYTES = 500_000;

    /// <summary>Loads the stored characters that are not in the game: all of them, or only those with a certain tag.</summary>
    /// <remarks>If a character came with a game that was removed from the device, it is deleted and not loaded.</remarks>
    public List<GameObject> LoadCharacters(CharacterTag? characterTag = null)
    {
        Debug.LogFramework("Loading characters...");
        List<GameObject> characters = LoadUnlessInGame(
            SaveManager.ShareablesExtension,
            header => header.Category >= 0 && (characterTag == null || header.Tag == characterTag.Name),
            keep: KeepUnlessItsAppIsGone);
        Debug.LogFramework($"Loaded {characters.Count} characters from disk.");
        return characters;
    }

    /// <summary>Loads the stored characters of one page of the character menu that are not in the game.</summary>
    /// <param name="category">The page. It doesn't matter if favourites are loaded.</param>
    /// <param name="loadFavorites">Whether to load the child's favourites from all pages instead.</param>
    public List<GameObject> LoadCharactersForCategory(int category, bool loadFavorites) => LoadUnlessInGame(
        SaveManager.ShareablesExtension,
        header => loadFavorites ? header.Favorite != 0 : header.Category == category && category != Shareable.NO_CATEGORY);

    /// <summary>Loads every character with this tag that is not in the game. Returns the last of them.</summary>
    public GameObject? LoadCharacter(string characterTag) => LoadUnlessInGame(
        SaveManager.ShareablesExtension,
        header => header.Category != Shareable.NO_CATEGORY && header.Tag == characterTag).LastOrDefault();

    /// <summary>Loads every thing with this tag that is not in the game. Returns the last of them.</summary>
    public GameObject? LoadShareable(ShareableRoomTag shareable)
    {
        Debug.LogFramework("Trying to load single shareable...");
        GameObject? loaded = LoadUnlessInGame(
            SaveManager.ShareablesExtension, header => header.Category <= 0 && header.Tag == shareable.Name).LastOrDefault();
        if (loaded != null) Debug.LogFramework("Loaded shareable: " + loaded);
        return loaded;
    }

    public GameObject[] LoadShareableTasks() =>
        [.. LoadUnlessInGame(SaveManager.ShareableTasksExtension, header => header.Category <= 0)];

    /// <summary>Loads a task, even one that is in the game already.</summary>
    /// <exception cref="FileNotFoundException">
    /// The task has no file. Ask <see cref="SaveManager.PhoneTaskExistsOnDisk"/> first.
    /// </exception>
    public GameObject? LoadShareableTask(string taskId, bool printFilesInFolder)
    {
        string folder = saveManager.GetSharablesPath();
        if (printFilesInFolder)
        {
            foreach (string existingFile in SaveFiles.Current.GetFiles(folder)) Debug.LogFramework("File: " + existingFile);
        }

        if (SaveFiles.PathOfPlainName(folder, taskId + SaveManager.ShareableTasksExtension) is not { } file) return null;
        GameObject? task = LoadFile(file, isWanted: static _ => true, keep: null);
        if (printFilesInFolder && task != null) Debug.LogFramework("Loaded shareable task: " + task);
        return task;
    }

    public Texture2D? LoadShareableTaskTexture(string taskId)
    {
        Debug.LogFramework("Trying to load single shareable task texture...");
        string name = taskId + SaveManager.ShareableTaskTextureExtension;
        string? file = SaveFiles.PathOfPlainName(saveManager.GetSharablesPath(), name);
        return file is not null && SaveFiles.Current.FileExists(file) ? LoadTexture(file) : null;
    }

    public Texture2D[] LoadShareableTasksTextures()
    {
        Debug.LogFramework("Trying to load phone tasks textures...");
        string[] files = SaveFiles.List(saveManager.GetSharablesPath(), SaveManager.ShareableTaskTextureExtension);
        return [.. files.Select(LoadTexture).OfType<Texture2D>()];
    }

    private static Texture2D? LoadTexture(string file)
    {
        try
        {
            using Stream stream = SaveFiles.Current.OpenFileToRead(file);
            return TextureEncoder.Deserialize(stream, new byte[MAX_SIZE_IN_BYTES]);
        }
        catch (DamagedDataException damage)
        {
            LogPassedOver(file, damage);
            return null;
        }
    }

    private static void LogPassedOver(string file, Exception trouble) =>
        Debug.LogError($"{file} is passed over. {trouble.Message}");

    /// <summary>Loads those shareables that are wanted and not in the game already.</summary>
    /// <param name="ending">The ending of the files to look at.</param>
    /// <param name="isWanted">Tells by the header of a file whether to load it.</param>
    /// <param name="keep">Tells whether a shareable that was loaded is returned. By default all are.</param>
    private List<GameObject> LoadUnlessInGame(
        string ending, Predicate<ShareableHeader> isWanted, Predicate<GameObject>? keep = null)
    {
        var loaded = new List<GameObject>();
        foreach (string file in SaveFiles.List(saveManager.GetSharablesPath(), ending))
        {
            try
            {
                if (LoadFile(file, header => isWanted(header) && !IsInGame(header), keep) is { } top) loaded.Add(top);
            }
            catch (Exception error) when (error.IsDiskTrouble())
            {
                LogPassedOver(file, error);
            }
        }
        return loaded;
    }

    private bool IsInGame(ShareableHeader header) => Database.FindObjectFromRuntimeIdentifier(header.Identifier, out _);

    /// <summary>Loads the shareable of one file. None if it is not wanted or not kept, or if the file is damaged.</summary>
    private GameObject? LoadFile(string file, Predicate<ShareableHeader> isWanted, Predicate<GameObject>? keep)
    {
        try
        {
            if (!isWanted(ShareableFile.HeaderOf(file))) return null;

            var reader = new SerializationReader(SaveFiles.Settled.ReadAllBytes(file));
            ShareableHeader header = ShareableHeader.Read(reader);
            GameObject? top = new DeserializationTree(reader, Database).LoadObject<GameObject>(
                out IntDictionary<ObjectDeserializeData> records, RuntimePrefab.LoadComponentsWithoutUnlinked, header.Identifier);
            if (top == null || keep?.Invoke(top) == false) return null;

            roomSaver.LoadedShareableObjects.Add(new LoadedShareableData(records, top, header.WriterRoom, file));
            top.GetComponent<Shareable>()?.Favorite = header.Favorite;
            top.IsActiveSelf = true;
            return top;
        }
        catch (DamagedDataException damage)
        {
            LogPassedOver(file, damage);
            return null;
        }
    }

    // Deletes a character whose game is gone, and returns false.
    private bool KeepUnlessItsAppIsGone(GameObject character)
    {
        if (character.GetComponent<AppStatusController>() is not { IsAppKnownToBeMissing: true }) return true;
        roomSaver.DeleteShareableFile(character);
        Object.Destroy(character);
        return false;
    }
}
