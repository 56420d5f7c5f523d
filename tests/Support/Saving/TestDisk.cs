namespace Support;

public enum DiskFault
{
    /// <summary>That one step fails.</summary>
    Hiccup,

    /// <summary>From that step on nothing can be created or written; renaming and deleting go on working.</summary>
    Full,

    /// <summary>
    /// From that step on nothing reaches the disk. New files that were not flushed come back empty, and changes to folders
    /// that were not flushed are lost for the <see cref="TestDisk.Forgotten"/> files only.
    /// </summary>
    PowerCut,
}

/// <summary>The real files, without the wait for the drive, and with faults that a test can switch on.</summary>
/// <remarks>
/// A step is one creation, write, flush, rename or deletion. A write that a fault strikes gets half way. Files that are
/// written side by side take their steps in any order, so <see cref="StruckAt"/> says more than the step's number.
/// </remarks>
public sealed class TestDisk : LocalFileSystem
{
    /// <summary>Every failure of this disk has this in its message.</summary>
    public const string TROUBLE = "The disk is";

    private readonly Lock _oneStepAtATime = new();
    private readonly HashSet<string> _unflushed = [];
    private readonly Dictionary<string, byte[]?> _asLastFlushed = []; // what lay under a name before it changed; null: nothing
    private DiskFault? _planned;
    private int _stepsLeft;
    private bool _isOff;

    public bool IsFull { get; set; }

    /// <summary>Files with this ending cannot be opened.</summary>
    public string? Forbidden { get; set; }

    /// <summary>The next read from an open file with this ending fails.</summary>
    public string? Unreadable { get; set; }

    /// <summary>Files with this ending can be read and replaced, but not written to.</summary>
    public string? ReadOnly { get; set; }

    /// <summary>The ending of the files that a power cut takes back to when their folder was last flushed.</summary>
    public string? Forgotten { get; init; } = ".room";

    /// <summary>The step at which the planned fault struck; null for as long as it has not.</summary>
    public string? StruckAt { get; private set; }

    /// <summary>Lets that many steps succeed, and then strikes. Count up from 0 until it no longer does.</summary>
    public void Plan(DiskFault fault, int afterSteps)
    {
        _planned = fault;
        _stepsLeft = afterSteps;
        StruckAt = null;
    }

    /// <summary>Ends every fault. After a power cut, end the game first: it would not have lived to see this.</summary>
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

    private void Remember(string path)
    {
        if (_planned != DiskFault.PowerCut || Forgotten is null) return;

        // A file and its neighbour share their fate, for a rename within a folder happens in whole or not at all.
        if (!path.EndsWith(Forgotten) && !path.EndsWith(Forgotten + ".new")) return;
        _asLastFlushed.TryAdd(Path.GetFullPath(path), File.Exists(path) ? File.ReadAllBytes(path) : null);
    }

    private void Step(string what, string path, bool needsSpace = false, Action? getHalfWay = null)
    {
        if (_planned is { } fault && _stepsLeft-- == 0)
        {
            _planned = null;
            StruckAt = $"{what} {Path.GetFileName(path)}";
            IsFull = fault == DiskFault.Full;
            _isOff = fault == DiskFault.PowerCut;
            getHalfWay?.Invoke();
            if (fault == DiskFault.Hiccup) throw new IOException($"{TROUBLE} busy.");
        }
        if (_isOff) throw new IOException($"{TROUBLE} off.");
        if (IsFull && needsSpace) throw new IOException($"{TROUBLE} full.");
    }

    private sealed class WatchedStream(TestDisk disk, string path)
        : FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None, bufferSize: 0)
    {
        // A derived file stream is given spans through here too. Overwriting bytes of one sector is all or nothing.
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
