namespace Support;

/// <summary>Creates an empty folder, and deletes it with all that is in it when this is disposed.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("talloway-").FullName.Replace('\\', '/');

    public void Dispose()
    {
        if (Directory.Exists(Path)) Directory.Delete(Path, recursive: true);
    }
}
