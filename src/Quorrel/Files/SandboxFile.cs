namespace Quorrel;

/// <summary>
/// A new file of a <see cref="FileInterfaceSandbox"/>. Its content is collected in memory. When the stream is closed, a worker thread
/// writes the content to the disk while the save goes on.
/// </summary>
/// <remarks>
/// If the worker fails, everything that is done with the file later throws the worker's error, and so does the end of the save.
/// </remarks>
internal sealed class SandboxFile(IFileSystem sandboxFiles, string path)
{
    private Task _writing = Task.CompletedTask;
    private bool _isOpen; // for writing

    public Stream Create()
    {
        WaitUntilWritten();
        _isOpen = true;
        return new PooledStream(whenClosed: StartWriting);
    }

    /// <summary>Creates the file with some content, and opens it at the beginning.</summary>
    public Stream Create(byte[] content)
    {
        Stream stream = Create();
        stream.Write(content);
        stream.Position = 0;
        return stream;
    }

    /// <summary>Opens the existing file to read and change it.</summary>
    public Stream Open() => Create(sandboxFiles.ReadWhole(WaitUntilWritten()));

    public Stream OpenToRead() => sandboxFiles.OpenRead(WaitUntilWritten());

    public void Delete() => sandboxFiles.DeleteFile(WaitUntilWritten());

    /// <summary>Waits until the whole file is on the disk, and returns its path. Throws if it cannot be written.</summary>
    public string WaitUntilWritten()
    {
        if (_isOpen) throw new IOException(path + " is still open");
        _writing.GetAwaiter().GetResult();
        return path;
    }

    /// <summary>Waits until no worker writes the file any more. Doesn't throw if the worker has failed.</summary>
    public void WaitForWorker() => DiskWorkers.WaitWithoutThrowing(_writing);

    private void StartWriting(ArraySegment<byte> content)
    {
        _writing = DiskWorkers.Start(() => Write(content));
        _isOpen = false;
    }

    private void Write(ArraySegment<byte> content)
    {
        try
        {
            using Stream file = sandboxFiles.Create(path);
            file.Write(content);
            sandboxFiles.FlushToDisk(file);
        }
        finally
        {
            PooledStream.Pool.Return(content.Array!);
        }
    }
}
