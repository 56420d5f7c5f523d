namespace Framework.Core.Managers;

// Copies of the whole save folder, which lie beside it. Under the folder's own name, each is a world to go on with.
public partial class SaveManager
{
    private const int MOST_FORMER_WORLDS = 3;

    private string NameOfFormerWorlds => $"{VersionFolder} before the reset of ";

    // The main menu is saved before anybody has played.
    private bool WasPlayedIn
    {
        get
        {
            int? menu = managerRunner.GetManager<RoomManager>()?.FindRoom(Room.RoomTypes.MainMenu)?.RoomIdentifier;
            return SaveFiles.List(GetRoomsPath(), RoomExtension).Any(file => menu is null || file != GetRoomFilePath(menu.Value));
        }
    }

    /// <summary>Keeps one for good, before a reset that nobody asked for; gives its path.</summary>
    public string CopySaveFolderAside() => CopySaveFolderTo(SaveFiles.FreePlaceBeside(GetRootPath()));

    /// <summary>Keeps one before a reset that a finger asked for, which may be a small child's. The last few are kept.</summary>
    public void KeepFormerWorld()
    {
        if (!WasPlayedIn) return;
        string name = FormattableString.Invariant($"{NameOfFormerWorlds}{Time.LocalNow:yyyy-MM-dd HH.mm.ss}");
        string copy = CopySaveFolderTo(SaveFiles.FreePlaceBeside(name));
        Debug.LogInfo($"The world as it was is kept in '{copy}'. To have it back, close the game and rename that folder to "
            + $"'{RuntimeSharingVersion}', in place of the one of that name.");
        Guarded.Call(DropFormerWorlds, this);
    }

    // Whoever resets again and again has seen little of each world in between. So the one that was played in longest outlasts those.
    private void DropFormerWorlds()
    {
        IFileInterface files = SaveFiles.Current;
        string[] kept = [.. files.GetDirectories(files.RootPath, NameOfFormerWorlds).Order(StringComparer.Ordinal)];
        IEnumerable<string> leastVisitedFirst = kept.SkipLast(1)
            .OrderBy(world => files.GetFiles(world, RoomExtension, SearchOption.AllDirectories).Length);
        foreach (string world in leastVisitedFirst.Take(kept.Length - MOST_FORMER_WORLDS)) files.DeleteDirectory(world);
    }

    // In one commit, so that no copy is ever half of one.
    private string CopySaveFolderTo(string aside)
    {
        RuntimeAssetDatabase? database = managerRunner.GetManager<RoomManager>()?.AssetDatabase;
        string folder = GetRootPath();
        SaveTransaction.Run(Copy, whenFailed: () => Guarded.Call(DropEmptyFolders, this));
        return aside;

        void Copy()
        {
            IFileInterface files = SaveFiles.Current;
            foreach (string file in files.GetFiles(folder, null, SearchOption.AllDirectories))
            {
                if (file.EndsWith(LOCK_ENDING, StringComparison.Ordinal)) continue;
                string copy = aside + file[folder.Length..];
                Created(copy[..copy.LastIndexOf('/')]);

                using Stream target = files.CreateFile(copy);
                if (database?.FilePath == file && database.IsLocked()) database.CopyFileTo(target);
                else target.Write(files.ReadAllBytes(file));
            }
        }

        void DropEmptyFolders()
        {
            if (SaveFiles.Current.DirectoryExists(aside)) SaveFiles.Current.DeleteDirectory(aside);
        }
    }
}
