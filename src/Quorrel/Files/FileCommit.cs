namespace Quorrel;

/// <summary>
/// Replaces, moves and deletes several files: either all of them or none, even if the program is killed or the power fails in between.
/// </summary>
/// <remarks>
/// A commit has three steps. First, each new file is put beside the file that it will replace. Then a list of all changes is put into the
/// save folder; from this moment on, the commit counts. At last, the changes are carried out and the list is deleted. If the program ends
/// before that, the next start carries out the list again. A power cut can undo an earlier change in a folder and keep a later one, so the
/// folders are flushed to the disk after each step.
/// </remarks>
public static class FileCommit
{
    private const string NEW_FILE_ENDING = ".new"; // added to the path of the file that will be replaced
    private const string LIST_NAME = "Commit.pending";

    // The ids of the fields in the list.
    private const int REPLACED = 1;
    private const int DELETED = 2;
    private const int MOVED_FROM = 3;
    private const int MOVED_TO = 4;

    /// <summary>
    /// Finishes a commit that was interrupted after it counted, and deletes what is left of one that was interrupted earlier. Call this
    /// before any saved file is read, and only while no other game can be saving.
    /// </summary>
    public static void Recover(IFileInterface files)
    {
        if (files is not ILocalFileInterface local || !files.DirectoryExists(files.RootPath)) return;
        FinishPending(local);
        foreach (string newFile in files.GetFiles(files.RootPath, NEW_FILE_ENDING, SearchOption.AllDirectories))
        {
            files.DeleteFile(newFile);
        }
    }

    /// <summary>Carries out all changes. If this throws, either none was made, or <see cref="IsPending"/> is true.</summary>
    /// <param name="awaitNewFile">
    /// Gets the path of a file that is to be replaced. Waits until its new content is on the disk, and returns the path of the file with
    /// this content. That file is then moved, which is fast if it is on the same drive.
    /// </param>
    internal static void Commit(ILocalFileInterface files, Changes changes, Func<string, string> awaitNewFile)
    {
        if (changes.IsEmpty) return;
        FinishLastCommit(files);

        string listPath = files.FullPathOf(LIST_NAME);
        SerializationWriter list = WriteList(files, changes);
        Task writingList = DiskWorkers.Start(() => WriteNewFile(files, listPath, list.GetBuffer().AsSpan(0, list.Length)));
        try
        {
            foreach (string path in changes.Replaced) files.MoveFile(awaitNewFile(path), path + NEW_FILE_ENDING);
            files.FlushDirectoriesOf(changes.Replaced);
            writingList.GetAwaiter().GetResult();
            files.MoveFile(listPath + NEW_FILE_ENDING, listPath); // from here on, the commit counts
        }
        catch
        {
            DiskWorkers.WaitWithoutThrowing(writingList);
            bool counts = files.FileExists(listPath);
            if (!counts) DeleteNewFiles(files, [.. changes.Replaced, listPath]);
            throw;
        }
        CarryOut(files, changes);
    }

    /// <summary>Whether a commit counts already, but was interrupted before all its changes were carried out.</summary>
    public static bool IsPending(IFileInterface files) =>
        files is ILocalFileInterface && files.FileExists(files.FullPathOf(LIST_NAME));

    /// <summary>
    /// Finishes a commit that was interrupted after it counted. Call this before files are read that the last save may have changed.
    /// </summary>
    public static void FinishPending(IFileInterface files)
    {
        if (files is not ILocalFileInterface local || !IsPending(files)) return;

        string listPath = files.FullPathOf(LIST_NAME);
        var list = new SerializationReader(files.ReadAllBytes(listPath));
        try
        {
            CarryOut(local, ReadList(files, list));
        }
        catch (DamagedDataException error)
        {
            Debug.LogError($"{listPath} cannot be read, so the last save may be incomplete. {error.Message}");
            files.DeleteFile(listPath);
        }
    }

    /// <summary>Replaces a single file. This needs no list, because the file is replaced in one step.</summary>
    internal static void ReplaceOne(ILocalFileInterface files, string path, ReadOnlySpan<byte> content)
    {
        FinishLastCommit(files);
        WriteNewFile(files, path, content);
        files.MoveFile(path + NEW_FILE_ENDING, path);
        files.FlushDirectoriesOf([path]);
    }

    // The deletion of the last list must be on the disk before new files are written. Otherwise, a power cut could bring the list back, and
    // the next start would take the new files for those of the last commit.
    private static void FinishLastCommit(ILocalFileInterface files)
    {
        FinishPending(files);
        files.FlushDirectory(files.RootPath);
    }

    private static void WriteNewFile(ILocalFileInterface files, string path, ReadOnlySpan<byte> content)
    {
        files.CheckPath(path);
        using Stream newFile = files.CreateFile(path + NEW_FILE_ENDING);
        newFile.Write(content);
        files.FlushToDisk(newFile);
    }

    /// <summary>Makes all changes of a commit that counts, and deletes the list. A part of the changes may have been made before.</summary>
    private static void CarryOut(ILocalFileInterface files, Changes changes)
    {
        files.FlushDirectory(files.RootPath); // the list is in this folder
        foreach (string path in changes.Replaced) MoveUnlessDone(path + NEW_FILE_ENDING, path);
        foreach (Move move in changes.Moved) MoveUnlessDone(move.From, move.To);
        foreach (string path in changes.Deleted) files.DeleteFile(path);

        // The folders to which files were moved come first. So after a power cut, a file can be in both folders, but not in none.
        files.FlushDirectoriesOf(changes.Moved.Select(move => move.To));
        files.FlushDirectoriesOf([.. changes.Replaced, .. changes.Deleted, .. changes.Moved.Select(move => move.From)]);
        files.DeleteFile(files.FullPathOf(LIST_NAME));

        void MoveUnlessDone(string from, string to)
        {
            if (files.FileExists(from)) files.MoveFile(from, to);
        }
    }

    // The paths in the list start at the save folder. So this folder can be copied to another place, even while a commit is pending.
    private static SerializationWriter WriteList(IFileInterface files, Changes changes)
    {
        var list = new SerializationWriter(capacity: 1024);
        WritePaths(REPLACED, changes.Replaced);
        WritePaths(DELETED, changes.Deleted);
        WritePaths(MOVED_FROM, Array.ConvertAll(changes.Moved, move => move.From));
        WritePaths(MOVED_TO, Array.ConvertAll(changes.Moved, move => move.To));
        return list;

        void WritePaths(int field, string[] paths) =>
            list.WriteStringArrayField(field, Array.ConvertAll(paths, files.RelativePathOf));
    }

    private static Changes ReadList(IFileInterface files, SerializationReader list)
    {
        string[] replaced = ReadPaths(files, list, REPLACED);
        string[] deleted = ReadPaths(files, list, DELETED);
        bool isOfEarlierVersion = list.BytesLeft == 0; // which could not move files
        if (isOfEarlierVersion) return new Changes(replaced, deleted, Moved: []);

        string[] from = ReadPaths(files, list, MOVED_FROM);
        string[] to = ReadPaths(files, list, MOVED_TO);
        return new Changes(replaced, deleted, [.. from.Zip(to, (source, target) => new Move(source, target))]);
    }

    private static string[] ReadPaths(IFileInterface files, SerializationReader list, int field)
    {
        if (list.ReadInt() != field) list.Fail("a list of paths is missing");
        string[] paths = Array.ConvertAll(list.ReadStringArrayField() ?? [], files.FullPathOf);
        if (!paths.All(files.IsInsideRoot)) list.Fail("a path leaves the save folder");
        return paths;
    }

    /// <summary>Deletes the new files of a commit that has failed. If the disk is full, the next commit needs their space.</summary>
    private static void DeleteNewFiles(IFileInterface files, string[] paths)
    {
        try
        {
            foreach (string path in paths) files.DeleteFile(path + NEW_FILE_ENDING);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            // The next start deletes them. The caller rethrows the error for which the commit failed, which tells more than this one.
        }
    }

    /// <summary>The changes of a commit, with the full paths of the files.</summary>
    internal readonly record struct Changes(string[] Replaced, string[] Deleted, Move[] Moved)
    {
        public bool IsEmpty => Replaced.Length + Deleted.Length + Moved.Length == 0;
    }

    /// <summary>Moves a file to another path, where there must be no file yet.</summary>
    internal readonly record struct Move(string From, string To);
}
