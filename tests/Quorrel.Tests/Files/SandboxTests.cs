namespace Quorrel.Tests;

public class SandboxTests : LibraryTest
{
    private const string BEFORE = "a=old a, b=old b, gone=old", AFTER = "a=new a, b=old b!, c=new c";

    public SandboxTests() => WriteOldFiles();

    private string Rooms => Files.RootPath + "/Rooms";

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Changes_show_in_the_sandbox_at_once_and_outside_only_when_finished(bool isLocal)
    {
        new FileInterfaceSandbox(Files).WriteAllText(Rooms + "/left-over", "of a failed save");
        FileInterfaceSandbox sandbox = Change(isLocal ? Files : new RemoteFiles(Files));
        sandbox.CreateDirectory(Rooms + "/kept");
        sandbox.CreateDirectory(Rooms + "/regretted");
        sandbox.DeleteDirectory(Rooms + "/regretted");
        sandbox.DeleteDirectory(Rooms);

        Assert.Equal((AFTER, BEFORE), (Content(sandbox), Content(Files)));
        Assert.Equal([Rooms + "/kept"], sandbox.GetDirectories(Rooms));
        var missing = Assert.Throws<FileNotFoundException>(() => sandbox.OpenFile(Rooms + "/gone"));
        Assert.Equal(Rooms + "/gone does not exist", missing.Message);
        Assert.Throws<NotSupportedException>(() => sandbox.CreateLockFile(Rooms + "/lock"));

        sandbox.Finish();
        Assert.Equal(AFTER, Content(Files));
        Assert.Equal([Rooms + "/kept"], Files.GetDirectories(Rooms));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Stopped_at_any_step_a_commit_leaves_all_old_files_or_all_new_ones(bool isKilled)
    {
        var outcomes = new List<string>();
        for (bool failed = true; failed;)
        {
            WriteOldFiles();
            var disk = new FailingDisk(stepsUntilFailure: outcomes.Count, staysDown: isKilled);
            failed = Record.Exception(Change(new SimpleFileInterface(Files.RootPath, disk)).Finish) is not null;

            if (isKilled) FileCommit.Recover(Files);
            else _ = new FileInterfaceSandbox(Files); // the game plays on, until its next save
            outcomes.Add(Content(Files));
        }

        int stillOld = outcomes.Count(outcome => outcome == BEFORE);
        Assert.InRange(stillOld, 8, outcomes.Count - 5);
        Assert.All(outcomes.Skip(stillOld), outcome => Assert.Equal(AFTER, outcome));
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
        if (Files.DirectoryExists(Rooms)) Files.DeleteDirectory(Rooms);
        Files.WriteAllText(Rooms + "/a", "old a");
        Files.WriteAllText(Rooms + "/b", "old b");
        Files.WriteAllText(Rooms + "/gone", "old");
    }

    private FileInterfaceSandbox Change(IFileInterface files)
    {
        var sandbox = new FileInterfaceSandbox(files);
        sandbox.CreateDirectories();
        sandbox.DeleteFile(Rooms + "/a");
        sandbox.WriteAllText(Rooms + "/a", "new a");
        sandbox.WriteAllText(Rooms + "/c", "new c");
        sandbox.DeleteFile(Rooms + "/gone");
        using Stream appended = sandbox.OpenFile(Rooms + "/b");
        appended.Seek(0, SeekOrigin.End);
        appended.Write("!"u8);
        return sandbox;
    }

    private string Content(IFileInterface files) =>
        string.Join(", ", files.GetFiles(Rooms).Order().Select(path => $"{Path.GetFileName(path)}={files.ReadAllText(path)}"));

    /// <summary>Fails at one create, flush, rename or delete; a failed flush loses what was written.</summary>
    private sealed class FailingDisk(int stepsUntilFailure, bool staysDown) : LocalFileSystem
    {
        public override Stream Create(string path)
        {
            Step();
            return base.Create(path);
        }

        public override void FlushToDisk(Stream stream)
        {
            if (stepsUntilFailure == 0) stream.SetLength(stream.Length / 2);
            Step();
        }

        public override void Move(string from, string to)
        {
            Step();
            base.Move(from, to);
        }

        public override void DeleteFile(string path)
        {
            Step();
            base.DeleteFile(path);
        }

        private void Step()
        {
            if (stepsUntilFailure-- == 0 || (staysDown && stepsUntilFailure < 0)) throw new IOException("The disk is gone.");
        }
    }

    /// <summary>Files that cannot be renamed, like those in another app's storage.</summary>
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
