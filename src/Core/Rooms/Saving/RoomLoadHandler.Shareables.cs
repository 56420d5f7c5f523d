namespace Framework.Core;

// Loads shareables: people, things that several rooms share, and tasks of the phone, which all have files of their own. They come into the
// active scene and are switched on, in the order of their files' names. What is in the game already is not loaded once more. A file that is
// damaged or cannot be read is logged and passed over.
public sealed partial class RoomLoadHandler
{
    /// <summary>
    /// The size of the buffer through which the picture of a phone task is read and written. A larger picture gets a buffer of its own.
    /// </summary>
    public const int MAX_SIZE_IN_BYTES = 500_000;

    /// <summary>Loads the stored characters: all of them, or only those with a certain tag.</summary>
    /// <remarks>A character whose game was removed from the device is deleted and not loaded.</remarks>
    public List<GameObject> LoadCharacters(CharacterTag? characterTag = null)
    {
        Debug.LogFramework("Loading characters...");
        List<GameObject> characters = LoadUnlessInGame(
            SaveManager.ShareablesExtension,
            header => header.IsCharacter && (characterTag == null || header.Tag == characterTag.Name),
            deleteOrphans: true);
        Debug.LogFramework($"Loaded {characters.Count} characters from disk.");
        return characters;
    }

    /// <summary>Loads the stored characters of one page of the character menu.</summary>
    /// <param name="category">The number of the page. Ignored if <paramref name="loadFavorites"/> is true.</param>
    /// <param name="loadFavorites">Whether to load the child's favourites from all pages instead.</param>
    public List<GameObject> LoadCharactersForCategory(int category, bool loadFavorites)
    {
        if (loadFavorites) return LoadUnlessInGame(SaveManager.ShareablesExtension, header => header.Favorite != 0);
        return LoadUnlessInGame(
            SaveManager.ShareablesExtension, header => header.Category == category && category != Shareable.NO_CATEGORY);
    }

    /// <summary>Loads every character with this tag.</summary>
    /// <returns>The last of them. Null if there is none, or if all are in the game already.</returns>
    public GameObject? LoadCharacter(string characterTag) => LoadUnlessInGame(
        SaveManager.ShareablesExtension,
        header => header.Category != Shareable.NO_CATEGORY && header.Tag == characterTag).LastOrDefault();

    /// <summary>Loads every thing with this tag that several rooms share.</summary>
    /// <returns>The last of them. Null if there is none, or if all are in the game already.</returns>
    public GameObject? LoadShareable(ShareableRoomTag shareable)
    {
        Debug.LogFramework("Trying to load single shareable...");
        GameObject? loaded = LoadUnlessInGame(
            SaveManager.ShareablesExtension, header => MayBeThing(header) && header.Tag == shareable.Name).LastOrDefault();
        if (loaded != null) Debug.LogFramework("Loaded shareable: " + loaded);
        return loaded;
    }

    public GameObject[] LoadShareableTasks() =>
        [.. LoadUnlessInGame(SaveManager.ShareableTasksExtension, MayBeThing)];

    /// <summary>Loads a task, even one that is in the game already.</summary>
    /// <param name="taskId">The id of the task, which is also the name of its file.</param>
    /// <param name="printFilesInFolder">Whether to log the names of all shareable files, for developers.</param>
    /// <returns>Null if the file is damaged, or if no file can be named like this task.</returns>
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
        GameObject? task = LoadFile(file, isWanted: static _ => true, deleteOrphans: false);
        if (printFilesInFolder && task != null) Debug.LogFramework("Loaded shareable task: " + task);
        return task;
    }

    /// <summary>Loads the picture of a task. Returns null if there is none, or if its file is damaged.</summary>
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

    // People on the first page of the character menu have category 0 and pass, too, but their tags and files are not those of things.
    private static bool MayBeThing(ShareableHeader header) => header.Category <= 0;

    // Whether a character came with a game that was removed from the device.
    private static bool IsOrphan(GameObject character) =>
        character.GetComponent<AppStatusController>() is { IsAppKnownToBeMissing: true };

    private static void LogPassedOver(string file, Exception trouble) =>
        Debug.LogError($"{file} is passed over. {trouble.Message}");

    /// <summary>Loads those shareables that are wanted and not in the game already.</summary>
    /// <param name="ending">The ending of the files to look at.</param>
    /// <param name="isWanted">Tells by the header of a file whether to load it.</param>
    /// <param name="deleteOrphans">Whether to delete characters whose game was removed from the device.</param>
    private List<GameObject> LoadUnlessInGame(string ending, Predicate<ShareableHeader> isWanted, bool deleteOrphans = false)
    {
        var loaded = new List<GameObject>();
        foreach (string file in SaveFiles.List(saveManager.GetSharablesPath(), ending))
        {
            try
            {
                GameObject? shareable = LoadFile(file, header => isWanted(header) && !IsInGame(header), deleteOrphans);
                if (shareable != null) loaded.Add(shareable);
            }
            catch (Exception error) when (error.IsDiskTrouble())
            {
                LogPassedOver(file, error);
            }
        }
        return loaded;
    }

    private bool IsInGame(ShareableHeader header) => Database.FindObjectFromRuntimeIdentifier(header.Identifier, out _);

    /// <summary>Loads the shareable of one file. Returns null if it is not wanted or was deleted, or if the file is damaged.</summary>
    private GameObject? LoadFile(string file, Predicate<ShareableHeader> isWanted, bool deleteOrphans)
    {
        try
        {
            if (!isWanted(ShareableFile.HeaderOf(file))) return null; // most files are not wanted, so this reads only their start

            var reader = new SerializationReader(SaveFiles.Settled.ReadAllBytes(file));
            ShareableHeader header = ShareableHeader.Read(reader); // takes the reader to the records
            GameObject? top = new DeserializationTree(reader, Database).LoadObject<GameObject>(
                out IntDictionary<ObjectDeserializeData> records, RuntimePrefab.LoadComponentsWithoutUnlinked, header.Identifier);
            if (top == null) return null;
            if (deleteOrphans && IsOrphan(top))
            {
                roomSaver.DeleteShareableFile(top);
                Object.Destroy(top);
                return null;
            }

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
}
