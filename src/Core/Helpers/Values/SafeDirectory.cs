namespace Framework.Utility;

/// <summary>A directory that is there by the time somebody asks for its path.</summary>
public class SafeDirectory(params string[] parts)
{
    private readonly string _target = Path.Combine(parts);

    public string GetDirectory()
    {
        IFileSystem files = Platform.Current.Files;
        if (!files.DirectoryExists(_target)) files.CreateDirectory(_target);
        return _target;
    }
}
