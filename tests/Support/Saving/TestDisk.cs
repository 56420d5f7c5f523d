namespace Support;

/// <summary>What happens to a <see cref="TestDisk"/> at a certain step.</summary>
public enum DiskFault
{
    /// <summary>This one step fails.</summary>
    Hiccup,

    /// <summary>From this step on, nothing can be created or written. Files can still be renamed and deleted.</summary>
    Full,

    /// <summary>
    /// From this step on, nothing reaches the disk. Afterwards, new files that were not flushed are empty. Files that were created, renamed
    /// or deleted since their folder was last flushed are as before, if they are among the <see cref="TestDisk.Forgotten"/> ones.
    /// </summary>
    PowerCut,
}

/// <summary>A disk with real files, but without the wait for the drive. A test can make it fail.</summary>
/// <remarks>
/// A step is one creation, write, flush, rename or deletion. If a fault strikes a write, half of the bytes are written. Several files may
/// be written at the same time, and then their steps come in any order. So <see cref="StruckAt"/> says more than the number of the step.
/// </remarks>
public sealed class TestDisk : LocalFileSystem
{
    /// <summary>The beginning of every error message of this disk.</summary>
    public const string TROUBLE = "The disk is";

    private readonly Lock _oneStepAtATime = new();
    private readonly HashSet<string> _unflushed = []; // new files that were not flushed

    // What each file held when its folder was last flushed, if that has changed since; null if there was no such file.
    private readonly Dictionary<string, byte[]?> _asLastFlushed = [];

    private DiskFault? _planned; // the fault that has yet to strike
    private int _stepsLeft; // until the fault strikes
    private bool _isOff; // since a power cut

    public bool IsFull { get; set; }

    /// <summary>Files with this ending cannot be opened.</summary>
    public string? Forbidden { get; set; }

    /// <summary>The next read from an open file with this ending fails.</summary>
    public string? Unreadable { get; set; }

    /// <summary>Files with this ending can be read and replaced, but not written to.</summary>
    public string? ReadOnly { get; set; }

    /// <summary>The ending of the files that a power cut sets back to how they were when their folder was last flushed.</summary>
    public string? Forgotten { get; init; } = ".room";

    /// <summary>The step at which the planned fault has struck. Null if it has not struck yet.</summary>
    public string? StruckAt { get; private set; }

    /// <summary>
    /// Plans a fault that strikes after some steps. To test a fault at every step, count up from 0 until <see cref="StruckAt"/> stays null.
    /// </summary>
    public void Plan(DiskFault fault, int afterSteps)
    {
        _planned = fault;
        _stepsLeft = afterSteps;
        StruckAt = null;
    }

    /// <summary>
    /// Ends every fault. After a power cut, end the game before you call this, because a real one would have ended with the power.
    /// </summary>
    public void Repair()
    {
        if (_isOff)
        {
            foreach (string file in _unflushed.Where(File.Exists)) File.WriteAllBytes(file, []);
            foreach ((string file, byte[]? content) in _asLastFlushed)
            {
                File.Delete(file);
                if (content is not null) File.WriteAllBytes(file, content);
            }
        }
        _unflushed.Clear();
        _asLastFlushed.Clear();
        _planned = null;
        _isOff = false;
        IsFull = false;
        Forbidden = null;
        ReadOnly = null;
    }

    public override Stream Create(string path)
    {
        using Lock.Scope step = _oneStepAtATime.EnterScope();
        Step("create", path, needsSpace: true);
        Remember(path);
        base.Create(path).Dispose();
        _unflushed.Add(Path.GetFullPath(path));
        return new WatchedStream(this, path);
    }

    public override Stream Open(string path)
    {
        Refuse(path, ReadOnly);
        Refuse(path, Forbidden);
        return new WatchedStream(this, path);
    }

    public override Stream OpenRead(string path)
    {
        Refuse(path, Forbidden);
        return base.OpenRead(path);
    }

    public override void FlushToDisk(Stream stream)
    {
        string path = ((FileStream)stream).Name;
        using Lock.Scope step = _oneStepAtATime.EnterScope();
        Step("flush", path);
        _unflushed.Remove(path);
    }

    public override void Move(string from, string to)
    {
        using Lock.Scope step = _oneStepAtATime.EnterScope();
        Step("rename", from);
        Remember(from);
        Remember(to);
        base.Move(from, to);
        if (_unflushed.Remove(Path.GetFullPath(from))) _unflushed.Add(Path.GetFullPath(to));
        else _unflushed.Remove(Path.GetFullPath(to));
    }

    public override void DeleteFile(string path)
    {
        using Lock.Scope step = _oneStepAtATime.EnterScope();
        Step("delete", path);
        Remember(path);
        base.DeleteFile(path);
    }

    public override void DeleteDirectory(string path)
    {
        using Lock.Scope step = _oneStepAtATime.EnterScope();
        Step("delete", path);
        base.DeleteDirectory(path);
    }

    protected override void FlushDirectoryEntries(string directory)
    {
        using Lock.Scope step = _oneStepAtATime.EnterScope();
        Step("flush", directory);
        string folder = Path.GetFullPath(directory);
        foreach (string file in _asLastFlushed.Keys.Where(file => Path.GetDirectoryName(file) == folder))
        {
            _asLastFlushed.Remove(file);
        }
    }

    private static void Refuse(string path, string? ending)
    {
        if (ending is not null && path.EndsWith(ending)) throw new UnauthorizedAccessException("No access.");
    }

    /// <summary>Notes what a file holds before it changes, if a power cut may set it back.</summary>
    private void Remember(string path)
    {
        if (_planned != DiskFault.PowerCut || Forgotten is null) return;

        // A new file that is to replace another one is set back as well, because a rename within a folder is either lost or done as a
        // whole.
        if (!path.EndsWith(Forgotten) && !path.EndsWith(Forgotten + ".new")) return;
        _asLastFlushed.TryAdd(Path.GetFullPath(path), File.Exists(path) ? File.ReadAllBytes(path) : null);
    }

    /// <summary>Counts a step, and throws if the disk fails.</summary>
    /// <param name="doHalf">Does half of the step. This is called if the planned fault strikes here.</param>
    private void Step(string what, string path, bool needsSpace = false, Action? doHalf = null)
    {
        if (_planned is { } fault && _stepsLeft-- == 0)
        {
            _planned = null;
            StruckAt = $"{what} {Path.GetFileName(path)}";
            IsFull = fault == DiskFault.Full;
            _isOff = fault == DiskFault.PowerCut;
            doHalf?.Invoke();
            if (fault == DiskFault.Hiccup) throw new IOException($"{TROUBLE} busy.");
        }
        if (_isOff) throw new IOException($"{TROUBLE} off.");
        if (IsFull && needsSpace) throw new IOException($"{TROUBLE} full.");
    }

    /// <summary>An open file, whose writes are steps of the disk.</summary>
    private sealed class WatchedStream(TestDisk disk, string path)
        : FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None, bufferSize: 0)
    {
        // Spans are written by this method, too. Only a write that makes the file longer can get half way: drives write bytes that exist
        // already as a whole, if there are only few of them.
        public override void Write(byte[] buffer, int offset, int count)
        {
            using Lock.Scope step = disk._oneStepAtATime.EnterScope();
            bool grows = Position + count > Length;
            disk.Step("write", Name, grows, grows ? () => base.Write(buffer, offset, count / 2) : null);
            base.Write(buffer, offset, count);
        }

        public override int Read(Span<byte> buffer)
        {
            if (disk.Unreadable is null || !Name.EndsWith(disk.Unreadable)) return base.Read(buffer);
            disk.Unreadable = null;
            throw new IOException($"{TROUBLE} hard to read.");
        }

        public override void WriteByte(byte value) => Write([value], 0, 1);

        public override void SetLength(long value)
        {
            using Lock.Scope step = disk._oneStepAtATime.EnterScope();
            disk.Step("cut", Name, needsSpace: value > Length);
            base.SetLength(value);
        }
    }
}
