namespace Framework.Core.Managers;

// Former worlds, in whose place a new one was begun. Each is kept in a folder beside that of the present world. To have one back, its
// folder is given the name of the present world's.
public partial class SaveManager
{
    private const int MOST_FORMER_WORLDS = 10;

    private RoomManager RoomManager => managerRunner.GetManager<RoomManager>()!;

    private string FormerWorldPrefix => $"{RuntimeSharingVersion} until "; // with which the names of their folders begin

    private IEnumerable<string> FormerWorlds =>
        SaveFiles.Current.GetDirectories(SaveFiles.Current.RootPath, FormerWorldPrefix).Order(StringComparer.Ordinal);

    /// <summary>Moves the world to the former ones, before a new one is begun. Does nothing if nobody has played in it yet.</summary>
    /// <remarks>
    /// All files are moved or copied in one transaction, so a world is never torn in two. The rooms are moved, which is as quick for a
    /// large world as for a small one.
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

    // Counts the rooms that were saved, without the main menu: that is saved before anybody plays.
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
            if (IsWiped(file))
            {
                files.PutAside(file, target);
            }
            else if (file == database.FilePath)
            {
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

    // If a family puts a former world back, it has to stay, even if the build has changed since. So no build is recorded for it.
    private void WriteCommonWithoutBuilds(string path)
    {
        var common = Json.Read<CommonData>(Json.Write(PrepareCommonToWrite()));
        common.buildVersionInfos.Clear();
        JsonFile.Write(path, common);
    }

    // Keeps the worlds with the most rooms. A child who resets again and again has seen only a few rooms of each world. Of worlds with as
    // many rooms, the older ones are kept.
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
