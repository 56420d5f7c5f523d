namespace Framework.Core.Managers;

// Keeps former worlds. Before a new world is begun, the present one is moved into a folder of its own, beside the save folder. To get a
// former world back, a grown-up renames its folder to the name of the save folder.
public partial class SaveManager
{
    private const int MOST_FORMER_WORLDS = 10;

    private RoomManager RoomManager => managerRunner.GetManager<RoomManager>()!;

    private string FormerWorldPrefix => $"{RuntimeSharingVersion} until "; // followed by the date and time

    private IEnumerable<string> FormerWorlds =>
        SaveFiles.Current.GetDirectories(SaveFiles.Current.RootPath, FormerWorldPrefix).Order(StringComparer.Ordinal);

    /// <summary>Moves the present world into a folder of its own. Does nothing if nobody has played in this world yet.</summary>
    /// <remarks>
    /// All files are moved or copied in one transaction, so a world is never torn in two. The rooms are moved and not copied, which is as
    /// quick for a large world as for a small one.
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

    private void MoveWorld(string world, string newFolder)
    {
        var files = (FileInterfaceSandbox)SaveFiles.Current;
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

    // A former world that a grown-up puts back has to stay, even if the game's build has changed since. So its file records no build,
    // with which the present one could be compared.
    private void WriteCommonWithoutBuilds(string path)
    {
        var common = Json.Read<CommonData>(Json.Write(PrepareCommonToWrite()));
        common.buildVersionInfos.Clear();
        JsonFile.Write(path, common);
    }

    // Keeps the former worlds in which most rooms were visited: a child who resets again and again visits only a few rooms of each world.
    // Among worlds with equally many rooms, the older ones are kept.
    private void DeleteLeastVisitedWorlds(string except)
    {
        IEnumerable<string> others = FormerWorlds.Where(world => world != except);
        foreach (string world in others.OrderByDescending(CountPlayedRooms).Skip(MOST_FORMER_WORLDS - 1))
        {
            foreach (string file in SaveFiles.Current.GetFiles(world, null, SearchOption.AllDirectories)) DeleteOrWarn(file);
        }
    }

    private void DeleteEmptyFolders()
    {
        IFileInterface files = SaveFiles.Current;
        foreach (string world in FormerWorlds)
        {
            if (files.GetFiles(world, null, SearchOption.AllDirectories).Length == 0) files.DeleteDirectory(world);
        }
    }
}
