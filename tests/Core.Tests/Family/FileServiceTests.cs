namespace Core.Tests;

/// <summary>
/// The core app owns the saved files of the family. Its sister reads and writes them over a connection, with paths that begin with "Root".
/// These tests run in the sister.
/// </summary>
public class FileServiceTests : GameTest
{
    private const string CORE = LocalPlatform.DEFAULT_APP;

    // The files and their contents before and after a save.
    private const string OLD_FILES = "a=old a, b=old b";
    private const string NEW_FILES = "a=new a, c=new c";

    private readonly FileInterfaceConnection _connection;

    public FileServiceTests()
    {
        Device.AppIdentifier = "sister";
        Device.InstalledApps = ["sister", CORE];
        Assert.True(FileInterfaceConnection.TryCreate(CORE, out FileInterfaceConnection? connection));
        _connection = connection!;
        SisterFiles = connection!.FileInterface!;
    }

    /// <summary>The core app's files as the sister reaches them.</summary>
    private AndroidCoreAppFileInterface SisterFiles { get; }

    /// <summary>The same files as the core app itself sees them.</summary>
    private SimpleFileInterface CoreFiles => new(Device.FoldersOf(CORE).AppFiles);

    public override void Dispose()
    {
        _connection.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(DiskFault.Full)]
    [InlineData(DiskFault.PowerCut)]
    public void Whatever_stops_a_sister_in_a_save_all_old_files_are_there_or_all_new_ones(DiskFault fault)
    {
        // The disk fails after more steps each time, until the save is over before that.
        var outcomes = new HashSet<string>();
        var disk = new TestDisk { Forgotten = "/a" }; // a power cut undoes the last changes of this file
        for (int steps = 0; steps == 0 || disk.StruckAt is not null; steps++)
        {
            WriteOldFiles();
            SaveOntoFailingDisk(steps);
            FileCommit.Recover(CoreFiles);
            outcomes.Add(string.Join(", ", CoreFiles.GetFiles(CoreFiles.RootPath + "/Rooms")
                .Select(path => $"{Path.GetFileName(path)}={CoreFiles.ReadAllText(path)}")));
        }
        Assert.Equal([OLD_FILES, NEW_FILES], outcomes);

        void WriteOldFiles()
        {
            Device.Files = new LocalFileSystem(); // these files are no part of what the failing disk sees
            string rooms = CoreFiles.RootPath + "/Rooms";
            if (CoreFiles.DirectoryExists(rooms)) CoreFiles.DeleteDirectory(rooms);
            CoreFiles.WriteAllText(rooms + "/a", "old a");
            CoreFiles.WriteAllText(rooms + "/b", "old b");
        }

        void SaveOntoFailingDisk(int steps)
        {
            Device.Files = disk;
            Assert.True(FileInterfaceConnection.TryCreate(CORE, out FileInterfaceConnection? connection));
            disk.Plan(fault, steps);
            _ = Record.Exception(() => SaveAsSister(connection!.FileInterface!));
            disk.Repair();
            connection!.Dispose();
        }
    }

    [Fact]
    public void Once_the_game_has_ended_nobody_watches_over_the_link()
    {
        Game.Dispose();

        // This file switches the core app's service off. A running game would notice that within 0.1 seconds, and drop the connection.
        File.WriteAllText($"{Device.FoldersOf(CORE).TemporaryCache}/FileService.off", "");
        Thread.Sleep(400);

        AndroidCoreAppFileInterface? files = _connection.FileInterface;
        RestartGame();
        Assert.NotNull(files);
    }

    [Fact]
    public void Only_one_app_at_a_time_has_the_lock()
    {
        using ILockFile theirs = CoreFiles.CreateLockFile(CoreFiles.RootPath + "/lock");
        ILockFile ours = SisterFiles.CreateLockFile("Root/lock");
        theirs.Lock();
        Assert.Equal("Cannot lock file", Assert.Throws<IOException>(ours.Lock).Message);
        theirs.Unlock();

        ours.Lock();
        Assert.Throws<IOException>(theirs.Lock);

        ours.Dispose();
        theirs.Lock();
        Assert.Equal("Object already disposed! Root/lock", Assert.Throws<ObjectDisposedException>(ours.Lock).Message);
    }

    [Fact]
    public void Paths_map_to_the_core_apps_folder_and_never_leave_it()
    {
        SisterFiles.CreateDirectory("Root/a/b");
        SisterFiles.WriteAllText("Root/a/file", "text");
        bool canHaveBackslash = !OperatingSystem.IsWindows(); // elsewhere, a backslash may be part of a file's name
        if (canHaveBackslash) File.WriteAllText($"{CoreFiles.RootPath}/a/..\\evil", "");

        Assert.Equal(["Root/a/file"], SisterFiles.GetFiles("Root", null, SearchOption.AllDirectories));
        if (canHaveBackslash) ExpectError("leaves its folder");
        Assert.Equal(["Root/a/b"], SisterFiles.GetDirectories("Root/a"));
        Assert.Equal("text", CoreFiles.ReadAllText($"{CoreFiles.RootPath}/a/file"));
        Assert.Equal("path is null", Assert.Throws<ArgumentNullException>(() => SisterFiles.FileExists(null!)).Message);
        Assert.Equal("path is empty", Assert.Throws<ArgumentException>(() => SisterFiles.FileExists("")).Message);
        Assert.Equal("/a does not start with root", Assert.Throws<ArgumentException>(() => SisterFiles.OpenFile("/a")).Message);
        foreach (string path in new string[] { "Root/../data/x", "Rooted/x" })
            Assert.Equal("Using bad path", Assert.Throws<IOException>(() => SisterFiles.CreateFile(path)).Message);
    }

    [Fact]
    public void A_lost_link_closes_the_way_to_files_but_not_those_that_are_open()
    {
        using (Stream file = SisterFiles.CreateFile("Root/a"))
        {
            _connection.Dispose();
            Assert.Equal("Object was disposed", Assert.Throws<ObjectDisposedException>(() => SisterFiles.OpenFile("Root/a")).Message);
            file.Write("whole"u8);
            SisterFiles.FlushToDisk(file);
        }
        Assert.Equal("whole", CoreFiles.ReadAllText(CoreFiles.RootPath + "/a"));
    }

    [Fact]
    public void A_stream_refuses_what_lies_outside_the_buffer_and_all_calls_after_its_end()
    {
        Stream file = SisterFiles.CreateFile("Root/a");

        file.Write([1, 2, 3], offset: 1, count: 2);
        Assert.Equal(2, file.Seek(0, SeekOrigin.End));
        Assert.Equal(0, file.Seek(-2, SeekOrigin.Current));

        AssertRefuses("Count is negative!", () => _ = file.Read(new byte[3], offset: -1, count: -1));
        AssertRefuses("Offset is negative!", () => _ = file.Read(new byte[3], offset: -1, count: 1));
        AssertRefuses("offset + size is bigger than array length", () => file.Write([1, 2, 3], offset: 1, count: 3));
        AssertRefuses("(Parameter 'origin')", () => file.Seek(0, (SeekOrigin)3)); // there are three origins, from 0 on

        file.Dispose();
        file.Dispose(); // a second call does nothing
        Assert.Equal("Already disposed!", Assert.Throws<ObjectDisposedException>(() => file.Length).Message);

        static void AssertRefuses(string reason, Action call) =>
            Assert.Contains(reason, Assert.Throws<ArgumentOutOfRangeException>(call).Message);
    }

    [Fact]
    public async Task Apps_that_are_missing_or_silent_give_no_link()
    {
        Assert.False(FileInterfaceConnection.TryCreate("missing", out FileInterfaceConnection? none));
        Assert.Null(none);
        Assert.Empty(FileInterfaceConnection.GetOthersNames().Except(["sister", CORE]));

        FileServiceSwitch.Turn(CORE, on: false);
        Assert.False(FileInterfaceConnection.TryCreate(CORE, out FileInterfaceConnection? silent));
        Assert.Null(silent!.FileInterface);

        // The connection is given up only after a while, and needs the frames of the game for that.
        Task<FileInterfaceConnection?> coming = FileInterfaceConnection.TryCreateAsync(CORE, CancellationToken.None);
        Assert.True(SpinWait.SpinUntil(() => { Tick(); return coming.IsCompleted; }, TimeSpan.FromMinutes(1)));
        Assert.Null(await coming);
    }

    private static void SaveAsSister(IFileInterface files)
    {
        using var sandbox = new FileInterfaceSandbox(files);
        sandbox.CreateDirectories();
        sandbox.WriteAllText("Root/Rooms/a", "new a");
        sandbox.WriteAllText("Root/Rooms/c", "new c");
        sandbox.DeleteFile("Root/Rooms/b");
        sandbox.Finish();
    }
}
