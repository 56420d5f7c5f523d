namespace Framework.Core.Managers;

// Keeps former worlds. Before a new world is begun, the present one is moved into a folder of its own, beside the save folder. To get a
// former world back, a grown-up renames its folder to the name of the save folder.
public partial class SaveManager
{
    private const int MAX_FORMER_WORLDS = 10;

    private RoomManager RoomManager => managerRunner.GetManager<RoomManager>()!;

    // The folder of a former world is named like "Talloway-0.0.1 until 2024-05-31 17.45", after the time at which the next world began.
    private string FormerWorldPrefix => $"{RuntimeSharingVersion} until ";

    // The oldest first.
    private IEnumerable<string> FormerWorlds =>
        SaveFiles.Current.GetDirectories(SaveFiles.Current.RootPath, FormerWorldPrefix).Order(StringComparer.Ordinal);

    /// <summary>Moves the present world into a folder of its own. Does nothing if nobody has played in this world yet.</summary>
    /// <remarks>
    /// All files are moved or copied in one transaction, so a world is never torn in two.
    /// </remarks>
    public void PutWorldAside()
    {
        string world = GetRootPath();
        if (CountPlayedRooms(world) == 0) return;
        string name = FormattableString.Invariant($"{FormerWorldPrefix}{Time.LocalNow:yyyy-MM-dd HH.mm}");
        string newFolder = SaveFiles.FindFreePath($"{SaveFiles.Current.RootPath}/{name}");
        try
        {
            SaveTransaction.Run(() => MoveWorld(world, newFolder));
            Debug.LogInfo($"The world as it was is kept in '{newFolder}'.");
            DeleteLeastVisitedWorlds(except: newFolder);
        }
        finally
        {
            Guarded.Call(DeleteEmptyFolders, this);
        }
    }

    // Counts the saved rooms, except the main menu, which is saved before anybody plays.
    private int CountPlayedRooms(string world)
    {
        string menu = $"/{RoomManager.FindRoom(Room.RoomTypes.MainMenu)?.RoomIdentifier}{RoomExtension}";
        string[] rooms = SaveFiles.Current.GetFiles(world, RoomExtension, SearchOption.AllDirectories);
        return rooms.Count(file => !file.EndsWith(menu, StringComparison.Ordinal));
    }

    // Must run in a transaction. The files that a reset would delete are moved, which is as quick for a large world as for a small one. The
    // game still needs the others after the reset, so they are copied.
    private void MoveWorld(string world, string newFolder)
    {
        var files = (FileInterfaceSandbox)SaveFiles.Current; // collects the changes of the transaction
        RuntimeAssetDatabase database = RoomManager.AssetDatabase;
        foreach (string file in files.GetFiles(world, null, SearchOption.AllDirectories))
        {
            string target = newFolder + file[world.Length..];
            if (IsDeletedByReset(file))
            {
                files.MoveOnFinish(file, target);
            }
            else if (file == database.FilePath)
            {
                // The database holds a lock on its file, so only the database itself can read that.
                using Stream copy = files.CreateFile(target);
                database.CopyFileTo(copy);
            }
            else if (!file.EndsWith(LOCK_ENDING, StringComparison.Ordinal))
            {
                files.WriteAllBytes(target, files.ReadAllBytes(file));
            }
        }
        WriteCommonWithoutBuilds($"{newFolder}/{CommonSaveFileName}");
    }

    // When a game finds a world of an older build, it begins a new one. A former world that a grown-up has put back has to stay, so its
    // file records no builds.
    private void WriteCommonWithoutBuilds(string path)
    {
        var common = Json.Read<CommonData>(Json.Write(PrepareCommonToWrite()));
        common.buildVersionInfos.Clear();
        JsonFile.Write(path, common);
    }

    // Keeps the former worlds in which most rooms were visited: a child who resets again and again visits only a few rooms of each world.
    // Among worlds with equally many rooms, the older ones are kept, because sorting leaves them in their order.
    private void DeleteLeastVisitedWorlds(string except)
    {
        IEnumerable<string> others = FormerWorlds.Where(world => world != except);
        foreach (string world in others.OrderByDescending(CountPlayedRooms).Skip(MAX_FORMER_WORLDS - 1))
        {
            foreach (string file in SaveFiles.Current.GetFiles(world, null, SearchOption.AllDirectories)) DeleteOrWarn(file);
        }
    }

    // A former world whose files were just deleted leaves its folders behind, and so does an attempt to move a world that has failed.
    private void DeleteEmptyFolders()
    {
        IFileInterface files = SaveFiles.Current;
        foreach (string world in FormerWorlds)
        {
            if (files.GetFiles(world, null, SearchOption.AllDirectories).Length == 0) files.DeleteDirectory(world);
        }
    }
}
