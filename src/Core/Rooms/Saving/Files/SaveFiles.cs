namespace Framework.Core;

/// <summary>What all files of the save folder have in common.</summary>
internal static class SaveFiles
{
    private const string SET_ASIDE_ENDING = ".old";

    public static IFileInterface Current => AppFileInterface.FileInterface;

    /// <summary>The current interface, once a commit that a failing disk interrupted has been put in place.</summary>
    public static IFileInterface Settled
    {
        get
        {
            IFileInterface files = Current;
            FileCommit.FinishPending(files);
            return files;
        }
    }

    /// <summary>The files of a folder that have one of these endings, sorted by name.</summary>
    public static string[] List(string folder, params string[] endings) =>
    [
        .. Settled.GetFiles(folder)
            .Where(file => endings.Any(ending => file.EndsWith(ending, StringComparison.Ordinal)))
            .Order(StringComparer.Ordinal),
    ];

    /// <summary>The path of a file whose name comes from saved data; none, with an error, if it could lead elsewhere.</summary>
    public static string? PathOfPlainName(string folder, string name)
    {
        bool isPlain = !name.AsSpan().ContainsAny('/', '\\', ':') && name is not ("." or "..") && !name.Any(char.IsControl);
        if (isPlain) return $"{folder}/{name}";
        Debug.LogError($"'{name}' is not a plain file name, so no file is read or written for it.");
        return null;
    }

    public static void SetAsideDamaged(string file, Exception damage)
    {
        Debug.LogError($"{file} is damaged, and is set aside. {damage.Message}");
        SetAside(file);
    }

    /// <summary>Keeps a file, if there is one, under a name that is never read.</summary>
    public static void SetAside(string file)
    {
        IFileInterface files = Current;
        if (!files.FileExists(file)) return;

        string aside = FreePlace(file, SET_ASIDE_ENDING);
        if (files is ILocalFileInterface local)
        {
            local.MoveFile(file, aside);
            return;
        }
        files.WriteAllBytes(aside, files.ReadAllBytes(file));
        files.DeleteFile(file);
    }

    /// <summary>Where a file or folder of that name, or one much like it, replaces no other.</summary>
    public static string FreePlace(string path, string ending = "")
    {
        string place = path + ending;
        for (int number = 2; Current.FileExists(place) || Current.DirectoryExists(place); number++)
        {
            place = $"{path}.{number}{ending}";
        }
        return place;
    }
}
