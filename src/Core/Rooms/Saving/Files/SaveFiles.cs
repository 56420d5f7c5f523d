namespace Framework.Core;

/// <summary>Finds files in the save folder, and sets damaged ones aside.</summary>
internal static class SaveFiles
{
    private const string SET_ASIDE_ENDING = ".old";

    /// <summary>Gives access to the files. During a <see cref="SaveTransaction"/>, with the changes that this has made so far.</summary>
    public static IFileInterface Current => AppFileInterface.FileInterface;

    /// <summary>
    /// Gives access to the files, like <see cref="Current"/>. First finishes a commit that a failing disk may have interrupted, so that
    /// the last save is read as a whole. This is for the first access of each task. For the next ones, and during a transaction,
    /// <see cref="Current"/> is just as good.
    /// </summary>
    public static IFileInterface Settled
    {
        get
        {
            IFileInterface files = Current;
            FileCommit.FinishPending(files);
            return files;
        }
    }

    /// <summary>Lists the files of a folder that have one of these endings, sorted by name.</summary>
    public static string[] List(string folder, params string[] endings) =>
    [
        .. Settled.GetFiles(folder)
            .Where(file => endings.Any(ending => file.EndsWith(ending, StringComparison.Ordinal)))
            .Order(StringComparer.Ordinal),
    ];

    /// <summary>
    /// Returns the path of a file whose name comes from saved data. If the name could lead out of the folder, logs an error and returns
    /// null.
    /// </summary>
    public static string? PathOfPlainName(string folder, string name)
    {
        bool isPlain = !name.AsSpan().ContainsAny('/', '\\', ':') && name is not ("." or "..") && !name.Any(char.IsControl);
        if (isPlain) return $"{folder}/{name}";
        Debug.LogError($"'{name}' is not a plain file name, so no file is read or written for it.");
        return null;
    }

    /// <summary>Logs that a file is damaged, and sets it aside.</summary>
    public static void SetAsideDamaged(string file, Exception damage)
    {
        Debug.LogError($"{file} is damaged, and is set aside. {damage.Message}");
        SetAside(file);
    }

    /// <summary>
    /// Renames a file, so that the game doesn't read it any more but a grown-up can rescue it. Does nothing if there is none.
    /// </summary>
    public static void SetAside(string file)
    {
        IFileInterface files = Current;
        if (!files.FileExists(file)) return;

        string newPath = FindFreePath(file, SET_ASIDE_ENDING);
        if (files is ILocalFileInterface local)
        {
            local.MoveFile(file, newPath);
            return;
        }

        // The files of another game can only be read and written.
        files.WriteAllBytes(newPath, files.ReadAllBytes(file));
        files.DeleteFile(file);
    }

    /// <summary>Makes a path that no file or folder has yet, by adding a number if need be.</summary>
    public static string FindFreePath(string path, string ending = "")
    {
        string freePath = path + ending;
        for (int number = 2; Current.FileExists(freePath) || Current.DirectoryExists(freePath); number++)
        {
            freePath = $"{path}.{number}{ending}";
        }
        return freePath;
    }
}
