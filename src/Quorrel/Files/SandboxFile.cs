namespace Quorrel;

/// <summary>A sandbox's file: filled in memory, then written and flushed by a worker while the save goes on.</summary>
/// <remarks>If the worker fails, every later use of the file throws its error, the commit included.</remarks>
internal sealed class SandboxFile(IFileSystem cache, string path)
{
    private Task _writing = Task.CompletedTask;
    private bool _isOpen;

    public Stream Create()
    {
        Complete();
        _isOpen = true;
        return new PooledStream(StartWriting);
    }

    /// <summary>Opens it with this content.</summary>
    public Stream Create(byte[] content)
    {
        Stream stream = Create();
        stream.Write(content);
        stream.Position = 0;
        return stream;
    }

    public Stream Open() => Create(cache.ReadWhole(Complete()));

    public Stream OpenToRead() => cache.OpenRead(Complete());

    public void Delete() => cache.DeleteFile(Complete());

    /// <summary>Gives its path once it is on the disk in whole.</summary>
    public string Complete()
    {
        if (_isOpen) throw new IOException(path + " is still open");
        _writing.GetAwaiter().GetResult();
        return path;
    }

    /// <summary>Returns when no worker is busy with it any more, whatever came of that.</summary>
    public void AwaitWorker() => DiskWorkers.WaitWithoutThrowing(_writing);

    private void StartWriting(ArraySegment<byte> content)
    {
        _writing = DiskWorkers.Start(() => Write(content));
        _isOpen = false;
    }

    private void Write(ArraySegment<byte> content)
    {
        try
        {
            using Stream file = cache.Create(path);
            file.Write(content);
            cache.FlushToDisk(file);
        }
        finally
        {
            PooledStream.Pool.Return(content.Array!);
        }
    }
}
