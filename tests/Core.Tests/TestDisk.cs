namespace Core.Tests;

/// <summary>The real files, without the wait for the drive, and with faults that a test can switch on.</summary>
public sealed class TestDisk : LocalFileSystem
{
    public bool IsFull { get; set; }

    /// <summary>Files with this ending cannot be opened.</summary>
    public string? Forbidden { get; set; }

    public override Stream Create(string path) => IsFull ? throw new IOException("The disk is full.") : base.Create(path);

    public override Stream Open(string path) =>
        Forbidden is not null && path.EndsWith(Forbidden) ? throw new UnauthorizedAccessException("No access.") : base.Open(path);

    public override void FlushToDisk(Stream stream) => stream.Flush();
}
