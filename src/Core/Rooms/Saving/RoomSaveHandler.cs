namespace Framework.Core;

/// <summary>
/// Writes one room into its files, for a <see cref="RoomSaver"/>: the room's own file, and one for each of its shareables, which menus and
/// other rooms can load from there.
/// </summary>
public sealed class RoomSaveHandler(RoomSaver roomSaver, RoomManager roomManager, SaveManager saveManager, int roomIdentifier)
{
    private const int ROOM_BUFFER_SIZE = 20_000; // bytes; the buffer grows if need be
    private const int EXPECTED_IDENTIFIERS = 512;

    // All that the next shareable's file will contain. It is put together here before the file is touched, as an error could otherwise
    // leave the file half written. All shareables use this one stream, because it takes longer to let a new one grow than to fill it. Only
    // the main thread saves.
    private static readonly MemoryStream _fileContent = new();

    private RuntimeAssetDatabase Database => roomManager.AssetDatabase;

    /// <summary>Writes all files of the room. The caller has to do this in a <see cref="SaveTransaction"/>.</summary>
    public void Save(Scene saveScene)
    {
        // What is in the room at its first save is at home there.
        string initialPath = saveManager.GetInitialIdentifiersFilePath(roomIdentifier);
        if (!SaveFiles.Current.FileExists(initialPath)) SaveInitialIdentifiers(initialPath, saveScene);

        // What older files have of this room goes before new files are written, because a person who is still here gets a file of the same
        // name.
        DeleteOldShareables(saveScene);
        RemoveNewOwnedIdentifiersFromOriginalFiles(saveScene);

        // The room's own file comes after those of its shareables, as it gets copies of their records.
        List<GameObject> roots = saveScene.GetRoots();
        SerializationTree tree = SaveShareables(roots, new SerializationWriter(ROOM_BUFFER_SIZE));
        using (Stream file = SaveFiles.Current.CreateFile(saveManager.GetRoomFilePath(roomIdentifier)))
        {
            RuntimePrefab.SerializeGameObjects(file, tree, roots);
        }

        // Now the room's own file has the things that were sent here, so the file in which they came can go.
        roomSaver.DeleteUnlinked();
        Debug.LogFramework("Room saved to disk & save unlocked.", color: Debug.SAVE_TEXT_COLOR);
    }

    /// <summary>Records that everything which is in the room now is at home there.</summary>
    /// <remarks>
    /// Objects that have no identifier yet get the next free ones, from the last root to the first. Any other order would do as well.
    /// </remarks>
    public void SaveInitialIdentifiers(string initialPath, Scene saveScene) =>
        InitialIdentifiers.Write(initialPath, saveScene.GetRoots().AsEnumerable().Reverse().SelectMany(Database.IdentifiersOf));

    /// <summary>Writes a file for each shareable that does not lie in another one.</summary>
    /// <param name="writer">An empty buffer for the records. The returned tree goes on using it.</param>
    /// <returns>
    /// What the room's own file is to be written with. It remembers the records of the shareables, and copies them into that file instead
    /// of building them again.
    /// </returns>
    public SerializationTree SaveShareables(List<GameObject> saveSceneRoots, SerializationWriter writer)
    {
        Debug.LogFramework("Saving shareables...");
        string folder = saveManager.GetSharablesPath();
        var tree = new SerializationTree(writer, Database) { ReusesRecords = true };
        for (int i = saveSceneRoots.Count - 1; i >= 0; i--)
        {
            foreach (Shareable shareable in saveSceneRoots[i].GetComponentsBelow<Shareable>(includeInactive: true))
            {
                if (!shareable.IsNested) SaveShareableInternal(shareable, writer, folder, tree);
            }
        }
        Debug.LogFramework("Saved shareables...");
        return tree;
    }

    /// <summary>Writes the file of one shareable, unless it lies in another one.</summary>
    public void SaveShareable(GameObject shareableGameObject, SerializationWriter writer)
    {
        Debug.LogFramework("Saving shareable: " + shareableGameObject);
        Shareable shareable = shareableGameObject.GetComponent<Shareable>()
            ?? throw new ArgumentException($"{shareableGameObject} has no Shareable.", nameof(shareableGameObject));
        if (shareable.IsNested) return;

        SaveShareableInternal(shareable, writer, saveManager.GetSharablesPath(), new SerializationTree(writer, Database));
        Debug.LogFramework("Saved shareables...");
    }

    /// <summary>
    /// Writes the file of one shareable, which is a header and then the records of its objects. The shareable must not lie in another one.
    /// Does nothing if it has a name that no file may have.
    /// </summary>
    /// <param name="writer">The buffer of <paramref name="serializationTree"/>, in which the header is written first.</param>
    /// <param name="folder">The folder for the file.</param>
    public void SaveShareableInternal(
        Shareable shareable, SerializationWriter writer, string folder, SerializationTree serializationTree)
    {
        int identifier = Database.GetIdentifier(shareable.GameObject.InstanceId);
        if (SaveFiles.PathOfPlainName(folder, shareable.NameAndExtensionOnDisk) is not { } file) return;

        _fileContent.SetLength(0);
        writer.Clear();
        new ShareableHeader(roomIdentifier, identifier, shareable.Category, shareable.Favorite, shareable.TagName).Write(writer);
        writer.FlushContent(_fileContent);
        AddRecords(shareable.GameObject, serializationTree);
        SaveFiles.Settled.ReplaceAllBytes(file, _fileContent.GetBuffer().AsSpan(0, (int)_fileContent.Length));
    }

    /// <inheritdoc cref="RoomSaver.SaveTextureToDisk"/>
    public void SaveTextureToDisk(Texture2D texture)
    {
        string name = texture.Name + SaveManager.ShareableTaskTextureExtension;
        if (SaveFiles.PathOfPlainName(saveManager.GetSharablesPath(), name) is not { } file) return;

        using var content = new MemoryStream();
        TextureEncoder.Serialize(texture, content, new byte[RoomLoadHandler.MAX_SIZE_IN_BYTES]);
        SaveFiles.Current.ReplaceAllBytes(file, content.ToArray());
    }

    /// <summary>
    /// Finds the objects in this room that were loaded from shareable files, such as people whom the character menu has fetched. Deletes
    /// them from these files, and from the files of the rooms that they come from. Otherwise they would be in the world twice.
    /// </summary>
    public void RemoveNewOwnedIdentifiersFromOriginalFiles(Scene saveScene)
    {
        SimpleList<LoadedShareableData> loaded = roomSaver.LoadedShareableObjects;
        using var batch = new RoomIdentifiersDeleteBatch(EXPECTED_IDENTIFIERS);
        for (uint i = loaded.Count; i-- > 0;) // backwards, because items are removed
        {
            LoadedShareableData data = loaded.GetAtIndex(i);

            // This comes first, even if nothing is taken from that room: the batch writes the files in the order of these calls.
            NonZeroIntSet takenFromRoom = batch.GetForFile(saveManager.GetRoomFilePath(data.WriterGameIdentifier));
            List<int> taken = data.DeleteNewOwnedIdentifiers(saveScene);
            if (data.IsEmpty) loaded.RemoveAt(i);
            if (taken.Count == 0) continue;

            using var takenFromShareable = new NonZeroIntSet(taken.Count);
            foreach (int identifier in taken)
            {
                takenFromShareable.Insert(identifier);
                takenFromRoom.Insert(identifier);
            }
            Debug.Log("delete this: " + data.OriginalFile);
            RoomSaver.DeleteIdentifiersFromShareableFile(data.OriginalFile, takenFromShareable);
        }
        batch.Complete();
    }

    // The save writes new files for all shareables that are in the room.
    private void DeleteOldShareables(Scene saveScene)
    {
        if (roomSaver.IsRoomSaved()) roomSaver.DeleteShareablesBelongingToRoom(roomIdentifier);
        else roomSaver.DeleteShareablesOfFormerRoom(saveScene);
    }

    /// <summary>Adds the records of a shareable, and of all that is below it, to the content of its file.</summary>
    private static void AddRecords(GameObject top, SerializationTree tree)
    {
        IShareableSaveEvents? events = top.GetComponent<IShareableSaveEvents>();
        Guarded.Call(() => events?.BeforeSave(), top);
        try
        {
            tree.WriteHierarchy(_fileContent, top, writeRecordCount: true);
        }
        finally
        {
            Guarded.Call(() => events?.AfterSave(), top);
        }

        // The room's file must not get a copy of these records, because BeforeSave had changed the object for the shareable's file alone.
        if (events is not null) tree.ForgetRecordsOf(top);
    }
}
