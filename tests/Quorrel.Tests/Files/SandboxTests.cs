namespace Quorrel.Tests;

/// <summary>
/// Tests the sandbox, which collects all changes of a save, and the commit that carries them out: whatever goes wrong, the save folder has
/// either all old files or all new ones.
/// </summary>
/// <remarks>Every test begins with the same files, and mostly makes the same changes to them: see <see cref="Change"/>.</remarks>
public class SandboxTests : LibraryTest
{
    // What Content tells of the files before and after the changes.
    private const string BEFORE = "a=old a, b=old b, gone=old, moved=old";
    private const string AFTER = "a=new a, b=old b!, c=new c";

    public SandboxTests() => WriteOldFiles();

    private string Rooms => Files.RootPath + "/Rooms";

    /// <summary>The folder to which the file "moved" goes.</summary>
    private string Former => Files.RootPath + "/Former/Rooms";

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Changes_show_in_the_sandbox_at_once_and_outside_only_when_finished(bool isLocal)
    {
        using (var failed = new FileInterfaceSandbox(Files)) failed.WriteAllText(Rooms + "/left-over", "of a failed save");
        using FileInterfaceSandbox sandbox = Changed(isLocal ? Files : new RemoteFiles(Files));
        sandbox.CreateDirectory(Rooms + "/kept");
        sandbox.CreateDirectory(Rooms + "/regretted");
        sandbox.DeleteDirectory(Rooms + "/regretted");
        sandbox.DeleteDirectory(Rooms); // does nothing, because the sandbox hasn't created this folder

        Assert.Equal((AFTER, BEFORE), (Content(sandbox), Content(Files)));
        Assert.Equal([Rooms + "/kept"], sandbox.GetDirectories(Rooms));
        FileNotFoundException missing = Assert.Throws<FileNotFoundException>(() => sandbox.OpenFile(Rooms + "/gone"));
        Assert.Equal(Rooms + "/gone does not exist", missing.Message);
        Assert.Throws<NotSupportedException>(() => sandbox.CreateLockFile(Rooms + "/lock"));

        sandbox.Finish();
        Assert.Equal(AFTER, Content(Files));
        Assert.Equal("old", Files.ReadAllText(Former + "/moved"));
        Assert.Equal([Rooms + "/kept"], Files.GetDirectories(Rooms));
    }

    [Fact]
    public void A_directory_that_has_real_files_is_not_deleted_although_a_save_has_created_it_again()
    {
        using var sandbox = new FileInterfaceSandbox(Files);
        sandbox.CreateDirectory(Rooms);

        Assert.Equal(Rooms + " is not empty", Assert.Throws<IOException>(() => sandbox.DeleteDirectory(Rooms)).Message);
        sandbox.Finish();
        Assert.Equal(BEFORE, Content(Files));
    }

    [Theory]
    [InlineData(DiskFault.Hiccup)]
    [InlineData(DiskFault.PowerCut)]
    [InlineData(DiskFault.PowerCut, "Commit.pending")]
    [InlineData(DiskFault.PowerCut, "/a")]
    [InlineData(DiskFault.PowerCut, "/gone")]
    [InlineData(DiskFault.PowerCut, "/moved")]
    public void Stopped_at_any_step_a_commit_leaves_all_old_files_or_all_new_ones(DiskFault fault, string? forgotten = null)
    {
        var outcomes = new List<string>(); // one for each step at which the fault has struck, and one for a commit without a fault
        for (bool failed = true; failed;)
        {
            WriteOldFiles();
            Device.Files = new LocalFileSystem();
            new FileInterfaceSandbox(Files).Dispose(); // clears its folder, which would take steps of its own
            var disk = new TestDisk { Forgotten = forgotten };
            disk.Plan(fault, afterSteps: outcomes.Count);
            failed = Record.Exception(() => SaveOn(disk)) is not null;
            Assert.Equal(disk.StruckAt is not null, failed);
            disk.Repair();

            if (fault == DiskFault.PowerCut) FileCommit.Recover(Files);
            else new FileInterfaceSandbox(Files).Dispose(); // the game plays on, until its next save
            outcomes.Add(Content(Files));
            Assert.Equal(outcomes[^1] == AFTER, Files.FileExists(Former + "/moved"));
        }

        // Up to a certain step, the commit leaves the old files, and from then on the new ones. There are several steps of both kinds.
        int stillOld = outcomes.Count(outcome => outcome == BEFORE);
        Assert.InRange(stillOld, 16, outcomes.Count - 5);
        Assert.All(outcomes.Skip(stillOld), outcome => Assert.Equal(AFTER, outcome));
    }

    [Theory]
    [InlineData("Commit.pending")]
    [InlineData("/a")]
    public void A_power_cut_during_the_next_write_takes_nothing_of_a_commit_back(string forgotten)
    {
        var disk = new TestDisk { Forgotten = forgotten };
        for (int steps = 0; steps == 0 || disk.StruckAt is not null; steps++)
        {
            WriteOldFiles();
            disk.Plan(DiskFault.PowerCut, afterSteps: int.MaxValue); // never strikes, but the disk notes what it may have to forget
            SaveOn(disk);
            disk.Plan(DiskFault.PowerCut, steps);
            _ = Record.Exception(() => new SimpleFileInterface(Files.RootPath, disk).ReplaceAllBytes(Rooms + "/c", "new c"u8));
            disk.Repair();

            FileCommit.Recover(Files);
            Assert.Equal(AFTER, Content(Files));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_file_that_a_worker_could_not_flush_fails_the_commit_though_the_others_were_written(bool isLocal)
    {
        Device.Files = new FlushingDisk(path =>
        {
            if (path.EndsWith('b')) throw new IOException("Bad sector.");
        });
        using FileInterfaceSandbox sandbox = Changed(isLocal ? Files : new RemoteFiles(Files));

        Assert.Equal("Bad sector.", Assert.Throws<IOException>(sandbox.Finish).Message);
        Assert.Equal(BEFORE, Content(Files));
    }

    [Fact]
    public void The_files_of_a_save_wait_for_the_drive_side_by_side_and_the_commit_waits_for_all()
    {
        using var allThree = new Barrier(3); // one for each new file: a, b and c
        int flushed = 0;
        Device.Files = new FlushingDisk(_ =>
        {
            Assert.True(allThree.SignalAndWait(TimeSpan.FromMinutes(1)));
            Assert.Equal("old a", File.ReadAllText(Rooms + "/a")); // nothing is replaced yet
            Interlocked.Increment(ref flushed);
        });
        using FileInterfaceSandbox sandbox = Changed(Files);

        sandbox.Finish();
        Assert.Equal((3, AFTER), (flushed, Content(Files)));
    }

    [Fact]
    public void A_file_can_outgrow_its_buffer_and_be_opened_again_and_a_gap_in_it_holds_nothing_of_another_file()
    {
        byte[] large = [.. Enumerable.Range(0, 300_000).Select(i => (byte)(i % 251 + 1))]; // without a 0, so that a gap would be noticed
        using var sandbox = new FileInterfaceSandbox(Files);
        using (Stream file = sandbox.CreateFile(Rooms + "/a"))
        {
            foreach (byte[] chunk in large.Chunk(10_000)) file.Write(chunk);
        }
        large[0] = 99;
        using (Stream file = sandbox.OpenFile(Rooms + "/a")) file.WriteByte(large[0]);
        using (Stream file = sandbox.CreateFile(Rooms + "/b"))
        {
            file.Position = 3;
            file.WriteByte(7);
            Assert.Throws<IOException>(() => sandbox.ReadAllBytes(Rooms + "/b"));
        }

        Assert.Equal(large, sandbox.ReadAllBytes(Rooms + "/a"));
        Assert.Equal([0, 0, 0, 7], sandbox.ReadAllBytes(Rooms + "/b"));
    }

    [Fact]
    public void A_very_full_room_is_not_copied_at_every_write()
    {
        const int SIZE = 6 << 20;
        var chunk = new byte[SerializationTree.SplitWriteSize];
        using var sandbox = new FileInterfaceSandbox(Files);
        using Stream file = sandbox.CreateFile(Rooms + "/a");

        long allocated = BytesAllocatedBy(() =>
        {
            while (file.Length < SIZE) file.Write(chunk);
        });

        Assert.InRange(allocated, 0, 4 * SIZE); // buffers that double take twice the size in all, and somewhat more is allowed
    }

    [Fact]
    public void A_pending_list_that_points_outside_is_not_carried_out()
    {
        string outside = Device.Folders.Root + "/precious";
        File.WriteAllText(outside, "");
        var list = new SerializationWriter(0);
        list.WriteStringArrayField(1, []);
        list.WriteStringArrayField(2, ["../precious"]);
        Files.WriteAllBytes(Files.RootPath + "/Commit.pending", list.GetBuffer(), 0, list.Length);

        FileCommit.Recover(Files);

        Assert.True(File.Exists(outside));
        ExpectError("leaves the save folder");
    }

    private void WriteOldFiles()
    {
        foreach (string folder in Files.GetDirectories(Files.RootPath)) Files.DeleteDirectory(folder);
        Files.WriteAllText(Rooms + "/a", "old a");
        Files.WriteAllText(Rooms + "/b", "old b");
        Files.WriteAllText(Rooms + "/gone", "old");
        Files.WriteAllText(Rooms + "/moved", "old");
    }

    /// <summary>Makes the usual changes, and commits them on a disk that may fail.</summary>
    private void SaveOn(TestDisk disk)
    {
        Device.Files = disk;
        using var sandbox = new FileInterfaceSandbox(new SimpleFileInterface(Files.RootPath));
        Change(sandbox).Finish();
    }

    private FileInterfaceSandbox Changed(IFileInterface files) => Change(new FileInterfaceSandbox(files));

    /// <summary>Makes the usual changes: a file is replaced, another one longer, one is new, one deleted and one moved.</summary>
    private FileInterfaceSandbox Change(FileInterfaceSandbox sandbox)
    {
        sandbox.CreateDirectories();
        sandbox.DeleteFile(Rooms + "/a");
        sandbox.WriteAllText(Rooms + "/a", "new a");
        sandbox.WriteAllText(Rooms + "/c", "new c");
        sandbox.DeleteFile(Rooms + "/gone");
        sandbox.MoveOnFinish(Rooms + "/moved", Former + "/moved");
        using Stream appended = sandbox.OpenFile(Rooms + "/b");
        appended.Seek(0, SeekOrigin.End);
        appended.Write("!"u8);
        return sandbox;
    }

    /// <summary>Lists the rooms' files and what is in them, in one line.</summary>
    private string Content(IFileInterface files) =>
        string.Join(", ", files.GetFiles(Rooms).Order().Select(path => $"{Path.GetFileName(path)}={files.ReadAllText(path)}"));

    /// <summary>A disk that does something else in place of each flush.</summary>
    private sealed class FlushingDisk(Action<string> flush) : LocalFileSystem
    {
        public override void FlushToDisk(Stream stream) => flush(((FileStream)stream).Name);
    }

    /// <summary>Files that cannot be renamed, such as those in another app's storage. This passes on everything else.</summary>
    private sealed class RemoteFiles(IFileInterface files) : IFileInterface
    {
        public string RootPath => files.RootPath;
        public Stream CreateFile(string path) => files.CreateFile(path);
        public ILockFile CreateLockFile(string path) => files.CreateLockFile(path);
        public Stream OpenFile(string path) => files.OpenFile(path);
        public void DeleteFile(string path) => files.DeleteFile(path);
        public bool FileExists(string path) => files.FileExists(path);
        public void CreateDirectory(string path) => files.CreateDirectory(path);
        public void DeleteDirectory(string path) => files.DeleteDirectory(path);
        public bool DirectoryExists(string path) => files.DirectoryExists(path);
        public string[] GetFiles(string path, string? filter, SearchOption search) => files.GetFiles(path, filter, search);
        public string[] GetDirectories(string path, string? filter, SearchOption search) =>
            files.GetDirectories(path, filter, search);
    }
}
