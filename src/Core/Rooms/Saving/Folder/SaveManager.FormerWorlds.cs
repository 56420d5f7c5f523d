namespace Framework.Core.Managers;

// The worlds that were reset. Each lies in a folder beside the present one's, and is the world again under that one's name.
public partial class SaveManager
{
    private const int MOST_FORMER_WORLDS = 10;

    private RoomManager RoomManager => managerRunner.GetManager<RoomManager>()!;

    private string NameOfFormerWorlds => $"{RuntimeSharingVersion} until ";

    private IEnumerable<string> FormerWorlds =>
        SaveFiles.Current.GetDirectories(SaveFiles.Current.RootPath, NameOfFormerWorlds).Order(StringComparer.Ordinal);

    /// <summary>Keeps the world as it is among the former ones, before a new one takes its place.</summary>
    /// <remarks>All in one commit, in which the rooms are moved: it takes no longer for a large world, and leaves no half one.</remarks>
    public void PutWorldAside()
    {
        string world = GetRootPath();
        if (CountPlaces(world) == 0) return;
        string name = FormattableString.Invariant($"{NameOfFormerWorlds}{Time.LocalNow:yyyy-MM-dd HH.mm}");
        string place = SaveFiles.FreePlace($"{SaveFiles.Current.RootPath}/{name}");
        try
        {
            SaveTransaction.Run(() => MoveWorld(world, place));
            Debug.LogInfo($"The world as it was is kept in '{place}'.");
            DeleteLeastVisitedWorlds(except: place);
        }
        finally
        {
            Guarded.Call(DropEmptyFolders, this);
        }
    }

    // The main menu is saved before anybody plays.
    private int CountPlaces(string world)
    {
        string menu = $"/{RoomManager.FindRoom(Room.RoomTypes.MainMenu)?.RoomIdentifier}{RoomExtension}";
        string[] rooms = SaveFiles.Current.GetFiles(world, RoomExtension, SearchOption.AllDirectories);
        return rooms.Count(file => !file.EndsWith(menu, StringComparison.Ordinal));
    }

    private void MoveWorld(string world, string place)
    {
        var files = (FileInterfaceSandbox)SaveFiles.Current;
        RuntimeAssetDatabase database = RoomManager.AssetDatabase;
        foreach (string file in files.GetFiles(world, null, SearchOption.AllDirectories))
        {
            string target = place + file[world.Length..];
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
        WriteForAnyBuild($"{place}/{CommonSaveFileName}");
    }

    // Once it is put back, a newer build is not to lay it anew.
    private void WriteForAnyBuild(string path)
    {
        var common = Json.Read<CommonData>(Json.Write(StampedCommon()));
        common.buildVersionInfos.Clear();
        JsonFile.Write(path, common);
    }

    // Whoever resets again and again has seen little of each world in between. Of equals, the first was played in longest.
    private void DeleteLeastVisitedWorlds(string except)
    {
        foreach (string world in FormerWorlds.Where(each => each != except).OrderByDescending(CountPlaces).Skip(MOST_FORMER_WORLDS - 1))
            Array.ForEach(SaveFiles.Current.GetFiles(world, null, SearchOption.AllDirectories), DeleteOrWarn);
    }

    private void DropEmptyFolders()
    {
        IFileInterface files = SaveFiles.Current;
        foreach (string world in FormerWorlds)
        {
            if (files.GetFiles(world, null, SearchOption.AllDirectories).Length == 0) files.DeleteDirectory(world);
        }
    }
}
