namespace Framework.Core;

/// <summary>Writes one room and its shareables into their files, for a <see cref="RoomSaver"/>.</summary>
public sealed class RoomSaveHandler(RoomSaver roomSaver, RoomManager roomManager, SaveManager saveManager, int roomIdentifier)
{
    private const int ROOM_BUFFER_SIZE = 20_000;
    private const int EXPECTED_IDENTIFIERS = 512;

    // Takes up a whole shareable before its file is touched, so that no file is left half written. All shareables use the same buffer, as
    // it takes longer to let a new one grow than to fill it.
    private static readonly MemoryStream _content = new();

    private RuntimeAssetDatabase Database => roomManager.AssetDatabase;

    /// <summary>Writes all files of the room. The caller has to do this in a <see cref="SaveTransaction"/>.</summary>
    public void Save(Scene saveScene)
    {
        string initialPath = saveManager.GetInitialIdentifiersFilePath(roomIdentifier);
        if (!SaveFiles.Current.FileExists(initialPath)) SaveInitialIdentifiers(initialPath, saveScene);

        if (roomSaver.IsRoomSaved()) roomSaver.DeleteShareablesBelongingToRoom(roomIdentifier);
        else roomSaver.DeleteShareablesOfBefore(saveScene);
        RemoveNewOwnedIdentifiersFromOriginalFiles(saveScene);

        List<GameObject> roots = saveScene.GetRoots();
        SerializationTree tree = SaveShareables(roots, new SerializationWriter(ROOM_BUFFER_SIZE));
        using (Stream file = SaveFiles.Current.CreateFile(saveManager.GetRoomFilePath(roomIdentifier)))
        {
            RuntimePrefab.SerializeGameObjects(file, tree, roots);
        }

        roomSaver.DeleteUnlinked();
        Debug.LogFramework("Room saved to disk & save unlocked.", color: Debug.SAVE_TEXT_COLOR);
    }

    public void SaveInitialIdentifiers(string initialPath, Scene saveScene) =>
        InitialIdentifiers.Write(initialPath, saveScene.GetRoots().AsEnumerable().Reverse().SelectMany(Database.IdentifiersOf));

    /// <summary>Writes a file for each shareable that does not lie in another one.</summary>
    /// <returns>The tree with which to write the room's file: it copies the shareables and doesn't serialize them again.</returns>
    public SerializationTree SaveShareables(List<GameObject> saveSceneRoots, SerializationWriter writer)
    {
        Debug.LogFramework("Saving shareables...");
        string folder = saveManager.GetSharablesPath();
        var tree = new SerializationTree(writer, Database) { CopiesWritten = true };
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

    public void SaveShareableInternal(
        Shareable shareable, SerializationWriter writer, string path, SerializationTree serializationTree)
    {
        GameObject top = shareable.GameObject;
        int identifier = Database.GetIdentifier(top.InstanceId);
        if (SaveFiles.PathOfPlainName(path, shareable.NameAndExtensionOnDisk) is not { } file) return;

        writer.Clear();
        new ShareableHeader(roomIdentifier, identifier, shareable.Category, shareable.Favorite, shareable.TagName).Write(writer);
        _content.SetLength(0);
        writer.FlushContent(_content);

        IShareableSaveEvents? events = top.GetComponent<IShareableSaveEvents>();
        Guarded.Call(() => events?.BeforeSave(), top);
        try
        {
            serializationTree.WriteHierarchy(_content, top, writeObjectCount: true);
        }
        finally
        {
            Guarded.Call(() => events?.AfterSave(), top);
        }
        if (events is not null) serializationTree.Forget(top); // BeforeSave changed it for this file alone, not for the room's file
        SaveFiles.Settled.ReplaceAllBytes(file, _content.GetBuffer().AsSpan(0, (int)_content.Length));
    }

    public void SaveTextureToDisk(Texture2D texture)
    {
        string name = texture.Name + SaveManager.ShareableTaskTextureExtension;
        if (SaveFiles.PathOfPlainName(saveManager.GetSharablesPath(), name) is not { } file) return;

        using var content = new MemoryStream();
        TextureEncoder.Serialize(texture, content, new byte[RoomLoadHandler.MAX_SIZE_IN_BYTES]);
        SaveFiles.Current.ReplaceAllBytes(file, content.ToArray());
    }

    /// <summary>
    /// Deletes the things that were loaded from shareable files, and are in this room now, from all files that had them before.
    /// </summary>
    public void RemoveNewOwnedIdentifiersFromOriginalFiles(Scene saveScene)
    {
        SimpleList<LoadedShareableData> loaded = roomSaver.LoadedShareableObjects;
        using var batch = new RoomIdentifiersDeleteBatch(EXPECTED_IDENTIFIERS);
        using var taken = new NonZeroIntSet(EXPECTED_IDENTIFIERS); // what the room has taken over from one shareable file
        for (uint i = loaded.Count; i-- > 0;)
        {
            LoadedShareableData data = loaded.GetAtIndex(i);
            NonZeroIntSet takenFromRoom = batch.GetForFile(saveManager.GetRoomFilePath(data.WriterGameIdentifier));
            foreach (int identifier in data.DeleteNewOwnedIdentifiers(saveScene))
            {
                taken.Insert(identifier);
                takenFromRoom.Insert(identifier);
            }

            if (data.IsEmpty) loaded.RemoveAt(i);
            if (taken.Count == 0) continue;
            Debug.Log("delete this: " + data.OriginalFile);
            RoomSaver.DeleteIdentifiersFromShareableFile(data.OriginalFile, taken);
            taken.Clear();
        }
        batch.Complete();
    }
}
