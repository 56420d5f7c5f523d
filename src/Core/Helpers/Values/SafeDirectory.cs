namespace Framework.Utility;

/// <summary>A directory that is created when its path is first needed.</summary>
/// <param name="parts">The parts of the path, which are joined.</param>
public class SafeDirectory(params string[] parts)
{
    private readonly string _path = Path.Combine(parts);

    /// <summary>Returns the path of the directory, which exists from then on.</summary>
    public string GetDirectory()
    {
        IFileSystem files = Platform.Current.Files;
        if (!files.DirectoryExists(_path)) files.CreateDirectory(_path);
        return _path;
    }
}
