namespace Quorrel;

/// <summary>Replaces and deletes several local files, all or none, wherever the program is stopped.</summary>
/// <remarks>
/// Each new file first becomes a neighbour of its target. Then a list of the pending renames and deletions is put in
/// place, and from that moment the commit counts. The list is carried out, which may be repeated, and is deleted last.
/// A power cut may keep a later rename and lose an earlier one, so folders are flushed between each step and the next.
/// </remarks>
public static class FileCommit
{
    private const string NEIGHBOUR_ENDING = ".new", LIST_NAME = "Commit.pending";
    private const int RENAMES = 1, DELETIONS = 2;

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

    /// <summary>Puts in the place of each of <paramref name="replaced"/> the file that is named for it.</summary>
    /// <param name="awaitNewFile">Names a flushed file, best on the same volume, so that moving it copies nothing.</param>
    internal static void Commit(ILocalFileInterface files, string[] replaced, string[] deleted, Func<string, string> awaitNewFile)
    {
        if (replaced.Length + deleted.Length == 0) return;
        BeRidOfLastList(files);

        string listPath = files.FullPathOf(LIST_NAME);
        SerializationWriter list = ListOf(files, replaced, deleted);
        Task listing = DiskWorkers.Start(() => WriteNeighbour(files, listPath, list.GetBuffer().AsSpan(0, list.Length)));
        try
        {
            foreach (string path in replaced) files.MoveFile(awaitNewFile(path), path + NEIGHBOUR_ENDING);
            files.FlushDirectoriesOf(replaced);
            listing.GetAwaiter().GetResult();
            files.MoveFile(listPath + NEIGHBOUR_ENDING, listPath);
        }
        catch
        {
            DiskWorkers.AwaitEnd(listing);
            if (!files.FileExists(listPath)) DropNeighbours(files, [.. replaced, listPath]);
            throw;
        }
        CarryOut(files, replaced, deleted);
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
            CarryOut(local, ReadPaths(files, list, RENAMES), ReadPaths(files, list, DELETIONS));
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

    private static void CarryOut(ILocalFileInterface files, string[] replaced, string[] deleted)
    {
        files.FlushDirectory(files.RootPath); // where the list is
        foreach (string path in replaced)
        {
            if (files.FileExists(path + NEIGHBOUR_ENDING)) files.MoveFile(path + NEIGHBOUR_ENDING, path);
        }
        foreach (string path in deleted) files.DeleteFile(path);
        files.FlushDirectoriesOf([.. replaced, .. deleted]);
        files.DeleteFile(files.FullPathOf(LIST_NAME));
    }

    // Relative paths, so that a save folder can be copied elsewhere in any state.
    private static SerializationWriter ListOf(IFileInterface files, string[] replaced, string[] deleted)
    {
        var list = new SerializationWriter(1024);
        list.WriteStringArrayField(RENAMES, Array.ConvertAll(replaced, files.RelativePathOf));
        list.WriteStringArrayField(DELETIONS, Array.ConvertAll(deleted, files.RelativePathOf));
        return list;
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
}
