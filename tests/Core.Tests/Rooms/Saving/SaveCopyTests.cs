namespace Core.Tests;

public class SaveCopyTests : GameTest
{
    private const string VERSION = "World-1";
    private const string MARKER = SaveManager.CommonSaveFileName;

    private readonly TestDisk _disk = new();

    public SaveCopyTests()
    {
        Device.Files = _disk;
        AppFileInterface.FileInterface = new SimpleFileInterface(Device.Folders.AppFiles);
    }

    private string OwnSave => SaveOf(Device.AppIdentifier);

    [Theory]
    [InlineData(PlatformKind.Android, false, 200, "second")]
    [InlineData(PlatformKind.Android, false, 100, "first")]
    [InlineData(PlatformKind.Android, true, 200, "own")]
    [InlineData(PlatformKind.Other, false, 200, null)]
    public void The_core_app_without_a_save_takes_the_newest(PlatformKind kind, bool hasOwn, int timeOfSecond, string? taken)
    {
        Device.Kind = kind;
        if (hasOwn) WriteSave(OwnSave, "own");
        Install("first", time: 100);
        Install("second", timeOfSecond);

        CopySave();

        Assert.Equal(taken, ReadRoomOf(OwnSave));
        Assert.Equal(taken is not null, Directory.Exists($"{OwnSave}/SharableObjects"));
    }

    [Theory]
    [InlineData(false, "own")]
    [InlineData(true, LocalPlatform.DEFAULT_APP)]
    public void Another_app_gives_its_save_to_a_core_app_that_has_none(bool coreHasOne, string kept)
    {
        Device.AppIdentifier = "sister";
        WriteSave(OwnSave, "own");
        Install(LocalPlatform.DEFAULT_APP, time: 0);
        if (!coreHasOne) Directory.Delete(SaveOf(LocalPlatform.DEFAULT_APP), recursive: true);
        Assert.True(FileInterfaceConnection.TryCreate(LocalPlatform.DEFAULT_APP, out FileInterfaceConnection? core));
        AppFileInterface.FileInterface = core!.FileInterface;

        CopySave();

        Assert.Equal(kept, ReadRoomOf(SaveOf(LocalPlatform.DEFAULT_APP)));
        core.Dispose();
    }

    [Fact]
    public void Names_that_leave_the_folder_and_apps_that_do_not_answer_are_passed_over()
    {
        Install("sister", time: 1);
        bool canNameIt = !OperatingSystem.IsWindows(); // where that leads out of the folder
        if (canNameIt) File.WriteAllText($"{SaveOf("sister")}/..\\evil", "");
        Install("silent", time: 2);
        FileServiceSwitch.Turn("silent", on: false);

        CopySave();

        ExpectError("Failed to connect to:silent");
        if (canNameIt) ExpectError("leaves its folder");
        Assert.Empty(Directory.GetFiles(OwnSave, "*evil", SearchOption.AllDirectories));
        Assert.Equal("sister", ReadRoomOf(OwnSave));
    }

    [Theory]
    [InlineData(DiskFault.Full)]
    [InlineData(DiskFault.PowerCut)]
    public void Half_a_world_is_never_taken_for_a_whole_one(DiskFault fault)
    {
        Install("sister", time: 1);
        int steps = 0;
        do
        {
            _disk.Plan(fault, afterSteps: steps++);
            CopySave();
            _disk.Repair();
            AllowErrors(TestDisk.TROUBLE);

            string marker = $"{OwnSave}/{MARKER}";
            if (File.Exists(marker)) Assert.Equal(("sister", "sister"), (ReadRoomOf(OwnSave), File.ReadAllText(marker)));
            else if (fault == DiskFault.Full) Assert.Empty(Directory.GetFiles(OwnSave, "*", SearchOption.AllDirectories));
            else Assert.NotNull(_disk.StruckAt);
            Directory.Delete(OwnSave, recursive: true);
        }
        while (_disk.StruckAt is not null);
        Assert.True(steps > 4, $"Only {steps} steps reached the disk.");
    }

    private static void CopySave() => AndroidSaveDataHandler.CopySaveFiles(VERSION, MARKER);

    private static string? ReadRoomOf(string save) =>
        File.Exists($"{save}/Rooms/1.room") ? File.ReadAllText($"{save}/Rooms/1.room") : null;

    private static void WriteSave(string save, string text)
    {
        Directory.CreateDirectory($"{save}/Rooms");
        Directory.CreateDirectory($"{save}/SharableObjects");
        File.WriteAllText($"{save}/{MARKER}", text);
        File.WriteAllText($"{save}/Rooms/1.room", text);
    }

    private string SaveOf(string app) => $"{Device.FoldersOf(app).AppFiles}/{VERSION}";

    // With a save of that time, in which each file holds the app's name.
    private void Install(string app, int time)
    {
        (Device.InstalledApps ??= []).Add(app);
        WriteSave(SaveOf(app), app);
        File.SetLastWriteTimeUtc($"{SaveOf(app)}/{MARKER}", DateTime.UnixEpoch.AddSeconds(time));
    }
}
