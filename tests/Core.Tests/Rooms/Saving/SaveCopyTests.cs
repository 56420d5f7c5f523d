namespace Core.Tests;

public class SaveCopyTests : GameTest
{
    private const string VERSION = "World-1", MARKER = SaveManager.CommonSaveFileName;

    private readonly TestDisk _disk = new();

    public SaveCopyTests()
    {
        (Device.Kind, Device.Files) = (PlatformKind.Android, _disk);
        AppFileInterface.FileInterface = new SimpleFileInterface(Device.Folders.AppFiles);
    }

    private string OwnSave => $"{Device.Folders.AppFiles}/{VERSION}";

    [Theory]
    [InlineData(PlatformKind.Android, false, 200, "second")]
    [InlineData(PlatformKind.Android, false, 100, "first")]
    [InlineData(PlatformKind.Android, true, 200, "own")]
    [InlineData(PlatformKind.Other, false, 200, null)]
    public void The_core_app_without_a_save_takes_the_newest(PlatformKind kind, bool hasOwn, long timeOfSecond, string? taken)
    {
        Device.Kind = kind;
        if (hasOwn) WriteSave(OwnSave, "own");
        Offer(Sister("first", time: 100), Sister("second", timeOfSecond));

        Copy();

        Assert.Equal(taken, RoomIn(OwnSave));
        Assert.Equal(taken is not null, Directory.Exists($"{OwnSave}/SharableObjects"));
    }

    [Theory]
    [InlineData(false, "own")]
    [InlineData(true, LocalPlatform.DEFAULT_APP)]
    public void Another_app_gives_its_save_to_a_core_app_that_has_none(bool coreHasOne, string kept)
    {
        Device.AppIdentifier = "sister";
        WriteSave(OwnSave, "own");
        Served core = Sister(LocalPlatform.DEFAULT_APP, time: 0);
        if (!coreHasOne) Directory.Delete($"{core.Folder}/{VERSION}", recursive: true);
        AppFileInterface.FileInterface = core;

        Copy();

        Assert.Equal(kept, RoomIn($"{core.Folder}/{VERSION}"));
    }

    [Fact]
    public void Names_that_leave_the_folder_and_lost_connections_are_passed_over()
    {
        Served sister = Sister("sister", time: 1);
        File.WriteAllText($"{sister.Folder}/evil", "");
        sister.AlsoListed = [$"Root/{VERSION}/../evil", "Root/evil"];
        FileInterfaceConnection.ConnectToOthers = () => [new("lost", null), new("sister", sister)];

        Copy();

        ExpectError("Null file interface for lost");
        Assert.Equal(2, ExpectError("leaves the save folder"));
        Assert.Empty(Directory.GetFiles(Device.Folders.AppFiles, "evil", SearchOption.AllDirectories));
        Assert.Equal("sister", RoomIn(OwnSave));
    }

    [Theory]
    [InlineData(DiskFault.Full)]
    [InlineData(DiskFault.PowerCut)]
    public void Half_a_world_is_never_taken_for_a_whole_one(DiskFault fault)
    {
        Offer(Sister("sister", time: 1));
        int steps = 0;
        do
        {
            _disk.Plan(fault, afterSteps: steps++);
            Copy();
            _disk.Repair();
            AllowErrors(TestDisk.TROUBLE);

            string marker = $"{OwnSave}/{MARKER}";
            if (File.Exists(marker)) Assert.Equal(("sister", "sister"), (RoomIn(OwnSave), File.ReadAllText(marker)));
            else if (fault == DiskFault.Full) Assert.Empty(Directory.GetFiles(OwnSave, "*", SearchOption.AllDirectories));
            else Assert.NotNull(_disk.StruckAt);
            Directory.Delete(OwnSave, recursive: true);
        }
        while (_disk.StruckAt is not null);
        Assert.True(steps > 4, $"Only {steps} steps reached the disk.");
    }

    private static void Copy() => AndroidSaveDataHandler.CopySaveFiles(VERSION, MARKER);

    private static void Offer(params Served[] apps) =>
        FileInterfaceConnection.ConnectToOthers = () => apps.Select(app => new FileInterfaceConnection(app.PackageName, app));

    private static string? RoomIn(string save) =>
        File.Exists($"{save}/Rooms/1.room") ? File.ReadAllText($"{save}/Rooms/1.room") : null;

    private static void WriteSave(string save, string text)
    {
        Directory.CreateDirectory($"{save}/Rooms");
        Directory.CreateDirectory($"{save}/SharableObjects");
        File.WriteAllText($"{save}/{MARKER}", text);
        File.WriteAllText($"{save}/Rooms/1.room", text);
    }

    private Served Sister(string name, long time)
    {
        var sister = new Served(name, $"{Device.Folders.Root}/{name}", time);
        WriteSave($"{sister.Folder}/{VERSION}", name);
        return sister;
    }

    /// <summary>Another app, which serves a folder of this machine.</summary>
    private sealed class Served(string name, string folder, long time) : AndroidCoreAppFileInterface(name)
    {
        private readonly LocalFileSystem _files = new();

        public string Folder => folder;

        public string[] AlsoListed { get; set; } = [];

        public override long LastModified(string path) => time;
        public override Stream CreateFile(string path) => _files.Create(Real(path));
        public override ILockFile CreateLockFile(string path) => throw new NotSupportedException();
        public override Stream OpenFile(string path) => _files.Open(Real(path));
        public override void DeleteFile(string path) => _files.DeleteFile(Real(path));
        public override bool FileExists(string path) => _files.FileExists(Real(path));
        public override void CreateDirectory(string path) => _files.CreateDirectory(Real(path));
        public override void DeleteDirectory(string path) => _files.DeleteDirectory(Real(path));
        public override bool DirectoryExists(string path) => _files.DirectoryExists(Real(path));

        public override string[] GetFiles(string path, string? filter, SearchOption search) =>
            [.. _files.GetFiles(Real(path), search).Select(Listed), .. AlsoListed];

        public override string[] GetDirectories(string path, string? filter, SearchOption search) =>
            [.. _files.GetDirectories(Real(path), search).Select(Listed)];

        private string Real(string path) => folder + path[RootPath.Length..];

        private string Listed(string path) => RootPath + path[folder.Length..];
    }
}
