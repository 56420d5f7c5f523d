namespace Quorrel;

/// <summary>Replaces, deletes and moves several local files, all or none, wherever the program is stopped.</summary>
/// <remarks>
/// Each new file first becomes a neighbour of its target. Then a list of what is pending is put in place, and from that
/// moment the commit counts. The list is carried out, which may be repeated, and is deleted last.
/// A power cut may keep a later rename and lose an earlier one, so folders are flushed between each step and the next.
/// </remarks>
public static class FileCommit
{
    private const string NEIGHBOUR_ENDING = ".new";
    private const string LIST_NAME = "Commit.pending";
    private const int REPLACED = 1;
    private const int DELETED = 2;
    private const int MOVED = 3;
    private const int PLACES = 4;

    /// <summary>Finishes a commit that was stopped after it counted, and drops what an earlier stop left.</summary>
    /// <remarks>Call it before any saved file is read, and only while no other process can be saving.</remarks>
    public static void Recover(IFileInterface files)
    {
        if (files is not ILocalFileInterface local || !files.DirectoryExists(files.RootPath)) return;
        FinishPending(local);
        foreach (string neighbour in files.GetFiles(files.RootPath, NEIGHBOUR_ENDING, SearchOption.AllDirectories))
        {
            files.DeleteFile(neighbour);
        }
    }

    /// <param name="awaitNewFile">
    /// Names the flushed file that comes in the place of a replaced one, best on the same volume, so that moving it copies nothing.
    /// </param>
    internal static void Commit(ILocalFileInterface files, Changes changes, Func<string, string> awaitNewFile)
    {
        if (changes.IsEmpty) return;
        BeRidOfLastList(files);

        string listPath = files.FullPathOf(LIST_NAME);
        SerializationWriter list = ListOf(files, changes);
        Task listing = DiskWorkers.Start(() => WriteNeighbour(files, listPath, list.GetBuffer().AsSpan(0, list.Length)));
        try
        {
            foreach (string path in changes.Replaced) files.MoveFile(awaitNewFile(path), path + NEIGHBOUR_ENDING);
            files.FlushDirectoriesOf(changes.Replaced);
            listing.GetAwaiter().GetResult();
            files.MoveFile(listPath + NEIGHBOUR_ENDING, listPath);
        }
        catch
        {
            DiskWorkers.WaitWithoutThrowing(listing);
            if (!files.FileExists(listPath)) DropNeighbours(files, [.. changes.Replaced, listPath]);
            throw;
        }
        CarryOut(files, changes);
    }

    /// <summary>Whether a commit counts already, but has yet to be carried out to its end.</summary>
    public static bool IsPending(IFileInterface files) =>
        files is ILocalFileInterface && files.FileExists(files.FullPathOf(LIST_NAME));

    /// <summary>Carries out a pending commit, so that what is read next is the last save in whole.</summary>
    public static void FinishPending(IFileInterface files)
    {
        if (files is not ILocalFileInterface local || !IsPending(files)) return;

        string listPath = files.FullPathOf(LIST_NAME);
        var list = new SerializationReader(files.ReadAllBytes(listPath));
        try
        {
            CarryOut(local, ReadChanges(files, list));
        }
        catch (DamagedDataException error)
        {
            Debug.LogError($"{listPath} cannot be read, so the last save may be incomplete. {error.Message}");
            files.DeleteFile(listPath);
        }
    }

    /// <summary>One file needs no list: its rename is the commit.</summary>
    internal static void ReplaceOne(ILocalFileInterface files, string path, ReadOnlySpan<byte> content)
    {
        BeRidOfLastList(files);
        WriteNeighbour(files, path, content);
        files.MoveFile(path + NEIGHBOUR_ENDING, path);
        files.FlushDirectoriesOf([path]);
    }

    // A list that a power cut brought back would take the next neighbours for its own.
    private static void BeRidOfLastList(ILocalFileInterface files)
    {
        FinishPending(files);
        files.FlushDirectory(files.RootPath);
    }

    private static void WriteNeighbour(ILocalFileInterface files, string path, ReadOnlySpan<byte> content)
    {
        files.CheckPath(path);
        using Stream neighbour = files.CreateFile(path + NEIGHBOUR_ENDING);
        neighbour.Write(content);
        files.FlushToDisk(neighbour);
    }

    private static void CarryOut(ILocalFileInterface files, Changes changes)
    {
        files.FlushDirectory(files.RootPath); // where the list is
        foreach (string path in changes.Replaced) MoveUnlessDone(path + NEIGHBOUR_ENDING, path);
        foreach ((string path, string place) in changes.Moved.Zip(changes.Places)) MoveUnlessDone(path, place);
        foreach (string path in changes.Deleted) files.DeleteFile(path);
        files.FlushDirectoriesOf(changes.Places); // first: a power cut may leave such a file in both folders, but not in none
        files.FlushDirectoriesOf([.. changes.Replaced, .. changes.Deleted, .. changes.Moved]);
        files.DeleteFile(files.FullPathOf(LIST_NAME));

        void MoveUnlessDone(string from, string to)
        {
            if (files.FileExists(from)) files.MoveFile(from, to);
        }
    }

    // Relative paths, so that a save folder can be copied elsewhere in any state.
    private static SerializationWriter ListOf(IFileInterface files, Changes changes)
    {
        var list = new SerializationWriter(1024);
        Write(REPLACED, changes.Replaced);
        Write(DELETED, changes.Deleted);
        Write(MOVED, changes.Moved);
        Write(PLACES, changes.Places);
        return list;

        void Write(int field, string[] paths) => list.WriteStringArrayField(field, Array.ConvertAll(paths, files.RelativePathOf));
    }

    private static Changes ReadChanges(IFileInterface files, SerializationReader list)
    {
        string[] replaced = ReadPaths(files, list, REPLACED);
        string[] deleted = ReadPaths(files, list, DELETED);
        bool isOfEarlierGame = list.BytesLeft == 0; // which moved nothing
        return isOfEarlierGame
            ? new Changes(replaced, deleted, [], [])
            : new Changes(replaced, deleted, ReadPaths(files, list, MOVED), ReadPaths(files, list, PLACES));
    }

    private static string[] ReadPaths(IFileInterface files, SerializationReader list, int field)
    {
        if (list.ReadInt() != field) list.Fail("a list of paths is missing");
        string[] paths = Array.ConvertAll(list.ReadStringArrayField() ?? [], files.FullPathOf);
        if (!paths.All(files.IsInsideRoot)) list.Fail("a path leaves the save folder");
        return paths;
    }

    // On a full disk they hold the room that the next try needs.
    private static void DropNeighbours(IFileInterface files, string[] paths)
    {
        try
        {
            foreach (string path in paths) files.DeleteFile(path + NEIGHBOUR_ENDING);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            // The next start drops them; the caller is to hear of the first failure, not of this one.
        }
    }

    /// <summary>Full paths of files. Each that is moved has a place, where no file may be yet.</summary>
    internal readonly record struct Changes(string[] Replaced, string[] Deleted, string[] Moved, string[] Places)
    {
        public bool IsEmpty => Replaced.Length + Deleted.Length + Moved.Length == 0;
    }
}
